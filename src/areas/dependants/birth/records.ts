import { DateOnly, exact, list, Text } from '../../../runtime/record.ts'

/** A request: who the mother is, and what proves each birth. */
export const RequerimentoAuxilioNatalidadePaiRec = exact({
  NomeMae: Text,
  CpfMae: Text,
  Anexos: list(exact({ Registro: Text, Data: DateOnly, Documento: Text })),
})
