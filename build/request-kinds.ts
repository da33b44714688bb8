import { globSync, statSync } from 'node:fs'
import { basename, resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { Plugin } from 'vite'

const MODULE = 'virtual:request-kinds'
const NAME = 'request-kinds.ts'

/**
 * Which codes each area's kinds of request have, and what loads them: a list of requests then gets only the kinds that it
 * shows, and a wizard its own, however many there are.
 */
export const requestKinds = (): Plugin => ({
  name: 'request-kinds',
  resolveId: id => (id === MODULE ? id : undefined),
  load: {
    filter: { id: /^virtual:request-kinds$/ },
    async handler() {
      const files = globSync(`src/**/${NAME}`).map(async file => {
        const path = resolve(file)
        const { default: kinds } = await import(`${pathToFileURL(path)}?${statSync(path).mtimeMs}`)
        return `[${JSON.stringify(Object.keys(kinds))}, () => import(${JSON.stringify(path)})]`
      })
      return `export default [${await Promise.all(files)}]`
    },
  },
  // Also a new one: nothing imports it yet.
  hotUpdate({ file, modules }) {
    const list = basename(file) === NAME && this.environment.moduleGraph.getModuleById(MODULE)
    if (list) return [...modules, list]
  },
})
