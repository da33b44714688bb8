import type { RequestKinds } from '../../src/app/filing/kinds.ts'
import { declared } from '../runtime/declared.ts'

/** The kinds of request that the areas declare. */
export const kinds: RequestKinds = Object.assign({}, ...(await declared('src/**/request-kinds.ts')))
