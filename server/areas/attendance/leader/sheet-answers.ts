import { monthsAfter } from '../../../../src/app/text/days.ts'
import { timePadding } from '../../../../src/areas/attendance/hours.ts'
import * as contract from '../../../../src/areas/attendance/leader/sheets/contract.ts'
import { waits } from '../../../frame/waiting.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { inMonth, inView } from '../../../people/team.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../../runtime/clock.ts'
import { together } from '../../../runtime/store.ts'
import { daysOf, mustBeOpen } from '../days.ts'
import {
  firstMonth,
  isFromBefore,
  monthsBetween,
  monthsOf,
  situationOf,
  thisMonth,
  validations,
} from '../months.ts'
import { periodsReply } from '../occurrence-answers.ts'
import { sheetOf } from '../replies.ts'
import { headerOf, monthsLedBy, type Servant } from '../who.ts'
import { deadlineOf } from './deadline.ts'
import { reopenings } from './reopenings.ts'
import { type Filter, memberOf, servantIn, teamBy } from './who.ts'

function asEntry(servant: Servant, month: string) {
  const days = daysOf(servant.link, [month])
  return {
    Servidor: headerOf(servant, ...inMonth(month)),
    Competencia: month,
    Situacao: situationOf(servant.link, month),
    Saldo: timePadding(days.reduce((sum, { balance }) => sum + balance, 0)),
    DiasPendentes: days.filter(({ lacks }) => lacks).map(({ date }) => date),
  }
}
const ORDER = ['PHM', 'NHM', 'HOM']
/** The sheets of those who were in the team in a month; those that wait for the leader stand first. */
const entriesOf = (caller: Caller, filter: Filter, month: string) =>
  teamBy(caller, filter, ...inMonth(month))
    .map(servant => asEntry(servant, month))
    .sort((one, other) => ORDER.indexOf(one.Situacao) - ORDER.indexOf(other.Situacao))

const lastMonth = () => monthsAfter(thisMonth(), -1)
/** The months whose sheets the leader has still to approve, and how many they are. */
function waitingIn(caller: Caller) {
  const reopened = new Set(reopenings.all().map(({ month }) => month))
  return monthsBetween(firstMonth(caller.link!), lastMonth())
    .filter(month => !isFromBefore(month) || reopened.has(month))
    .map(month => ({
      Competencia: month,
      Quantidade: inView(caller, ...inMonth(month)).team.filter(
        ({ link }) => situationOf(link, month) !== 'HOM',
      ).length,
    }))
    .filter(({ Quantidade }) => Quantidade)
}
waits('FichaFrequenciaLider', caller =>
  waitingIn(caller).reduce((sum, { Quantidade }) => sum + Quantidade, 0),
)

const monthAsked = (asked: string, months: string[]) => (months.includes(asked) ? asked : lastMonth())
answer(contract.CarregarFichas, ({ Competencia, ...filter }, caller) => {
  const months = monthsOf(caller.link!)
  const month = monthAsked(Competencia, months)
  const Prazo = deadlineOf(caller.link!, inView(caller).unit)
  return {
    Competencias: months.reverse(),
    CompetenciaAtual: month,
    Response: entriesOf(caller, filter, month),
    Aguardando: waitingIn(caller),
    Prazo,
    PrazoVencido: Prazo < today(),
  }
})
answer(contract.CarregarFichasFiltroMes, ({ Competencia, ...filter }, caller) => ({
  Response: entriesOf(caller, filter, monthAsked(Competencia, monthsOf(caller.link!))),
}))

answer(contract.GetDadosLider, ({ Matricula, Competencia }, caller) => {
  const servant = servantIn(caller, Matricula, Competencia)
  return { Response: sheetOf(servant, Competencia, monthsLedBy(caller, servant)) }
})

answer(contract.HomologarFicha, ({ Matricula, Competencia }, caller) => {
  const { link } = servantIn(caller, Matricula, Competencia)
  if (!monthsOf(link).includes(Competencia)) refuse('Esta ficha não existe.')
  if (Competencia >= thisMonth()) refuse('A ficha só pode ser homologada depois que o mês terminar.')
  mustBeOpen(link, `${Competencia}-01`)
  together(() => {
    validations.add(link.registration, {
      month: Competencia,
      situation: 'HOM',
      by: nameOf(caller.person),
      at: isoDateTime(now()),
    })
    // What the leader has seen is what stays.
    daysOf(link, [Competencia])
  })
  return {}
})

answer(contract.GetValidacoes, ({ Matricula, Competencia }, caller) => {
  const { link } = servantIn(caller, Matricula, Competencia)
  return {
    Response: validations
      .of(link.registration)
      .filter(({ month }) => month === Competencia)
      .map(({ situation, by, at }) => ({ Situacao: situation, Responsavel: by, Data: at }))
      .reverse(),
  }
})

answer(contract.GetOcorrenciasPeriodoLider, ({ Matricula }, caller) =>
  periodsReply(memberOf(caller, Matricula)),
)
