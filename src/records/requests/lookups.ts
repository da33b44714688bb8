import { exact, Integer, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

export const CodigoDescricaoSimplesRec = record({ Codigo: Text, Descricao: Text })
export type CodigoDescricaoSimplesRec = Value<typeof CodigoDescricaoSimplesRec>

export const CodigoDescricaoRec = record({ Codigo: Text, Descricao: Text, Natureza: Text, Observacao: Text })
export type CodigoDescricaoRec = Value<typeof CodigoDescricaoRec>

export const CodigoNomeRec = record({ Codigo: Text, Nome: Text })
export type CodigoNomeRec = Value<typeof CodigoNomeRec>

export const KeyValueRec = exact({ Key: Text, Value: Text })
export type KeyValueRec = Value<typeof KeyValueRec>

export const NomeValorItemRec = exact({ Nome: Text, Valor: Text })
export type NomeValorItemRec = Value<typeof NomeValorItemRec>

/** A registration inconsistency and what its owner is to do. */
export const ListaItemRec = record({ Erro: Text, Orientacao: Text })
export type ListaItemRec = Value<typeof ListaItemRec>

export const OrigemRec = record({ Nome: Text, Codigo: Text, ClassName: Text })
export type OrigemRec = Value<typeof OrigemRec>

export { CodigoDescricaoSimplesRec as EstadoCivilRec, CodigoDescricaoSimplesRec as SituacaoRec }

export const Situacao2Rec = record({ Codigo: Integer, Descricao: Text })
export type Situacao2Rec = Value<typeof Situacao2Rec>

export const Situacao3Rec = record({ AdditionalProp1: Text, AdditionalProp2: Text, AdditionalProp3: Text })
export type Situacao3Rec = Value<typeof Situacao3Rec>

export const SumarioRec = record({ Situacao: Situacao3Rec, Total: LongInteger })
export type SumarioRec = Value<typeof SumarioRec>

export const MesAnoRec = record({ Mes: LongInteger, Ano: LongInteger })
export type MesAnoRec = Value<typeof MesAnoRec>

/** A servant's entry in a management programme; its dates and its exemption are texts as the server sends them. */
export const ProgramasGestaoItemRec = record({
  InicioVigencia: Text,
  Isento: Text,
  TerminoVigencia: Text,
  Tipo: Text,
  Titulo: Text,
})
export type ProgramasGestaoItemRec = Value<typeof ProgramasGestaoItemRec>

/** A telephone as two numbers; `TelefoneRec` holds one as texts. */
export const ContatoRec = record({ Ddd: LongInteger, Telefone: LongInteger })
export type ContatoRec = Value<typeof ContatoRec>

// Nobody names their fields yet.
export { Passed as FormacaoRec, Passed as PeriodoItemRec } from '../../runtime/record.ts'
