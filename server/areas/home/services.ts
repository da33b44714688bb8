import { type FunctionalComponent, h } from 'vue'
import { renderToString } from 'vue/server-renderer'
import { AutoatendimentoRec, EntradaRec } from '../../../src/records/people/home.ts'
import { kinds } from '../../filing/kinds.ts'
import { entries, isClosed, isPermitted, kindOf } from '../../frame/permissions.ts'
import type { Caller } from '../../runtime/answer.ts'

const ids = new Map(entries.map(({ screen }, index) => [screen, index + 1]))

export const drawn = async (icon: FunctionalComponent) =>
  (await renderToString(h(icon))).replace(/ class="[^"]*"| aria-hidden="true"/g, '')
const icons = new Map(
  await Promise.all(entries.map(async ({ screen, icon }) => [screen, await drawn(icon)] as const)),
)

/** The services with which people file a request; the others are self-services. */
const filing = new Set(Object.values(kinds).flatMap(({ start, variant = start }) => [start, variant]))
export const isRequest = ({ Autoatendimento }: EntradaRec) => filing.has(Autoatendimento.NomeTela)

type Mark = '' | 'novo' | 'suspenso' | 'badge-prova-vida-pendente'
const marks = new Map<string, (caller: Caller) => Mark>()
/** Says how a service stands out in the list of all of them. */
export const mark = (screen: string, rule: (caller: Caller) => Mark) => marks.set(screen, rule)

/** The self-services meant for the caller, each with whether it is open now and where it stands on the home. */
export const servicesOf = (caller: Caller) =>
  entries
    .filter(({ kinds }) => !kinds || kinds.includes(kindOf(caller)))
    .map(({ screen, label, group, restricted = false, home = 0 }) =>
      EntradaRec({
        Autoatendimento: AutoatendimentoRec({
          Id: ids.get(screen),
          NomeTela: screen,
          Permissao: isPermitted(screen, caller, !restricted),
          ExibirHome: home > 0,
          OrdemExibicao: home,
        }),
        Nome: label,
        Icone: icons.get(screen),
        Grupo: group,
        Marca: isClosed(screen) ? 'suspenso' : marks.get(screen)?.(caller),
      }),
    )
