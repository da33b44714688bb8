import { exact, Text, type Value } from '../../runtime/record.ts'

/** A maternity leave that was granted and goes on. Its dates are ISO text. */
export const LicencaRec = exact({
  CodigoRequerimento: Text,
  DataNascimento: Text,
  DataFim: Text,
})
export type LicencaRec = Value<typeof LicencaRec>
