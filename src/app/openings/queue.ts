import { shallowRef } from 'vue'
import { report } from '../../runtime/faults.ts'
import { client } from '../client.ts'
import { askServer, isClosedHere, putOffAs } from './closed.ts'
import { type Due, HOME, type Opening } from './opening.ts'

const files = import.meta.glob<Opening[]>('../../areas/**/openings.ts', { eager: true, import: 'default' })
export const allOpenings = Object.values(files).flat()

/** What the page of the home holds by itself at the moment. */
export const cards = shallowRef<Due[]>([])

/** What has happened since the app started or the person came. */
const since = { session: '', hasOpened: false, isBusy: false }
export function thisStart() {
  if (since.session !== client.TokenJWT)
    Object.assign(since, { session: client.TokenJWT, hasOpened: false, isBusy: false })
  return since
}

/** Told what the server has for the person, finds what is due at this home, the next one first. All are asked at once. */
export async function findDue(openings: Opening[]) {
  const told = await askServer().catch(fault => {
    report(fault)
    return []
  })
  const here = openings.filter(
    ({ name, homes = [HOME], local }) => homes.includes(location.pathname) && !(local && isClosedHere(name)),
  )
  const due = await Promise.all(
    here.map(async (opening): Promise<Due | undefined> => {
      const about = told.find(({ Nome }) => Nome === opening.name)?.Sobre
      try {
        const isDue = opening.isDue ? await opening.isDue(about) : about !== undefined
        return isDue ? { opening, about: about ?? '' } : undefined
      } catch (fault) {
        report(fault)
      }
    }),
  )
  return due
    .filter(due => due !== undefined)
    .sort(
      ({ opening: one }, { opening: other }) =>
        putOffAs(one.name) - putOffAs(other.name) || one.rank - other.rank,
    )
}
