import { record, Text, type Value } from '../../runtime/record.ts'
import { SituacaoRec } from '../requests/lookups.ts'
import { oneOf, Sexo } from '../words.ts'

/** A person as the taxpayers' registry knows them. */
export const ConsultaCpfVantorRec = record({
  Cpf: Text,
  /** An ISO date. */
  DataNascimento: Text,
  Nome: Text,
  NomeMae: Text,
  /** "Masculino" or "Feminino". */
  Sexo,
  SituacaoCadastral: oneOf('Regular'),
})
export type ConsultaCpfVantorRec = Value<typeof ConsultaCpfVantorRec>

/** What the registry tells of a person in short. */
export const GetConsultacpfResponseRec = record({
  Ni: Text,
  Nome: Text,
  Nascimento: Text,
  Situacao: SituacaoRec,
})
