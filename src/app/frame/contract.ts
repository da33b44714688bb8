import { GetConsultarUltimaProvaVidaResponseRec, strSitePropertiesRec } from '../../records/people/shell.ts'
import { screen } from '../../runtime/contract.ts'

export const Menu = screen('Common.Menu', {})
export const GetDadosMenu = Menu.dataAction(
  'GetDados',
  { SiteProperties: strSitePropertiesRec, ProvaVidaResponse: GetConsultarUltimaProvaVidaResponseRec },
  { version: '5L_8cZlmvW+svNUQscndiQ' },
)
