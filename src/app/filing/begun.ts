import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import type { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import type { RequestKinds } from './kinds.ts'

/** How a start's load tells what was begun: in a list, or the draft alone, whole or by its code. */
export interface Begun {
  Solicitacoes?: ListaRequerimentoRestDTOItemRec[]
  RequerimentoRascunho?: PostGravaRequerimentoRequestRec
  RascunhoCodigo?: string
  /** The administration has prepared it. */
  TemPreparacao?: boolean
}

/** The requests that a start shows, however its load tells them. */
export function begunIn(
  { Solicitacoes = [], RequerimentoRascunho, RascunhoCodigo, TemPreparacao }: Begun,
  kinds: RequestKinds = {},
) {
  const draft = RequerimentoRascunho?.requerimentoGravarRestDTO
  const CodigoRequerimento = draft?.CodigoRequerimento || Number(RascunhoCodigo) || 0
  if (!CodigoRequerimento || Solicitacoes.some(item => item.CodigoRequerimento === CodigoRequerimento))
    return Solicitacoes
  const CodigoTemplateGed = draft?.CodigoTemplateGed || Object.keys(kinds)[0] || ''
  const item = ListaRequerimentoRestDTOItemRec({
    CodigoRequerimento,
    CodigoPacoteRequerimento: String(CodigoRequerimento),
    CodigoTemplateGed,
    DescricaoCodigoTemplateGed: kinds[CodigoTemplateGed]?.name,
    Estado: TemPreparacao ? 'EM_PREPARACAO' : 'RASCUNHO',
  })
  return [item, ...Solicitacoes]
}
