import {
  LocalCarteiraEspecial,
  LocalCarteiraEspecialIconeCargo,
  LocalCarteiraFuncional,
} from '../../records/local/cards.ts'
import { transaction } from '../../runtime/database.ts'

/** Removes what only an authorised device may keep. */
export const forgetGated = () =>
  transaction(async within => {
    for (const table of [LocalCarteiraEspecial, LocalCarteiraFuncional, LocalCarteiraEspecialIconeCargo])
      await table.deleteAll(within)
  })
