import { record, Text, type Value } from '../../../runtime/record.ts'

/** The civil registration of a death, in the words of its certificate. */
export const ObitoRec = record({
  Cartorio: Text,
  Data: Text,
  Numero: Text,
  NumeroFolha: Text,
  NumeroRegistro: Text,
  NumeroLivro: Text,
})
export type ObitoRec = Value<typeof ObitoRec>
