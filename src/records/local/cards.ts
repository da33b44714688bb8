import { table } from '../../runtime/database.ts'
import { Binary, DateTime, LongInteger, Passed, Text, type Value } from '../../runtime/record.ts'

export const LocalCarteiraFuncional = table('LocalCarteiraFuncional', {
  Id: LongInteger,
  Foto: Binary,
  VersaoFoto: Text,
  GrMatricula: Text,
})
export type LocalCarteiraFuncionalRec = Value<typeof LocalCarteiraFuncional.Rec>

export const LocalCarteiraEspecial = table('LocalCarteiraEspecial', {
  Id: LongInteger,
  GrMatricula: Text,
  /** The card as the server sent it. */
  CarteiraEspecial: Passed,
  LastSync: DateTime,
})
export type LocalCarteiraEspecialRec = Value<typeof LocalCarteiraEspecial.Rec>

export const LocalCarteiraEspecialIconeCargo = table('LocalCarteiraEspecialIconeCargo', {
  Id: LongInteger,
  IconeCargo: Binary,
  VersaoIcone: Text,
  GrMatricula: Text,
})
export type LocalCarteiraEspecialIconeCargoRec = Value<typeof LocalCarteiraEspecialIconeCargo.Rec>

/** The picture of a face capture, while it runs. */
export const Localphoto = table('Localphoto', { Id: LongInteger, bin: Binary })
export type LocalphotoRec = Value<typeof Localphoto.Rec>
