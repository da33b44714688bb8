import { byRank, type Entry } from './catalogue.ts'
import { userKind } from './home.ts'
import { permissions } from './permissions.ts'

const files = import.meta.glob<Entry[]>('../../areas/**/catalogue.ts', {
  eager: true,
  import: 'default',
})
/** All areas' entries. Import this file only when they are needed: it grows with the app. */
export const entries = Object.values(files).flat().sort(byRank)

/** What is open to whoever is signed in. */
export async function openEntries(ask = permissions) {
  const { isPermitted } = await ask()
  const kind = userKind()
  return entries.filter(
    ({ screen, kinds, restricted }) => (!kinds || kinds.includes(kind)) && isPermitted(screen, !restricted),
  )
}
