import { expect, test } from 'vitest'
import { openingOf } from '../../frame/openings.ts'
import { byName } from '../../people/people.ts'
import { setToday } from '../../runtime/clock.ts'
import './openings.ts'

test.each([
  ['Marina', 'anos-de-servico', '2027-02-02', true],
  // The day on which her husband died.
  ['Helena', 'anos-de-servico', '2027-06-01', false],
  ['Antônio', 'anos-de-servico', '2027-05-03', false],
  ['Helena', 'dia-do-servidor', '2027-10-28', false],
  ['Antônio', 'pesquisa-assedio', '2027-10-28', false],
])('%s is told of "%s" on %s: %s', (name, opening, day, told) => {
  setToday(day)
  const person = byName(name)!
  expect(openingOf(opening, { person, link: person.links[0] }) !== false).toBe(told)
})
