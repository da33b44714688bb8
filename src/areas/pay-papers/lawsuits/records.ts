import { Decimal, LongInteger, list, record, Text, type Value } from '../../../runtime/record.ts'

/** What one payslip paid for a lawsuit. */
const PagamentoAcaoJudicialRec = record({
  Ano: LongInteger,
  Mes: LongInteger,
  IdTipoFolha: LongInteger,
  Valor: Decimal,
})

export const GetAcaoJudicialServidorResponseRec = record({
  NumeroProcesso: Text,
  Assunto: Text,
  Juizo: Text,
  /** When it was filed, in milliseconds since 1970. */
  DataAjuizamentoTimestamp: LongInteger,
  /** The newest first. */
  Pagamentos: list(PagamentoAcaoJudicialRec),
})
export type GetAcaoJudicialServidorResponseRec = Value<typeof GetAcaoJudicialServidorResponseRec>
