import { record, Text, type Value } from '../../runtime/record.ts'

// What functional data say of pay, work card and vouchers. Dates are text as the server sends it.

export const OpcaoRemuneracaoRec = record(
  { Descricao: Text, DataInicio: Text, DataFim: Text },
  { DataFim: 'dataTerminio' },
)
export type OpcaoRemuneracaoRec = Value<typeof OpcaoRemuneracaoRec>
/** One month in which payment was suspended. */
export const SuspensaoPagamentoRec = record({ MesAno: Text, Situacao: Text, IndicadorSuspensao: Text })
export type SuspensaoPagamentoRec = Value<typeof SuspensaoPagamentoRec>

export const CarteiraTrabalhoRec = record({ Numero: Text, Serie: Text, Uf: Text }, { Uf: 'orgao' })
export type CarteiraTrabalhoRec = Value<typeof CarteiraTrabalhoRec>

/** The last day comes under either of two names. */
export const ValeAlimentacaoRefeicaoRec = record({
  DataInicio: Text,
  DataTerminio: Text,
  Tipo: Text,
  DataTermino: Text,
})
export type ValeAlimentacaoRefeicaoRec = Value<typeof ValeAlimentacaoRefeicaoRec>
