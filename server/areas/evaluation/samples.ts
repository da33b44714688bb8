import type { Cycle } from './calendar.ts'
import { PLANNED, RATED } from './calendar.ts'
import type { Contest, Evaluation, Goal, Grade, Rating } from './evaluations.ts'
import { factors } from './factors.ts'
import { isCeded, type Role, type Servant, signsIn, unitOf } from './raters.ts'

/** A number below `range` that is always the same for the same words. */
const chance = (words: string, range: number) =>
  [...words].reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) % 9973, 7) % range

const GOALS = [
  [
    'Responder aos pedidos da unidade em até cinco dias úteis',
    'Conta a média dos dias entre a entrada e a resposta.',
  ],
  ['Concluir a digitalização dos processos do setor', 'O acervo tem cerca de 1.200 processos.'],
  ['Atualizar o manual de procedimentos da unidade', ''],
  ['Conduzir duas oficinas para a equipe', 'Os temas são escolhidos com a chefia.'],
  ['Reduzir em 20% os processos devolvidos para correção', 'Em relação ao ciclo anterior.'],
  ['Publicar o relatório de resultados da unidade', ''],
] as const
const WEIGHTS = [3, 5, 2]
const REACHED = [78.5, 92, 100]

/** Who moved to another unit within a cycle has a plan for each. */
const MOVED: Record<string, string> = { '401160718204': 'Museu do Planalto' }
/** Whose leader has still to agree on goals. */
const WITHOUT_GOALS = ['170001345790']

/** Who has asked their leader to think a note over. */
const WAITING = '170001345790'

const LEADER = 'Chefia imediata'

/** How a servant's evaluation begins; its plans and goals are numbered from `from`. */
export function beginningOf(servant: Servant, { number, phases }: Cycle, from: number): Partial<Evaluation> {
  const { link } = servant
  const words = `${link.registration} ${number}`
  const at = `${phases[0]!.start}T10:00:00`
  const units = [
    unitOf(servant, { number }).acronym,
    ...(number === PLANNED ? [MOVED[link.registration] ?? []].flat() : []),
  ]
  const plans = units.map((unit, place) => ({ id: from + 1 + place, unit }))
  const isOpen = number >= PLANNED
  const isWithout = isCeded(servant) || (isOpen && WITHOUT_GOALS.includes(link.registration))
  const count = isWithout ? 0 : 3
  const goals = Array.from({ length: count }, (_, place): Goal => {
    const [text, remark] = GOALS[(chance(words, GOALS.length) + place) % GOALS.length]!
    return {
      id: from + 10 + place,
      plan: plans[place % plans.length]!.id,
      text,
      weight: WEIGHTS[place]!,
      remark,
      by: LEADER,
      since: at,
      known: !isOpen,
      history: [{ at, by: LEADER, what: 'Meta incluída' }],
    }
  })
  return { plans, goals, ...(goals.length && pastOf(servant, number, goals, phases[2]!.start)) }
}

/** What the cycles before the present ones have brought: in one of them there is a decision that can be appealed. */
function pastOf(servant: Servant, number: number, goals: Goal[], month: string): Partial<Evaluation> {
  const [known, filed, at] = ['05', '10', '20'].map(day => `${month.slice(0, 8)}${day}T09:30:00`)
  const { registration } = servant.link
  if (number === RATED - 1 && registration === WAITING) return waitingWith(goals, filed!)
  if (number >= RATED - 1) return {}
  // Few of those who never sign in have contested anything.
  const isContent = !signsIn(servant) && chance(`${registration} ${number}`, 6) > 0
  if (number < RATED - 3 || isContent) return { known }
  const leader = sampleRating('CHEFIA', '', `${goals[0]!.id}`, goals)
  const decided = (
    goal: boolean,
    id: number,
    proposed: number,
    why: string,
    granted: boolean,
    opinion: string,
  ) => {
    const grade = (goal ? leader.goals : leader.factors)[id]!
    const before = grade.note
    if (granted) grade.note = proposed
    const decision = { granted, note: grade.note, opinion, by: LEADER, at: at! }
    return { goal, id, before, proposed, why, file: 0, decision }
  }
  const [first, second] = goals as [Goal, Goal]
  const MISSING = 'Parte das entregas ficou fora da conta.'
  const COUNTED = 'Todas as entregas já estavam na conta.'
  const isGranted = number === RATED - 2
  const items = isGranted
    ? [
        decided(true, first.id, 90, MISSING, true, 'As entregas que faltavam entraram na conta.'),
        decided(true, second.id, 98, MISSING, false, COUNTED),
        decided(
          false,
          factors[0]!.id,
          5,
          'Entreguei tudo antes do prazo.',
          false,
          'Duas entregas passaram do prazo.',
        ),
      ]
    : [decided(true, first.id, 90, MISSING, false, COUNTED)]
  const contest: Contest = { appeal: false, state: isGranted ? 'DEF' : 'IND', filed: filed!, items }
  return { ratings: [leader], contests: [contest], known }
}

function waitingWith(goals: Goal[], filed: string): Partial<Evaluation> {
  const leader = sampleRating('CHEFIA', '', `${goals[0]!.id}`, goals)
  const { id } = goals[0]!
  const why = 'Dois relatórios entregues em dia ficaram fora da conta.'
  const item = { goal: true, id, before: leader.goals[id]!.note, proposed: 90, why, file: 0 }
  return { ratings: [leader], contests: [{ appeal: false, state: 'ANA', filed, items: [item] }] }
}

/** How people rate who never sign in, and how everybody has rated the cycles of the past. */
export function sampleRating(role: Role, by: string, words: string, goals: Goal[]): Rating {
  const grade = (note: number): Grade => ({ note, why: '' })
  return {
    role,
    by,
    factors: Object.fromEntries(
      factors.map(({ id }) => [
        id,
        grade(3 + chance(`${words} ${role} ${by} ${id}`, role === 'AUTO' ? 3 : 2)),
      ]),
    ),
    goals:
      role === 'CHEFIA' ? Object.fromEntries(goals.map(({ id }, at) => [id, grade(REACHED[at % 3]!)])) : {},
  }
}
