import * as contract from '../../../src/areas/attendance/sheet/contract.ts'
import { waits } from '../../frame/waiting.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { changeDay, dayOf, lackingIn } from './days.ts'
import { sheetOf } from './replies.ts'
import { inPilot, servantOf } from './who.ts'

waits('FichaFrequencia', ({ link }) => (link && inPilot(link) ? lackingIn(link).length : 0))
answer(contract.GetDados, (asked, caller) => ({
  Response: sheetOf(servantOf(caller, asked), asked.Competencia),
}))

answer(contract.SalvarFrequenciaMensagem, ({ Matricula, Data, Mensagem }, caller) => {
  const message = Mensagem.trim()
  if (!message) refuse('Escreva a mensagem.')
  changeDay(servantOf(caller, { Matricula }).link, Data, () => ({ message }))
  return {}
})
answer(contract.DeleteFrequenciaMensagem, ({ idDia, modoUso }, caller) => {
  const { registration, date } = dayOf(idDia) ?? refuse('Esta mensagem não existe mais.')
  changeDay(servantOf(caller, { Matricula: registration, modoUso }, date).link, date, () => ({ message: '' }))
  return {}
})
