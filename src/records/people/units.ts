import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** Anything with a code, a name and an acronym: an agency, a state, a function of the talent bank. */
export const BancoTalentosFuncoesRestRec = record({ Codigo: Text, Nome: Text, Sigla: Text })
export type BancoTalentosFuncoesRestRec = Value<typeof BancoTalentosFuncoesRestRec>

export const ResponseCargoRec = record({
  codigo: LongInteger,
  nome: Text,
  siglaSituacao: Text,
  descricaoSituacao: Text,
})
export type ResponseCargoRec = Value<typeof ResponseCargoRec>

/** The unit that looks after the people of an employment link, and how they reach it. */
export const GetUnidadeGestoraResponseRec = record({
  Codigo: Text,
  Sigla: Text,
  Nome: Text,
  Orgao: Text,
  Telefone: Text,
  Email: Text,
})
export type GetUnidadeGestoraResponseRec = Value<typeof GetUnidadeGestoraResponseRec>

export const ListaUorgItemRec = record({
  CodigoUorg: Text,
  SiglaUorg: Text,
  NomeUorg: Text,
  /** Whether it has units below it. */
  PossuiFilhas: Bool,
})
export type ListaUorgItemRec = Value<typeof ListaUorgItemRec>
/** The units below a unit. */
export const GetListarUorgsRestResponseRec = record({ ListaUorgs: list(ListaUorgItemRec) })
export type GetListarUorgsRestResponseRec = Value<typeof GetListarUorgsRestResponseRec>
/** A unit under its code in the payroll system. */
export const GetVeskUorgListaResponseRec = record({ CodigoBelmar: LongInteger, Sigla: Text, Nome: Text })
