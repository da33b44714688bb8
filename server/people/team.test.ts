import { beforeEach, expect, test } from 'vitest'
import { setToday } from '../runtime/clock.ts'
import { clear, plantSeeds } from '../runtime/store.ts'
import { endOn } from './last-day.ts'
import { changeLink } from './link-facts.ts'
import { byName, unit } from './people.ts'
import { inMonth, isLed, teamOf } from './team.ts'

const marina = { person: byName('Marina')!, link: byName('Marina')!.links[0] }
const paulo = byName('Paulo')!.links[0]!
const leads = (...when: Parameters<typeof teamOf> extends [unknown, ...infer W] ? W : never) =>
  teamOf(marina, ...when).some(({ link }) => link === paulo)

beforeEach(() => {
  clear()
  setToday('2027-03-10')
  plantSeeds()
})

test('whoever leaves or dies belongs to the team up to that day, and to the month in which it lies', () => {
  endOn(paulo.registration, '2027-03-15')
  setToday('2027-05-03')
  expect([leads('2027-03-15'), leads('2027-03-16'), leads()]).toEqual([true, false, false])
  expect([leads(...inMonth('2027-03')), leads(...inMonth('2027-04'))]).toEqual([true, false])
  expect([isLed(paulo, '2027-03-15'), isLed(paulo)]).toEqual([true, false])
  // An end that is told again, and later, prolongs nothing.
  endOn(paulo.registration, '2027-04-20')
  expect(leads('2027-04-01')).toBe(false)
})

test('whoever moves belongs where they were on each day, and a month where they were last', () => {
  changeLink(paulo, { unit: unit('SE').code })
  expect([leads('2027-03-09'), leads('2027-03-10'), leads('2027-08-01')]).toEqual([true, false, false])
  expect([leads(...inMonth('2027-02')), leads(...inMonth('2027-03'))]).toEqual([true, false])
  setToday('2027-04-05')
  changeLink(paulo, { unit: unit('CGGP').code })
  expect([leads('2027-03-20'), leads('2027-04-04'), leads('2027-04-05')]).toEqual([false, false, true])
})
