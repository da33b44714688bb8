import { nameOf } from '../../../people/cadastro.ts'
import type { Caller } from '../../../runtime/answer.ts'
import { titleOf } from '../calendar.ts'
import { goalsOf } from '../evaluations.ts'
import { scaleOf } from '../factors.ts'
import { asGraded } from '../grades.ts'
import { floatingIn, type Servant, unitOf } from '../raters.ts'
import { asPlan } from '../replies.ts'
import { ledWith } from '../who.ts'
import { type Led, progressOf } from './team.ts'

const floats = ({ servant, cycle }: Led) => floatingIn(servant, cycle.number) !== undefined

export const asColleague = ({ person, link }: Servant) => ({
  Matricula: link.registration,
  Nome: nameOf(person),
  SiglaUorg: link.unit.acronym,
  Cargo: link.post,
})

/** The plans of work of somebody who is led. */
export function asMembers(led: Led) {
  const { servant, evaluation } = led
  const { noted, isDone } = progressOf(led)
  return evaluation.plans.map(plan => ({
    ...asPlan(servant, evaluation, plan, floats(led)),
    situacao: noted ? 'INI' : 'NIN',
    comMeta: goalsOf(evaluation, plan.id).length > 0,
    IdAvaliacao: evaluation.id,
    Avaliado: isDone,
  }))
}

export function asRated(led: Led) {
  const { servant, cycle, evaluation } = led
  const { noted, all } = progressOf(led)
  return {
    IdAvaliacao: evaluation.id,
    Nome: nameOf(servant.person),
    Cpf: servant.person.cpf,
    Matricula: servant.link.registration,
    SiglaUorg: unitOf(servant, cycle).acronym,
    Situacao: noted ? 'INI' : 'NIN',
    Motivo: { codigo: '', descricao: '' },
    volante: floats(led),
    comMeta: goalsOf(evaluation).length > 0,
    Avaliados: noted,
    Itens: all,
    NomeCiclo: titleOf(cycle),
    Prazo: cycle.phase.end,
  }
}
/** Nobody rates interns: the leader sees why. */
export const asUnrated = ({ person, link }: Servant) => ({
  IdAvaliacao: 0,
  Nome: nameOf(person),
  Cpf: person.cpf,
  Matricula: link.registration,
  SiglaUorg: link.unit.acronym,
  Situacao: 'NHA',
  Motivo: { codigo: 'EST', descricao: 'Estagiários não participam da avaliação de desempenho.' },
  volante: false,
  comMeta: false,
  Avaliados: 0,
  Itens: 0,
  NomeCiclo: '',
  Prazo: '',
})

/** What the caller has said of somebody so far. A goal without a note says -1: what is missing would read as 0. */
export function asRating(caller: Caller, IdAvaliacao: number) {
  const led = ledWith(caller, IdAvaliacao)
  const { own, goals } = progressOf(led)
  return {
    ...asRated(led),
    Metas: goals.map(({ id, text, remark, weight }) => ({
      IdAvaliacaoMeta: id,
      Descricao: text,
      Observacao: remark,
      Peso: weight,
      alcanceMeta: own?.goals[id]?.note ?? -1,
    })),
    Fatores: asGraded(own),
    Escala: scaleOf(0),
    PodeAvaliar: led.cycle.phase.code === 'AVALIACAO',
  }
}
