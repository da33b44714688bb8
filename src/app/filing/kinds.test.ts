import { expect, test } from 'vitest'
import { kinds } from './kinds.ts'

const screens = Object.keys(import.meta.glob(['../../areas/**/*.*.vue', '!**/blocks/**'])).map(file =>
  file.split('.').at(-2),
)

test.each(Object.entries(kinds))('%s begins, goes on and is corrected on screens that exist', (_, kind) => {
  for (const address of [kind.start, kind.chosen ?? kind.start, kind.resume, kind.correct ?? kind.resume])
    expect(screens).toContain(address.split('?')[0])
  if (kind.detail) expect(screens).toContain(kind.detail.split('?')[0])
  expect(kind.resume).toMatch(/\?(.+&)?\w+=$/)
})
