import { globSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'

/** All that the app's areas export from their files of one name. */
export function exported<T>(pattern: string): Promise<T[]> {
  const files = globSync(pattern).map(file => pathToFileURL(resolve(file)).href)
  return Promise.all(files.map(file => import(/* @vite-ignore */ file)))
}

/** What the app's areas declare in their files of one name. */
export const declared = async <T>(pattern: string) =>
  (await exported<{ default: T }>(pattern)).map(module => module.default)
