import type { PutMetaIndividualServidorRec } from '../../../src/areas/evaluation/records/goals.ts'
import { nameOf } from '../../people/cadastro.ts'
import { refuse } from '../../runtime/answer.ts'
import { type Cycle, mustBeIn } from './calendar.ts'
import { addGoal, change, deleteGoal, type Evaluation, findGoal } from './evaluations.ts'
import type { Servant } from './raters.ts'
import { asGoal } from './replies.ts'

// What servant and leader do alike with the goals of a plan of work.

/** What a goal can count. */
export const WEIGHTS = [1, 2, 3, 4, 5]

export const mustBeOpen = (cycle: Cycle) =>
  mustBeIn(cycle, 'METAS', 'As metas deste ciclo já estão sendo avaliadas e não mudam mais.')
export const planIn = ({ plans }: Evaluation, id: number) =>
  plans.find(plan => plan.id === id) ?? refuse('Este plano de trabalho não existe.')

interface Whose {
  servant: Servant
  cycle: Cycle
  evaluation: Evaluation
}
const isOwn = ({ servant }: Whose, by: Servant) => servant.link.registration === by.link.registration

export function includeGoal(
  whose: Whose,
  plan: number,
  { descricao, observacao, peso: weight }: ReturnType<typeof PutMetaIndividualServidorRec>,
  by: Servant,
) {
  mustBeOpen(whose.cycle)
  const [text, remark] = [descricao.trim(), observacao.trim()]
  if (!text || !remark) refuse('Preencha a descrição e a observação.')
  if (!WEIGHTS.includes(weight)) refuse('Escolha o peso da meta.')
  change(whose.servant, whose.evaluation, stored =>
    addGoal(stored, plan, { text, remark, weight }, nameOf(by.person), isOwn(whose, by)),
  )
}

export function excludeGoal(whose: Whose, id: number, said: string, by: Servant) {
  const why = said.trim() || refuse('Conte por que a meta deve ser excluída.')
  mustBeOpen(whose.cycle)
  change(whose.servant, whose.evaluation, stored => {
    const goal = findGoal(stored, id)
    if (goal.deleted) refuse(`${goal.deleted.by} já excluiu esta meta.`)
    deleteGoal(goal, nameOf(by.person), why)
  })
}

/** The deleted goals of a plan, or of all of them, the last one first. */
export const deletedIn = ({ goals }: Evaluation, plan?: number) =>
  goals
    .flatMap(({ deleted, ...goal }) =>
      deleted && (plan === undefined || goal.plan === plan)
        ? [
            {
              ...asGoal(goal),
              ExcluidaPor: deleted.by,
              DataExclusao: deleted.at,
              Justificativa: deleted.why,
            },
          ]
        : [],
    )
    .reverse()

export function historyOf(evaluation: Evaluation, id: number) {
  const { text, history } = findGoal(evaluation, id)
  return {
    Descricao: text,
    Historico: history.map(({ at, by, what }) => ({ Data: at, Autor: by, Descricao: what })).reverse(),
  }
}
