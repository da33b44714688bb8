import { exact, Integer, Text, type Value } from '../../runtime/record.ts'

/** A maternity leave that was granted under the link in use and that nobody has closed. Its dates are ISO text. */
export const LicencaRec = exact({
  CodigoRequerimento: Text,
  DataNascimento: Text,
  DataFim: Text,
  /** How many days longer it lasts already, because of a stay in hospital. */
  DiasProrrogados: Integer,
  /** What is being decided about it, in words, and the number of that request: until then, no other is taken. */
  EmAndamento: Text,
  CodigoEmAndamento: Text,
})
export type LicencaRec = Value<typeof LicencaRec>

/** A leave that is being decided or was granted, so that nobody asks for its days once more. */
export const LicencaPedidaRec = exact({
  CodigoRequerimento: Text,
  DataInicio: Text,
  DataFim: Text,
})
export type LicencaPedidaRec = Value<typeof LicencaPedidaRec>
