import { expect, test } from 'vitest'
import { collection, plantSeeds, reset, seed } from './store.ts'

test('samples of a new area appear in a file that is there already, once and beside what people did', () => {
  const things = collection<{ name: string }>('coisa')
  const names = () => things.of('Ana').map(({ name }) => name)
  seed('área antiga', () => things.add('Ana', { name: 'antiga' }))
  plantSeeds()
  things.add('Ana', { name: 'dela' })
  seed('área nova', () => things.add('Ana', { name: 'nova' }))
  plantSeeds()
  plantSeeds()
  expect(names()).toEqual(['antiga', 'dela', 'nova'])
  reset()
  expect(names()).toEqual(['antiga', 'nova'])
})
