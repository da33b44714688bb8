import { monthsAfter } from '../../../../src/app/text/days.ts'
import { formatMonth } from '../../../../src/app/text/formats.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { holderOf } from '../../../people/colleagues.ts'
import { writeTo } from '../../../people/inbox.ts'
import { inMonth, inTeamOf, leadersOf } from '../../../people/team.ts'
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
  const { person, link } = holderOf(registration)!
  const sheet = formatMonth(month)
  together(() => {
    for (const leader of leadersOf(link, ...inMonth(month)))
      writeTo(leader, {
        from: 'Frequência',
        subject: `Ficha de ${nameOf(person)}, ${sheet}: ${granted ? 'reaberta' : 'não foi reaberta'}`,
        text: granted
          ? 'Corrija o que for preciso e homologue a ficha outra vez.'
          : `Fichas de mais de ${MOST_MONTHS} meses não são reabertas.`,
        leadsTo: granted
          ? [
              inTeamOf(leader, link, `FichaFrequenciaLider?Competencia=${month}`, ...inMonth(month)),
              'Ver as fichas do mês',
            ]
          : [
              inTeamOf(leader, link, 'ReaberturaFichaListar', ...inMonth(month)),
              'Ver os pedidos de reabertura',
            ],
      })
    if (granted)
      writeTo(person, {
        from: 'Frequência',
        subject: `Sua ficha de ${sheet} foi reaberta`,
        text: `Sua chefia pediu a reabertura. Motivo: ${reopening.reason}`,
        leadsTo: [`FichaFrequencia?Competencia=${month}`, 'Ver a ficha'],
        link,
      })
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
