import type { RequestKinds } from '../../src/app/filing/kinds.ts'
import { declared } from '../runtime/declared.ts'

/** The kinds of request that the areas declare, and nothing else: callers ask for whatever name they like. */
export const kinds: RequestKinds = Object.assign(
  Object.create(null),
  ...(await declared(process.env.KINDS ?? 'src/**/request-kinds.ts')),
)
