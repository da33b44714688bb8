import { nextMonth, today } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
import { byName, type Link } from './people.ts'

/** What somebody has asked for of their supplementary pension. It holds from a month on ("2027-02"). */
export interface PensionRequest {
  type: 'ADESAO' | 'ALTERACAO' | 'MIGRACAO'
  day: string
  since: string
  /** The amount on which one contributes, the share of it, and how the benefit will be taxed. */
  salary: number
  percent: number
  tax: string
}
const requests = collection<PensionRequest>('previdencia', 7000)
export const pensionRequestsOf = ({ registration }: Link) => requests.of(registration)

export const askForPension = (
  { registration }: Link,
  request: Pick<PensionRequest, 'type'> & Partial<PensionRequest>,
) =>
  requests.add(registration, {
    day: today(),
    since: nextMonth(),
    salary: 0,
    percent: 0,
    tax: '',
    ...request,
  })

seed('previdencia', () => {
  const link = byName('Lúcia')!.links[1]!
  const year = Number(today().slice(0, 4))
  const plan = { salary: 2500, tax: 'REGRESSIVO' }
  askForPension(link, {
    type: 'ADESAO',
    day: `${year - 3}-04-12`,
    since: `${year - 3}-05`,
    percent: 7.5,
    ...plan,
  })
  askForPension(link, {
    type: 'ALTERACAO',
    day: `${year - 1}-08-03`,
    since: `${year - 1}-09`,
    percent: 8.5,
    ...plan,
  })
})

const ALWAYS = '9999'
/** Whoever entered the service from then on is insured up to the ceiling of the general regime, and saves for the rest. */
const COMPLEMENTARY_SINCE = '2013-02'
/** Whether a link belongs to the complementary regime; without a month, whether it will. */
export const isComplementary = (link: Link, month = ALWAYS) =>
  link.since >= COMPLEMENTARY_SINCE ||
  pensionRequestsOf(link).some(({ type, since }) => type === 'MIGRACAO' && since <= month)

/** What somebody saves by in a month; without a month, what they have chosen last. */
export const planOf = (link: Link, month = ALWAYS) =>
  pensionRequestsOf(link).findLast(({ type, since }) => type !== 'MIGRACAO' && since <= month)

/** Earnings of which people choose whether they count for the pension. */
export const choosableItems: Record<number, string> = {
  82421: 'Gratificação de desempenho',
  82606: 'Retribuição por titulação',
  82607: 'Incentivo à qualificação',
  82738: 'Função comissionada',
}
interface Choices {
  since: string
  items: { code: number; pss: boolean; rpc: boolean }[]
}
const choices = collection<Choices>('previdencia-rubricas')
export const chooseItems = ({ registration }: Link, items: Choices['items']) =>
  choices.add(registration, { since: nextMonth(), items })
/** What was chosen last for one of them, by a month. */
export const choiceFor = ({ registration }: Link, code: number, month = ALWAYS) =>
  choices
    .of(registration)
    .findLast(({ since }) => since <= month)
    ?.items.find(item => item.code === code)

/** Whether an earning counts for the pension in a month: all do, unless the person has said otherwise. */
export function countsForPension(link: Link, name: string, month: string) {
  const code = Object.keys(choosableItems).find(code => choosableItems[Number(code)] === name)
  return choiceFor(link, Number(code), month)?.pss ?? true
}
