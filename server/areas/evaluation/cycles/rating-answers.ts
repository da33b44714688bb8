import * as contract from '../../../../src/areas/evaluation/cycles/contract.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { type Cycle, cyclesOf, findCycle, hasResult, mustBeIn, titleOf } from '../calendar.ts'
import { begunBy, change, evaluationOf, findEvaluation } from '../evaluations.ts'
import { factors, scaleOf } from '../factors.ts'
import { asGraded, grade, gradesIn } from '../grades.ts'
import { type Role, ratedBy, type Servant, unitOf } from '../raters.ts'
import { asCycle, asWholeResult } from '../replies.ts'
import { ratingsOf } from '../result.ts'
import { servantOf } from '../who.ts'

const asFactor = ({ id, name, about, weight }: (typeof factors)[number]) => ({
  Id: id,
  Nome: name,
  Descricao: about,
  Peso: weight,
})
answer(contract.CarregarFatores, ({ IdCiclo }, caller) => ({
  Ciclo: asCycle(findCycle(servantOf(caller).link, IdCiclo)),
  Fatores: factors.map(asFactor),
  Escala: scaleOf(0),
}))

/** Somebody's evaluation as the one who rates it sees it: with their own grades alone. */
function asRated(rater: Servant, rated: Servant, cycle: Cycle, role: Role) {
  const evaluation = evaluationOf(rated, cycle)
  const own = ratingsOf(rated, cycle, evaluation).find(
    each => each.role === role && each.by === rater.link.registration,
  )
  return {
    IdAvaliacao: evaluation.id,
    Nome: nameOf(rated.person),
    Uorg: unitOf(rated, cycle).acronym,
    AvaliacaoFatorDto: asGraded(own),
  }
}
answer(contract.CarregarAvaliacoes, ({ IdCiclo }, caller) => {
  const servant = servantOf(caller)
  const cycle = findCycle(servant.link, IdCiclo)
  if (cycle.phase.code === 'METAS') refuse(`A avaliação do ${titleOf(cycle)} ainda não começou.`)
  return {
    Ciclo: asCycle(cycle),
    Fatores: asRated(servant, servant, cycle, 'AUTO'),
    AvaliacoesParesComFatores: ratedBy(servant, 'PAR', cycle.number).map(peer =>
      asRated(servant, peer, cycle, 'PAR'),
    ),
    Escala: scaleOf(0),
  }
})

/** Whose evaluation a call means, among those whom the caller rates as themselves or as a peer. */
function ratedIn(rater: Servant, IdAvaliacao: number) {
  for (const cycle of cyclesOf(rater.link))
    for (const role of ['AUTO', 'PAR'] as const)
      for (const rated of ratedBy(rater, role, cycle.number))
        if (begunBy(rated).some(({ id, cycle: own }) => id === IdAvaliacao && own === cycle.number))
          return { rated, cycle, role }
  return refuse('Você não avalia esta pessoa neste ciclo.')
}
answer(contract.SalvarAvaliacao, ({ Request }, caller) => {
  const rater = servantOf(caller)
  const { rated, cycle, role } = ratedIn(rater, Request.IdAvaliacao)
  mustBeIn(cycle, 'AVALIACAO', `O prazo para avaliar o ${titleOf(cycle)} terminou.`)
  const given = gradesIn(Request.AvaliacaoFatorDto)
  if (!Object.keys(given).length) refuse('Avalie ao menos um fator.')
  const by = rater.link.registration
  change(rated, evaluationOf(rated, cycle), evaluation => grade(evaluation, role, by, { factors: given }))
  return {}
})

answer(contract.CarregarResultados, ({ idAvaliacaoResultado }, caller) => {
  const servant = servantOf(caller)
  const { evaluation, cycle } = findEvaluation(servant, idAvaliacaoResultado)
  if (!hasResult(cycle)) refuse(`O ${titleOf(cycle)} ainda não tem resultado.`)
  return { Ciclo: asCycle(cycle), ...asWholeResult(servant, cycle, evaluation) }
})
