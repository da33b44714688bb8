import { monthsAfter } from '../../../src/app/text/days.ts'
import { formatDate, formatMonth } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/attendance/accounts/contract.ts'
import { nomeDoMes } from '../../../src/areas/attendance/blocks/calendar.ts'
import { timePadding } from '../../../src/areas/attendance/hours.ts'
import { holderOf } from '../../people/colleagues.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { accountsOf, type Movement, restsOf, summaryOf, total } from './accounts.ts'
import { allDaysOf } from './days.ts'
import { daysIn, monthOf, monthsOf, thisMonth } from './months.ts'
import { monthsLedBy, servantOf } from './who.ts'

interface Asked {
  Conta: { NomeConta: string; Matricula: string }
  /** A leader asks for somebody of the team. */
  isLider: boolean
}
function accountOf(caller: Caller, { Conta: { NomeConta, Matricula }, isLider }: Asked) {
  const servant = isLider ? holderOf(Matricula) : servantOf(caller, { Matricula })
  // A leader sees it as the last sheet of theirs left it, also once the servant works elsewhere.
  const last = isLider && servant ? monthsLedBy(caller, servant).at(-1) : thisMonth()
  if (!servant || !last) return refuse('Esta pessoa não faz parte da sua equipe.')
  const days = allDaysOf(servant.link).filter(({ date }) => monthOf(date) <= last)
  const account = accountsOf(servant.link, days).find(({ name }) => name === NomeConta)
  const months = monthsOf(servant.link).filter(month => month <= last)
  return { servant, months, ...(account ?? refuse('Esta conta não existe.')) }
}

/** How many months a period has, and what it is called by its first one. */
const groupings: Record<string, [number, (month: string) => string]> = {
  Mês: [1, nomeDoMes],
  Trimestre: [3, month => `${(Number(month.slice(5)) + 2) / 3}º trimestre de ${month.slice(0, 4)}`],
  Ano: [12, month => month.slice(0, 4)],
}
answer(contract.CarregarContasPorPeriodo, (asked, caller) => {
  const { months, movements } = accountOf(caller, asked)
  const [length, nameOf] = groupings[asked.Agrupador] ?? groupings.Mês!
  const startOf = (month: string) => monthsAfter(month, -((Number(month.slice(5)) - 1) % length))
  const starts = [...new Set(months.map(startOf))].reverse()
  return {
    contaAgrupadaPeriodo: starts.map(start => {
      const [first, last] = [`${start}-01`, daysIn(monthsAfter(start, length - 1)).at(-1)!]
      const days = new Set(movements.map(({ date }) => date).filter(date => date >= first && date <= last))
      return {
        DataInicio: formatDate(first),
        DataFim: formatDate(last),
        Titulo: nameOf(start),
        NumeroDias: String(days.size),
      }
    }),
    AnoAtual: thisMonth().slice(0, 4),
  }
})

answer(contract.CarregarConta, (asked, caller) => {
  const { months, name, movements } = accountOf(caller, asked)
  const asOperation = ({ date, description, minutes }: Movement, SaldoAnterior = '') => ({
    OperacaoItem: { Data: date, Descricao: description, Valor: timePadding(minutes) },
    SaldoAnterior,
  })
  let balance = 0
  const Operacoes = movements.map(movement => {
    const before = timePadding(balance)
    balance += movement.minutes
    return asOperation(movement, before)
  })
  const rests = restsOf(movements.map(({ minutes }) => minutes))
  const { before, credits, debits, after } = summaryOf(movements, thisMonth())

  const over = months.filter(month => month < thisMonth())
  const results = over.map(month => total(movements.filter(({ date }) => monthOf(date) === month)))
  const open = restsOf(results)
  return {
    Response: {
      SaldoHora: {
        NomeConta: name,
        SaldoAnterior: before,
        SaldoCredito: credits,
        SaldoDebito: debits,
        SaldoAtual: after,
      },
      Operacoes: Operacoes.reverse(),
      CreditosConsumir: movements
        .map((movement, at) => asOperation({ ...movement, minutes: rests[at]! }))
        .filter((_, at) => rests[at]! > 0),
      ItensNotaConversao: over
        .map((month, at) => ({
          DataFichaFrequencia: formatMonth(month),
          SaldoApurado: timePadding(results[at]!),
          SaldoATratar: timePadding(open[at]!),
        }))
        // Only what the sheets themselves come to is treated month by month.
        .filter((_, at) => open[at] && name === 'Saldo de horas')
        .reverse(),
    },
  }
})
