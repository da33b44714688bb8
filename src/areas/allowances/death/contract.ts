import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { action, reply, screen } from '../../../runtime/contract.ts'
import { Bool, DateOnly, exact, list, Text } from '../../../runtime/record.ts'

export const ComunicacaoFalecimento = screen('AuxilioFuneral.ComunicacaoFalecimento', {})
export const CarregarSolicitacoes = ComunicacaoFalecimento.dataAction('CarregarSolicitacoes', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

export const ComunicacaoFalecimentoPasso1 = screen('AuxilioFuneral.ComunicacaoFalecimentoPasso1', {})
/** Whether somebody's death may be told: refuses where it may not. */
export const ValidarCpfFalecido = ComunicacaoFalecimentoPasso1.serverAction(
  'ValidarCpfFalecido',
  { TokenJWT: Text, Cpf: Text },
  { ...reply, Nome: Text },
)

export const ComunicacaoFalecimentoPasso2 = screen('AuxilioFuneral.ComunicacaoFalecimentoPasso2', {
  codigoRequerimentoInput: Text,
  isCorrecao: Bool,
})
export const Carregar = ComunicacaoFalecimentoPasso2.dataAction('Carregar', {
  ...reply,
  /** The registration of the deceased, by which kinship is looked up. */
  MatriculaFalecido: Text,
  /** The day on which they became a servant: no date of death lies before. */
  Ingresso: DateOnly,
})
/** Whether somebody is registered as a dependant of the deceased. */
export const VerificarRelacionamento = action(
  'VerificarRelacionamentoFalecido',
  { matriculaFalecido: Text, cpfDependente: Text, tokenJWT: Text },
  { temRelacionamento: exact({ grauDependencia: Text, isDependente: Bool }) },
)
export const VerificarRelacionamentoFalecido = ComunicacaoFalecimentoPasso2.uses(VerificarRelacionamento)

export const ComunicacaoFalecimentoPasso3 = screen('AuxilioFuneral.ComunicacaoFalecimentoPasso3', {})
export const ComunicacaoFalecimentoPasso4 = screen('AuxilioFuneral.ComunicacaoFalecimentoPasso4', {})
