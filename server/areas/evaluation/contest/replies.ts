import { formatDate } from '../../../../src/app/text/formats.ts'
import {
  AvaliacaoDesempenhoCicloReconsideracaoRec,
  ItemMetaAvaliacaoDesempenhoRec,
  ItensFatoresAvaliacaoDesempenhoRec,
  ReconsideracoItemRec,
} from '../../../../src/areas/evaluation/records/contests.ts'
import { type Cycle, hasResult, titleOf } from '../calendar.ts'
import { type Contest, type Contested, type Evaluation, evaluationOf } from '../evaluations.ts'
import { levelId, readNote, scaleOf, written } from '../factors.ts'
import type { Servant } from '../raters.ts'
import { resultOf } from '../result.ts'
import { contestable, contestOf, isItem } from './contests.ts'
import { nameOf } from './files.ts'

/** The five states of a reconsideration or an appeal, and of each note in it. */
const SITUATIONS = {
  RAS: 'Em rascunho',
  ANA: 'Em análise',
  DEF: 'Deferida',
  IND: 'Indeferida',
  SAN: 'Sem análise',
}
/** "O recurso" takes another ending than "a reconsideração". */
const told = ({ appeal }: Contest, words: string) => (appeal ? words.replace('eferida', 'eferido') : words)
export const situationOf = (contest: Contest | undefined) => {
  if (!contest) return { Codigo: '', Descricao: '' }
  const { state, items } = contest
  const inPart = state === 'DEF' && items.some(({ decision }) => !decision?.granted)
  return { Codigo: state, Descricao: told(contest, inPart ? 'Deferida em parte' : SITUATIONS[state]) }
}

const read = (goal: boolean, note: number) => (goal ? written(note) : readNote(note))

/** What was contested about one note. Until the whole is concluded, nobody but the leader knows what becomes of it. */
function asContested(servant: Servant, contest: Contest | undefined, item: Contested | undefined) {
  if (!contest || !item) return ReconsideracoItemRec()
  const { goal, id, before, proposed, why, file } = item
  const decision = ['DEF', 'IND'].includes(contest.state) ? item.decision : undefined
  const state = decision ? (decision.granted ? 'DEF' : 'IND') : contest.state
  return ReconsideracoItemRec({
    Situacao: { Codigo: state, Descricao: told(contest, SITUATIONS[state]) },
    NotaAnterior: read(goal, before),
    ...(goal ? { NotaProposta: proposed } : { IdEscalaFatorProposta: levelId(id, proposed) }),
    Justificativa: why,
    Anexos: file ? [{ id: file, nome: nameOf(servant, file), caminho: '' }] : [],
    NotaNova: decision ? read(goal, decision.note) : '',
    Parecer: decision?.opinion ?? '',
  })
}

/**
 * All goals and the leader's factors of a result, with what was contested about each of them. What the leader has noted on
 * an item stands there for the leader alone.
 */
export function itemsOf(servant: Servant, cycle: Cycle, appeal = false, forLeader = false) {
  const evaluation = evaluationOf(servant, cycle)
  const { goals, factorsBy } = resultOf(servant, cycle, evaluation)
  const open = contestable(servant, cycle, evaluation, appeal)
  const [first, second] = [contestOf(evaluation, false), contestOf(evaluation, true)]
  const about = (goal: boolean, id: number) => {
    const isIt = isItem(goal, id)
    return {
      PodeContestar: open.some(isIt),
      Reconsideracao: asContested(servant, first, first?.items.find(isIt)),
      Recurso: asContested(servant, second, second?.items.find(isIt)),
    }
  }
  const analysisOf = (goal: boolean, id: number) => {
    const decision = forLeader ? first?.items.find(isItem(goal, id))?.decision : undefined
    const state = decision?.granted ? 'DEF' : 'IND'
    return {
      Id: decision ? id : 0,
      Parecer: decision?.opinion ?? '',
      Situacao: decision ? { Codigo: state, Descricao: SITUATIONS[state] } : { Codigo: '', Descricao: '' },
      note: decision?.note ?? 0,
    }
  }
  return {
    ListaItensMeta: goals.map(({ goal, value, weight, share }) => {
      const { note, ...analysis } = analysisOf(true, goal.id)
      return ItemMetaAvaliacaoDesempenhoRec({
        Id: String(goal.id),
        Descricao: goal.text,
        AlcanceApurado: written(value),
        Peso: String(weight),
        PesoAlcance: written(share),
        ...about(true, goal.id),
        AnaliseItemMetaDto: { ...analysis, NotaParecer: note },
      })
    }),
    ListaItensFatores: factorsBy('CHEFIA').map(({ factor, stars, weight, share }) => {
      const { note, ...analysis } = analysisOf(false, factor.id)
      return ItensFatoresAvaliacaoDesempenhoRec({
        Id: String(factor.id),
        Descricao: factor.name,
        Nota: stars === undefined ? '' : readNote(stars),
        Peso: String(weight),
        PesoNota: written(share),
        EscalaFator: scaleOf(factor.id),
        ...about(false, factor.id),
        AnaliseItemFatorDto: { ...analysis, IdEscalaFator: note && levelId(factor.id, note) },
      })
    }),
  }
}

/** How a reconsideration, or an appeal, stands. */
export function headOf(evaluation: Evaluation, cycle: Cycle, appeal: boolean) {
  const contest = contestOf(evaluation, appeal)
  return AvaliacaoDesempenhoCicloReconsideracaoRec({
    IdCiclo: String(cycle.id),
    NomeCiclo: titleOf(cycle),
    Situacao: situationOf(contest),
    DataEnvio: contest?.filed.slice(0, 10) ?? '',
    Prazo: cycle.phases[2]!.end,
  })
}
/** A reconsideration, or an appeal, with the notes that are or can be contested in it. */
export const asContest = (servant: Servant, cycle: Cycle, appeal: boolean, forLeader = false) => ({
  ...headOf(evaluationOf(servant, cycle), cycle, appeal),
  ...(hasResult(cycle) && itemsOf(servant, cycle, appeal, forLeader)),
})

/** How a result has changed, the last change first. */
export const changesOf = (evaluation: Evaluation, nameOfItem: (goal: boolean, id: number) => string) =>
  evaluation.contests
    .filter(({ state }) => state === 'DEF')
    .flatMap(({ items }) => items)
    .flatMap(({ goal, id, before, decision }) =>
      decision?.granted
        ? {
            Item: nameOfItem(goal, id),
            NotaAnterior: read(goal, before),
            NotaNova: read(goal, decision.note),
            AlteradoPor: decision.by,
            DataAlteracao: formatDate(decision.at),
          }
        : [],
    )
    .reverse()
