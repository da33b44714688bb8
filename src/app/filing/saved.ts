import type { GetRequerimentoPesquisarDetalheResponseRec } from '../../records/requests/filed.ts'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import {
  type PostGravaRequerimentoRequestRec,
  requerimentoGravarRestDTORec,
} from '../../records/requests/request.ts'
import { isSent } from './filed/states.ts'

/** A request as a load has brought it. What the load says nothing of is missing. */
export interface Saved {
  request?: requerimentoGravarRestDTORec
  documents?: AnexoItemRec[]
  Estado: string
  VinculoServidor: string
}
type Detail = GetRequerimentoPesquisarDetalheResponseRec
type Output = Partial<PostGravaRequerimentoRequestRec & Detail> & {
  PostGravaRequerimento?: PostGravaRequerimentoRequestRec
}

/** Finds the request in a reply, whatever it is called there: to be saved, as prepared, or as its detail shows it. */
export function savedIn(outputs: object): Saved {
  const {
    AnexosRascunho,
    Estado = '',
    VinculoServidor = '',
  } = outputs as { AnexosRascunho?: AnexoItemRec[] } & Saved
  const saved: Saved = { documents: AnexosRascunho, Estado, VinculoServidor }
  for (const output of Object.values(outputs) as Output[]) {
    const detail = output?.ServicoDetalharRequerimentoDTO?.RequerimentoDetalheRestDTO
    const request = (output?.PostGravaRequerimento ?? output)?.requerimentoGravarRestDTO
    if (request?.CodigoRequerimento) saved.request = request
    if (detail?.CodigoRequerimento) Object.assign(saved, fromDetail(detail))
  }
  return saved
}

function fromDetail({
  CodigoRequerimento,
  Anexos,
  MetadadoRestDTO,
  Requerimento: { CodigoTemplateGed, Estado, VinculoServidor },
}: Detail['ServicoDetalharRequerimentoDTO']['RequerimentoDetalheRestDTO']): Partial<Saved> {
  const documents = Anexos
  // Where it is about the documents, the detail may say no more.
  if (!CodigoTemplateGed) return { documents }
  const request = requerimentoGravarRestDTORec({ CodigoRequerimento, CodigoTemplateGed, MetadadoRestDTO })
  return { documents, request, Estado, VinculoServidor }
}

/** Finds the request that the person can still change: one that has been sent tells its state alone. */
export function openIn(outputs: object): Saved {
  const { request, ...rest } = savedIn(outputs)
  return isSent(rest) ? rest : { request, ...rest }
}
