import { expect, test } from 'vitest'
import { toCpf, toGrMatricula } from './identity.ts'

test.each([
  [1234567890, '01234567890'],
  ['012.345.678-90', '01234567890'],
  [0, ''],
  ['', ''],
])('the CPF %s is "%s"', (value, cpf) => {
  expect(toCpf(value)).toBe(cpf)
})

test('equal registrations of two agencies have different keys', () => {
  expect(toGrMatricula({ Orgao: 1234, Matricula: 56789 })).toBe('012340056789')
  expect(toGrMatricula({ Orgao: 26271, Matricula: 56789 })).toBe('262710056789')
  expect(toGrMatricula({ Orgao: 0, Matricula: 0 })).toBe('')
})
