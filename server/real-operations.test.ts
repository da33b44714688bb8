import { expect, test } from 'vitest'
import { loadAreas } from './local.ts'
import { nameOf, real } from './real-operations.ts'
import { operations } from './runtime/answer.ts'

test('each operation of the real server that the app has called still bears its name', async () => {
  await loadAreas()
  const answered = new Set(operations().map(nameOf))
  expect([...real].filter(name => !answered.has(name))).toEqual([])
})
