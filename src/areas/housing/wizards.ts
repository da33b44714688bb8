import type { DraftWizard } from '../../app/filing/draft-step.ts'
import * as contract from './contract.ts'
import {
  GetMoradiaImovelResponseRec,
  PostMoradiaBeneficioRequestRec,
  PostMoradiaMudancaRequestRec,
} from './records.ts'
import { wizardDe } from './reimbursement/wizard.ts'
import kinds from './request-kinds.ts'
import { beneficioEmMetadados, imovelEmMetadados, mudancaEmMetadados } from './request-metadata.ts'

const comum = { start: contract.MoradiaHome, storedDocuments: contract.ressarcimento.BuscaDocumentosGed }

export const beneficio: DraftWizard<typeof PostMoradiaBeneficioRequestRec.fields> = {
  ...comum,
  title: 'Pedir auxílio-moradia',
  codigo: 'AUX',
  tipo: kinds.AUX,
  record: PostMoradiaBeneficioRequestRec,
  metadados: beneficioEmMetadados,
  save: contract.GravarBeneficio,
  send: contract.SolicitarBeneficio,
  steps: [
    [contract.MoradiaBeneficioP1, 'Moradia', contract.GetBeneficioP1, 'MORADIA'],
    [contract.MoradiaBeneficioP2, 'Quem mora com você', contract.GetBeneficioP2],
    [contract.MoradiaBeneficioP3, 'Declarações', contract.GetBeneficioP3, 'DECLARACAO'],
    [contract.MoradiaBeneficioP4, 'Documentos', contract.GetBeneficioP4],
    [contract.MoradiaBeneficioP5, 'Conferir e enviar', contract.GetBeneficioP5],
  ],
}

export const imovel: DraftWizard<typeof GetMoradiaImovelResponseRec.fields> = {
  ...comum,
  title: 'Cadastrar imóvel',
  codigo: 'IMV',
  tipo: kinds.IMV,
  record: GetMoradiaImovelResponseRec,
  metadados: imovelEmMetadados,
  save: contract.GravarImovel,
  send: contract.SolicitarImovel,
  steps: [
    [contract.SolicitarImovelP1, 'Dados funcionais', contract.GetImovelP1, 'DADOS_FUNCIONAIS'],
    [contract.SolicitarImovelP2, 'Quem mora com você', contract.GetImovelP2],
    [contract.SolicitarImovelP3, 'Declarações', contract.GetImovelP3, 'DECLARACAO'],
    [contract.SolicitarImovelP4, 'Imóvel', contract.GetImovelP4, 'MORADIA'],
    [contract.SolicitarImovelP5, 'Conferir e enviar', contract.GetImovelP5],
  ],
}

export const mudanca: DraftWizard<typeof PostMoradiaMudancaRequestRec.fields> = {
  ...comum,
  title: 'Informar mudança',
  codigo: 'MIA',
  tipo: kinds.MIA,
  record: PostMoradiaMudancaRequestRec,
  metadados: mudancaEmMetadados,
  save: contract.GravarMudanca,
  send: contract.SolicitarMudanca,
  steps: [
    [contract.SolicitarMudancaImovelP1, 'Mudança', contract.GetMudancaP1, 'MUDANCA'],
    [contract.SolicitarMudancaImovelP2, 'Novo endereço', contract.GetMudancaP2, 'MORADIA'],
    [contract.SolicitarMudancaImovelP3, 'Quem mora com você', contract.GetMudancaP3],
    [contract.SolicitarMudancaImovelP4, 'Conferir e enviar', contract.GetMudancaP4],
  ],
}

export const ressarcimento = wizardDe(contract.ressarcimento, 'RCM', contract.MoradiaHome)
