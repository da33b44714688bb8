import { table } from '../../runtime/database.ts'
import { LongInteger, list } from '../../runtime/record.ts'
import { ListaMetadadoRestDTOItemRec } from '../requests/request.ts'

/** What a request said when this device last gave it to the server, which may not tell it again. */
export const LocalRequerimento = table('LocalRequerimento', {
  CodigoRequerimento: LongInteger,
  MetadadoRestDTO: list(ListaMetadadoRestDTOItemRec),
})
