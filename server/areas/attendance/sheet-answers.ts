import { formatDate } from '../../../src/app/text/formats.ts'
import * as contract from '../../../src/areas/attendance/sheet/contract.ts'
import { waits } from '../../frame/waiting.ts'
import { nameOf } from '../../people/cadastro.ts'
import { writeTo } from '../../people/inbox.ts'
import { inTeamOf, leadersOf } from '../../people/team.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import { changeDay, dayOf, findDay, lackingIn } from './days.ts'
import { sheetOf } from './replies.ts'
import { inPilot, servantOf } from './who.ts'

waits('FichaFrequencia', ({ link }) => (link && inPilot(link) ? lackingIn(link).length : 0))
answer(contract.GetDados, (asked, caller) => ({
  Response: sheetOf(servantOf(caller, asked), asked.Competencia),
}))

answer(contract.SalvarFrequenciaMensagem, ({ Matricula, Data, Mensagem }, caller) => {
  const message = Mensagem.trim()
  if (!message) refuse('Escreva a mensagem.')
  const { person, link } = servantOf(caller, { Matricula })
  // Sent again after a lost answer.
  if (findDay(link, Data).message === message) return {}
  together(() => {
    changeDay(link, Data, () => ({ message }))
    // Nobody looks through the days of a whole team for what somebody may have written.
    for (const leader of leadersOf(link, Data))
      writeTo(leader, {
        from: 'Frequência',
        subject: `${nameOf(person)} escreveu sobre ${formatDate(Data)}`,
        text: message,
        leadsTo: [inTeamOf(leader, link, `AcompanhamentoDiario?Data=${Data}`, Data), 'Ver o dia da equipe'],
      })
  })
  return {}
})
answer(contract.DeleteFrequenciaMensagem, ({ idDia, modoUso }, caller) => {
  const { registration, date } = dayOf(idDia) ?? refuse('Esta mensagem não existe mais.')
  changeDay(servantOf(caller, { Matricula: registration, modoUso }, date).link, date, () => ({ message: '' }))
  return {}
})
