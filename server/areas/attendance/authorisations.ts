import { formatDate } from '../../../src/app/text/formats.ts'
import { holderOf } from '../../people/colleagues.ts'
import { writeTo } from '../../people/inbox.ts'
import { type Link, people } from '../../people/people.ts'
import { isLed } from '../../people/team.ts'
import { at, isDue, now, today } from '../../runtime/clock.ts'
import { collection, type Kept, seed } from '../../runtime/store.ts'
import { monthOf, situationOf } from './months.ts'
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

/** Decides a request, and tells the servant. */
export function decide(
  registration: string,
  asked: Kept<Authorisation>,
  state: 'Deferido' | 'Indeferido',
  reason = '',
) {
  const day = formatDate(asked.date)
  const granted = state === 'Deferido'
  const isOver = asked.date < today()
  const { person, link } = holderOf(registration)!
  const isClosed = situationOf(link, monthOf(asked.date)) === 'HOM'
  writeTo(person, {
    from: 'Frequência',
    subject: `Trabalho em ${day}: pedido ${state.toLowerCase()}`,
    text: [
      !granted
        ? `Seu pedido para trabalhar em ${day} não foi autorizado.`
        : isOver
          ? `O trabalho em ${day} foi autorizado. Se você trabalhou nesse dia, peça à sua chefia que ${isClosed ? 'reabra a ficha do mês e ' : ''}registre as horas.`
          : `Você pode trabalhar em ${day}. Registre o ponto como em um dia útil.`,
      ...(reason ? [`Motivo: ${reason}`] : []),
    ].join('\n\n'),
    leadsTo: ['Autorizacoes', 'Ver meus pedidos'],
    link,
  })
  return authorisations.change(registration, { ...asked, state, reason })
}

/** Where no leader is among the people here, the administration decides. */
function decided(link: Link, asked: Kept<Authorisation>) {
  if (asked.state !== 'Em Análise' || !isDue(asked.asked) || isLed(link, asked.date)) return asked
  return at(asked.asked, () => decide(link.registration, asked, 'Deferido'))
}
export const authorisationsOf = (link: Link) =>
  authorisations.of(link.registration).map(asked => decided(link, asked))

/** The last holiday of 12 October was worked, and the next one is planned. Interns stay at home. */
seed('autorizações de trabalho', () => {
  const thisYear = now().getFullYear()
  const last = today() > `${thisYear}-10-12` ? thisYear : thisYear - 1
  for (const { links } of people)
    for (const { registration } of links.filter(link => inPilot(link) && link.status !== 'Estagiário'))
      for (const year of [last, last + 1])
        authorisations.add(registration, {
          date: `${year}-10-12`,
          details: 'Plantão do feriado.',
          state: 'Deferido',
          reason: '',
          asked: `${last}-09-20T09:00:00`,
        })
})
