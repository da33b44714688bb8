import { formatDate } from '../../../src/app/text/formats.ts'
import { ParcelaDeGravacaoAuxRec } from '../../../src/areas/vacation/records.ts'
import { dataFim, periodo } from '../../../src/areas/vacation/vacation.ts'
import { people } from '../../people/people.ts'
import { inDays, isoDate } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'
import { daysOf, emptyYear, situation, storeYear, thisYear, type Year } from './years.ts'

/** Vacations begin on a Monday. */
function monday(iso: string) {
  const date = new Date(`${iso}T12:00`)
  date.setDate(date.getDate() + ((8 - date.getDay()) % 7))
  return isoDate(date)
}

const parcela = (NumeroParcela: string, from: string, NumeroDias: number, more = {}) => {
  const DataInicio = formatDate(monday(from))
  return ParcelaDeGravacaoAuxRec({
    NumeroParcela,
    DataInicio,
    DataFim: dataFim({ DataInicio, NumeroDias }),
    NumeroDias,
    // Leaders approve two months ahead.
    SituacaoParcela: situation(from < inDays(60) ? 'H' : 'S'),
    ...more,
  })
}
/** A year's instalments from month, day and number of days. */
const split = (Ano: number, ...parts: [string, number][]) =>
  parts.map(([day, days], at) => parcela(String(at + 1), `${Ano}-${day}`, days))

const usual = (Ano: number, days: number) =>
  Ano % 2
    ? split(Ano, ['01-08', days - 20], ['07-10', 20])
    : split(Ano, ['02-12', 10], ['07-03', 10], ['11-20', days - 20])

/** Interrupted for the service's sake: the rest follows on the first free days from six weeks on. */
function interrupted(Ano: number, taken: Year['Parcelas']): Year {
  const rest = (from: number): Year['Parcelas'][number] => {
    const part = parcela('2.1', inDays(from), 8, { SituacaoParcela: situation('H') })
    const { inicio, fim } = periodo(part)!
    const clash = taken
      .map(other => periodo(other)!)
      .some(other => other.inicio <= fim && inicio <= other.fim)
    return clash ? rest(from + 7) : part
  }
  const [first, second] = split(Ano, ['07-03', 10], ['12-01', 12])
  return { Ano, until: inDays(400), Parcelas: [first!, second!, rest(45)] }
}

seed('férias', () => {
  const year = thisYear()
  for (const { name, links } of people)
    for (const link of links.filter(link => link.status === 'Ativo')) {
      const days = daysOf(link)
      const years = new Map<number, Year>()
      for (let Ano = Math.max(Number(link.since.slice(0, 4)) + 1, year - 4); Ano <= year + 1; Ano++)
        years.set(Ano, { ...emptyYear(Ano), Parcelas: Ano > year ? [] : usual(Ano, days) })

      if (name.startsWith('Marina') && days === 30) {
        const Parcelas = split(year, ['01-11', 10], ['07-03', 10], ['11-06', 10])
        Object.assign(Parcelas[0]!, {
          AdiantamentoSalarial: true,
          QtdeParcelasDesconto: 2,
          Adiantamento13: true,
        })
        years.set(year, { ...emptyYear(year), Parcelas })
        years.set(year - 1, interrupted(year - 1, Parcelas))
      }
      if (days > 30) {
        const refused = years.get(year)!
        refused.refused = true
        for (const parcela of refused.Parcelas) parcela.SituacaoParcela = situation('H')
      }
      if (name.startsWith('Paulo'))
        years.set(year, { ...emptyYear(year), Parcelas: [parcela('1', inDays(-8), 30)] })
      for (const each of years.values()) storeYear(link, each)
    }
})
