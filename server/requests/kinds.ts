import { globSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { RequestKinds } from '../../src/app/requests/kinds.ts'

/** The kinds of request that the areas declare. */
const files = globSync('src/**/request-kinds.ts').map(file => pathToFileURL(resolve(file)).href)
const declared = await Promise.all(files.map(file => import(/* @vite-ignore */ file)))
export const kinds: RequestKinds = Object.assign({}, ...declared.map(module => module.default))
