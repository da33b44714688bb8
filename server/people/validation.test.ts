import { expect, test } from 'vitest'
import { inDays, setToday, today } from '../runtime/clock.ts'
import { plantSeeds } from '../runtime/store.ts'
import { byName } from './people.ts'
import {
  changeValidation,
  concludeValidation,
  cycles,
  cyclesOf,
  openCycle,
  situationOf,
  validationOf,
  validations,
} from './validation.ts'

plantSeeds()
const linkOf = (name: string, at = 0) => byName(name)!.links[at]!
const own = (name: string, at = 0) => linkOf(name, at).registration

test('a link stands where its person left it, and each of theirs by itself', () => {
  expect(validationOf(own('Marina')).step).toBe(1)
  changeValidation(own('Marina'), { step: 3 })
  changeValidation(own('Marina'), { later: `${today()}T10:00:00` })
  expect(validationOf(own('Marina'))).toMatchObject({ step: 3, concluded: '' })
  expect(validationOf(own('Marina', 1)).step).toBe(1)
  expect([situationOf(linkOf('Lúcia')), situationOf(linkOf('Lúcia', 1))]).toEqual(['Regular', 'Pendente'])
})

test('whoever left out a cycle, begun or not, is late until they conclude the next', () => {
  const [open, former] = cycles()
  // Somebody who never signs in.
  const colleague = { ...linkOf('Marina'), registration: '170001999001' }
  expect(situationOf(colleague)).toBe('Em atraso')
  validations.add(colleague.registration, { cycle: former!.id, step: 2, later: '', concluded: '' })
  expect(situationOf(colleague)).toBe('Em atraso')
  concludeValidation(colleague.registration)
  expect([situationOf(colleague), situationOf(colleague, former)]).toEqual(['Regular', 'Em atraso'])
  // Nobody is asked for what was over before they came, nor after they have left.
  const newcomer = { ...colleague, registration: '170001999002', since: inDays(-30) }
  expect([cyclesOf(newcomer), situationOf(newcomer)]).toEqual([[open], 'Pendente'])
  expect(cyclesOf({ ...newcomer, status: 'Desligado' })).toEqual([])

  setToday(inDays(400))
  expect(openCycle()).toBeUndefined()
  expect([situationOf(colleague), situationOf(linkOf('Helena'), open)]).toEqual(['Regular', 'Em atraso'])
  setToday('')
})
