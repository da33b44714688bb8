import { byName, type Link, type Person } from './people.ts'

/** Its line in the payslips. */
export const ALIMONY = 'Pensão alimentícia'

/** What a court has a servant's pay give to somebody else every month. */
interface Alimony {
  payer: Person
  link: Link
  to: Person
  amount: number
  /** The first month. */
  from: string
}
const [paulo, leticia] = [byName('Paulo')!, byName('Letícia')!]
export const alimonies: Alimony[] = [
  { payer: paulo, link: paulo.links[0]!, to: leticia, amount: 1200, from: '2021-05' },
]

export const alimonyIn = (registration: string, month: string) =>
  alimonies
    .filter(({ link, from }) => link.registration === registration && from <= month)
    .reduce((sum, { amount }) => sum + amount, 0)
