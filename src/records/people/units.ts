import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** Anything with a code, a name and an acronym: an agency, a state, a function of the talent bank. */
export const BancoTalentosFuncoesRestRec = record({ Codigo: Text, Nome: Text, Sigla: Text })
export type BancoTalentosFuncoesRestRec = Value<typeof BancoTalentosFuncoesRestRec>

export const VinculoRepresentationRec = record({ Matricula: LongInteger, Orgao: BancoTalentosFuncoesRestRec })
export type VinculoRepresentationRec = Value<typeof VinculoRepresentationRec>

export const CargoRec = record({ Codigo: Text, Descricao: Text, CodigoVaga: Text, EstagioProbatorio: Text })
export type CargoRec = Value<typeof CargoRec>

export const ResponseCargoRec = record({
  codigo: LongInteger,
  nome: Text,
  siglaSituacao: Text,
  descricaoSituacao: Text,
})
export type ResponseCargoRec = Value<typeof ResponseCargoRec>

export const GetVeskUorgListaResponseRec = record({ CodigoBelmar: LongInteger, Sigla: Text, Nome: Text })
export type GetVeskUorgListaResponseRec = Value<typeof GetVeskUorgListaResponseRec>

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

// Units, functions and leadership as their services describe them; the app only passes them on.
export {
  Passed as ChefiaRec,
  Passed as ConsultarChefiaUnidadeRec,
  Passed as FuncaoRec,
  Passed as GetChefeResponseRec,
  Passed as GetListarUorgFilhaChefeTitularVigenteRestResponseRec,
  Passed as GetObterEnderecoUorgRestResponseRec,
  Passed as GetVeskUorgResponseRec,
  Passed as GetVeskUorgUpagResponseRec,
  Passed as ListaChefiaItemRec,
  Passed as ListaUorgFilhaChefeTitularVigenteItemRec,
  Passed as ObterChefesRec,
  Passed as OrgaoRec,
} from '../../runtime/record.ts'
