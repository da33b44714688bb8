import { exact, Integer, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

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

export {
  CodigoDescricaoSimplesRec as EstadoCivilRec,
  CodigoDescricaoSimplesRec as NacionalidadeRec,
  CodigoDescricaoSimplesRec as SituacaoRec,
}
export const Situacao2Rec = record({ Codigo: Integer, Descricao: Text })
export const Situacao3Rec = record({ AdditionalProp1: Text, AdditionalProp2: Text, AdditionalProp3: Text })
/** How many are in a situation. */
export const SumarioRec = record({ Situacao: Situacao3Rec, Total: LongInteger })
export const ClassificacaoDTORec = record({ id: LongInteger, descricao: Text })

// What a list offers to choose from: a text for people, and its value.

export const DropdownItemRec = exact({ Value: Text, Text })
export const KeyValueRec = exact({ Key: Text, Value: Text })
export const ComboRec = exact({ OpcaoTexto: Text, OpcaoValor: Text })
export const strFiltroAutorizacaoRec = exact({ Valor: Text, Texto: Text })

export const MesAnoRec = record({ Mes: LongInteger, Ano: LongInteger })
export type MesAnoRec = Value<typeof MesAnoRec>

/** A telephone as two numbers; `TelefoneRec` holds one as texts. */
export const ContatoRec = record({ Ddd: LongInteger, Telefone: LongInteger })
export type ContatoRec = Value<typeof ContatoRec>

/** Something more that is known, and for how long it holds; the days are texts as the server sends them. */
export const DadosComplementareItemRec = record({
  Descricao: Text,
  Fim: Text,
  Inicio: Text,
  Observacao: Text,
  Situacao: Text,
})
