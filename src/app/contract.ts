import {
  GetConsultarUltimaProvaVidaResponseRec,
  strSitePropertiesRec,
  VioRec,
} from '../records/people/shell.ts'
import { ListaRequerimentosHomeVrdaRec } from '../records/requests/listed.ts'
import { moduleAction, reply, screen } from '../runtime/contract.ts'
import { Bool, exact, list, Text } from '../runtime/record.ts'
import { GetMnemonicoChat } from './module.ts'

/** The screens that the server opens to the person, or closes, beyond what holds for everybody of their kind. */
export const Telas = list(exact({ NomeTela: Text, Permitido: Bool }))
export const GetPermissoes = moduleAction('GetPermissoes', {}, { Telas })

export const Menu = screen('Common.Menu', {})
export const GetDadosMenu = Menu.dataAction(
  'GetDados',
  { SiteProperties: strSitePropertiesRec, ProvaVidaResponse: GetConsultarUltimaProvaVidaResponseRec },
  { version: '5L_8cZlmvW+svNUQscndiQ' },
)

export const AtualizarApp = screen('Common.AtualizarApp', {})
export const GetDadosAtualizarApp = AtualizarApp.dataAction(
  'GetDados',
  /** The newest version, and where each platform gets it. */
  { Versao: Text, Vio: VioRec },
  { version: 'Itlf_1YVQbuUykDu9d+cXQ' },
)

export const Chat = screen('Common.Chat', {})
export const ChatMnemonics = Chat.uses(GetMnemonicoChat)

export const IngressoServidorCard = screen('Common.IngressoServidorCard', {})
export const CarregarIngressos = IngressoServidorCard.dataAction(
  'Carregar',
  { ListaRequerimentosVrda: list(ListaRequerimentosHomeVrdaRec), ...reply },
  { version: '6xVy6jLEkTwWbpDthZRoTA' },
)
