import type { EntradaRec } from '../../records/people/home.ts'
import type { Operation } from '../../runtime/contract.ts'

/** A list of services. Where the server says only which screens they open, the app's own catalogue has their names. */
/* @__NO_SIDE_EFFECTS__ */
export const ofServices = <O extends Operation>(services: O) =>
  Object.assign(services, {
    complete: async ({ List }: { List: EntradaRec[] }) =>
      List.every(({ Nome }) => Nome) ? undefined : { List: (await import('./names.ts')).named(List) },
  })
