import * as contract from '../../../../src/areas/evaluation/analysis/contract.ts'
import type { ReconsideracoItemRec } from '../../../../src/areas/evaluation/records/contests.ts'
import { matches } from '../../../../src/kit/search.ts'
import { screensIn } from '../../../frame/permissions.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { forLeaders } from '../../../people/leaders.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now } from '../../../runtime/clock.ts'
import { cyclesOf, hasResult, mustBeIn, titleOf } from '../calendar.ts'
import { conclude, contestOf, isItem } from '../contest/contests.ts'
import { asContest, headOf } from '../contest/replies.ts'
import { change, type Decision } from '../evaluations.ts'
import { isStars, starsOf } from '../factors.ts'
import { type Led, ledIn } from '../leader/team.ts'
import { unitOf } from '../raters.ts'
import { ledWith, servantOf } from '../who.ts'

// A leader answers whoever asked them to think a note over.

forLeaders(...screensIn(contract))

const filedBy = ({ evaluation }: Led) => {
  const contest = contestOf(evaluation, false)
  return contest?.state === 'RAS' ? undefined : contest
}
/** What the caller's team has filed, in all cycles with results. */
const requestsTo = (caller: Caller, cycles = cyclesOf(servantOf(caller).link).filter(hasResult)) =>
  cycles.flatMap(cycle => ledIn(caller, cycle)).filter(filedBy)
/** A cycle that has ended answers by itself what its leader hasn't. */
const inTime = (caller: Caller) =>
  cyclesOf(servantOf(caller).link).filter(({ phase }) => phase.code === 'RECONSIDERACAO')
export const waitingRequests = (caller: Caller) =>
  requestsTo(caller, inTime(caller)).filter(led => filedBy(led)!.state === 'ANA').length

const asSummary = ({ servant, cycle, evaluation }: Led) => ({
  ...headOf(evaluation, cycle, false),
  IdAvaliacao: evaluation.id,
  Nome: nameOf(servant.person),
  Matricula: servant.link.registration,
  SiglaUorg: unitOf(servant, cycle).acronym,
  Notas: contestOf(evaluation, false)!.items.length,
})
/** A request with the notes that it is about. */
function asRequest(led: Led) {
  const { ListaItensMeta, ListaItensFatores } = asContest(led.servant, led.cycle, false, true)
  const isContested = ({ Reconsideracao }: { Reconsideracao: ReconsideracoItemRec }) =>
    Reconsideracao.Situacao.Codigo !== ''
  return {
    ...asSummary(led),
    ListaItensMeta: ListaItensMeta.filter(isContested),
    ListaItensFatores: ListaItensFatores.filter(isContested),
  }
}

answer(contract.GetReconsideracoesSubordinados, ({ Nome, Cpf, Matricula, IdCiclo, Ordenacao }, caller) => {
  const all = requestsTo(caller)
  const shown = all
    .filter(
      ({ servant: { person, link }, cycle }) =>
        matches(nameOf(person), Nome) &&
        person.cpf.includes(Cpf) &&
        link.registration.includes(Matricula) &&
        (!IdCiclo || cycle.id === Number(IdCiclo)),
    )
    .sort((one, other) => filedBy(other)!.filed.localeCompare(filedBy(one)!.filed))
  if (Ordenacao === '2') shown.reverse()
  return {
    Response: {
      Ciclos: [...new Map(all.map(({ cycle }) => [cycle.id, cycle])).values()].map(cycle => ({
        Codigo: String(cycle.id),
        Descricao: titleOf(cycle),
      })),
      Reconsideracoes: shown.map(asSummary),
    },
  }
})

function requestWith(caller: Caller, IdAvaliacao: number) {
  const led = ledWith(caller, IdAvaliacao)
  return filedBy(led) ? led : refuse('Não há pedido de reconsideração nesta avaliação.')
}
for (const load of [
  contract.CarregarPasso1,
  contract.CarregarPasso2,
  contract.CarregarPasso3,
  contract.CarregarDetalheLider,
])
  answer(load, ({ IdAvaliacao }, caller) => ({
    ResponseReconsideracao: asRequest(requestWith(caller, IdAvaliacao)),
  }))

const notThere = () => refuse('Esta nota não foi contestada.')
answer(contract.CarregarMetaAnalisar, ({ IdAvaliacao, Id }, caller) => {
  const { Nome, IdCiclo, ListaItensMeta } = asRequest(requestWith(caller, IdAvaliacao))
  const Meta = ListaItensMeta.find(item => item.Id === Id) ?? notThere()
  return { IdCiclo, Nome, Meta }
})
answer(contract.CarregarFatorAnalisar, ({ IdAvaliacao, Id }, caller) => {
  const { Nome, IdCiclo, ListaItensFatores } = asRequest(requestWith(caller, IdAvaliacao))
  const Fator = ListaItensFatores.find(item => item.Id === Id) ?? notThere()
  return { IdCiclo, Nome, Fator }
})

const mustWait = ({ cycle, evaluation }: Pick<Led, 'cycle' | 'evaluation'>) => {
  mustBeIn(cycle, 'RECONSIDERACAO', `O prazo para analisar o ${titleOf(cycle)} terminou.`)
  if (contestOf(evaluation, false)!.state !== 'ANA') refuse('Esta reconsideração já foi respondida.')
}
const MOST_SIGNS = 2000

/** Notes what becomes of one contested note. A rejected one stays as it was. */
function decide(
  caller: Caller,
  IdAvaliacao: number,
  goal: boolean,
  id: number,
  { Codigo, said, note }: { Codigo: string; said: string; note: number | undefined },
) {
  const led = requestWith(caller, IdAvaliacao)
  mustWait(led)
  const item = contestOf(led.evaluation, false)!.items.find(isItem(goal, id)) ?? notThere()
  if (!['DEF', 'IND'].includes(Codigo)) refuse('Escolha entre deferir e indeferir.')
  const opinion = said.trim() || refuse('Explique a sua decisão.')
  if (opinion.length > MOST_SIGNS) refuse(`Resuma a explicação em até ${MOST_SIGNS} caracteres.`)
  const granted = Codigo === 'DEF'
  if (granted && note === undefined) refuse('Informe a nova nota.')
  if (granted && note === item.before) refuse('A nova nota é igual à atual. Para mantê-la, indefira.')
  if (granted && note! < item.before) refuse('A nova nota é menor que a atual. Confira o que você escreveu.')
  const decision: Decision = {
    granted,
    note: granted ? note! : item.before,
    opinion,
    by: nameOf(led.leader.person),
    at: isoDateTime(now()),
  }
  change(led.servant, led.evaluation, stored => {
    contestOf(stored, false)!.items.find(isItem(goal, id))!.decision = decision
  })
  return {}
}
answer(contract.AnalisarMeta, ({ IdAvaliacao, Id, Request }, caller) => {
  const { NotaParecer, Parecer: said, Situacao } = Request
  const isNote = NotaParecer > 0 && NotaParecer <= 100
  const note = isNote ? Math.round(NotaParecer * 100) / 100 : undefined
  return decide(caller, IdAvaliacao, true, Number(Id), { Codigo: Situacao.Codigo, said, note })
})
answer(contract.AnalisarFator, ({ IdAvaliacao, Id, Request }, caller) => {
  const { IdEscalaFator, Parecer: said, Situacao } = Request
  const stars = starsOf(Number(Id), IdEscalaFator)
  const note = isStars(stars) ? stars : undefined
  return decide(caller, IdAvaliacao, false, Number(Id), { Codigo: Situacao.Codigo, said, note })
})
answer(contract.ConcluirAnalise, ({ IdAvaliacao }, caller) => {
  const led = requestWith(caller, IdAvaliacao)
  mustWait(led)
  const { items } = contestOf(led.evaluation, false)!
  if (!items.every(({ decision }) => decision)) refuse('Analise todas as notas antes de concluir.')
  conclude(led.servant, led.cycle, false)
  return {}
})
