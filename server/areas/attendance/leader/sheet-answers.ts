import { monthsAfter } from '../../../../src/app/text/days.ts'
import { timePadding } from '../../../../src/areas/attendance/hours.ts'
import * as contract from '../../../../src/areas/attendance/leader/sheets/contract.ts'
import { waits } from '../../../frame/waiting.ts'
import { inView } from '../../../people/team.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { isoDateTime, now, today } from '../../../runtime/clock.ts'
import { together } from '../../../runtime/store.ts'
import { changeDay, daysOf, mustBeOpen } from '../days.ts'
import { firstMonth, monthsOf, situationOf, thisMonth, validations } from '../months.ts'
import { periodsReply } from '../occurrence-answers.ts'
import { sheetOf } from '../replies.ts'
import { headerOf, type Servant } from '../who.ts'
import { deadlineOf } from './deadline.ts'
import { memberOf, teamBy } from './who.ts'

function asEntry(servant: Servant, month: string) {
  const days = daysOf(servant.link, [month])
  return {
    Servidor: headerOf(servant),
    Competencia: month,
    Situacao: situationOf(servant.link, month),
    Saldo: timePadding(days.reduce((sum, { balance }) => sum + balance, 0)),
    DiasPendentes: days.filter(({ lacks }) => lacks).map(({ date }) => date),
  }
}
const ORDER = ['PHM', 'NHM', 'HOM']
/** The team's sheets of a month; those that wait for the leader stand first. */
const entriesOf = (servants: Servant[], month: string) =>
  servants
    .filter(({ link }) => firstMonth(link) <= month)
    .map(servant => asEntry(servant, month))
    .sort((one, other) => ORDER.indexOf(one.Situacao) - ORDER.indexOf(other.Situacao))

const lastMonth = () => monthsAfter(thisMonth(), -1)
waits(
  'FichaFrequenciaLider',
  caller =>
    // One that was opened again waits, too.
    inView(caller).team.filter(
      ({ link }) => firstMonth(link) <= lastMonth() && situationOf(link, lastMonth()) !== 'HOM',
    ).length,
)

const monthAsked = (asked: string, months: string[]) => (months.includes(asked) ? asked : lastMonth())
answer(contract.CarregarFichas, ({ Competencia, ...filter }, caller) => {
  const months = monthsOf(caller.link!)
  const month = monthAsked(Competencia, months)
  const Prazo = deadlineOf(caller.link!, inView(caller).unit)
  return {
    Competencias: months.reverse(),
    CompetenciaAtual: month,
    Response: entriesOf(teamBy(caller, filter), month),
    Prazo,
    PrazoVencido: Prazo < today(),
  }
})
answer(contract.CarregarFichasFiltroMes, ({ Competencia, ...filter }, caller) => ({
  Response: entriesOf(teamBy(caller, filter), monthAsked(Competencia, monthsOf(caller.link!))),
}))

answer(contract.GetDadosLider, ({ Matricula, Competencia }, caller) => ({
  Response: sheetOf(memberOf(caller, Matricula), Competencia),
}))

answer(contract.HomologarFicha, ({ Matricula, Competencia }, caller) => {
  const { link } = memberOf(caller, Matricula)
  if (!monthsOf(link).includes(Competencia)) refuse('Esta ficha não existe.')
  if (Competencia >= thisMonth()) refuse('A ficha só pode ser homologada depois que o mês terminar.')
  mustBeOpen(link, `${Competencia}-01`)
  together(() => {
    // What the leader has seen is what stays, also where a day lacks something.
    for (const { date, lacks } of daysOf(link, [Competencia])) if (lacks) changeDay(link, date, () => ({}))
    validations.add(link.registration, {
      month: Competencia,
      situation: 'HOM',
      by: caller.person.name,
      at: isoDateTime(now()),
    })
  })
  return {}
})

answer(contract.GetValidacoes, ({ Matricula, Competencia }, caller) => {
  const { link } = memberOf(caller, Matricula)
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
