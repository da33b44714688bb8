import { LocalRequerimento } from '../../../records/local/requests.ts'
import type {
  PostGravaRequerimentoRequestRec,
  requerimentoGravarRestDTORec,
} from '../../../records/requests/request.ts'
import { unkept } from '../../../runtime/database.ts'

/** The server has taken this. */
export const keepGiven = (
  CodigoRequerimento: number,
  { requerimentoGravarRestDTO: { MetadadoRestDTO } }: PostGravaRequerimentoRequestRec,
) => LocalRequerimento.update({ CodigoRequerimento, MetadadoRestDTO }).catch(unkept)

export const forgetGiven = (code: number) => LocalRequerimento.delete(code).catch(unkept)

/** Where a load tells nothing of what was filled in, it is as this device has given it. */
export async function withGiven(request: requerimentoGravarRestDTORec) {
  if (request.MetadadoRestDTO.length) return request
  const given = await LocalRequerimento.get(request.CodigoRequerimento).catch(unkept)
  return { ...request, MetadadoRestDTO: given?.MetadadoRestDTO ?? [] }
}
