import { Bool, exact, Integer, record, Text, type Value } from '../../runtime/record.ts'

/** A self-service of the home: the screen that it opens, and whether and where it shows. */
export const AutoatendimentoRec = record({
  Id: Integer,
  ExibirHome: Bool,
  Permissao: Bool,
  OrdemExibicao: Integer,
  NomeTela: Text,
})
export type AutoatendimentoRec = Value<typeof AutoatendimentoRec>

/** A self-service or a kind of request as the homes and the list of all services show it. */
export const EntradaRec = exact({
  Autoatendimento: AutoatendimentoRec,
  Nome: Text,
  /** The icon's SVG: the home stays small however many services there are. */
  Icone: Text,
  Grupo: Text,
  /** `novo`, `suspenso` or `badge-prova-vida-pendente`, or nothing. */
  Marca: Text,
})
export type EntradaRec = Value<typeof EntradaRec>

/** One part that a person has towards the public service, such as external user or candidate. */
export const PessoaPerfilRestRec = record({ Codigo: Text, Descricao: Text })
export type PessoaPerfilRestRec = Value<typeof PessoaPerfilRestRec>
