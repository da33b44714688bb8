import { timePadding } from '../../../src/areas/attendance/hours.ts'
import { GetFrequenciaFichaRec, RegistroFrequenciaRec } from '../../../src/areas/attendance/records.ts'
import type { Link } from '../../people/people.ts'
import { inMonth } from '../../people/team.ts'
import { refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { accountsOf, summaryOf } from './accounts.ts'
import { allDaysOf, daysOf, lackingIn, type Reckoned } from './days.ts'
import { monthOf, monthsOf, situationOf } from './months.ts'
import { kindOf } from './occurrence-kinds.ts'
import { headerOf, type Servant } from './who.ts'

export const asRecord = (day: Reckoned) =>
  RegistroFrequenciaRec({
    Id: day.id,
    Data: day.date,
    Eventos: day.events.map(({ time, type, by }) => ({
      Hora: time,
      Tipo: type,
      TipoResponsavel: by,
      Ip: '',
    })),
    Ocorrencias: day.occurrences.map(({ id, kind, minutes, justification, reason, period }) => ({
      Id: id,
      Codigo: kindOf(kind)!.Codigo,
      Nome: kindOf(kind)!.Nome,
      Horas: timePadding(minutes),
      Justificativa: justification,
      Motivo: reason,
      PorPeriodo: Boolean(period),
    })),
    sinalizacoes: day.flags,
    confirmarDiaNaoUtil: day.rests,
    HorasPrevistas: timePadding(day.expected),
    HorasTrabalhadas: timePadding(day.worked),
    Saldo: timePadding(day.balance),
    Pendencia: day.lacks,
    Mensagem: day.message,
  })

/** A weekend without anything, what is still to come, and the days before the first and after the last one say nothing. */
const says = ({ date, flags, events, occurrences }: Reckoned) => {
  const telling = flags.filter(({ Tipo }) => !['FDS', 'INI', 'FIM'].includes(Tipo))
  return events.length > 0 || occurrences.length > 0 || (flags.length ? telling.length > 0 : date <= today())
}

/** The accounts as a month left them. */
export const accountsReply = (link: Link, month: string) =>
  accountsOf(link, allDaysOf(link)).map(({ name, movements }) => {
    const { before, credits, debits, after } = summaryOf(movements, month)
    return {
      nomeConta: name,
      saldoAnterior: before,
      creditos: credits,
      debitos: debits,
      saldoFinalCompetencia: after,
    }
  })

/** The sheet of a month, the same for the servant and for the leader, who sees those of the months in which they led. */
export function sheetOf(servant: Servant, asked: string, months = monthsOf(servant.link)) {
  const { link } = servant
  const [first, last] = [months[0], months.at(-1)]
  if (!first || !last) return refuse('Ainda não há ficha de frequência.')
  const month = months.includes(asked) ? asked : last
  const days = daysOf(link, [month])
  const earlier = months.filter(each => each < month && situationOf(link, each) !== 'HOM')
  const lacking = lackingIn(link, earlier).map(({ date }) => monthOf(date))
  return GetFrequenciaFichaRec({
    Matricula: link.registration,
    Servidor: headerOf(servant, ...inMonth(month)),
    Competencia: month,
    PrimeiraCompetencia: first,
    UltimaCompetencia: last,
    UltimoDia: today(),
    Situacao: situationOf(link, month),
    Saldo: timePadding(days.reduce((sum, { balance }) => sum + balance, 0)),
    CompetenciaPendente: lacking.at(-1),
    PendentesAntes: lacking.filter(each => each === lacking.at(-1)).length,
    Registros: days.filter(says).map(asRecord),
    Contas: accountsReply(link, month),
  })
}
