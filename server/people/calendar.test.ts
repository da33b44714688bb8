import { expect, test } from 'vitest'
import { examinationsOf } from '../areas/certificates/examinations.ts'
import { setToday } from '../runtime/clock.ts'
import { clear, plantSeeds } from '../runtime/store.ts'
import { daysAwayOf } from './absences.ts'
import { eventsOf, type Period } from './calendar.ts'
import { isWorkday } from './holidays.ts'
import { people } from './people.ts'
import '../areas/certificates/samples.ts'
import '../areas/leave/samples.ts'
import '../areas/vacation/samples.ts'

/** Each period that begins before the one before it has ended. */
const clashes = (periods: Period[]) =>
  periods
    .toSorted((one, other) => one.start.localeCompare(other.start))
    .filter(({ start }, at, all) => at && start <= all[at - 1]!.end)

test.each(['01-01', '02-29', '04-15', '06-30', '08-19', '10-08', '12-31'].map(day => `2028-${day}`))(
  'nobody is in two places at once in a story that begins on %s',
  day => {
    clear()
    setToday(day)
    plantSeeds()
    for (const person of people) {
      expect(clashes(eventsOf(person))).toEqual([])
      for (const link of person.links) {
        expect([person.name, clashes(daysAwayOf(link))]).toEqual([person.name, []])
        expect(examinationsOf(link.registration).filter(({ date }) => !isWorkday(date))).toEqual([])
      }
    }
  },
)
