import { expect, test } from 'vitest'
import { toGrMatricula } from './identity.ts'

test('equal registrations of two agencies have different keys', () => {
  expect(toGrMatricula({ Orgao: 1234, Matricula: 56789 })).toBe('012340056789')
  expect(toGrMatricula({ Orgao: 26271, Matricula: 56789 })).toBe('262710056789')
  expect(toGrMatricula({ Orgao: 0, Matricula: 0 })).toBe('')
})
