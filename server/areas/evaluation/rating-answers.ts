import * as contract from '../../../src/areas/evaluation/cycles/contract.ts'
import type { AvaliacoesFatoresDtoItemRec } from '../../../src/areas/evaluation/records/factors.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { type Cycle, cyclesOf, findCycle, hasResult, mustBeIn, titleOf } from './calendar.ts'
import { begunBy, change, evaluationOf, findEvaluation } from './evaluations.ts'
import { asPercent, factors, isStars, scaleOf, written } from './factors.ts'
import { type Role, ratedBy, type Servant } from './raters.ts'
import { asCycle, asResult, asTotals } from './replies.ts'
import { ratingsOf, resultOf } from './result.ts'
import { weigh } from './weigh.ts'
import { servantOf } from './who.ts'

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
    Nome: rated.person.name,
    Uorg: rated.link.unit.acronym,
    AvaliacaoFatorDto: factors.map(({ id, name, about }) => ({
      idAvaliacaoFator: id,
      Nome: name,
      Descricao: about,
      notaFator: own?.factors[id]?.note ?? 0,
      justificativaFator: own?.factors[id]?.why ?? '',
    })),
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
    PodeAvaliar: cycle.phase.code === 'AVALIACAO',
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
/** The stars that a call brings; a factor without any is left out. */
function gradesIn(sent: AvaliacoesFatoresDtoItemRec[]) {
  const grades = sent.filter(({ notaFator }) => notaFator !== 0)
  if (!grades.length) refuse('Avalie ao menos um fator.')
  if (
    !grades.every(
      ({ idAvaliacaoFator, notaFator }) =>
        isStars(notaFator) && factors.some(({ id }) => id === idAvaliacaoFator),
    )
  )
    refuse('Avalie cada fator com uma a cinco estrelas.')
  return Object.fromEntries(
    grades.map(({ idAvaliacaoFator, notaFator, justificativaFator }) => [
      idAvaliacaoFator,
      { note: notaFator, why: justificativaFator.trim() },
    ]),
  )
}
answer(contract.SalvarAvaliacao, ({ Request }, caller) => {
  const rater = servantOf(caller)
  const { rated, cycle, role } = ratedIn(rater, Request.IdAvaliacao)
  mustBeIn(cycle, 'AVALIACAO', `O prazo para avaliar o ${titleOf(cycle)} terminou.`)
  const given = gradesIn(Request.AvaliacaoFatorDto)
  const by = rater.link.registration
  change(rated, evaluationOf(rated, cycle), ({ ratings }) => {
    const own = ratings.find(each => each.role === role && each.by === by)
    if (own) Object.assign(own.factors, given)
    else ratings.push({ role, by, goals: {}, factors: given })
  })
  return {}
})

answer(contract.CarregarResultados, ({ idAvaliacaoResultado }, caller) => {
  const servant = servantOf(caller)
  const { evaluation, cycle } = findEvaluation(servant, idAvaliacaoResultado)
  if (!hasResult(cycle)) refuse(`O ${titleOf(cycle)} ainda não tem resultado.`)
  const result = resultOf(servant, cycle, evaluation)
  return {
    Ciclo: asCycle(cycle),
    Resultado: asResult(servant, cycle),
    Totalizacao: asTotals(result),
    Metas: result.goals.map(({ goal, value, weight, share }) => ({
      Id: String(goal.id),
      Descricao: goal.text,
      AlcanceApurado: written(value),
      Peso: String(weight),
      PesoAlcance: written(share),
    })),
    Fatores: factors.map(({ id, name }) => {
      const lines = result.kinds.map(kind => {
        const { stars } = kind.factors.find(({ factor }) => factor.id === id)!
        return { kind, weight: kind.weight, value: stars === undefined ? undefined : asPercent(stars) }
      })
      return {
        Id: String(id),
        Descricao: name,
        Alcance: written(weigh(lines).total),
        Avaliacoes: lines.flatMap(({ kind, value, weight }) =>
          value === undefined ? [] : [{ Avaliacao: kind.of, Alcance: written(value), Peso: String(weight) }],
        ),
      }
    }),
  }
})
