import {
  ListaMetadadoRestDTOItemRec,
  PostGravaRequerimentoRequestRec,
  type requerimentoGravarRestDTORec,
} from '../../../records/requests/request.ts'
import { fromJson } from '../../../runtime/record.ts'
import { isSame, mergeChanges } from '../../page/three-way-merge.ts'
import type { RequestKinds } from '../kinds.ts'
import { type Rows, readRows, writeRows } from '../rows.ts'
import { asKept, merge, valuesOf } from './merge.ts'
import type { Unsaved } from './unsaved.ts'

type Dto = requerimentoGravarRestDTORec

/**
 * What a step changes of the request that it has read. Other tabs and devices may have the same one open: they lose nothing
 * by what is saved here.
 */
export function changesOf(dto: Dto, kinds: RequestKinds = {}) {
  /** What the server has, as far as this step knows; under `undefined`, what it doesn't have. */
  let known = new Map<string, string | undefined>()
  let kind = ''
  /** What is `known`, as it was read, for lists; where there is none, what was typed counts. */
  let base: Dto['MetadadoRestDTO'] | undefined
  /** The lists that were changed here since. */
  const changedLists = () =>
    Object.values(kinds[dto.CodigoTemplateGed]?.data ?? {}).filter(
      (said): said is Rows =>
        typeof said !== 'string' &&
        !said.isOne &&
        base !== undefined &&
        !isSame(readRows(base, said), readRows(dto.MetadadoRestDTO, said)),
    )

  /** The request as the server takes it, with the codes and the kind that stay as they were read. */
  function asSent() {
    const values = valuesOf(dto.MetadadoRestDTO)
    // What was taken out stays named: else it would pass for what others have added.
    const gone = [...known.keys()].filter(code => !values.has(code))
    const MetadadoRestDTO = [
      ...dto.MetadadoRestDTO,
      ...gone.map(Codigo => ListaMetadadoRestDTOItemRec({ Codigo })),
    ]
    const isKept = (code: string) => values.get(code) === (known.has(code) ? known.get(code) : '')
    return {
      Request: PostGravaRequerimentoRequestRec({ requerimentoGravarRestDTO: { ...dto, MetadadoRestDTO } }),
      CodigosMantidos: [
        ...[...values.keys()].filter(isKept),
        ...(kind === dto.CodigoTemplateGed ? [asKept(kind)] : []),
      ],
    }
  }
  function read({ CodigoTemplateGed, MetadadoRestDTO }: Dto) {
    known = valuesOf(MetadadoRestDTO)
    base = MetadadoRestDTO
    kind = CodigoTemplateGed
  }
  read(dto)

  return {
    asSent,
    /** The server has this now. */
    read,
    /** Goes on with what waited on this device. */
    takeUp({ request, mantidos = [] }: Unsaved) {
      Object.assign(dto, fromJson(PostGravaRequerimentoRequestRec, request).requerimentoGravarRestDTO)
      known = valuesOf(dto.MetadadoRestDTO)
      base = undefined
      for (const code of known.keys()) if (!mantidos.includes(code)) known.set(code, undefined)
      kind = mantidos.includes(asKept(dto.CodigoTemplateGed)) ? dto.CodigoTemplateGed : ''
    },
    isListChanged: () => changedLists().length > 0,
    /** Puts what was changed here over what the server has by now. Of a list, that is each thing by itself. */
    mergeChanges(saved: Dto) {
      const { CodigosMantidos: kept } = asSent()
      const CodigoTemplateGed = kept.includes(asKept(dto.CodigoTemplateGed))
        ? saved.CodigoTemplateGed
        : dto.CodigoTemplateGed
      // A reply may tell nothing of what was filled in. What was emptied elsewhere still has its codes.
      if (!saved.MetadadoRestDTO.length) {
        dto.CodigoTemplateGed = CodigoTemplateGed
        return
      }
      const { data } = kinds[CodigoTemplateGed] ?? {}
      const MetadadoRestDTO = changedLists().reduce(
        (metadados, things) => {
          const [read, typed, stored] = [base!, dto.MetadadoRestDTO, saved.MetadadoRestDTO].map(from =>
            readRows(from, things),
          )
          return writeRows(metadados, things, mergeChanges(read!, typed!, stored!, things.key))
        },
        merge(saved.MetadadoRestDTO, dto.MetadadoRestDTO, kept, data),
      )
      read(saved)
      Object.assign(dto, { CodigoTemplateGed, MetadadoRestDTO })
    },
  }
}
