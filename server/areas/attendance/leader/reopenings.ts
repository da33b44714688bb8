import { monthsAfter } from '../../../../src/app/text/days.ts'
import { whenDue } from '../../../runtime/answer.ts'
import { isDue, isoDateTime, now } from '../../../runtime/clock.ts'
import { collection, type Kept, together } from '../../../runtime/store.ts'
import { thisMonth, validations } from '../months.ts'

/** A leader's request to open an approved sheet again. */
export interface Reopening {
  registration: string
  month: string
  reason: string
  state: 'RASCUNHO' | 'EM_ANALISE' | 'DEFERIDO' | 'INDEFERIDO'
  /** When it was sent. */
  asked: string
}
/** By the registration whose sheet it is. */
export const reopenings = collection<Reopening>('reabertura de ficha')

/** Sheets older than this stay closed. */
export const MOST_MONTHS = 12
function decide(reopening: Kept<Reopening>) {
  const { registration, month } = reopening
  const granted = month >= monthsAfter(thisMonth(), -MOST_MONTHS)
  together(() => {
    reopenings.change(registration, { ...reopening, state: granted ? 'DEFERIDO' : 'INDEFERIDO' })
    if (granted)
      validations.add(registration, {
        month,
        situation: 'NHM',
        by: 'Gestão de Pessoas',
        at: isoDateTime(now()),
      })
  })
}
whenDue(() => {
  for (const reopening of reopenings.all())
    if (reopening.state === 'EM_ANALISE' && isDue(reopening.asked)) decide(reopening)
})
