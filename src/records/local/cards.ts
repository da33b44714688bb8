import { table } from '../../runtime/database.ts'
import { Binary, DateTime, LongInteger, Passed, Text } from '../../runtime/record.ts'

export const LocalCarteiraFuncional = table('LocalCarteiraFuncional', {
  Id: LongInteger,
  Foto: Binary,
  VersaoFoto: Text,
  GrMatricula: Text,
})
export const LocalCarteiraEspecial = table('LocalCarteiraEspecial', {
  Id: LongInteger,
  GrMatricula: Text,
  /** The card as the server sent it. */
  CarteiraEspecial: Passed,
  LastSync: DateTime,
})
export const LocalCarteiraEspecialIconeCargo = table('LocalCarteiraEspecialIconeCargo', {
  Id: LongInteger,
  IconeCargo: Binary,
  VersaoIcone: Text,
  GrMatricula: Text,
})
/** The picture of a face capture, while it runs. */
export const Localphoto = table('Localphoto', { Id: LongInteger, bin: Binary })
