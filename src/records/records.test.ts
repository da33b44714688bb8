import { expect, test } from 'vitest'
import type { RecordType } from '../runtime/record.ts'

const modules = import.meta.glob<Record<string, RecordType<never>>>(['./**/*.ts', '!**/*.test.ts'], {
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
