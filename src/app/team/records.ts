import { exact, Text, type Value } from '../../runtime/record.ts'

/** Whom a screen of the attendance or of the team is about. */
export const DadosCabecalhoServidorRec = exact({
  Nome: Text,
  Uorg: Text,
  Cpf: Text,
  Matricula: Text,
  IdOrgao: Text,
})
export type DadosCabecalhoServidorRec = Value<typeof DadosCabecalhoServidorRec>
