import { collection } from '../runtime/store.ts'
import type { Link } from './people.ts'

/** By registration. */
const ends = collection<{ last: string }>('estagio.fim')

/** The last day of whoever has died or whose internship ends; empty while nothing is known of one. */
export const lastDayOf = ({ registration }: Pick<Link, 'registration'>) =>
  ends
    .of(registration)
    .map(({ last }) => last)
    .sort()[0] ?? ''
export const endOn = (registration: string, last: string) => ends.add(registration, { last })
