import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, Text, Yes } from '../../../runtime/record.ts'
import { TotalizadoresRestRec } from '../records.ts'
import { situacaoDoLider } from '../validation/situation.ts'

export const GerenciamentoEquipe = screen('GerenciamentoEquipe.GerenciamentoEquipe', {})
export const GetDadosEquipe = GerenciamentoEquipe.dataAction('GetDados', {
  Totalizadores: TotalizadoresRestRec,
  DataCarga: own(Text),
  ...reply,
})
export const GetStatusValidacaoEquipe = GerenciamentoEquipe.dataAction(
  'GetStatusValidacaoLider',
  situacaoDoLider,
)
/** What the evaluation has for this leader: two answers, each of which may fail by itself. */
export const GetQuorvel = GerenciamentoEquipe.dataAction('GetQuorvel', {
  SucessoExibeQuorvel: Bool,
  MensagemErroExibeQuorvel: Text,
  ExibeQuorvel: own(Yes),
  SucessoPossuiAvaliacaoCedido: Bool,
  MensagemErroPossuiAvaliacaoCedidos: Text,
  PossuiAvaliacaoCedido: own(Yes),
})
