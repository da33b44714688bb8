import { formatDate } from '../../../src/app/text/formats.ts'
import { minutosDe, timePadding } from '../../../src/areas/attendance/hours.ts'
import * as contract from '../../../src/areas/attendance/occurrences/contract.ts'
import type { Link } from '../../people/people.ts'
import { answer, answerAction, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { together } from '../../runtime/store.ts'
import { accountTypes, takes } from './account-types.ts'
import { accountsOf, total } from './accounts.ts'
import { allDaysOf, changeDay, daysOf, findDay, mustBeOpen, newNumber, type Reckoned } from './days.ts'
import { firstMonth, monthOf, monthsBetween, openMonthsOf, situationOf, thisMonth } from './months.ts'
import { kindOf, type OccurrenceKind, occurrenceKinds, type Transfer } from './occurrence-kinds.ts'
import { headerOf, type Servant, servantOf } from './who.ts'

/** How far an account can still go down or up. */
function roomIn(link: Link, { account, effect }: Transfer) {
  const { SaldoMinimo, SaldoMaximo } = accountTypes.find(({ Id }) => Id === account)!.DisponivelPara[0]!
  const found = accountsOf(link, allDaysOf(link)).find(({ type }) => type === account)
  const balance = total(found?.movements ?? [])
  return effect === 'use' ? balance - minutosDe(SaldoMinimo)! : minutosDe(SaldoMaximo)! - balance
}

const isOpen = ({ date, events }: Reckoned) =>
  date > today() || (date === today() && events.at(-1)?.type !== 'SAI')
/** The minutes of a day that nothing accounts for. Until it is over nobody knows what it will lack: that may be all of it. */
const missingOn = (day: Reckoned) =>
  isOpen(day) ? day.expected - day.occurrences.reduce((sum, { minutes }) => sum + minutes, 0) : -day.balance

/** How many minutes of a day an occurrence may cover. */
function roomFor(link: Link, day: Reckoned, kind: OccurrenceKind) {
  if (kind.effect === 'excuse') return missingOn(day)
  const minutes = kind.effect === 'use' ? missingOn(day) : isOpen(day) ? 0 : day.balance
  return minutes > 0 && takes(link, kind, day.date) ? Math.min(minutes, roomIn(link, kind)) : 0
}
const asChoice = ({ Id, Codigo, Nome }: OccurrenceKind) => ({ Id, Codigo, Nome })

function mustTakeOne(link: Link, date: string) {
  mustBeOpen(link, date)
  if (date > today()) refuse('Este dia ainda não chegou.')
}

answer(contract.GetOcorrenciasCompativeis, (asked, caller) => {
  const { link } = servantOf(caller, asked, asked.Data)
  mustTakeOne(link, asked.Data)
  const day = findDay(link, asked.Data)
  return {
    OcorrenciasCompativeis: occurrenceKinds.filter(kind => roomFor(link, day, kind) > 0).map(asChoice),
  }
})

answer(contract.PostFrequenciaOcorrencia, ({ Data, Request, ...asked }, caller) => {
  const { link } = servantOf(caller, asked, Data)
  mustTakeOne(link, Data)
  const kind = kindOf(Request.IdOcorrenciaCompativel) ?? refuse('Escolha a ocorrência.')
  const minutes = minutosDe(Request.Horas) ?? 0
  if (minutes <= 0) refuse('Informe as horas, como em 01:30.')
  const justification = Request.Justificativa.trim()
  const day = findDay(link, Data)
  const room = roomFor(link, day, kind)
  if (minutes > room)
    refuse(
      room > 0
        ? `Em ${formatDate(Data)} cabem até ${timePadding(room)} desta ocorrência.`
        : `Em ${formatDate(Data)} não cabe esta ocorrência.`,
    )
  if (!justification) refuse('Escreva a justificativa.')
  const occurrence = {
    id: newNumber(),
    kind: kind.Id,
    minutes,
    justification,
    reason: Request.Motivo.trim(),
  }
  changeDay(link, Data, ({ occurrences }) => ({ occurrences: [...occurrences, occurrence] }))
  return {}
})

answer(contract.DeleteFrequenciaOcorrencia, ({ Data, idOcorrencia, ...asked }, caller) => {
  const { link } = servantOf(caller, asked, Data)
  const found = findDay(link, Data).occurrences.find(({ id }) => id === idOcorrencia)
  // It is gone, as it should be.
  if (!found) return {}
  if (found.period) refuse('Esta ocorrência vale para um período. Exclua o período inteiro.')
  changeDay(link, Data, ({ occurrences }) => ({
    occurrences: occurrences.filter(({ id }) => id !== idOcorrencia),
  }))
  return {}
})

/** The days for which something may still be informed: from the oldest open sheet on, and a quarter ahead. */
const openDays = (link: Link) => ({
  first: `${openMonthsOf(link)[0] ?? thisMonth()}-01`,
  last: inDays(90),
})
const isClosed = (link: Link, { date }: Reckoned) => situationOf(link, monthOf(date)) === 'HOM'

/** All days that an occurrence for a period covers, by the period's number. */
function periodsOf(link: Link) {
  const groups = new Map<number, Reckoned[]>()
  for (const day of daysOf(link, monthsBetween(firstMonth(link), monthOf(openDays(link).last))))
    for (const { period } of day.occurrences)
      if (period) groups.set(period, [...(groups.get(period) ?? []), day])
  return groups
}

/** What was informed for periods, the same for the servant and for the leader. */
export function periodsReply(servant: Servant) {
  const { first, last } = openDays(servant.link)
  const OcorrenciasAgrupadas = [...periodsOf(servant.link)].map(([Id, days]) => {
    const { kind, justification } = days[0]!.occurrences.find(({ period }) => period === Id)!
    const end = days.at(-1)!.date
    return {
      ...asChoice(kindOf(kind)!),
      Id,
      DataInicio: days[0]!.date,
      DataFim: end,
      Justificativa: justification,
      Situacao: situationOf(servant.link, monthOf(end)),
      TemDiasHomologados: days.some(day => isClosed(servant.link, day)),
      Dias: days.map(({ id, date }) => ({ Id: id, Dia: Number(date.slice(8)), Data: formatDate(date) })),
    }
  })
  return {
    Servidor: headerOf(servant),
    OcorrenciasAgrupadas: OcorrenciasAgrupadas.sort((a, b) => b.DataInicio.localeCompare(a.DataInicio)),
    Ocorrencias: occurrenceKinds.filter(kind => kind.effect === 'excuse' && kind.days).map(asChoice),
    PrimeiroDia: first,
    UltimoDia: last,
  }
}
answer(contract.GetOcorrenciasPeriodo, (_, caller) => periodsReply(servantOf(caller, {})))

answerAction(contract.PostFrequenciaOcorrenciaPorPeriodo, (asked, caller) => {
  const { DataInicio, DataFim, Justificativa, idOcorrencia } = asked
  const { link } = servantOf(caller, asked, DataFim || undefined)
  const kind = kindOf(idOcorrencia)
  if (kind?.effect !== 'excuse' || !kind.days) return refuse('Escolha a ocorrência.')
  if (!DataInicio || !DataFim) refuse('Informe o primeiro e o último dia.')
  if (DataFim < DataInicio) refuse('O último dia deve ser igual ou posterior ao primeiro.')
  const { first, last } = openDays(link)
  if (DataInicio < first || DataFim > last)
    refuse(`Informe dias entre ${formatDate(first)} e ${formatDate(last)}.`)
  const justification = Justificativa.trim() || refuse('Escreva a justificativa.')

  const days = daysOf(link, monthsBetween(monthOf(DataInicio), monthOf(DataFim))).filter(
    ({ date }) => date >= DataInicio && date <= DataFim,
  )
  // A day that was worked in part is excused for the rest of it.
  const open = days.filter(day => day.expected && missingOn(day) > 0)
  if (!open.length) refuse('Nenhum dia deste período precisa de uma ocorrência.')
  const period = newNumber()
  together(() => {
    for (const day of open)
      changeDay(link, day.date, ({ occurrences }) => ({
        occurrences: [
          ...occurrences,
          {
            id: newNumber(),
            kind: kind.Id,
            minutes: missingOn(day),
            justification,
            reason: '',
            period,
          },
        ],
      }))
  })
  return {}
})

answer(contract.DeleteFrequenciaOcorrenciaPorPeriodo, ({ Id, Motivo, ...asked }, caller) => {
  const { link } = servantOf(caller, asked)
  const days = periodsOf(link).get(Id)
  // It is gone, as it should be.
  if (!days) return {}
  if (!Motivo.trim()) refuse('Diga por que a ocorrência é excluída.')
  const open = days.filter(day => !isClosed(link, day))
  if (!open.length) mustBeOpen(link, days[0]!.date)
  together(() => {
    for (const { date } of open)
      changeDay(link, date, ({ occurrences }) => ({
        occurrences: occurrences.filter(({ period }) => period !== Id),
      }))
  })
  return {}
})

answer(contract.String_Join, ({ List, Separator }) => {
  if (Separator.length > 100) refuse('O separador é longo demais.')
  return { Text: List.join(Separator) }
})
