import { GetAguardando } from '../../src/app/waiting/contract.ts'
import { EVERY_UNIT } from '../people/team.ts'
import { answer, type Caller } from '../runtime/answer.ts'
import { entries, isPermitted, kindOf } from './permissions.ts'

type Rule = (caller: Caller) => number
const rules = new Map<string, Rule>()
/**
 * Says how many things in a service can't go on without the caller: home, menu and the list of all services show it. What
 * waits for a leader is counted for the team `inView`.
 */
export const waits = (screen: string, rule: Rule) => rules.set(screen, rule)

answer(GetAguardando, (view, person) => {
  const caller = { ...person, variables: view.CodUorgLider ? view : { CodUorgLider: EVERY_UNIT } }
  const Servicos = entries
    .filter(
      ({ screen, kinds, restricted }) =>
        (!kinds || kinds.includes(kindOf(caller))) && isPermitted(screen, caller, !restricted),
    )
    .map(({ screen }) => ({ NomeTela: screen, Quantidade: rules.get(screen)?.(caller) ?? 0 }))
    .filter(({ Quantidade }) => Quantidade > 0)
  return { Servicos }
})
