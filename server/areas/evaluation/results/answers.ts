import { formatAmount } from '../../../../src/app/text/formats.ts'
import { Resultadoavaliacao3Rec } from '../../../../src/areas/evaluation/records/results.ts'
import * as contract from '../../../../src/areas/evaluation/results/contract.ts'
import { fromJson } from '../../../../src/runtime/record.ts'
import type { Link } from '../../../people/people.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now } from '../../../runtime/clock.ts'
import { cyclesOf, findCycle, hasResult, titleOf } from '../calendar.ts'
import { contestable } from '../contest/contests.ts'
import { itemsOf } from '../contest/replies.ts'
import { change, evaluationOf } from '../evaluations.ts'
import { asPercent, LEVELS, written } from '../factors.ts'
import type { Role } from '../raters.ts'
import { acknowledged, asResult, asTotals } from '../replies.ts'
import { resultOf } from '../result.ts'
import { servantOf } from '../who.ts'

/** An action names the cycle alone: that is one employer's, whose link need not be the one in use. */
function ratedIn({ person, link }: Parameters<typeof servantOf>[0], IdCiclo: string) {
  const isRatedThen = (own?: Link) => own && cyclesOf(own).some(({ id }) => id === Number(IdCiclo))
  const servant = servantOf({ person, link: [link, ...person.links].find(isRatedThen) ?? link })
  return { servant, cycle: findCycle(servant.link, IdCiclo) }
}
/** The caller's own result in a cycle; there is one once the rating has ended. */
function ownResult(...about: Parameters<typeof ratedIn>) {
  const { servant, cycle } = ratedIn(...about)
  if (!hasResult(cycle)) refuse(`O ${titleOf(cycle)} ainda não tem resultado.`)
  return { servant, cycle }
}

answer(contract.GetAvaliacaoDesempenho, (_, caller) => {
  const servant = servantOf(caller)
  return {
    Response: cyclesOf(servant.link)
      .filter(hasResult)
      .map(cycle => asResult(servant, cycle)),
  }
})
answer(contract.CienciaResultado, ({ IdCiclo }, caller) => {
  const { servant, cycle } = ownResult(caller, IdCiclo)
  const { known } = change(servant, evaluationOf(servant, cycle), evaluation => {
    evaluation.known ||= isoDateTime(now())
  })
  return { Response: acknowledged(known) }
})

/** The result that the app says is open. */
function openResult(caller: Caller) {
  const json = caller.variables.JsonAvaliacaoDesempenhoItemResultado
  return ownResult(caller, fromJson(Resultadoavaliacao3Rec, String(json ?? '')).IdCiclo)
}
answer(contract.MetaIndividual, (_, caller) => {
  const { servant, cycle } = openResult(caller)
  const { ListaItensMeta, ListaItensFatores } = itemsOf(servant, cycle)
  return {
    ResponseMetasIndividuais: ListaItensMeta,
    ResponseFatoresChefia: ListaItensFatores,
    IsCicloPeriodoReconsideracao: cycle.phase.code === 'RECONSIDERACAO',
    IsPossuiMetaOuFatorParaReconsideracao:
      contestable(servant, cycle, evaluationOf(servant, cycle), false).length > 0,
  }
})
answer(contract.GetTotalizacao, (_, caller) => {
  const { servant, cycle } = openResult(caller)
  return { Response: asTotals(resultOf(servant, cycle)) }
})

const factorsBy: [typeof contract.GetFatoresPares, Role][] = [
  [contract.GetFatoresPares, 'PAR'],
  [contract.GetFatoresAutoAvaliacao, 'AUTO'],
  [contract.GetFatoresSubordinados, 'SUBORDINADO'],
]
for (const [operation, role] of factorsBy)
  answer(operation, ({ IdCiclo }, caller) => {
    const { servant, cycle } = ownResult(caller, IdCiclo)
    return {
      Response: resultOf(servant, cycle)
        .factorsBy(role)
        .map(({ factor, stars, weight, share }) => ({
          Id: String(factor.id),
          Descricao: factor.name,
          Nota: written(stars),
          Peso: String(weight),
          PesoNota: written(share),
        })),
    }
  })

answer(contract.GetFatoresEscala, ({ IdCiclo }, caller) => {
  ratedIn(caller, IdCiclo)
  const half = asPercent(0.5)
  return {
    Response: {
      Orientacao: 'Cada estrela vale 20 pontos. A nota final se lê pela faixa em que ela cai.',
      FormaCalculo: 'Cada nota conta tantas vezes quanto diz o seu peso.',
      ListaEscalas: LEVELS.map((Descricao, at) => {
        const middle = asPercent(at + 1)
        return {
          Descricao,
          Alcance: formatAmount(middle),
          Intervalo: `${formatAmount(at ? middle - half : 0)} a ${formatAmount(Math.min(middle + half - 0.01, 100))}`,
          Peso: String(at + 1),
          IdFator: 0,
        }
      }),
    },
  }
})
