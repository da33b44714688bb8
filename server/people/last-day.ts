import { earliestOf } from '../../src/app/text/days.ts'
import { today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import type { Link } from './people.ts'

/** By registration, with the day on which it became known. */
const ends = collection<{ last: string; told: string }>('estagio.fim')

/** The last day of whoever has died or whose internship ends; empty while nothing is known of one. */
export const lastDayOf = ({ registration }: Pick<Link, 'registration'>) =>
  earliestOf(...ends.of(registration).map(({ last }) => last))
export const endOn = (registration: string, last: string) => ends.add(registration, { last, told: today() })

/** How a link stands, in a word. */
export const standingOf = (link: Link) => (hasLeft(link) ? 'Desligado' : link.status)

/** Whether somebody has left the service or ended the internship, or has died: by today, or as was known on another day. */
export const hasLeft = ({ registration, status }: Link, day = today()) =>
  status === 'Desligado' || ends.of(registration).some(({ last, told }) => last < day && told <= day)
