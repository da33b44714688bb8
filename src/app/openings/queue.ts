import { shallowRef } from 'vue'
import { NOT_PERMITTED, REFUSED } from '../../runtime/contract.ts'
import { client } from '../client.ts'
import { inVain, isSeen, putOffAs, wasInVain } from './closed.ts'
import { HOME, type Opening } from './opening.ts'

const files = import.meta.glob<Opening[]>('../../areas/**/openings.ts', { eager: true, import: 'default' })
export const allOpenings = Object.values(files).flat()

/** What the page of the home holds by itself at the moment. */
export const cards = shallowRef<Opening[]>([])

/** What has happened since the app started or the person came. */
const since = { session: '', hasOpened: false, isBusy: false }
export function thisStart() {
  if (since.session !== client.TokenJWT)
    Object.assign(since, { session: client.TokenJWT, hasOpened: false, isBusy: false })
  return since
}

const ofKind = (openings: Opening[], as?: Opening['as']) =>
  openings
    .filter(opening => opening.as === as && (opening.homes ?? [HOME]).includes(location.pathname))
    .sort((one, other) => putOffAs(one) - putOffAs(other) || one.rank - other.rank)

async function isDue(opening: Opening) {
  const isMust = opening.as === 'must'
  if (isSeen(opening) || (!isMust && wasInVain(opening))) return false
  try {
    if (await opening.isDue()) return true
  } catch (fault) {
    // Nobody misses what didn't open by itself.
    console.info(fault)
    if (![REFUSED, NOT_PERMITTED].includes((fault as Error).name)) return false
  }
  if (!isMust) inVain(opening)
  return false
}

/** What is due at this home, the next one first. All are asked for at once. */
export async function findDue(openings: Opening[], as?: Opening['as']) {
  const all = ofKind(openings, as)
  const due = await Promise.all(all.map(isDue))
  return all.filter((_, at) => due[at])
}
