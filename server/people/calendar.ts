import { daysAfter } from '../../src/app/text/days.ts'
import { today } from '../runtime/clock.ts'
import { setting } from '../runtime/store.ts'
import type { Person } from './people.ts'

/** The day on which the sample people's story begins. It stays, so that what is reckoned from it always agrees. */
const begun = setting('story', '')
function storyBegan() {
  if (!begun.get()) begun.set(today())
  return begun.get()
}
export const dayOfStory = (days: number) => daysAfter(storyBegan(), days)

/** The Monday of a date's week. */
export const mondayOf = (date: string) => daysAfter(date, -((new Date(`${date}T12:00`).getDay() + 6) % 7))

type Event = [from: number, days: number, week?: 'week']
/**
 * What takes days of people's lives: the first one, counted from the day on which the story begins, and how many they are.
 * What is for working days begins with the Monday of that week. Whoever grants, refuses or pays for some of these days reads
 * them here; no two of one person meet.
 *
 * Marina was expecting Alice and had a bad back. She married Alice's father a week before the birth, and hasn't asked for leave
 * at the ministry yet.
 */
const lives = {
  Marina: {
    birth: [-5, 120],
    wedding: [-13, 8],
    flu: [-30, 2],
    tooth: [-33, 1],
    backPain: [-49, 15],
    stress: [-69, 10],
    sciatica: [-95, 3],
    voterRegistration: [-105, 2, 'week'],
    jury: [-125, 3, 'week'],
    bloodDonation: [-300, 1, 'week'],
    brokenLeg: [-410, 12],
    earlierDonation: [-481, 1, 'week'],
    training: [-700, 30, 'week'],
  },
  Paulo: { cold: [-40, 3] },
  Sérgio: { ownAffairs: [-1500, 60] },
  Lúcia: { eyes: [-3, 2] },
  Cecília: { headache: [-15, 1], lumbago: [-27, 3] },
} satisfies Record<string, Record<string, Event>>
type Lives = typeof lives

export interface Period {
  start: string
  end: string
}
function asPeriod([from, days, week]: Event) {
  const start = week ? mondayOf(dayOfStory(from)) : dayOfStory(from)
  return { start, end: daysAfter(start, days - 1), days }
}
/** When something took place in somebody's life. */
export const when = <Name extends keyof Lives>(name: Name, event: keyof Lives[Name]) =>
  asPeriod(lives[name][event] as Event)

/** All days on which something kept a sample person from work, holidays aside. */
export function eventsOf({ name }: Pick<Person, 'name'>): Period[] {
  const own = Object.entries(lives).find(([first]) => name.startsWith(first))
  return Object.values<Event>(own?.[1] ?? {}).map(asPeriod)
}
