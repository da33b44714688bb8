import { daysAfter, latestOf } from '../../../src/app/text/days.ts'
import { formatDate } from '../../../src/app/text/formats.ts'
import { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { dayOfStory, eventsOf, mondayOf, type Period } from '../../people/calendar.ts'
import { everybody } from '../../people/colleagues.ts'
import { type Link, people } from '../../people/people.ts'
import { inDays } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'
import { daysOf, emptyYear, situation, storeYear, type Year } from './year.ts'
import { ANSWERED_AHEAD, thisYear } from './years.ts'

type Parcela = Year['Parcelas'][number]
/** Vacations begin on a Monday: the first one from a date on. */
const monday = (date: string) => mondayOf(daysAfter(date, 6))

const parcela = (NumeroParcela: string, start: string, NumeroDias: number, more: Partial<Parcela> = {}) =>
  ParcelaDeGravacaoAuxRec({
    NumeroParcela,
    DataInicio: formatDate(start),
    DataFim: formatDate(daysAfter(start, NumeroDias - 1)),
    NumeroDias,
    SituacaoParcela: situation(start <= inDays(ANSWERED_AHEAD) ? 'H' : 'S'),
    ...more,
  })

const WEEKS = 52
/** Plans somebody's vacations one by one: each on the Monday nearest to the day they wanted on which nothing else takes them. */
function planner(taken: Period[]) {
  const isFree = (start: string, days: number) =>
    !taken.some(other => start <= other.end && other.start < daysAfter(start, days))
  function take(start: string, days: number) {
    taken.push({ start, end: daysAfter(start, days - 1) })
    return start
  }
  const weeks = Array.from({ length: WEEKS }, (_, week) => [7 * week, -7 * week]).flat()
  return {
    take,
    within(Ano: number, day: string, days: number) {
      const wanted = monday(`${Ano}-${day}`)
      const start = weeks
        .map(shift => daysAfter(wanted, shift))
        .find(
          start =>
            start >= `${Ano}-01-01` && daysAfter(start, days) <= `${Ano + 1}-01-01` && isFree(start, days),
        )
      return take(start ?? wanted, days)
    },
    from(day: string, days: number) {
      const start = weeks
        .map(shift => daysAfter(monday(day), shift))
        .find(start => start >= day && isFree(start, days))
      return take(start!, days)
    },
  }
}

/** What people usually plan: month and day, and how many days. */
const usual = (Ano: number, days: number): [string, number][] =>
  Ano % 2
    ? [
        ['01-08', days - 20],
        ['07-10', 20],
      ]
    : [
        ['02-12', 10],
        ['07-03', 10],
        ['11-20', days - 20],
      ]

/** Colleagues go one after the other, so that somebody is always away, and most are there. */
function spread({ registration }: Link, days: number): [string, number][] {
  const place = Number(registration.slice(-4)) % 52
  const dayOf = (week: number) => daysAfter('2026-01-01', 7 * (week % 52)).slice(5)
  return [
    [dayOf(place), 10],
    [dayOf(place + 26), days - 10],
  ]
}

seed('férias', () => {
  const year = thisYear()
  for (const person of everybody)
    for (const link of person.links.filter(link => link.status === 'Ativo')) {
      const days = daysOf(link)
      const { take, within, from } = planner(eventsOf(person))
      const isColleague = !people.includes(person)
      const is = (name: string) => person.name.startsWith(name) && days === 30
      function wishes(Ano: number): [string, number][] {
        if (is('Paulo')) return [['07-10', days]]
        if (is('Marina') && Ano === year - 1)
          return [
            ['07-03', 10],
            ['10-12', 12],
          ]
        if (Ano === year && (is('Marina') || is('Beatriz')))
          return [
            ['01-11', 10],
            ['07-03', 10],
            ['11-06', 10],
          ]
        return isColleague ? spread(link, days) : usual(Ano, days)
      }

      const years = new Map<number, Year>([[year + 1, emptyYear(year + 1)]])
      // Some colleagues have asked for next year already.
      if (isColleague && Number(link.registration) % 5 === 0) years.delete(year + 1)
      // He takes all at once, and was on vacation when his son was born.
      if (is('Paulo')) {
        const start = take(monday(dayOfStory(-8)), days)
        const Ano = Number(start.slice(0, 4))
        const until = latestOf(emptyYear(Ano).until, daysAfter(start, days))
        years.set(Ano, { Ano, until, Parcelas: [parcela('1', start, days)] })
      }
      for (let Ano = Math.max(Number(link.since.slice(0, 4)) + 1, year - 4); Ano <= year + 1; Ano++)
        if (!years.has(Ano))
          years.set(Ano, {
            ...emptyYear(Ano),
            Parcelas: wishes(Ano).map(([day, days], at) =>
              parcela(
                String(at + 1),
                within(Ano, day, days),
                days,
                isColleague ? { SituacaoParcela: situation(Ano > year ? 'S' : 'H') } : {},
              ),
            ),
          })

      // Interrupted for the service's sake: the rest follows on the first free days from six weeks on.
      if (is('Marina')) {
        const last = years.get(year - 1)!
        last.until = inDays(400)
        last.Parcelas.push(parcela('2.1', from(inDays(45), 8), 8, { SituacaoParcela: situation('H') }))
      }
      if (is('Beatriz'))
        Object.assign(years.get(year)!.Parcelas[0]!, {
          AdiantamentoSalarial: true,
          QtdeParcelasDesconto: 2,
          Adiantamento13: true,
        })
      if (days > 30) {
        const refused = years.get(year)!
        refused.refused = true
        for (const parcela of refused.Parcelas) parcela.SituacaoParcela = situation('H')
      }
      for (const Ano of [...years.keys()].sort()) storeYear(link, years.get(Ano)!)
    }
})
