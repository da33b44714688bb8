import { expect, test } from 'vitest'
import { kindOf, loadKind, type RequestKinds } from './kinds.ts'

const screens = Object.keys(import.meta.glob(['../../areas/**/*.*.vue', '!**/blocks/**'])).map(file =>
  file.split('.').at(-2),
)
const files = import.meta.glob<RequestKinds>('../../**/request-kinds.ts', { import: 'default', eager: true })
const kinds = Object.values(files).flatMap(file => Object.entries(file))

test.each(kinds)('%s begins, goes on and is corrected on screens that exist', (_, kind) => {
  for (const address of [kind.start, kind.chosen ?? kind.start, kind.resume, kind.correct ?? kind.resume])
    expect(screens).toContain(address.split('?')[0])
  if (kind.detail) expect(screens).toContain(kind.detail.split('?')[0])
  expect(kind.resume).toMatch(/\?(.+&)?\w+=$/)
})

test('every kind is found by its code, and none by another name', async () => {
  for (const [code, { name }] of kinds) expect(await loadKind(code)).toMatchObject({ name })
  expect(kindOf(kinds[0]![0])).toBe(kinds[0]![1])
  expect(await loadKind('constructor')).toBeNull()
  expect(kindOf('')).toBeUndefined()
})
