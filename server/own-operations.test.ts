import { expect, test } from 'vitest'
import { loadAreas } from './local.ts'
import { nameOf, needed } from './own-operations.ts'
import { operations } from './runtime/answer.ts'

test('each operation that the project has named itself still exists', async () => {
  await loadAreas()
  const answered = new Set(operations().map(nameOf))
  expect([...needed].filter(name => !answered.has(name))).toEqual([])
})
