import { ListaServidoreResponseItemRec } from '../../../src/areas/team/records.ts'
import { colleagues } from '../../people/colleagues.ts'
import { byName, type Link, type Unit } from '../../people/people.ts'
import { inView, withThoseBelow } from '../../people/team.ts'
import { cycles, cyclesOf, openCycle, validations } from '../../people/validation.ts'
import type { Caller } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection, seed } from '../../runtime/store.ts'

/** A leader has confirmed who is in a unit that they head, with all below it. */
interface Confirmed {
  unit: string
  cycle: number
  day: string
}
/** By the leader's registration. */
const confirmations = collection<Confirmed>('validação de equipe')
const confirmationOf = ({ registration }: Link, { code }: Unit, cycle?: { id: number }) =>
  confirmations.of(registration).find(each => each.unit === code && each.cycle === cycle?.id)

export function confirmTeam(link: Link, unit: Unit) {
  const cycle = openCycle()
  if (cycle && !confirmationOf(link, unit, cycle))
    confirmations.add(link.registration, { unit: unit.code, cycle: cycle.id, day: today() })
}

/** How the validation of a unit's team stands; without a cycle named, in the newest. */
export function teamSituationOf(link: Link, unit: Unit, cycle = cyclesOf(link)[0]) {
  const confirmed = confirmationOf(link, unit, cycle)
  return ListaServidoreResponseItemRec({
    CodigoUorg: unit.code,
    SiglaUorg: unit.acronym,
    descricaoSituacao: confirmed || !cycle ? 'Regular' : cycle.end < today() ? 'Em atraso' : 'Pendente',
    DataValidacao: confirmed?.day,
  })
}

/** The unit that the leader confirms: the one in view, or the one that they head above it. */
export function headedInView(caller: Pick<Caller, 'person' | 'link' | 'variables'>) {
  const { unit } = inView(caller)
  const heads = caller.link?.heads ?? []
  return heads.find(own => own === unit) ?? heads.find(own => unit && withThoseBelow(own).includes(unit))
}

/** What still waits for a leader's confirmation. */
export const unconfirmed = (link: Link | undefined) =>
  openCycle()
    ? (link?.heads ?? [])
        .map(unit => teamSituationOf(link!, unit))
        .filter(({ descricaoSituacao }) => descricaoSituacao !== 'Regular')
    : []

/** Most colleagues have confirmed their own data; some forgot to in the former cycle. */
seed('validação cadastral dos colegas', () => {
  const [open, former] = cycles()
  colleagues.forEach(({ links }, at) => {
    const { registration } = links[0]!
    const own = { step: 5, later: '' }
    const isLate = at % 11 === 3
    validations.add(registration, {
      ...own,
      cycle: former!.id,
      concluded: isLate ? '' : `${former!.end}T10:00:00`,
    })
    if (!isLate && at % 4)
      validations.add(registration, { ...own, cycle: open!.id, concluded: `${inDays(-2)}T10:00:00` })
  })
})

// Marina forgot the former cycle; Cecília did both of her units then.
seed('validação de equipe', () => {
  const [, former] = cycles()
  const cecilia = byName('Cecília')!.links[0]!
  for (const { code } of cecilia.heads)
    confirmations.add(cecilia.registration, { unit: code, cycle: former!.id, day: former!.end })
})
