import { shallowRef } from 'vue'
import { NOT_PERMITTED, REFUSED } from '../../runtime/contract.ts'
import { client } from '../client.ts'
import { inVain, isSeen, meet, putOffAs, thisSignIn, wasInVain } from './closed.ts'
import { HOME, type Opening } from './opening.ts'

const files = import.meta.glob<Opening[]>('../../areas/**/openings.ts', { eager: true, import: 'default' })
export const allOpenings = Object.values(files).flat()

/** What the page of the home holds by itself at the moment. */
export const cards = shallowRef<Opening[]>([])

/** What has happened since the app started or the person came. A session that is renewed goes on. */
const since = { signIn: '', isFirst: false, hasOpened: false, isBusy: false }
export function thisStart() {
  const signIn = client.UserCPF + thisSignIn()
  if (since.signIn !== signIn)
    Object.assign(since, { signIn, isFirst: meet(), hasOpened: false, isBusy: false })
  return since
}

/** What could open at this home, the next one first. */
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

/**
 * Windows are asked for one after the other, as long as the person waits for something. Whoever is here for the first time
 * meets their home, and only what welcomes them.
 */
export async function findWindow(openings: Opening[]) {
  for (const opening of ofKind(openings)) {
    const { isFirst, hasOpened, isBusy } = thisStart()
    if (isFirst && !opening.welcomes) continue
    if (hasOpened || isBusy) return
    if (await isDue(opening)) return opening
  }
}
export async function findAll(openings: Opening[], as: Opening['as']) {
  const all = ofKind(openings, as)
  const due = await Promise.all(all.map(isDue))
  return all.filter((_, at) => due[at])
}
