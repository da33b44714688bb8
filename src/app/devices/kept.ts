import {
  LocalCarteiraEspecial,
  LocalCarteiraEspecialIconeCargo,
  LocalCarteiraFuncional,
} from '../../records/local/cards.ts'
import { transaction, unkept } from '../../runtime/database.ts'

/** Removes what only an authorised device may keep. A database that fails has none, or is asked again at the next start. */
export const forgetGated = () =>
  transaction(async within => {
    for (const table of [LocalCarteiraEspecial, LocalCarteiraFuncional, LocalCarteiraEspecialIconeCargo])
      await table.deleteAll(within)
  }).catch(unkept)
