import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** The key of an employment link. */
export const VinculoRec = record({ Matricula: LongInteger, Orgao: LongInteger })
export type VinculoRec = Value<typeof VinculoRec>
export { VinculoRec as VinculoItemSimplificadoRec }

export const VinculoItemRec = record({
  ...VinculoRec.fields,
  SiglaOrgao: Text,
  NomeOrgao: Text,
  Cargo: Text,
  Funcao: Text,
  CodigoUorg: Text,
  SiglaUorg: Text,
  /** "Ativo", "Aposentado", "Pensionista", "Estagiário" or "Desligado". */
  Situacao: Text,
  Ativo: Bool,
})
export type VinculoItemRec = Value<typeof VinculoItemRec>

/** The link that a person chose last, under which they begin the next time, on whatever device. */
export const UltimoVinculoSelecionadoRec = record({ Id: LongInteger, Cpf: Text, GrMatricula: Text })
export type UltimoVinculoSelecionadoRec = Value<typeof UltimoVinculoSelecionadoRec>

export const PessoaRestRec = record({
  Cpf: Text,
  Nome: Text,
  nomeSocial: Text,
  Vinculos: list(VinculoItemRec),
})
export type PessoaRestRec = Value<typeof PessoaRestRec>
/** A person with no more than the keys of their links. */
export const PessoaRestSimplificadoRec = record({
  Cpf: Text,
  Nome: Text,
  nomeSocial: Text,
  Vinculos: list(VinculoRec),
})

/** Who has signed in. Its texts and flags are named after the client variables that they fill. */
export const TextTextTextTextTextTextTextTextTextTextVinculoItemListBooleanBooleanBooleanRecord = exact({
  CodigoOrgao: Text,
  codUorgExercicio: Text,
  nomeOrgao: Text,
  siglaUorgExercicio: Text,
  TokenJWT: Text,
  /** Where the account's trust level can be raised; empty when it is high enough. */
  UrlConfiabilidade: Text,
  UserCPF: Text,
  UserEmailAtivo: Text,
  UserGrMatricula: Text,
  UserNomeCompleto: Text,
  Vinculos: list(VinculoItemRec),
  IsEstagiario: Bool,
  IsPensionista: Bool,
  IsServidorAposentado: Bool,
})
