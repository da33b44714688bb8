import * as contract from '../../../src/areas/evaluation/cycles/contract.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { type Cycle, cyclesOf, findCycle, hasResult, mustBeIn } from './calendar.ts'
import {
  addGoal,
  change,
  deleteGoal,
  type Evaluation,
  evaluationOf,
  findEvaluation,
  findGoal,
  goalsOf,
} from './evaluations.ts'
import { factors } from './factors.ts'
import { type Role, ratedBy, type Servant } from './raters.ts'
import { asCycle, asGoal, asPlan } from './replies.ts'
import { servantOf } from './who.ts'

const CLOSED = 'As metas deste ciclo já estão sendo avaliadas e não mudam mais.'
/** What a goal counts, at most. */
const HEAVIEST = 5

const hasRated = (rater: Servant, { ratings }: Evaluation, role: Role) => {
  const own = ratings.find(each => each.role === role && each.by === rater.link.registration)
  return factors.every(({ id }) => own?.factors[id])
}
/** What the servant has still to do before the phase ends, and how much of it. */
function pendingIn(servant: Servant, cycle: Cycle, evaluation: Evaluation) {
  const left: Record<string, number> = {}
  if (cycle.phase.code === 'METAS') left.CIENCIA = goalsOf(evaluation).filter(({ known }) => !known).length
  if (cycle.phase.code === 'AVALIACAO') {
    left.AUTOAVALIACAO = hasRated(servant, evaluation, 'AUTO') ? 0 : 1
    left.PARES = ratedBy(servant, 'PAR', cycle.number).filter(
      peer => !hasRated(servant, evaluationOf(peer, cycle), 'PAR'),
    ).length
  }
  return Object.entries(left)
    .filter(([, Quantidade]) => Quantidade > 0)
    .map(([Tipo, Quantidade]) => ({ Tipo, Quantidade, IdCiclo: cycle.id, Prazo: cycle.phase.end }))
}

answer(contract.CarregarInicio, (_, caller) => {
  const servant = servantOf(caller)
  const cycles = cyclesOf(servant.link).map(cycle => ({ cycle, evaluation: evaluationOf(servant, cycle) }))
  return {
    Ciclo: cycles.map(({ cycle, evaluation }) => ({
      ...asCycle(cycle),
      IdAvaliacaoServidorAuto: evaluation.id,
      IdAvaliacaoResultado: hasResult(cycle) ? evaluation.id : 0,
    })),
    Pendencias: cycles.flatMap(({ cycle, evaluation }) => pendingIn(servant, cycle, evaluation)),
  }
})

answer(contract.CarregarPlano, ({ IdCiclo }, caller) => {
  const servant = servantOf(caller)
  const cycle = findCycle(servant.link, IdCiclo)
  const evaluation = evaluationOf(servant, cycle)
  return {
    Ciclo: asCycle(cycle),
    Planos: evaluation.plans.map(plan => asPlan(servant, evaluation, plan)),
    PodeAlterar: cycle.phase.code === 'METAS',
  }
})

/** The servant's own plan with this id. */
function planOf(caller: Caller, IdPlanoTrabalho: number) {
  const servant = servantOf(caller)
  const found = findEvaluation(servant, IdPlanoTrabalho)
  const plan =
    found.evaluation.plans.find(({ id }) => id === IdPlanoTrabalho) ??
    refuse('Este plano de trabalho não existe.')
  return { servant, plan, ...found }
}
answer(contract.VerificaCienciaDaMeta, ({ IdPlanoTrabalho }, caller) => {
  const { evaluation, plan } = planOf(caller, IdPlanoTrabalho)
  return { Response: { ExibeCiencia: goalsOf(evaluation, plan.id).some(({ known }) => !known) } }
})
answer(contract.CienciaDaMeta, ({ IdPlanoTrabalho, Metas }, caller) => {
  const { servant, evaluation, plan } = planOf(caller, IdPlanoTrabalho)
  change(servant, evaluation, stored => {
    for (const goal of goalsOf(stored, plan.id)) goal.known ||= Metas.includes(goal.id)
  })
  return {}
})
answer(contract.ExcluirMeta, ({ IdMetaIndividual, Justificativa }, caller) => {
  const servant = servantOf(caller)
  const { evaluation, cycle } = findEvaluation(servant, IdMetaIndividual)
  const why = Justificativa.trim() || refuse('Conte por que a meta deve ser excluída.')
  mustBeIn(cycle, 'METAS', CLOSED)
  change(servant, evaluation, stored => {
    const goal = findGoal(stored, IdMetaIndividual)
    // Sent again after a lost answer.
    if (!goal.deleted) deleteGoal(goal, servant.person.name, why)
  })
  return {}
})

answer(contract.CarregarIncluirMeta, ({ IdPlanoTrabalho }, caller) => {
  const { cycle } = planOf(caller, IdPlanoTrabalho)
  mustBeIn(cycle, 'METAS', CLOSED)
  return { Ciclo: asCycle(cycle), Pesos: Array.from({ length: HEAVIEST }, (_, at) => at + 1) }
})
answer(contract.IncluirMeta, ({ IdPlanoTrabalho, Request }, caller) => {
  const { servant, evaluation, cycle, plan } = planOf(caller, IdPlanoTrabalho)
  mustBeIn(cycle, 'METAS', CLOSED)
  const [text, remark, weight] = [Request.descricao.trim(), Request.observacao.trim(), Request.peso]
  if (!text || !remark) refuse('Preencha a descrição e a observação.')
  if (!(weight >= 1 && weight <= HEAVIEST)) refuse('Escolha o peso da meta.')
  // Sent again after a lost answer.
  if (goalsOf(evaluation, plan.id).some(goal => goal.text === text)) return {}
  change(servant, evaluation, stored =>
    addGoal(stored, plan.id, { text, remark, weight }, servant.person.name, true),
  )
  return {}
})

answer(contract.CarregarMetasExcluidas, ({ IdCiclo }, caller) => {
  const servant = servantOf(caller)
  const cycle = findCycle(servant.link, IdCiclo)
  return {
    Ciclo: asCycle(cycle),
    Metas: evaluationOf(servant, cycle)
      .goals.flatMap(({ deleted, ...goal }) =>
        deleted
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
      .reverse(),
  }
})
for (const operation of [contract.CarregarHistMeta, contract.CarregarHistMetaExcluida])
  answer(operation, ({ IdMetaIndividual }, caller) => {
    const { evaluation } = findEvaluation(servantOf(caller), IdMetaIndividual)
    const { text, history } = findGoal(evaluation, IdMetaIndividual)
    return {
      Descricao: text,
      Historico: history.map(({ at, by, what }) => ({ Data: at, Autor: by, Descricao: what })).reverse(),
    }
  })
