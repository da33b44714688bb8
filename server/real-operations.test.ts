import { expect, test } from 'vitest'
import { loadAreas } from './local.ts'
import { addedInputs, nameOf, real } from './real-operations.ts'
import { operations } from './runtime/answer.ts'

test('each operation of the real server that the app has called still bears its name and inputs', async () => {
  await loadAreas()
  const answered = new Map(operations().map(each => [nameOf(each), each]))
  expect([...real].filter(name => !answered.has(name))).toEqual([])
  const isGone = ([name, inputs]: [string, string[]]) =>
    inputs.some(input => !(input in answered.get(name)!.inputs.fields))
  expect([...addedInputs].filter(isGone)).toEqual([])
})
