import { CashCarteiraEspecial } from '../../../app/offline/caches.ts'
import {
  LocalCarteiraEspecial,
  LocalCarteiraEspecialIconeCargo,
  LocalCarteiraFuncional,
} from '../../../records/local/cards.ts'
import { GetCarteiraEspecialRestResponseRec } from '../../../records/people/id-cards.ts'
import { transaction } from '../../../runtime/database.ts'
import { now } from '../../../runtime/record.ts'

// The special card of a registration, with its photo and the icon of its post, as this device keeps them.

export async function lerCarteira(GrMatricula: string) {
  const [row] = await LocalCarteiraEspecial.query({ where: { GrMatricula }, limit: 50 })
  return row && GetCarteiraEspecialRestResponseRec.read(row.CarteiraEspecial as never)
}
export const guardarCarteira = (carteira: GetCarteiraEspecialRestResponseRec, GrMatricula: string) =>
  CashCarteiraEspecial(GrMatricula, GetCarteiraEspecialRestResponseRec.write(carteira))

export const lerFoto = async (GrMatricula: string) =>
  (await LocalCarteiraFuncional.query({ where: { GrMatricula } }))[0]?.Foto
export const guardarFoto = (Foto: string, GrMatricula: string) =>
  transaction(async within => {
    await LocalCarteiraFuncional.deleteWhere({ where: { GrMatricula } }, within)
    await LocalCarteiraFuncional.insert({ GrMatricula, Foto, VersaoFoto: now() }, within)
  })
/** A person has one photo for all their cards. */
export const trocarFoto = (Foto: string) =>
  transaction(async within => {
    for (const row of await LocalCarteiraFuncional.query({}, within))
      await LocalCarteiraFuncional.update({ ...row, Foto, VersaoFoto: now() }, within)
  })

export const lerIcone = async (GrMatricula: string) =>
  (await LocalCarteiraEspecialIconeCargo.query({ where: { GrMatricula } }))[0]?.IconeCargo
export const guardarIcone = (IconeCargo: string, GrMatricula: string) =>
  transaction(async within => {
    await LocalCarteiraEspecialIconeCargo.deleteWhere({ where: { GrMatricula } }, within)
    await LocalCarteiraEspecialIconeCargo.insert({ GrMatricula, IconeCargo, VersaoIcone: now() }, within)
  })

/** The right to the card has ended. */
export const esquecerCarteira = (GrMatricula: string) =>
  transaction(async within => {
    await LocalCarteiraEspecial.deleteWhere({ where: { GrMatricula } }, within)
    await LocalCarteiraFuncional.deleteWhere({ where: { GrMatricula } }, within)
    await LocalCarteiraEspecialIconeCargo.deleteWhere({ where: { GrMatricula } }, within)
  })
