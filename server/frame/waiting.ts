import { GetAguardando } from '../../src/app/waiting/contract.ts'
import { answer, type Caller } from '../runtime/answer.ts'
import { drawn } from './drawn.ts'
import { entries, isPermitted, kindOf } from './permissions.ts'

type Rule = (caller: Caller) => number
const rules = new Map<string, Rule>()
/** Says how many things in a service can't go on without the caller: home, menu and the list of all services show it. */
export const waits = (screen: string, rule: Rule) => rules.set(screen, rule)

const icons = new Map(
  await Promise.all(entries.map(async ({ screen, icon }) => [screen, await drawn(icon)] as const)),
)
answer(GetAguardando, (_, caller) => ({
  Servicos: entries
    .filter(
      ({ screen, kinds, restricted }) =>
        (!kinds || kinds.includes(kindOf(caller))) && isPermitted(screen, caller, !restricted),
    )
    .map(({ screen, label }) => ({
      NomeTela: screen,
      Nome: label,
      Icone: icons.get(screen) ?? '',
      Quantidade: rules.get(screen)?.(caller) ?? 0,
    }))
    .filter(({ Quantidade }) => Quantidade > 0),
}))
