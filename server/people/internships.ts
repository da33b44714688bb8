import { collection } from '../runtime/store.ts'
import type { Link } from './people.ts'

/** By registration. */
const ends = collection<{ last: string }>('estagio.fim')

/** The last day of an internship whose end was granted, or empty. */
export const lastDayOf = ({ registration }: Pick<Link, 'registration'>) =>
  ends.of(registration).at(-1)?.last ?? ''
export const endOn = (registration: string, last: string) => ends.add(registration, { last })
