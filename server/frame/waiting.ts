import { GetOutrasUnidades } from '../../src/app/team/contract.ts'
import { GetAguardando } from '../../src/app/waiting/contract.ts'
import { forLeaders } from '../people/leaders.ts'
import { EVERY_UNIT, inView, withThoseBelow } from '../people/team.ts'
import { answer, type Caller } from '../runtime/answer.ts'
import { entries, isPermitted, kindOf } from './permissions.ts'

type Rule = (caller: Caller) => number
const rules = new Map<string, Rule>()
/**
 * Says how many things in a service can't go on without the caller: home, menu and the list of all services show it. What
 * waits for a leader is counted for the team `inView`.
 */
export const waits = (screen: string, rule: Rule) => rules.set(screen, rule)

/** What waits for the caller, service by service. */
const waitingFor = (caller: Caller, among = entries) =>
  among
    .filter(
      ({ screen, kinds, restricted }) =>
        (!kinds || kinds.includes(kindOf(caller))) && isPermitted(screen, caller, !restricted),
    )
    .map(({ screen }) => ({ NomeTela: screen, Quantidade: rules.get(screen)?.(caller) ?? 0 }))
    .filter(({ Quantidade }) => Quantidade > 0)

answer(GetAguardando, (view, caller) => ({
  Servicos: waitingFor({
    ...caller,
    variables: view.CodUorgLider ? view : { CodUorgLider: EVERY_UNIT },
  }),
}))

forLeaders('OutrasUnidades')
answer(GetOutrasUnidades, ({ NomeTela }, caller) => {
  const services = entries.filter(
    ({ group, screen }) => group === 'Minha equipe' && [screen, ''].includes(NomeTela),
  )
  const countIn = (variables: Caller['variables']) =>
    waitingFor({ ...caller, variables }, services).reduce((sum, { Quantidade }) => sum + Quantidade, 0)
  const { unit, shown } = inView(caller)
  const Unidades = (caller.link?.heads ?? []).map(head => {
    const whole = withThoseBelow(head)
    const isShown = whole.every(unit => shown.includes(unit))
    // What is in view of it is counted there.
    const seen = !isShown && unit && whole.includes(unit) ? countIn(caller.variables) : 0
    const Aguardando = isShown ? 0 : countIn({ CodUorgLider: head.code }) - seen
    return { CodigoUorg: head.code, SiglaUorg: head.acronym, Aguardando }
  })
  return { Unidades: Unidades.filter(({ Aguardando }) => Aguardando > 0) }
})
