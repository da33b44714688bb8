import { formatDate } from '../../../src/app/text/formats.ts'
import { Resultadoavaliacao3Rec } from '../../../src/areas/evaluation/records/results.ts'
import { nameOf } from '../../people/cadastro.ts'
import { type Cycle, titleOf } from './calendar.ts'
import { contestOf } from './contest/contests.ts'
import { changesOf, situationOf } from './contest/replies.ts'
import { type Evaluation, evaluationOf, type Goal, goalsOf } from './evaluations.ts'
import { asPercent, factors, LEVELS, written } from './factors.ts'
import type { Servant } from './raters.ts'
import { type Result, resultOf } from './result.ts'
import { weigh } from './weigh.ts'

/** The cycle as every screen shows it. */
export const asCycle = (cycle: Cycle) => ({
  Id: cycle.id,
  IdCustomizacaoProcessoAvaliativo: cycle.process,
  Titulo: titleOf(cycle),
  Etapas: cycle.phases.map(({ code, name, start, end }) => ({
    Codigo: code,
    Descricao: name,
    Inicio: start,
    Fim: end,
  })),
  Etapa: cycle.phase.code,
})

export const asGoal = ({ id, text, weight, remark, by, since, known }: Omit<Goal, 'deleted'>) => ({
  Id: id,
  Descricao: text,
  Peso: weight,
  Observacao: remark,
  IncluidaPor: by,
  DataInclusao: since,
  ExibeCiencia: !known,
})
/** A plan of work with its goals, as the servant and whoever leads them see it. */
export const asPlan = (
  { person, link }: Servant,
  evaluation: Evaluation,
  plan: Evaluation['plans'][number],
  volante = false,
) => ({
  cpf: person.cpf,
  matricula: link.registration,
  nomeServidor: nameOf(person),
  dataCadastro: '',
  id: plan.id,
  codigoUorg: link.unit.code,
  siglaUorg: plan.unit,
  codigoUORGPai: link.unit.parent ?? '',
  volante,
  chefe: link.heads.length > 0,
  codigoSituacaoFuncional: '01',
  nomeSituacaoFuncional: 'Ativo permanente',
  codigoCarreira: '',
  metasIndividuais: goalsOf(evaluation, plan.id).map(asGoal),
})

/** What a result means, by the level of the scale that is nearest to it. */
const levelOf = (total: number) => Math.max(1, Math.round((total * LEVELS.length) / 100))
export const acknowledged = (at: string) => ({
  DataCienciaResultado: formatDate(at),
  TextoCienciaResultado: at && `Você confirmou a leitura deste resultado em ${formatDate(at)}.`,
})

export function asResult(servant: Servant, cycle: Cycle) {
  const evaluation = evaluationOf(servant, cycle)
  const { total } = resultOf(servant, cycle, evaluation)
  const nameOf = (goal: boolean, id: number) =>
    goal
      ? (evaluation.goals.find(each => each.id === id)?.text ?? '')
      : (factors.find(each => each.id === id)?.name ?? '')
  return Resultadoavaliacao3Rec({
    IdCiclo: String(cycle.id),
    NumeroCiclo: String(cycle.number),
    DataInicioCiclo: cycle.phases[0]!.start,
    DataFimCiclo: cycle.phases[0]!.end,
    NotaFinal: written(total),
    Descricao:
      total === undefined
        ? '<p>Ninguém avaliou este ciclo.</p>'
        : `<p>Seu desempenho ficou <b>${LEVELS[levelOf(total) - 1]!.toLowerCase()}</b>.</p>`,
    Ciencia: acknowledged(evaluation.known),
    Alteracoes: changesOf(evaluation, nameOf),
    SituacaoReconsideracao: situationOf(contestOf(evaluation, false)),
    SituacaoRecurso: situationOf(contestOf(evaluation, true)),
  })
}

export function asTotals({ total, parts }: Result) {
  const counted = parts.filter(part => part.total !== undefined)
  return {
    NotaFinal: written(total),
    Resumo: counted.map(part => ({
      Avaliacao: part.name,
      Alcance: written(part.total),
      Peso: String(part.weight),
    })),
    Totais: counted.map(({ name, share }) => ({ TipoAvaliacao: name, NotaAvaliacao: written(share) })),
  }
}

/** A result down to what each kind of rater has said of each factor. */
export function asWholeResult(servant: Servant, cycle: Cycle, evaluation: Evaluation) {
  const result = resultOf(servant, cycle, evaluation)
  return {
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
}
