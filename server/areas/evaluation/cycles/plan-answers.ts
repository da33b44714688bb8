import * as contract from '../../../../src/areas/evaluation/cycles/contract.ts'
import { waits } from '../../../frame/waiting.ts'
import { answer, type Caller } from '../../../runtime/answer.ts'
import { type Cycle, cyclesOf, findCycle, hasResult } from '../calendar.ts'
import { change, type Evaluation, evaluationOf, findEvaluation, goalsOf } from '../evaluations.ts'
import { factors } from '../factors.ts'
import { deletedIn, excludeGoal, historyOf, includeGoal, mustBeOpen, planIn, WEIGHTS } from '../goals.ts'
import { type Role, ratedBy, type Servant } from '../raters.ts'
import { asCycle, asPlan } from '../replies.ts'
import { resultOf } from '../result.ts'
import { servantOf } from '../who.ts'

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
  if (cycle.phase.code === 'RECONSIDERACAO') {
    left.RASCUNHO = evaluation.contests.some(({ state }) => state === 'RAS') ? 1 : 0
    if (!evaluation.known) left.RESULTADO = resultOf(servant, cycle, evaluation).total === undefined ? 0 : 1
  }
  return Object.entries(left)
    .filter(([, Quantidade]) => Quantidade > 0)
    .map(([Tipo, Quantidade]) => ({ Tipo, Quantidade, IdCiclo: cycle.id, Prazo: cycle.phase.end }))
}

const inCycles = (servant: Servant) =>
  cyclesOf(servant.link).map(cycle => ({ cycle, evaluation: evaluationOf(servant, cycle) }))
const pendingFor = (servant: Servant) =>
  inCycles(servant).flatMap(({ cycle, evaluation }) => pendingIn(servant, cycle, evaluation))
waits('AvaliacaoDesempenhoInicio', caller =>
  pendingFor(servantOf(caller)).reduce((sum, { Quantidade }) => sum + Quantidade, 0),
)

answer(contract.CarregarInicio, (_, caller) => {
  const servant = servantOf(caller)
  return {
    Ciclo: inCycles(servant).map(({ cycle, evaluation }) => ({
      ...asCycle(cycle),
      IdAvaliacaoServidorAuto: evaluation.id,
      IdAvaliacaoResultado: hasResult(cycle) ? evaluation.id : 0,
    })),
    Pendencias: pendingFor(servant),
  }
})

answer(contract.CarregarPlano, ({ IdCiclo }, caller) => {
  const servant = servantOf(caller)
  const cycle = findCycle(servant.link, IdCiclo)
  const evaluation = evaluationOf(servant, cycle)
  return {
    Ciclo: asCycle(cycle),
    Planos: evaluation.plans.map(plan => asPlan(servant, evaluation, plan)),
  }
})

/** The servant's own plan with this id. */
function planOf(caller: Caller, IdPlanoTrabalho: number) {
  const servant = servantOf(caller)
  const found = findEvaluation(servant, IdPlanoTrabalho)
  return { servant, plan: planIn(found.evaluation, IdPlanoTrabalho), ...found }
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
  excludeGoal(
    { servant, ...findEvaluation(servant, IdMetaIndividual) },
    IdMetaIndividual,
    Justificativa,
    servant,
  )
  return {}
})

answer(contract.CarregarIncluirMeta, ({ IdPlanoTrabalho }, caller) => {
  const { cycle } = planOf(caller, IdPlanoTrabalho)
  mustBeOpen(cycle)
  return { Ciclo: asCycle(cycle), Pesos: WEIGHTS }
})
answer(contract.IncluirMeta, ({ IdPlanoTrabalho, Request }, caller) => {
  const found = planOf(caller, IdPlanoTrabalho)
  includeGoal(found, IdPlanoTrabalho, Request, found.servant)
  return {}
})

answer(contract.CarregarMetasExcluidas, ({ IdCiclo }, caller) => {
  const servant = servantOf(caller)
  const cycle = findCycle(servant.link, IdCiclo)
  return { Ciclo: asCycle(cycle), Metas: deletedIn(evaluationOf(servant, cycle)) }
})
for (const operation of [contract.CarregarHistMeta, contract.CarregarHistMetaExcluida])
  answer(operation, ({ IdMetaIndividual }, caller) =>
    historyOf(findEvaluation(servantOf(caller), IdMetaIndividual).evaluation, IdMetaIndividual),
  )
