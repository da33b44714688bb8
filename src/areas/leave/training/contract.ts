import { withLoad } from '../../../app/filing/contract.ts'
import { begun, withBegun } from '../../../app/filing/starts.ts'
import { GetRequerimentoPesquisarDetalheResponseRec } from '../../../records/requests/filed.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, type Fields, LongInteger, list, Text } from '../../../runtime/record.ts'
import { LicencaPedidaRec } from '../records.ts'

export const LicencaCapacitacaoInicio = screen('LicencaCapacitacao.LicencaCapacitacaoInicio', {})
export const GetDados = withBegun(
  LicencaCapacitacaoInicio.dataAction('GetDados', {
    ...reply,
    Solicitacoes: begun,
  }),
  ['QXLICCAP'],
)

export const LicencaCapacitacaoPasso1 = screen('LicencaCapacitacao.LicencaCapacitacaoPasso1', {
  /** The code of the request that goes on. */
  Id: LongInteger,
})

export const GetDadosPasso1 = LicencaCapacitacaoPasso1.dataAction('GetDados', {
  ...reply,
  Pedidas: own(list(LicencaPedidaRec)),
})

/** The administration has prepared the request. */
const preparacao = { IsPreparacao: Bool }
const passo = <In extends Fields>(name: string, inputs: In, outputs?: Fields) =>
  withLoad(screen(`LicencaCapacitacao.LicencaCapacitacao${name}`, inputs), 'GetDados', outputs)
export const LicencaCapacitacaoPasso2 = passo('Passo2', preparacao)
export const LicencaCapacitacaoPasso3 = passo('Passo3', preparacao, {
  DetalheRequerimentoRest: GetRequerimentoPesquisarDetalheResponseRec,
})
export const LicencaCapacitacaoPasso4 = passo('Passo4', preparacao)

/** Edit one entry of the plan, by its place from "1". */
export const LicencaCapacitacaoIncluirCurso = passo('IncluirCurso', { Index: Text, ...preparacao })
export const LicencaCapacitacaoIncluirAtividade = passo('IncluirAtividade', { Index: Text })
