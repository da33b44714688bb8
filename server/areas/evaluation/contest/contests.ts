import { NAO_MAIOR } from '../../../../src/areas/evaluation/contest/higher.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { writeTo } from '../../../people/inbox.ts'
import type { Person } from '../../../people/people.ts'
import { isLed, leadersOf } from '../../../people/team.ts'
import { refuse, whenDue } from '../../../runtime/answer.ts'
import { at, isDue, isoDateTime, now } from '../../../runtime/clock.ts'
import { together } from '../../../runtime/store.ts'
import { type Cycle, countedOn, cyclesOf, mustBeIn, titleOf } from '../calendar.ts'
import {
  begunBy,
  type Contest,
  type Contested,
  change,
  type Decision,
  type Evaluation,
  evaluationOf,
} from '../evaluations.ts'
import { LEVELS } from '../factors.ts'
import { isRated, type Servant } from '../raters.ts'
import { ratingsOf, resultOf } from '../result.ts'
import { dropFile } from './files.ts'

const FROM = 'Avaliação de desempenho'

export const contestOf = ({ contests }: Evaluation, appeal: boolean) =>
  contests.find(contest => contest.appeal === appeal)
export const isItem = (goal: boolean, id: number) => (item: Pick<Contested, 'goal' | 'id'>) =>
  item.goal === goal && item.id === id

/** What the servant may contest: any note of the leader's once, and by an appeal what was not granted then. */
export function contestable(servant: Servant, cycle: Cycle, evaluation: Evaluation, appeal: boolean) {
  if (cycle.phase.code !== 'RECONSIDERACAO') return []
  const own = contestOf(evaluation, appeal)
  if (own && own.state !== 'RAS') return []
  if (appeal) {
    const first = contestOf(evaluation, false)
    return first && ['DEF', 'IND'].includes(first.state)
      ? first.items.flatMap(({ goal, id, proposed, before, decision }) =>
          decision?.note === proposed ? [] : [{ goal, id, note: decision?.note ?? before }],
        )
      : []
  }
  const { goals, factorsBy } = resultOf(servant, cycle, evaluation)
  return [
    ...goals.map(({ goal, value }) => ({ goal: true, id: goal.id, note: value })),
    ...factorsBy('CHEFIA').map(({ factor, stars }) => ({ goal: false, id: factor.id, note: stars })),
  ].flatMap(({ note, ...item }) =>
    // There is nothing to ask for above the highest note.
    note === undefined || note === (item.goal ? 100 : LEVELS.length) ? [] : [{ ...item, note }],
  )
}

type Proposal = Pick<Contested, 'goal' | 'id' | 'proposed' | 'why' | 'file'>
/** Keeps one contested note as part of what is being written. */
export function saveItem(servant: Servant, cycle: Cycle, appeal: boolean, proposal: Proposal) {
  const evaluation = evaluationOf(servant, cycle)
  const item =
    contestable(servant, cycle, evaluation, appeal).find(isItem(proposal.goal, proposal.id)) ??
    refuse('Esta nota não pode mais ser contestada.')
  // Once granted, a slip would lower the note for good.
  if (proposal.proposed <= item.note) refuse(NAO_MAIOR)
  return change(servant, evaluation, ({ contests }) => {
    let contest = contests.find(each => each.appeal === appeal)
    if (!contest) {
      contest = { appeal, state: 'RAS', filed: '', items: [] }
      contests.push(contest)
    }
    const others = contest.items.filter(each => !isItem(item.goal, item.id)(each))
    contest.items = [...others, { ...proposal, before: item.note }]
  })
}
export const dropItem = (
  servant: Servant,
  evaluation: Evaluation,
  appeal: boolean,
  goal: boolean,
  id: number,
) =>
  change(servant, evaluation, stored => {
    const contest = contestOf(stored, appeal)
    if (contest?.state !== 'RAS') return
    contest.items = contest.items.filter(item => !isItem(goal, id)(item))
    if (!contest.items.length) stored.contests = stored.contests.filter(each => each !== contest)
  })

/** Hands all contested notes in. */
export function fileContest(servant: Servant, cycle: Cycle, appeal: boolean) {
  const evaluation = evaluationOf(servant, cycle)
  const contest = contestOf(evaluation, appeal)
  if (contest && contest.state !== 'RAS') refuse('Você já enviou esta contestação.')
  mustBeIn(cycle, 'RECONSIDERACAO', 'O prazo para contestar este ciclo terminou.')
  if (!contest?.items.length) return refuse('Conteste ao menos uma nota antes de enviar.')
  change(servant, evaluation, stored =>
    Object.assign(contestOf(stored, appeal)!, { state: 'ANA', filed: isoDateTime(now()) }),
  )
}

/** Tells the servant what has become of their request. */
const tell = ({ person }: Servant, cycle: Cycle, subject: string, text: string) =>
  writeTo(person, {
    from: FROM,
    subject,
    text,
    leadsTo: [`AvaliacaoDetalhar?IdCiclo=${cycle.id}`, `Ver o resultado do ${titleOf(cycle)}`],
  })

/** Ends the analysis: the notes that were granted become those of the leader's rating, and the servant is told. */
export function conclude(
  servant: Servant,
  cycle: Cycle,
  appeal: boolean,
  decisionOn: (item: Contested, at: number) => Decision | undefined = ({ decision }) => decision,
) {
  const evaluation = evaluationOf(servant, cycle)
  const leader = structuredClone(ratingsOf(servant, cycle, evaluation).find(({ role }) => role === 'CHEFIA'))
  return together(() => {
    const subject = `${appeal ? 'Recurso' : 'Reconsideração'} do ${titleOf(cycle)}: decisão`
    tell(servant, cycle, subject, 'Há uma decisão sobre cada nota que você contestou.')
    return change(servant, evaluation, stored => {
      const contest = contestOf(stored, appeal)!
      contest.items.forEach((item, position) => {
        item.decision = decisionOn(item, position)
        if (!item.decision?.granted || !leader) return
        const grades = item.goal ? leader.goals : leader.factors
        grades[item.id] = { why: '', ...grades[item.id], note: item.decision.note }
      })
      contest.state = contest.items.some(({ decision }) => decision?.granted) ? 'DEF' : 'IND'
      if (leader) stored.ratings = [...stored.ratings.filter(({ role }) => role !== 'CHEFIA'), leader]
    })
  })
}

/** Where nobody here leads the servant, and on every appeal, the administration decides: on one note yes, on the next no. */
function byTheAdministration(item: Contested, at: number): Decision {
  const granted = at % 2 === 0
  return {
    granted,
    note: granted ? item.proposed : item.before,
    opinion: granted
      ? 'O que você apresentou comprova a nota proposta.'
      : 'O que você apresentou não muda a avaliação da chefia.',
    by: 'Comissão de avaliação',
    at: isoDateTime(now()),
  }
}

function settle(servant: Servant, cycle: Cycle, contest: Contest, evaluation: Evaluation) {
  const isClosed = cycle.phase.code === 'ENCERRADO'
  const asItCloses = (run: typeof leaveUnanswered) =>
    isClosed && at(`${cycle.phase.start}T00:00:00`, () => run(servant, cycle, evaluation))
  if (contest.state === 'RAS') asItCloses(leaveUnsent)
  else if (!contest.appeal && isLed(servant.link, countedOn(cycle.number))) asItCloses(leaveUnanswered)
  else if (isDue(contest.filed)) conclude(servant, cycle, contest.appeal, byTheAdministration)
}
/** The servant has let the cycle end: what they were writing goes, and they hear of it. */
function leaveUnsent(servant: Servant, cycle: Cycle, evaluation: Evaluation) {
  const { appeal, items } = evaluation.contests.find(({ state }) => state === 'RAS')!
  const subject = `${appeal ? 'Recurso' : 'Reconsideração'} do ${titleOf(cycle)}: prazo encerrado`
  const text =
    'O prazo terminou, e o seu pedido ainda estava em rascunho. Ele foi apagado, com os arquivos, e as notas continuam como estavam.'
  together(() => {
    tell(servant, cycle, subject, text)
    for (const { file } of items) dropFile(servant, file)
    change(servant, evaluation, stored => {
      stored.contests = stored.contests.filter(({ state }) => state !== 'RAS')
    })
  })
}
/** The leader has let the cycle end: both hear of it. */
function leaveUnanswered(servant: Servant, cycle: Cycle, evaluation: Evaluation) {
  const { person, link } = servant
  const title = titleOf(cycle)
  const text =
    'O ciclo terminou sem que a sua chefia analisasse o seu pedido. As notas continuam como estavam.'
  together(() => {
    tell(servant, cycle, `Reconsideração do ${title}: sem análise`, text)
    for (const leader of leadersOf(link, countedOn(cycle.number)))
      writeTo(leader, {
        from: FROM,
        subject: `Reconsideração de ${nameOf(person)}: sem análise`,
        text: `O ${title} terminou sem a sua análise do pedido. As notas continuam como estavam.`,
        leadsTo: [`AvaliacaoReconsideracaoDetalharLider?IdAvaliacao=${evaluation.id}`, 'Ver o pedido'],
      })
    change(servant, evaluation, stored => {
      contestOf(stored, false)!.state = 'SAN'
    })
  })
}
/** A servant's evaluation after what time alone decides: so their leader sees it, whether or not the servant has looked. */
export function settledOf(servant: Servant, cycle: Cycle) {
  const evaluation = evaluationOf(servant, cycle)
  const open = evaluation.contests.filter(({ state }) => state === 'ANA' || state === 'RAS')
  for (const contest of open) settle(servant, cycle, contest, evaluation)
  return open.length ? evaluationOf(servant, cycle) : evaluation
}
whenDue((person: Person) => {
  for (const link of person.links.filter(isRated)) {
    const begun = begunBy({ person, link }).map(({ cycle }) => cycle)
    for (const cycle of cyclesOf(link)) if (begun.includes(cycle.number)) settledOf({ person, link }, cycle)
  }
})
