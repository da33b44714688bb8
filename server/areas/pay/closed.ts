import type { ContrachequeResponseRec } from '../../../src/records/people/payslip.ts'
import { dayOfStory } from '../../people/calendar.ts'
import { closePayrolls, closingOf, lastClosed } from '../../people/pay-months.ts'
import { type Link, people } from '../../people/people.ts'
import { at } from '../../runtime/clock.ts'
import { collection, setting, together } from '../../runtime/store.ts'
import type { Line } from './lines.ts'

/** A payslip with what else is printed on it. */
export interface Payslip extends ContrachequeResponseRec {
  Rendimentos: Line[]
  Unidade: string
  Cargo: string
  Funcao: string
  Classe: string
  Padrao: string
}
/** By registration: each as it was when its payroll closed, whatever has been granted, moved or corrected since. */
export const payslips = collection<Payslip>('contracheque')
/** The newest month that is kept. */
const newest = setting('newest-payroll', 0)

/** How far payslips go back, at least; their oldest year is whole. */
const MONTHS = 24

/** Keeps each month that has closed by now, as `reckon` has it at that moment. */
export function keepMonths(reckon: (link: Link, month: number) => Payslip[]) {
  const [closed, begun] = [lastClosed(), lastClosed(dayOfStory(0))]
  // Where the day was set back, later months are still to come. Before the story begins, all of them start anew.
  if (closed < newest.get()) dropAfter(closed < begun ? 0 : closed)
  const first = newest.get() ? newest.get() + 1 : Math.floor((closed - MONTHS + 1) / 12) * 12
  for (let month = first; month <= closed; month++)
    at(closingOf(month), () =>
      together(() => {
        for (const link of people.flatMap(({ links }) => links))
          for (const payslip of reckon(link, month)) payslips.add(link.registration, payslip)
        newest.set(month)
      }),
    )
}
function dropAfter(month: number) {
  for (const { id, Ano, Mes } of payslips.all()) if (Ano * 12 + Mes - 1 > month) payslips.delete(id)
  newest.set(month)
}

interface Reissue extends Pick<Payslip, 'Ano' | 'Mes' | 'IdTipoFolha'> {
  without: string[]
}
/** Issues a closed payslip again without some of its lines. */
export function reissue(registration: string, { Ano, Mes, IdTipoFolha, without }: Reissue) {
  closePayrolls()
  const payslip = payslips
    .of(registration)
    .find(each => each.Ano === Ano && each.Mes === Mes && each.IdTipoFolha === IdTipoFolha)
  if (!payslip) return
  const stays = ({ Nome }: Line) => !without.some(name => Nome.startsWith(name))
  const [Rendimentos, Descontos] = [payslip.Rendimentos.filter(stays), payslip.Descontos.filter(stays)]
  payslips.change(registration, { ...payslip, Rendimentos, Descontos })
}
