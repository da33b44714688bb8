import type { Link } from '../../people/people.ts'
import { type Caller, refuse } from '../../runtime/answer.ts'
import { collection } from '../../runtime/store.ts'

/** By registration. */
const ends = collection<{ last: string }>('estagio.fim')

/** The last day of an internship whose end was granted. */
export const endOfMonth = ({ registration }: Pick<Link, 'registration'>) =>
  ends.of(registration).at(-1)?.last ?? ''
export const endOn = (registration: string, last: string) => ends.add(registration, { last })

/** The link of whoever is an intern now. */
export const linkOf = ({ link }: Pick<Caller, 'link'>) =>
  link ?? refuse('Você não tem um estágio em andamento.')
