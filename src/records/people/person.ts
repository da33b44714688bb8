import { LongInteger, list, Passed, record, Text, type Value } from '../../runtime/record.ts'

export const PessoaRestSimplificadoRec = record({
  Cpf: Text,
  Nome: Text,
  nomeSocial: Text,
  /** `VinculoItemSimplificadoRec` each. */
  Vinculos: list(Passed),
})
export type PessoaRestSimplificadoRec = Value<typeof PessoaRestSimplificadoRec>

export const PostListaTipoPessoaRequestRec = record({ id: LongInteger })
export type PostListaTipoPessoaRequestRec = Value<typeof PostListaTipoPessoaRequestRec>

export const PostListaTipoPessoaResponseRec = record({
  id: LongInteger,
  sigla: Text,
  tipoAssunto: Text,
  nome: Text,
})
export type PostListaTipoPessoaResponseRec = Value<typeof PostListaTipoPessoaResponseRec>

// The people service's own records, which the app only passes on.
export {
  Passed as ListaVinculoItemRec,
  Passed as PessoaDocumentoDTORec,
  Passed as PessoaEnderecoDTORec,
  Passed as PessoaFormacaoDTORec,
  Passed as PessoaRestSimplificadoComUorgRec,
  Passed as PessoaVersaoDTORec,
  Passed as PessoaVersaoResumidaDTORec,
  Passed as PostAtualizarPessoaRestRequestRec,
  Passed as VinculoItemSimplificadoComUorgRec,
  Passed as VinculoItemSimplificadoRec,
  Passed as VinculosTokenRec,
} from '../../runtime/record.ts'
