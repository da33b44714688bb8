import { globSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'

/** What the app's areas declare in their files of one name. */
export async function declared<T>(pattern: string): Promise<T[]> {
  const files = globSync(pattern).map(file => pathToFileURL(resolve(file)).href)
  const modules = await Promise.all(files.map(file => import(/* @vite-ignore */ file)))
  return modules.map(module => module.default)
}
