/** A progressive table: each band charges its own share of an amount, from the end of the band before it. */
type Bands = [upTo: number, rate: number][]
interface Table {
  /** The first month in which it holds ("2026-01"). */
  since: string
}
const inForce = <T extends Table>(tables: T[], month: string) =>
  tables.findLast(table => table.since <= month) ?? tables[0]!

/** Rounded as on paper: half a cent goes up, whatever binary fractions make of it. */
export const cents = (amount: number) => Math.round(Number((amount * 100).toPrecision(12))) / 100

function charge(bands: Bands, amount: number, from = 0) {
  let [sum, start] = [0, 0]
  for (const [upTo, rate] of bands) {
    sum += Math.max(0, Math.min(amount, upTo) - Math.max(start, from)) * rate
    start = upTo
  }
  return cents(sum)
}

const contributions: (Table & { ceiling: number; bands: Bands })[] = [
  {
    since: '2025-01',
    ceiling: 8157.41,
    bands: [
      [1518, 0.075],
      [2793.88, 0.09],
      [4190.83, 0.12],
      [8157.41, 0.14],
      [13969.49, 0.145],
      [27938.95, 0.165],
      [54480.97, 0.19],
      [Infinity, 0.22],
    ],
  },
  {
    since: '2026-01',
    ceiling: 8475.55,
    bands: [
      [1621, 0.075],
      [2902.84, 0.09],
      [4354.27, 0.12],
      [8475.55, 0.14],
      [14514.3, 0.145],
      [29028.57, 0.165],
      [56605.73, 0.19],
      [Infinity, 0.22],
    ],
  },
]
/** The most on which the general regime pays a pension. */
export const pensionCeiling = (month: string) => inForce(contributions, month).ceiling

/** What goes to the pension of an active servant; who already draws one pays only on what exceeds the ceiling. */
export function pensionContribution(month: string, amount: number, draws = false) {
  const { bands, ceiling } = inForce(contributions, month)
  return charge(bands, amount, draws ? ceiling : 0)
}

interface IncomeTable extends Table {
  bands: Bands
  /** May be taken off in place of the real deductions. */
  simplified: number
  /** Small incomes pay less: nothing up to the first amount, then ever more up to the second. */
  relief?: [whole: number, ends: number]
}
const incomeTables: IncomeTable[] = [
  {
    since: '2024-02',
    simplified: 564.8,
    bands: [
      [2259.2, 0],
      [2826.65, 0.075],
      [3751.05, 0.15],
      [4664.68, 0.225],
      [Infinity, 0.275],
    ],
  },
  {
    since: '2025-05',
    simplified: 607.2,
    bands: [
      [2428.8, 0],
      [2826.65, 0.075],
      [3751.05, 0.15],
      [4664.68, 0.225],
      [Infinity, 0.275],
    ],
  },
]
incomeTables.push({ ...incomeTables[1]!, since: '2026-01', relief: [5000, 7350] })

const DEPENDANT = 189.59
export const FROM_65_ON = 1903.98

interface Taxed {
  income: number
  /** Pension contributions and alimony. */
  untaxed: number
  dependants?: number
  /** Whether part of a pension is free because of the person's age. */
  from65On?: boolean
}
/** The income tax withheld from one month's pay. */
export function incomeTax(month: string, { income, untaxed, dependants = 0, from65On }: Taxed) {
  const { bands, simplified, relief } = inForce(incomeTables, month)
  const taxable = income - (from65On ? FROM_65_ON : 0)
  const tax = charge(bands, taxable - Math.max(simplified, untaxed + dependants * DEPENDANT))
  if (!relief) return tax
  const [whole, ends] = relief
  const most = charge(bands, whole - simplified)
  const share = Math.min(1, Math.max(0, (ends - taxable) / (ends - whole)))
  return cents(Math.max(0, tax - most * share))
}
