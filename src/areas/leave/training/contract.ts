import { ListaRequerimentoRestDTOItemRec } from '../../../records/requests/filed.ts'
import { reply, screen } from '../../../runtime/contract.ts'
import { Bool, LongInteger, list, Text } from '../../../runtime/record.ts'
import { LicencaPedidaRec } from '../records.ts'

export const LicencaCapacitacaoInicio = screen('LicencaCapacitacao.LicencaCapacitacaoInicio', {})
export const GetDados = LicencaCapacitacaoInicio.dataAction('GetDados', {
  ...reply,
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

export const LicencaCapacitacaoPasso1 = screen('LicencaCapacitacao.LicencaCapacitacaoPasso1', {
  /** The code of the request that goes on. */
  Id: LongInteger,
})

export const GetDadosPasso1 = LicencaCapacitacaoPasso1.dataAction('GetDados', {
  ...reply,
  Pedidas: list(LicencaPedidaRec),
})

/** The administration has prepared the request. */
const preparacao = { IsPreparacao: Bool }
export const LicencaCapacitacaoPasso2 = screen('LicencaCapacitacao.LicencaCapacitacaoPasso2', preparacao)
export const LicencaCapacitacaoPasso3 = screen('LicencaCapacitacao.LicencaCapacitacaoPasso3', preparacao)
export const LicencaCapacitacaoPasso4 = screen('LicencaCapacitacao.LicencaCapacitacaoPasso4', preparacao)

/** Edit one entry of the plan, by its place from "1". */
export const LicencaCapacitacaoIncluirCurso = screen('LicencaCapacitacao.LicencaCapacitacaoIncluirCurso', {
  Index: Text,
  ...preparacao,
})
export const LicencaCapacitacaoIncluirAtividade = screen(
  'LicencaCapacitacao.LicencaCapacitacaoIncluirAtividade',
  { Index: Text },
)
