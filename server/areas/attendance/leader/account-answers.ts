import { endOfMonth, latestOf } from '../../../../src/app/text/days.ts'
import { formatDate } from '../../../../src/app/text/formats.ts'
import * as contract from '../../../../src/areas/attendance/leader/accounts/contract.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { today } from '../../../runtime/clock.ts'
import { collection } from '../../../runtime/store.ts'
import { accountTypes, enablingOf, enablings } from '../account-types.ts'
import { thisMonth } from '../months.ts'
import { accountsReply } from '../replies.ts'
import { headerOf } from '../who.ts'
import { memberOf } from './who.ts'

answer(contract.CarregarContas, ({ Matricula }, caller) => {
  const servant = memberOf(caller, Matricula)
  return { Servidor: headerOf(servant), Contas: accountsReply(servant.link, thisMonth()) }
})

interface Note {
  registration: string
  due: string
  newDue: string
  justification: string
}
/** By registration, in their order. */
const notes = collection<Note>('nota de prorrogação')
/** An extension that has passed leaves the day that everybody has: the end of the month. */
const dueOf = (registration: string) =>
  latestOf(endOfMonth(thisMonth()), ...notes.of(registration).map(({ newDue }) => newDue))

answer(contract.CarregarHabilitacao, ({ Matricula }, caller) => {
  const { link } = memberOf(caller, Matricula)
  const { registration } = link
  return {
    Tipos: accountTypes.map(contract.TipoContaRec),
    Habilitacoes: accountTypes.flatMap(({ Id }) => enablingOf(link, Id) ?? []),
    Vencimento: dueOf(registration),
    Notas: notes
      .of(registration)
      .map(({ id, due, newDue, justification }) => ({
        IdNota: id,
        Vencimento: due,
        NovoVencimento: newDue,
        Justificativa: justification,
      }))
      .reverse(),
  }
})
answer(contract.PostHabilitacaoContaServidor, ({ Matricula, Request }, caller) => {
  const { link } = memberOf(caller, Matricula)
  const { registration } = link
  if (!accountTypes.some(({ Id }) => Id === Request.IdTipoConta)) refuse('Escolha a conta.')
  const periods = [
    ['crédito', Request.DataInicioCredito, Request.DataFimCredito],
    ['débito', Request.DataInicioDebito, Request.DataFimDebito],
  ] as const
  if (Request.Habilitada)
    for (const [name, start, end] of periods) {
      if (!start || !end) refuse(`Informe o começo e o fim do período de ${name}.`)
      if (end < start) refuse(`O período de ${name} termina antes de começar.`)
    }
  const since = today()
  const before = enablingOf(link, Request.IdTipoConta)
  if (before?.since === since) enablings.change(registration, { ...Request, since, id: before.id })
  else enablings.add(registration, { ...Request, since })
  return {}
})

answer(contract.PostProrrogacaoNotaFrequenciaServidor, ({ Matricula, Request }, caller) => {
  const { registration } = memberOf(caller, Matricula).link
  const due = dueOf(registration)
  const { NovoVencimento: newDue, Justificativa } = Request
  const justification = Justificativa.trim() || refuse('Escreva a justificativa.')
  if (!/^\d{4}-\d\d-\d\d$/.test(newDue) || newDue <= due)
    refuse(`Informe um dia depois de ${formatDate(due)}, que é o vencimento atual.`)
  notes.add(registration, { registration, due, newDue, justification })
  return {}
})
answer(contract.DeleteNotasProrrogacaoFrequenciaServidor, ({ idNota }, caller) => {
  const note = notes.all().find(({ id }) => id === idNota)
  // It is gone, as it should be.
  if (!note) return {}
  memberOf(caller, note.registration)
  notes.delete(idNota)
  return {}
})
