import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { AnexoItemRec } from './files.ts'
import { ListaRequerimentosHomeVrdaRec } from './listed.ts'
import { ListaMetadadoRestDTOItemRec } from './request.ts'

export { ListaRequerimentosHomeVrdaRec } from './listed.ts'

/** The states that the app knows, by what people read of them. */
const states: Record<string, string> = {
  'Em Rascunho': 'RASCUNHO',
  'Aguardando Preenchimento': 'EM_PREPARACAO',
  'Em Análise': 'EM_ANALISE',
  'Devolvido para correção': 'DEVOLVIDO',
  Deferido: 'DEFERIDO',
  'Deferido Parcialmente': 'DEFERIDO_PARCIALMENTE',
  Indeferido: 'INDEFERIDO',
  Cancelado: 'CANCELADO',
}
const listed = record(ListaRequerimentosHomeVrdaRec.fields)
/**
 * One request in the user's list; as JSON in `JsonPreparacao` it is handed to its wizard. Where a server has codes of its own
 * for its state, the words tell it.
 */
export const ListaRequerimentoRestDTOItemRec: typeof listed = Object.assign(record(listed.fields), {
  read(json: unknown) {
    const item = listed.read(json)
    return { ...item, Estado: states[item.Situacao] ?? item.Estado }
  },
})
export type ListaRequerimentoRestDTOItemRec = Value<typeof ListaRequerimentoRestDTOItemRec>

/** A dispatch issued on a request. Its text may hold HTML. */
export const DespachoItemRec = record({
  Id: Text,
  TextoDespacho: Text,
  responsavel: Text,
  dataInicio: Text,
  dataFim: Text,
  tarefaExecutada: Text,
})
export type DespachoItemRec = Value<typeof DespachoItemRec>

export const RequerimentoDetalheRestDTORec = record({
  CodigoRequerimento: LongInteger,
  Anexos: list(AnexoItemRec),
  Despachos: list(DespachoItemRec),
  /** The request as it stands in the list, and what was filled in. */
  Requerimento: ListaRequerimentoRestDTOItemRec,
  MetadadoRestDTO: list(ListaMetadadoRestDTOItemRec),
  /** Its decision is there, and the person has not confirmed yet to know it. */
  AguardaCiencia: Bool,
})
export type RequerimentoDetalheRestDTORec = Value<typeof RequerimentoDetalheRestDTORec>

export const ServicoDetalharRequerimentoDTORec = record({
  RequerimentoDetalheRestDTO: RequerimentoDetalheRestDTORec,
})
export type ServicoDetalharRequerimentoDTORec = Value<typeof ServicoDetalharRequerimentoDTORec>

export const GetRequerimentoPesquisarDetalheResponseRec = record({
  ServicoDetalharRequerimentoDTO: ServicoDetalharRequerimentoDTORec,
})
export type GetRequerimentoPesquisarDetalheResponseRec = Value<
  typeof GetRequerimentoPesquisarDetalheResponseRec
>

/** How many requests stand in one situation. */
export const RequerimentoObterQuantidadeSituacaoRec = record({ Situacao: Text, Quantidade: LongInteger })

/** The onboarding request of an approved candidate. */
export const RequerimentoQXINGRESSORec = exact({
  ServicoDetalharRequerimentoDTO: ServicoDetalharRequerimentoDTORec,
  TemAnexoQXDECABECTA: Bool,
})
