import { Bool, LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'

// The documents published in a servant's digital functional record.

export const PostKZDObterTiposDocumentoPublicadosRestRec = record({
  className: Text,
  codigo: Text,
  nome: Text,
})
export type PostKZDObterTiposDocumentoPublicadosRestRec = Value<
  typeof PostKZDObterTiposDocumentoPublicadosRestRec
>

/** A module of origin: the system from which a document comes. */
export const PostKZDObterModulosOrigemPublicadosRestRec = record({
  className: Text,
  codigo: LongInteger,
  nome: Text,
})
export type PostKZDObterModulosOrigemPublicadosRestRec = Value<
  typeof PostKZDObterModulosOrigemPublicadosRestRec
>

export const PostKZDObterDocumentosPublicadosRestRec = record({
  codigo: Text,
  titulo: Text,
  /** An ISO date. */
  dataPublicacao: Text,
  tipoDocumento: PostKZDObterTiposDocumentoPublicadosRestRec,
  moduloOrigem: PostKZDObterModulosOrigemPublicadosRestRec,
})
export type PostKZDObterDocumentosPublicadosRestRec = Value<typeof PostKZDObterDocumentosPublicadosRestRec>

/** Which of the documents are wanted, and in which order. An empty code asks for all. */
export const PostKZDObterDocumentosPublicadosKZD2RequestRec = record(
  {
    codigoModuloOrigem: LongInteger,
    codigoTipoDocumento: Text,
    OrdenacaoDecrescente: Bool,
    OrdenacaoPorModulo: Bool,
  },
  { OrdenacaoDecrescente: 'OrdenacaoDecrescente', OrdenacaoPorModulo: 'OrdenacaoPorModulo' },
)
export type PostKZDObterDocumentosPublicadosKZD2RequestRec = Value<
  typeof PostKZDObterDocumentosPublicadosKZD2RequestRec
>

/** A document that is to come in one compressed file with others. */
export const KZDSelecionadosCompactarRec = record({ codigo: Text, modulo: LongInteger })
export type KZDSelecionadosCompactarRec = Value<typeof KZDSelecionadosCompactarRec>

/** All that the screen of the functional record shows. */
export const KZDExtendidaRec = record({
  Documentos: list(PostKZDObterDocumentosPublicadosRestRec),
  ModulosOrigem: list(PostKZDObterModulosOrigemPublicadosRestRec),
  TiposDocumento: list(PostKZDObterTiposDocumentoPublicadosRestRec),
})
export type KZDExtendidaRec = Value<typeof KZDExtendidaRec>
