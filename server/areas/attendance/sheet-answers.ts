import * as contract from '../../../src/areas/attendance/sheet/contract.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { changeDay, dayOf } from './days.ts'
import { sheetOf } from './replies.ts'
import { servantOf } from './who.ts'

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
  changeDay(servantOf(caller, { Matricula: registration, modoUso }).link, date, () => ({ message: '' }))
  return {}
})
