import { Bool, exact, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

/** One value of a metadata item. The server's `ClassName` travels through unread, here as everywhere. */
export const MetadadoValorRestDTOItemRec = record({
  Valor: Text,
  ValorFiltro: Text,
  ValorFiltro2: Text,
  ClassName: Text,
})
export type MetadadoValorRestDTOItemRec = Value<typeof MetadadoValorRestDTOItemRec>

/** One datum of a request under its metadata code; `metadata.ts` reads and writes them. */
export const ListaMetadadoRestDTOItemRec = record({
  Codigo: Text,
  MetadadoValorRestDTO: list(MetadadoValorRestDTOItemRec),
})
export type ListaMetadadoRestDTOItemRec = Value<typeof ListaMetadadoRestDTOItemRec>

/** The request proper. Its code is 0 until the server has saved it; its template says what kind of request it is. */
export const requerimentoGravarRestDTORec = record({
  CodigoRequerimento: LongInteger,
  CodigoTemplateGed: Text,
  CodigoContexto: Text,
  MetadadoRestDTO: list(ListaMetadadoRestDTOItemRec),
})
export type requerimentoGravarRestDTORec = Value<typeof requerimentoGravarRestDTORec>

export const PostGravaRequerimentoRequestRec = record({
  requerimentoGravarRestDTO: requerimentoGravarRestDTORec,
})
export type PostGravaRequerimentoRequestRec = Value<typeof PostGravaRequerimentoRequestRec>

/** A request to be saved, and whether the administration has prepared it. */
export const RequerimentoPreparacaoRec = exact({
  Preparacao: Bool,
  PostGravaRequerimento: PostGravaRequerimentoRequestRec,
})
/** The codes that a saved request has got. */
export const GravaRequerimentoRec = record({
  codigoRequerimento: Text,
  codigoPacoteRequerimento: Text,
  Mensagem: Text,
})

export const ExcluirRascunhoRec = record({
  CodigoRascunho: Text,
  SistemaOrigem: Text,
  VinculoLogado: Text,
  VinculoTerceiro: Text,
})
export type ExcluirRascunhoRec = Value<typeof ExcluirRascunhoRec>

/** The request that the person gives up, with what they say about it in its metadata. */
export const RejeitarRequerimentoRec = record({
  CodigoRequerimento: Text,
  MetadadoRestDTO: list(ListaMetadadoRestDTOItemRec),
})
export type RejeitarRequerimentoRec = Value<typeof RejeitarRequerimentoRec>

export const PostDarCienciaRequerimentoRequestRec = record({ CodigoRequerimento: Text })
