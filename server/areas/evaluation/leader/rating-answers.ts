import * as contract from '../../../../src/areas/evaluation/leader/contract.ts'
import type { AvaliacoesFatoresDtoRec } from '../../../../src/areas/evaluation/records/factors.ts'
import { inView } from '../../../people/team.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { type Cycle, cyclesOf, mustBeIn, titleOf } from '../calendar.ts'
import { change, type Grade, goalsOf } from '../evaluations.ts'
import { grade, gradesIn } from '../grades.ts'
import { isCeded, isRated } from '../raters.ts'
import { asCycle } from '../replies.ts'
import { ledWith, servantOf } from '../who.ts'
import { asRated, asRating, asUnrated } from './replies.ts'
import { asProgress, cededIn, cycleOfProcess, ledIn } from './team.ts'

const mustBeRated = (cycle: Cycle) =>
  mustBeIn(cycle, 'AVALIACAO', `O ${titleOf(cycle)} não está em avaliação.`)
answer(contract.CarregarAvaliacaoLider, ({ IdCustomizacaoProcessoAvaliativo }, caller) => {
  const cycle = cycleOfProcess(caller, IdCustomizacaoProcessoAvaliativo)
  if (cycle.phase.code === 'METAS') refuse(`A avaliação do ${titleOf(cycle)} ainda não começou.`)
  const team = ledIn(caller, cycle)
  const others = inView(caller).team.filter(({ link }) => !isRated(link))
  return {
    Ciclo: asCycle(cycle),
    Andamento: asProgress(team),
    Servidores: [...team.map(asRated), ...others.map(asUnrated)],
  }
})
answer(contract.CarregarAvaliacaoDetalhe, ({ IdAvaliacao }, caller) => ({
  AvaliacaoChefe: asRating(caller, IdAvaliacao),
}))
answer(contract.CarregarAvaliacaoCedido, ({ IdAvaliacao }, caller) => ({
  AvaliacaoChefe: asRating(caller, IdAvaliacao),
}))
answer(contract.CarregarCedidos, (_, caller) => ({
  Cedidos: cyclesOf(servantOf(caller).link)
    .filter(({ phase }) => phase.code === 'AVALIACAO')
    .flatMap(cycle => cededIn(caller, cycle).map(asRated)),
}))

type Sent = { IdAvaliacaoMeta: number; alcanceMeta: number; justificativaAvaliacaoMeta: string }[]
function save(caller: Caller, IdAvaliacao: number, goals: Sent, factors: AvaliacoesFatoresDtoRec[]) {
  const { servant, cycle, evaluation } = ledWith(caller, IdAvaliacao)
  mustBeRated(cycle)
  const own = isCeded(servant) ? [] : goalsOf(evaluation)
  const reached = goals.map(
    ({ IdAvaliacaoMeta, alcanceMeta, justificativaAvaliacaoMeta }): [number, Grade] => {
      if (!own.some(({ id }) => id === IdAvaliacaoMeta)) refuse('Esta meta não existe mais.')
      if (!(alcanceMeta >= 0 && alcanceMeta <= 100)) refuse('Informe um alcance de 0 a 100.')
      return [
        IdAvaliacaoMeta,
        { note: Math.round(alcanceMeta * 100) / 100, why: justificativaAvaliacaoMeta.trim() },
      ]
    },
  )
  const given = { goals: Object.fromEntries(reached), factors: gradesIn(factors) }
  if (!reached.length && !Object.keys(given.factors).length) refuse('Avalie ao menos uma meta ou um fator.')
  change(servant, evaluation, stored => grade(stored, 'CHEFIA', '', given))
  return {}
}
answer(contract.SalvarAvaliacaoChefe, ({ IdAvaliacao, Metas, Fatores }, caller) =>
  save(caller, IdAvaliacao, Metas, Fatores.ListaAvaliacaoFatoresDto),
)
answer(contract.SalvarMeta, ({ IdAvaliacao, Request }, caller) => save(caller, IdAvaliacao, [Request], []))
answer(contract.SalvarAvaliacaoCedido, ({ IdAvaliacao, Fatores }, caller) =>
  save(caller, IdAvaliacao, [], Fatores.ListaAvaliacaoFatoresDto),
)
