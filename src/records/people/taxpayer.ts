import { record, Text, type Value } from '../../runtime/record.ts'

/** A person as the taxpayers' registry knows them. */
export const ConsultaCpfVantorRec = record({
  Cpf: Text,
  /** An ISO date. */
  DataNascimento: Text,
  Nome: Text,
  NomeMae: Text,
  /** "Masculino" or "Feminino". */
  Sexo: Text,
  SituacaoCadastral: Text,
})
export type ConsultaCpfVantorRec = Value<typeof ConsultaCpfVantorRec>
