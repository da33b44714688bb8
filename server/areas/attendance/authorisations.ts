import { type Link, people } from '../../people/people.ts'
import { isLed } from '../../people/team.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { inPilot } from './who.ts'

/** A request to work on a day on which one doesn't. */
export interface Authorisation {
  date: string
  details: string
  state: 'Em Análise' | 'Deferido' | 'Indeferido'
  /** Why it was decided so. */
  reason: string
  /** When it was made. */
  asked: string
}
/** By registration. */
export const authorisations = collection<Authorisation>('autorização de trabalho')

const MINUTE = 60_000
/** What was asked is decided after a minute, or when the server's today moves on. */
export const isDue = (asked: string) => isoDateTime(new Date(now().getTime() - MINUTE)) > asked

/** Where no leader is among the people here, the administration decides. */
function decided(link: Link, asked: Kept<Authorisation>) {
  if (asked.state !== 'Em Análise' || !isDue(asked.asked) || isLed(link)) return asked
  return authorisations.change(link.registration, { ...asked, state: 'Deferido' })
}
export const authorisationsOf = (link: Link) =>
  authorisations.of(link.registration).map(asked => decided(link, asked))

seed('autorizações de trabalho', () => {
  const year = now().getFullYear()
  for (const { links } of people)
    for (const { registration } of links.filter(inPilot))
      for (const date of [`${year}-10-12`, `${year + 1}-10-12`])
        authorisations.add(registration, {
          date,
          details: 'Plantão do feriado.',
          state: 'Deferido',
          reason: '',
          asked: `${date.slice(0, 4)}-09-20T09:00:00`,
        })
})
