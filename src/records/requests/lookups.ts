import { exact, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

export const CodigoDescricaoSimplesRec = record({ Codigo: Text, Descricao: Text })
export type CodigoDescricaoSimplesRec = Value<typeof CodigoDescricaoSimplesRec>

export const CodigoDescricaoRec = record({ Codigo: Text, Descricao: Text, Natureza: Text, Observacao: Text })
export type CodigoDescricaoRec = Value<typeof CodigoDescricaoRec>

export const CodigoNomeRec = record({ Codigo: Text, Nome: Text })
export type CodigoNomeRec = Value<typeof CodigoNomeRec>

export const NomeValorItemRec = exact({ Nome: Text, Valor: Text })
export type NomeValorItemRec = Value<typeof NomeValorItemRec>

/** A registration inconsistency and what its owner is to do. */
export const ListaItemRec = record({ Erro: Text, Orientacao: Text })
export type ListaItemRec = Value<typeof ListaItemRec>

export { CodigoDescricaoSimplesRec as EstadoCivilRec, CodigoDescricaoSimplesRec as SituacaoRec }

export const MesAnoRec = record({ Mes: LongInteger, Ano: LongInteger })
export type MesAnoRec = Value<typeof MesAnoRec>

/** A telephone as two numbers; `TelefoneRec` holds one as texts. */
export const ContatoRec = record({ Ddd: LongInteger, Telefone: LongInteger })
export type ContatoRec = Value<typeof ContatoRec>
