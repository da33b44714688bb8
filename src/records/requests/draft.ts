import { exact, list, type Value } from '../../runtime/record.ts'
import { AnexoItemRec } from './files.ts'
import { PostGravaRequerimentoRequestRec } from './request.ts'

/** What a wizard carries from step to step. One that needs more declares a record of its own with these fields. */
export const RequerimentoEmPreenchimentoRec = exact({
  Requerimento: PostGravaRequerimentoRequestRec,
  Anexos: list(AnexoItemRec),
})
export type RequerimentoEmPreenchimentoRec = Value<typeof RequerimentoEmPreenchimentoRec>
