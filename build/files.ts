import { globSync } from 'node:fs'
import type { Plugin } from 'vite'

/** What so many screens use is worth loading for all: one in twenty. */
const MANY = Math.round(globSync('src/areas/**/*.*.vue').length / 20)

/**
 * On a slow network each further file costs a journey: everybody's first load is one, and what many screens share is another.
 */
export const groups = [
  {
    name: 'start',
    test: /src\/(main\.ts|areas\/(home\/MainFlow\.Home|sign-in\/Common\.Login)\.vue)/,
    priority: 2,
  },
  { name: 'common', minShareCount: MANY, priority: 1 },
  // The menu has an icon for each service, and each screen a few of them: those that go together share a file.
  {
    name: 'icons',
    test: /@lucide\/vue\/.*\/icons\//,
    minShareCount: 2,
    entriesAware: true,
    entriesAwareMergeThreshold: 4000,
  },
]

/**
 * Files that load each other may run before what they need is there, and the screen dies with "is not a function". A group
 * above that leaves out what its modules need is mostly the cause.
 */
export const noCircles = (): Plugin => ({
  name: 'no-circles',
  apply: 'build',
  generateBundle(_, bundle) {
    const importsOf = (name: string) => {
      const file = bundle[name]
      return file?.type === 'chunk' ? file.imports : []
    }
    const done = new Set<string>()
    const visit = (name: string, way: string[]) => {
      if (way.includes(name)) this.error(`These files load each other: ${[...way, name].join(' → ')}`)
      if (done.has(name)) return
      for (const next of importsOf(name)) visit(next, [...way, name])
      done.add(name)
    }
    for (const name of Object.keys(bundle)) visit(name, [])
  },
})
