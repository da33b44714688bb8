import { expect, test } from 'vitest'
import { inDays, setToday, today } from '../runtime/clock.ts'
import { plantSeeds } from '../runtime/store.ts'
import { byName } from './people.ts'
import {
  changeValidation,
  concludeValidation,
  cycles,
  openCycle,
  situationOf,
  validationOf,
  validations,
} from './validation.ts'

plantSeeds()
const own = (name: string, at = 0) => byName(name)!.links[at]!.registration

test('a link stands where its person left it, and each of theirs by itself', () => {
  expect(validationOf(own('Marina')).step).toBe(1)
  changeValidation(own('Marina'), { step: 3 })
  changeValidation(own('Marina'), { later: `${today()}T10:00:00` })
  expect(validationOf(own('Marina'))).toMatchObject({ step: 3, concluded: '' })
  expect(validationOf(own('Marina', 1)).step).toBe(1)
  expect([situationOf(own('Lúcia')), situationOf(own('Lúcia', 1))]).toEqual(['Regular', 'Pendente'])
})

test('whoever left a cycle unfinished is late until they conclude the next', () => {
  // Somebody who never signs in.
  const colleague = '170001999001'
  const [open, former] = cycles()
  expect(situationOf(colleague)).toBe('Pendente')
  validations.add(colleague, { cycle: former!.id, step: 2, later: '', concluded: '' })
  expect(situationOf(colleague)).toBe('Em atraso')
  concludeValidation(colleague)
  expect([situationOf(colleague), situationOf(colleague, former)]).toEqual(['Regular', 'Em atraso'])

  setToday(inDays(400))
  expect(openCycle()).toBeUndefined()
  expect([situationOf(colleague), situationOf(own('Helena'), open)]).toEqual(['Regular', 'Em atraso'])
  setToday('')
})
