import * as contract from '../../../../src/areas/evaluation/leader/contract.ts'
import { screensIn } from '../../../frame/permissions.ts'
import { waits } from '../../../frame/waiting.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { forLeaders } from '../../../people/leaders.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { waitingRequests } from '../analysis/answers.ts'
import { cyclesOf, findCycle, hasResult, titleOf } from '../calendar.ts'
import { written } from '../factors.ts'
import { unitOf } from '../raters.ts'
import { asCycle, asWholeResult } from '../replies.ts'
import { resultOf } from '../result.ts'
import { ledWith, servantOf } from '../who.ts'
import { asMembers } from './replies.ts'
import { asProgress, cededIn, leadsCeded, ledIn, waitingIn } from './team.ts'

// A contract that no entry of the menu belongs to would be open to everybody.
forLeaders(...screensIn(contract))

function waitingFor(caller: Caller) {
  const waiting = (teamIn: typeof ledIn) =>
    cyclesOf(servantOf(caller).link)
      .filter(cycle => !hasResult(cycle))
      .reduce((sum, cycle) => sum + waitingIn(cycle, teamIn(caller, cycle)), 0)
  return { Ciclos: waiting(ledIn), Reconsideracoes: waitingRequests(caller), Cedidos: waiting(cededIn) }
}
waits('AvaliacaoDeDesempenhoLiderIndex', caller =>
  Object.values(waitingFor(caller)).reduce((sum, count) => sum + count, 0),
)
answer(contract.CarregarIndex, (_, caller) => {
  const latest = cyclesOf(servantOf(caller).link).find(hasResult)
  return {
    ...waitingFor(caller),
    PossuiCedidos: leadsCeded(caller),
    IdProcessoComResultado: latest?.process ?? 0,
    IdCicloComResultado: latest?.id ?? 0,
  }
})
answer(contract.CarregarInicioLider, (_, caller) => ({
  Ciclo: cyclesOf(servantOf(caller).link).map(cycle => ({
    ...asCycle(cycle),
    Id: cycle.process,
    IdCiclo: cycle.id,
    Andamento: asProgress(ledIn(caller, cycle)),
  })),
}))
answer(contract.CarregarGerenciarCiclo, ({ IdCiclo }, caller) => {
  const cycle = findCycle(servantOf(caller).link, IdCiclo)
  const team = ledIn(caller, cycle)
  return { Ciclo: asCycle(cycle), Andamento: asProgress(team), Subordinados: team.flatMap(asMembers) }
})

// Results
answer(contract.CarregarResultadosLider, ({ IdCiclo }, caller) => {
  const cycle = findCycle(servantOf(caller).link, IdCiclo)
  if (!hasResult(cycle)) refuse(`O ${titleOf(cycle)} ainda não tem resultado.`)
  return {
    Ciclo: asCycle(cycle),
    Resultados: [...ledIn(caller, cycle), ...cededIn(caller, cycle)].map(({ servant, evaluation }) => ({
      IdAvaliacao: evaluation.id,
      Nome: nameOf(servant.person),
      SiglaUorg: unitOf(servant, cycle).acronym,
      NotaFinal: written(resultOf(servant, cycle, evaluation).total),
      Ciencia: evaluation.known !== '',
    })),
  }
})
answer(contract.CarregarResultadoIndividual, ({ IdAvaliacao }, caller) => {
  const { servant, cycle, evaluation } = ledWith(caller, IdAvaliacao)
  if (!hasResult(cycle)) refuse(`O ${titleOf(cycle)} ainda não tem resultado.`)
  return {
    Ciclo: asCycle(cycle),
    Nome: nameOf(servant.person),
    SiglaUorg: unitOf(servant, cycle).acronym,
    ...asWholeResult(servant, cycle, evaluation),
  }
})
