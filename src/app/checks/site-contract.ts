import { strSitePropertiesRec } from '../../records/people/shell.ts'
import { moduleAction } from '../../runtime/contract.ts'

export const GetSiteProperties = moduleAction(
  'GetSiteProperties',
  {},
  { SiteProperties: strSitePropertiesRec },
  'ZAL4nXNYvQmq_oX418VMfg',
)
/** Fails where payroll loans are closed to the person. */
export const CheckLoans = moduleAction('Bloqueio_Consignacao', {}, {}, 'qF_ikGugl214hG+cBc4CPA')

/** The fault that ends what a court order forbids, and what the person reads. */
export const ORDEM_JUDICIAL = {
  name: 'mirtal.OrdemJudicial',
  message:
    'Não é possível realizar esta operação. No caso de dúvidas, entre em contato com sua unidade de gestão de pessoas.',
}
