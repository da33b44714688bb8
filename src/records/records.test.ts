import { expect, test } from 'vitest'
import type { RecordType } from '../runtime/record.ts'
import { IOSOptions2Record } from './compound/holders.ts'

const modules = import.meta.glob<Record<string, RecordType<never>>>(['./*/*.ts', '!**/*.test.ts'], {
  eager: true,
})
const records = Object.values(modules)
  .flatMap(module => Object.entries(module))
  .filter(([, value]) => value.fields)

test('no two fields of a record travel under the same JSON name', () => {
  expect(records.length).toBeGreaterThan(100)
  for (const [name, type] of records)
    expect(Object.keys(type.write(type()) as object), name).toHaveLength(Object.keys(type.fields).length)
})

test('of two things with one name, the second shows it in its JSON alone', () => {
  expect(IOSOptions2Record.write({ IOSOptions: 'a' })).toEqual({ IOSOptions2: 'a' })
})
