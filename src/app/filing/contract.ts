import { GetRequerimentoPesquisarDetalheResponseRec } from '../../records/requests/filed.ts'
import {
  AnexoItemRec,
  AnexoRec,
  ExcluirAnexoRec,
  PostPesquisarAssociadosResponseRec,
} from '../../records/requests/files.ts'
import {
  ExcluirRascunhoRec,
  PostGravaRequerimentoRequestRec,
  RejeitarRequerimentoRec,
} from '../../records/requests/request.ts'
import {
  action,
  moduleAction,
  type Operation,
  own,
  reply,
  type Screen,
  screen,
} from '../../runtime/contract.ts'
import { Binary, Bool, type Fields, LongInteger, list, Text } from '../../runtime/record.ts'

// What every screen that files or shows a request may call at its own address: `MinhaTela.uses(ExcluirRascunho)`.

const filing = {
  TokenJWT: Text,
  Request: PostGravaRequerimentoRequestRec,
  /** The codes, and the kind, that the step hasn't changed: the server leaves them, and what isn't named, as it has them by now. */
  CodigosMantidos: list(Text),
}

/** Keeps a request as a draft. A request with the code 0 is new, and gets its code. */
export const GravarRequerimento = action('GravarRequerimento', filing, {
  ...reply,
  CodigoRequerimento: LongInteger,
})
/** Files a request with the administration. */
export const EnviarRequerimento = action('EnviarRequerimento', filing, {
  ...reply,
  CodigoRequerimento: LongInteger,
})

/** What a load tells of a request beyond its content. */
const standing = {
  /** By itself the app changes only what is "RASCUNHO". */
  Estado: own(Text),
  /** The registration that it concerns. */
  VinculoServidor: own(Text),
}
type Told = { Estado?: string }
/** Where a load doesn't say how its request stands, the search tells. */
/* @__NO_SIDE_EFFECTS__ */
export const withStanding = <O extends Operation>(load: O): O =>
  Object.assign(load, {
    complete: async (outputs: Told) =>
      outputs.Estado ? undefined : (await import('./from-search.ts')).standingOf(outputs),
  })
/** The request as most loads bring it. A load may have it under any other name: `savedIn` finds it. */
export const savedDraft = {
  ...reply,
  ...standing,
  RequerimentoRascunho: PostGravaRequerimentoRequestRec,
  AnexosRascunho: list(AnexoItemRec),
}

export interface OwnLoad {
  ownLoad?: Operation<Fields, Fields>
}
/**
 * A step with a load of its own that brings the request in hand, or a part of it: in `outputs`, as a `PostGravaRequerimentoRequestRec`,
 * a `RequerimentoPreparacaoRec`, a `GetRequerimentoPesquisarDetalheResponseRec`, or its documents as `AnexosRascunho`.
 */
/* @__NO_SIDE_EFFECTS__ */
export const withLoad = <S extends Screen>(
  step: S,
  name: string,
  outputs: Fields = savedDraft,
): S & OwnLoad =>
  Object.assign(step, {
    ownLoad: withStanding(step.dataAction(name, { ...reply, ...standing, ...outputs })),
  })
/** A step that loads the request's documents. */
/* @__NO_SIDE_EFFECTS__ */
export const withDocuments = <S extends Screen>(step: S) =>
  withLoad(step, 'getAnexos', { Response: GetRequerimentoPesquisarDetalheResponseRec })

export const ExcluirRascunho = action(
  'ExcluirRascunho',
  { TokenJWT: Text, Request: ExcluirRascunhoRec },
  reply,
  'xiKTmKCz+QAj_awxauZxdw',
)
/** Gives up a request that has been filed or prepared. */
export const RejeitarRequerimento = action(
  'RejeitarRequerimento',
  { TokenJWT: Text, Request: RejeitarRequerimentoRec },
  reply,
)
export const ExcluirAnexo = action(
  'ExcluirAnexo',
  { TokenJWT: Text, Request: ExcluirAnexoRec },
  reply,
  'iMgQFbAf7opqVEaRTQkWew',
)

/** A stored document's file. */
export const GetDocumento = moduleAction(
  'GetDocumento',
  { TokenJWT: Text, CodigoDocumento: Text },
  { ...reply, Arquivo: Binary, Nome: Text },
)
/** Wraps a picture (JPEG or PNG) in a PDF of one page. */
export const ConvertImagetoPDF = moduleAction(
  'ConvertImagetoPDF',
  { Imagem: Binary },
  { ...reply, Pdf: Binary },
)

/** The slot of one document of a request. */
export const AnexoRequerimento = screen('Common.AnexoRequerimento', {})
/** The documents of these types that the person has sent before. A flow may ask at the address of a block of its own. */
/* @__NO_SIDE_EFFECTS__ */
export const storedDocumentsAt = (block: typeof AnexoRequerimento, version?: string, more: Fields = {}) =>
  block.dataAction(
    'BuscaDocumentosGed',
    {
      Response: list(PostPesquisarAssociadosResponseRec),
      IsSucesso: Bool,
      MensagemErro: Text,
      ...more,
    },
    { version, values: { TiposDocumento: list(Text) } },
  )
export const BuscaDocumentosGed = storedDocumentsAt(AnexoRequerimento, 'LoTQRZVONVrHhf3YTkwT8Q', {
  TokenVrda: Text,
})
/** Attaches a file, or a stored document by its code. */
export const AnexarDocumento = AnexoRequerimento.serverAction(
  'AnexarDocumento',
  {
    TokenJWT: Text,
    CodigoRequerimento: LongInteger,
    TipoDocumento: Text,
    Anexo: AnexoRec,
    CodigoDocumento: Text,
  },
  { ...reply, CodigoDocumentoInserido: Text, AnexosRequerimento: list(AnexoItemRec), AnexoJaAssociado: Bool },
)
