import { inYears, yearsBetween } from '../../../src/app/text/days.ts'
/** A few plain rules, enough for a simulation: no pension law. */
export interface Rule {
  code: number
  name: string
  text: string
  /** The least age, the least time of contribution, and the least sum of both, in years. */
  age?: number
  years?: number
  points?: number
  /** Whether the whole pay goes on; otherwise the average counts, of which the time decides the share. */
  whole?: boolean
}
export const rules: Rule[] = [
  {
    code: 1,
    name: 'Idade mínima',
    age: 62,
    years: 25,
    text: 'É a regra geral. Pede 62 anos de idade e 25 de contribuição. O valor é de 60% da média das suas contribuições, mais 2% por ano que passar de 20. Com 40 anos de contribuição você recebe a média inteira. É uma boa escolha para quem quer parar logo e tem muito tempo de serviço.',
  },
  {
    code: 2,
    name: 'Soma de pontos',
    years: 30,
    points: 100,
    whole: true,
    text: 'Some a sua idade e o seu tempo de contribuição: quando der 100, você pode se aposentar com o salário integral. São precisos ao menos 30 anos de contribuição. A licença-prêmio contada em dobro aumenta a soma, e os reajustes são os mesmos de quem está trabalhando.',
  },
  {
    code: 3,
    name: 'Tempo completo',
    age: 57,
    years: 40,
    text: 'Para quem começou cedo: a partir dos 57 anos de idade, com 40 de contribuição. O valor é a média inteira das suas contribuições.',
  },
  {
    code: 4,
    name: 'Idade limite',
    age: 75,
    text: 'Aos 75 anos a aposentadoria é obrigatória, com qualquer tempo de contribuição. O valor segue a conta da regra geral: 60% da média, mais 2% por ano que passar de 20.',
  },
]

const DAY = 24 * 60 * 60_000
const timeOf = (date: string) => Date.parse(`${date}T12:00Z`)
const dateOf = (time: number) => new Date(time).toISOString().slice(0, 10)

interface Career {
  birth: string
  since: string
  /** Days of premium leave, of which each counts for two. */
  leave: number
  today: string
}
/** When somebody may retire by a rule, today at the earliest, and with what share of the average. */
export function forecast(
  { age = 0, years = 0, points, whole }: Rule,
  { birth, since, leave, today }: Career,
) {
  // Whoever brings time along has begun as much earlier.
  const began = dateOf(timeOf(since) - leave * 2 * DAY)
  const date = [
    today,
    inYears(birth, age),
    inYears(began, years),
    // Each year that passes brings two points.
    points ? dateOf((timeOf(inYears(birth, points)) + timeOf(began)) / 2) : '',
  ]
    .sort()
    .at(-1)!
  const contributed = yearsBetween(began, date)
  return { date, contributed, share: whole ? 1 : Math.min(1, Math.max(0.6, 0.6 + 0.02 * (contributed - 20))) }
}
