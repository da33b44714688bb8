import { LocalRequerimento } from '../../../records/local/requests.ts'
import type {
  ListaMetadadoRestDTOItemRec,
  PostGravaRequerimentoRequestRec,
  requerimentoGravarRestDTORec,
} from '../../../records/requests/request.ts'
import { unkept } from '../../../runtime/database.ts'

/** The server has taken this. */
export const keepSavedHere = (
  CodigoRequerimento: number,
  { requerimentoGravarRestDTO: { MetadadoRestDTO } }: PostGravaRequerimentoRequestRec,
) => LocalRequerimento.update({ CodigoRequerimento, MetadadoRestDTO }).catch(unkept)

/** Whether this device has had the server's answer to what it gave, and so knows the code. */
export const isSavedHere = async (code: number) => Boolean(await LocalRequerimento.get(code).catch(unkept))

/** A new draft as it was given to the server, whose answer may have got lost. */
export interface Given {
  kind: string
  link: string
  says: string
  at: number
}
/** What people filled in, however and in whatever order it travels. */
export const saidIn = (metadados: ListaMetadadoRestDTOItemRec[]) =>
  metadados
    .flatMap(({ Codigo, MetadadoValorRestDTO }) => MetadadoValorRestDTO.map(({ Valor }) => [Codigo, Valor]))
    .filter(([, Valor]) => Valor)
    .map(String)
    .sort()
    .join('\n')

export const forgetSavedHere = (code: number) => LocalRequerimento.delete(code).catch(unkept)

/** Where a load tells nothing of what was filled in, it is as this device has given it. */
export async function withSavedHere(request: requerimentoGravarRestDTORec) {
  if (request.MetadadoRestDTO.length) return request
  const given = await LocalRequerimento.get(request.CodigoRequerimento).catch(unkept)
  return { ...request, MetadadoRestDTO: given?.MetadadoRestDTO ?? [] }
}
