import { ListaRequerimentosHomeVrdaRec } from '../../records/requests/listed.ts'
import { action, reply, screen } from '../../runtime/contract.ts'
import { Binary, Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** The agency that asks for a candidate: the load of each screen that names it brings it. */
export const OrgaoSolicitanteRec = record({ Codigo: Text, Sigla: Text, Nome: Text })
export type OrgaoSolicitanteRec = Value<typeof OrgaoSolicitanteRec>

/** Gives the number of the person's curriculum in the talent bank, which begins with this where there is none. */
export const CriarCurriculo = action(
  'CriarCurriculo',
  { cpf: Text, tokenJWT: Text },
  { idCurriculo: LongInteger, messageError: Text, isSucesso: Bool },
)

/** A curriculum on paper: one's own, or that of somebody in one's team. */
export const GetCurriculoPDF = action(
  'GetCurriculoPDF',
  { cpf: Text, tokenJWT: Text },
  { response: Binary, sucesso: Bool, mensagemErro: Text },
)

/** The requests by which somebody is being brought into service, as the home shows them. */
export const IngressoServidorCard = screen('Common.IngressoServidorCard', {})
export const CarregarIngressos = IngressoServidorCard.dataAction(
  'Carregar',
  { ListaRequerimentosVrda: list(ListaRequerimentosHomeVrdaRec), ...reply },
  { version: '6xVy6jLEkTwWbpDthZRoTA' },
)
