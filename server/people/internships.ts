import { today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Link } from './people.ts'

/** By registration. */
const ends = collection<{ last: string }>('estagio.fim')

/** The last day of an internship whose end was granted. */
export const lastDayOf = ({ registration }: Pick<Link, 'registration'>) =>
  ends.of(registration).at(-1)?.last ?? ''
export const endOn = (registration: string, last: string) => ends.add(registration, { last })

/** Whether somebody was an intern and has left by now. */
export function hasLeft(link: Link) {
  const last = lastDayOf(link)
  return Boolean(last) && last < today()
}
