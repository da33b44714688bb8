import { earliestOf } from '../../src/app/text/days.ts'
import { servedUntil } from './link-facts.ts'
import { dateOf, monthOf } from './pay-months.ts'
import type { Link } from './people.ts'

const CLASSES = ['A', 'B', 'C', 'Especial']
const STEPS = ['I', 'II', 'III', 'IV']
const MONTHS_A_STEP = 18
const LAST = CLASSES.length * STEPS.length - 1

/** How many steps somebody has gone up by a month: one every 18 months, up to the last of the special class. */
export const stepAt = ({ since }: Link, month: number) =>
  Math.min(LAST, Math.floor(Math.max(0, month - monthOf(since)) / MONTHS_A_STEP))

/** On loan, one keeps those of the own agency. */
const hasSteps = ({ status, onLoanFrom }: Link) =>
  !['Pensionista', 'Estagiário'].includes(status) && !onLoanFrom
const reachedBy = (link: Link, month: string) => stepAt(link, monthOf(earliestOf(month, servedUntil(link))))

/** The months in which somebody has gone up a step, until one like "2027-01". */
export const promotionsOf = (link: Link, until: string) =>
  hasSteps(link)
    ? Array.from({ length: reachedBy(link, until) }, (_, at) =>
        dateOf(monthOf(link.since) + (at + 1) * MONTHS_A_STEP),
      )
    : []

/** Class and step in a month like "2027-01", where the post has any. */
export function positionAt(link: Link, month: string) {
  if (!hasSteps(link)) return { Classe: '', Padrao: '' }
  const step = reachedBy(link, month)
  return { Classe: CLASSES[Math.floor(step / STEPS.length)]!, Padrao: STEPS[step % STEPS.length]! }
}

/** The day on which the appointment was published, some weeks before the first day where that is in the same year. */
export const appointedOn = ({ since }: Link) => earliestOf(`${since.slice(0, 4)}-01-05`, since)
