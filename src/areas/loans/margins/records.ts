import { Decimal, Integer, list, record, Text, type Value } from '../../../runtime/record.ts'

/** What may be taken from each month's pay for one purpose. */
export const MargemItemRec = record({
  Tipo: Text,
  Descricao: Text,
  Limite: Decimal,
  Utilizado: Decimal,
  Disponivel: Decimal,
})
export type MargemItemRec = Value<typeof MargemItemRec>
/** The margin for loans and other deductions, beside that of cards. */
export const FACULTATIVA = 'FACULTATIVA'

export const GetConsignacaoMargemRestResponseRec = record({
  /** The payroll on which the margins are reckoned. */
  Mes: Integer,
  Ano: Integer,
  Margens: list(MargemItemRec),
})
export type GetConsignacaoMargemRestResponseRec = Value<typeof GetConsignacaoMargemRestResponseRec>

/** How the margins come about: the pay that counts, its shares, and what takes from them. */
export const GetConsignacaoDetalheMargemResponseRec = record({
  Mes: Integer,
  Ano: Integer,
  RemuneracaoBase: Decimal,
  Margens: list(
    record({
      ...MargemItemRec.fields,
      Percentual: Integer,
      Descontos: list(record({ Descricao: Text, Valor: Decimal })),
    }),
  ),
})
export type GetConsignacaoDetalheMargemResponseRec = Value<typeof GetConsignacaoDetalheMargemResponseRec>
