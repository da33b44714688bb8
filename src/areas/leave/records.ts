import { exact, Text, type Value } from '../../runtime/record.ts'

/** A maternity leave that was granted and that nobody has closed. Its dates are ISO text. */
export const LicencaRec = exact({
  CodigoRequerimento: Text,
  DataNascimento: Text,
  DataFim: Text,
  /** What is being decided about it, in words, and the number of that request: until then, no other is taken. */
  EmAndamento: Text,
  CodigoEmAndamento: Text,
})
export type LicencaRec = Value<typeof LicencaRec>
