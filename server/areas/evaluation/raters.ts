import { everybody } from '../../people/colleagues.ts'
import { hasLeft } from '../../people/last-day.ts'
import { unitOn } from '../../people/link-facts.ts'
import { byName, type Link, type Person, people } from '../../people/people.ts'
import { unitsLedBy } from '../../people/team.ts'
import { collection } from '../../runtime/store.ts'
import { type Cycle, countedOn } from './calendar.ts'

export interface Servant {
  person: Person
  link: Link
}
/** As what somebody rates a servant: as themselves, as a peer, as one whom the servant leads, or as the leader. */
export type Role = 'AUTO' | 'PAR' | 'SUBORDINADO' | 'CHEFIA'

/** Interns agree on no goals, and nobody rates them. */
export const isRated = (link: Link | undefined): link is Link => link?.status === 'Ativo'

export const servants: Servant[] = everybody.flatMap(person =>
  person.links.filter(isRated).map(link => ({ person, link })),
)
const isSame = (one: Servant, other: Servant) => one.link.registration === other.link.registration

/** Where somebody works in a cycle: once it has been rated, where they did then. */
export const unitOf = ({ link }: Servant, { number }: Pick<Cycle, 'number'>) =>
  unitOn(link, countedOn(number))
const leads = (leader: Servant, servant: Servant, day: string) =>
  leader.link.heads.length > 0 &&
  leader.person !== servant.person &&
  unitsLedBy(leader.link).includes(unitOn(servant.link, day))

/** Those who rate and are rated on a day: nobody who has died. */
const servantsOn = (day: string) => servants.filter(({ link }) => !hasLeft(link, day))

/** Works elsewhere, and is rated in some factors by the leader of the unit that has lent them. By registration. */
const ceded: Record<string, string> = Object.fromEntries(
  ['Natália Siqueira Ramos', 'Rodrigo Camargo Luna'].map(name => [
    servants.find(({ person }) => person.name === name)!.link.registration,
    byName('Marina')!.links[0]!.registration,
  ]),
)
export const isCeded = ({ link }: Servant) => link.registration in ceded

/** Whom a leader has taken into a cycle of their own unit, though they work in another one. */
interface Floating {
  cycle: number
  leader: string
  unit: string
}
/** By the registration of whoever floats. */
export const floating = collection<Floating>('avaliacao.volante')
export const floatingIn = ({ link }: Servant, cycle: number) =>
  floating.of(link.registration).find(each => each.cycle === cycle)
/** Whom a leader can still take into a cycle. Those who sign in have their own leader here. */
export function floatable(leader: Servant, cycle: number) {
  const day = countedOn(cycle)
  return servantsOn(day).filter(
    servant =>
      !signsIn(servant) &&
      !isCeded(servant) &&
      servant.link.agency.code === leader.link.agency.code &&
      !leads(leader, servant, day) &&
      !floatingIn(servant, cycle),
  )
}

/** Whom leaders have added to somebody's peers in a cycle, or taken from them. */
interface Indication {
  cycle: number
  peer: string
  indicated: boolean
}
/** By the registration of whom the peers rate. */
export const indications = collection<Indication>('avaliacao.par')

/** Without a word from the leader, peers are the two next to somebody among those of the same agency and rank. */
function neighbours(servant: Servant) {
  const row = servants.filter(
    ({ link }) =>
      link.agency.code === servant.link.agency.code &&
      link.heads.length > 0 === servant.link.heads.length > 0,
  )
  const at = row.findIndex(other => isSame(other, servant))
  return [row.at(at - 1)!, row[(at + 1) % row.length]!].map(({ link }) => link.registration)
}
/** The registrations of those who rate a servant as peers. */
function peersOf(rated: Servant, cycle: number) {
  const peers = new Set(neighbours(rated))
  for (const { peer, indicated, ...each } of indications.of(rated.link.registration))
    if (each.cycle === cycle) peers[indicated ? 'add' : 'delete'](peer)
  return peers
}

/** Who rates somebody as their leader in a cycle, where it isn't whoever heads their unit. */
const otherLeader = (rated: Servant, cycle: number) =>
  ceded[rated.link.registration] ?? floatingIn(rated, cycle)?.leader
const isLeader = (rater: Servant, rated: Servant, leader: string | undefined, day: string) =>
  leader ? leader === rater.link.registration : leads(rater, rated, day)
/** All whom somebody rates as their leader in a cycle. */
export function ledBy(leader: Servant, cycle: number) {
  if (!leader.link.heads.length) return []
  const day = countedOn(cycle)
  return servantsOn(day).filter(rated => isLeader(leader, rated, otherLeader(rated, cycle), day))
}

/** Those around somebody in a cycle who don't follow from the units, and the day whose units count. */
const circleOf = (rated: Servant, cycle: number) => ({
  peers: peersOf(rated, cycle),
  leader: otherLeader(rated, cycle),
  day: countedOn(cycle),
})

/** Who rates whom in a cycle, and as what: every operation asks this. */
export function roleOf(
  rater: Servant,
  rated: Servant,
  cycle: number,
  { peers, leader, day } = circleOf(rated, cycle),
): Role | undefined {
  const { registration } = rater.link
  if (hasLeft(rater.link, day) || hasLeft(rated.link, day)) return
  if (isSame(rater, rated)) return 'AUTO'
  if (isLeader(rater, rated, leader, day)) return 'CHEFIA'
  if (leads(rated, rater, day)) return 'SUBORDINADO'
  if (peers.has(registration)) return 'PAR'
}
/** Whoever rates somebody in a cycle. */
export function ratersOf(rated: Servant, cycle: number) {
  const circle = circleOf(rated, cycle)
  return servants.flatMap(rater => {
    const role = roleOf(rater, rated, cycle, circle)
    return role ? [{ rater, role }] : []
  })
}
/** Whom a leader may add to somebody's peers, or take from them: nobody who rates them already in another way. */
export function possiblePeers(rated: Servant, cycle: number) {
  const circle = circleOf(rated, cycle)
  return servantsOn(circle.day).flatMap(servant => {
    const role = roleOf(servant, rated, cycle, circle)
    const isPossible = servant.link.agency.code === rated.link.agency.code && (!role || role === 'PAR')
    return isPossible ? [{ servant, indicated: role === 'PAR' }] : []
  })
}
export const ratedBy = (rater: Servant, role: Role, cycle: number) =>
  servants.filter(rated => roleOf(rater, rated, cycle) === role)

/** Those who never sign in rate all the same. */
export const signsIn = ({ person }: Servant) => people.includes(person)
