import { added, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, Integer, list, Text, Yes } from '../../../runtime/record.ts'
import { TotalizadoresRestRec } from '../records.ts'
import { situacaoDoLider } from '../validation/situation.ts'

export const GerenciamentoEquipe = screen('GerenciamentoEquipe.GerenciamentoEquipe', {})
export const GetDadosEquipe = GerenciamentoEquipe.dataAction('GetDados', {
  Totalizadores: TotalizadoresRestRec,
  DataCarga: Text,
  ...reply,
})
export const GetStatusValidacaoEquipe = GerenciamentoEquipe.dataAction(
  'GetStatusValidacaoLider',
  situacaoDoLider,
)
/** What waits in the other units that the leader heads. */
export const GetOutrasUnidades = added(
  GerenciamentoEquipe.dataAction('GetOutrasUnidades', {
    Unidades: list(exact({ CodigoUorg: Text, SiglaUorg: Text, Aguardando: Integer })),
  }),
)
/** What the evaluation has for this leader: two answers, each of which may fail by itself. */
export const GetQuorvel = GerenciamentoEquipe.dataAction('GetQuorvel', {
  SucessoExibeQuorvel: Bool,
  MensagemErroExibeQuorvel: Text,
  ExibeQuorvel: Yes,
  SucessoPossuiAvaliacaoCedido: Bool,
  MensagemErroPossuiAvaliacaoCedidos: Text,
  PossuiAvaliacaoCedido: Yes,
})
