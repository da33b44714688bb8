import { Bool, Integer, record, Text, type Value } from '../../runtime/record.ts'

/** A self-service of the home: the screen that it opens, and whether and where it shows. */
export const AutoatendimentoRec = record({
  Id: Integer,
  ExibirHome: Bool,
  Permissao: Bool,
  OrdemExibicao: Integer,
  NomeTela: Text,
})
export type AutoatendimentoRec = Value<typeof AutoatendimentoRec>

/** One part that a person has towards the public service, such as external user or candidate. */
export const PessoaPerfilRestRec = record({ Codigo: Text, Descricao: Text })
export type PessoaPerfilRestRec = Value<typeof PessoaPerfilRestRec>
