import * as personal from '../../../src/areas/home/personalise/contract.ts'
import type { EntradaRec } from '../../../src/records/people/home.ts'
import { nameOf } from '../../people/cadastro.ts'
import type { Person } from '../../people/people.ts'
import { answer, type Caller, page, refuse } from '../../runtime/answer.ts'
import { collection } from '../../runtime/store.ts'
import { arrange, place } from './arrange.ts'
import { isRequest, servicesOf } from './services.ts'

interface Home {
  /** The screens that stand on it; without a list, nobody has arranged it yet. */
  services?: string[]
  requests?: string[]
  /** How the app greets the person; empty where they go by their name. */
  name: string
  showsPay: boolean
}
/** One for each person, whatever link is in use. */
const homes = collection<Home>('home')
export const homeOf = ({ cpf }: Person): Home => homes.of(cpf)[0] ?? { name: '', showsPay: false }
function changeHome(person: Person, changes: Partial<Home>) {
  const { id } = homes.of(person.cpf)[0] ?? homes.add(person.cpf, homeOf(person))
  homes.change(person.cpf, { ...homeOf(person), ...changes, id })
}

const openTo = (caller: Caller) =>
  servicesOf(caller).filter(({ Autoatendimento }) => Autoatendimento.Permissao)
const screenOf = ({ Autoatendimento }: EntradaRec) => Autoatendimento.NomeTela

/** How many services stand on a home that nobody has arranged yet. */
const SHORTCUTS = 7
const beginning = (entries: EntradaRec[], requests: boolean) =>
  requests
    ? entries.map(screenOf)
    : entries
        .filter(({ Autoatendimento }) => Autoatendimento.ExibirHome)
        .sort((a, b) => a.Autoatendimento.OrdemExibicao - b.Autoatendimento.OrdemExibicao)
        .slice(0, SHORTCUTS)
        .map(screenOf)

const ofKind = (caller: Caller, requests: boolean) =>
  openTo(caller).filter(entry => isRequest(entry) === requests)
const listOf = (requests: boolean) => (requests ? 'requests' : 'services')

/** Self-services, or kinds of request: first those on the home, in their order, then what could stand there. */
function arranged(caller: Caller, requests: boolean) {
  const entries = ofKind(caller, requests)
  const chosen = homeOf(caller.person)[listOf(requests)] ?? beginning(entries, requests)
  const placed = entries.map(entry => {
    const at = chosen.indexOf(screenOf(entry))
    return {
      ...entry,
      Autoatendimento: { ...entry.Autoatendimento, ExibirHome: at >= 0, OrdemExibicao: Math.max(0, at) },
    }
  })
  const on = placed.filter(({ Autoatendimento }) => Autoatendimento.ExibirHome)
  on.sort((a, b) => a.Autoatendimento.OrdemExibicao - b.Autoatendimento.OrdemExibicao)
  return [...on, ...placed.filter(({ Autoatendimento }) => !Autoatendimento.ExibirHome)]
}
export const onHome = (caller: Caller, requests: boolean) =>
  arranged(caller, requests).filter(({ Autoatendimento }) => Autoatendimento.ExibirHome)

answer(personal.GetAutoatendimentoesDaHome, (asked, caller) => page(arranged(caller, false), asked))
answer(personal.GetSolicitacoesDaHome, (asked, caller) => page(arranged(caller, true), asked))

answer(personal.GravarPersonalizacao, ({ Personalizacao, DepoisDe, IsSolicitacoes: requests }, caller) => {
  const { person } = caller
  const entries = ofKind(caller, requests)
  const chosen = Personalizacao.Autoatendimentos.filter(({ NomeTela }) =>
    entries.some(entry => screenOf(entry) === NomeTela),
  ).reduce(
    (shown, { NomeTela, ExibirHome }) => place(shown, NomeTela, ExibirHome ? DepoisDe : undefined),
    onHome(caller, requests).map(screenOf),
  )
  // Until now each link had what its own beginning was.
  const begun = person.links.flatMap(link => beginning(ofKind({ ...caller, link }, requests), requests))
  const before = homeOf(person)[listOf(requests)] ?? [...new Set([...beginning(entries, requests), ...begun])]
  changeHome(person, {
    [listOf(requests)]: arrange(before, entries.map(screenOf), chosen),
  })
  return {}
})

answer(personal.CarregarPersonalizacao, (_, { person }) => ({
  Nome: homeOf(person).name || nameOf(person),
  ExibeValoresContracheque: homeOf(person).showsPay,
}))
const LONGEST = 40
answer(personal.GravarDadosPessoais, ({ Nome, ExibeValoresContracheque: showsPay }, { person }) => {
  const name = Nome.trim().replace(/\s+/g, ' ')
  if (name.length > LONGEST) refuse(`Use até ${LONGEST} letras.`)
  if (!/^[\p{L}\p{M}'’ .-]*$/u.test(name)) refuse('Use somente letras no nome.')
  const isOwn = name && name !== nameOf(person)
  changeHome(person, { name: isOwn ? name : '', showsPay })
  return { NomeExibido: isOwn ? name : nameOf(person) }
})
