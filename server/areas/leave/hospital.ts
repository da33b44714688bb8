import { daysFrom } from '../../../src/areas/leave/days.ts'
import * as contract from '../../../src/areas/leave/hospital/contract.ts'
import { isInternacaoCompleta, ultimoDia } from '../../../src/areas/leave/hospital/rules.ts'
import { dateOf, said } from '../../filing/said.ts'
import { type Request, rulesFor } from '../../filing/store.ts'
import { permit } from '../../frame/permissions.ts'
import { byCpf, type Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { absenceOf, extend, extended, openLeavesOf, underWay, vacationsAfter } from './leaves.ts'

permit(
  ['LicencaGestanteEncerramentoPasso1', 'LicencaGestanteProrrogacaoPasso1'],
  // Who comes under another link than the leave's may choose its own there.
  ({ person }) => person.links.some(({ registration }) => openLeavesOf(person, registration).length > 0),
  'Você não tem uma licença-maternidade concedida.',
)
for (const operation of [contract.GetDadosEncerramento, contract.GetDadosProrrogacao])
  answer(operation, () => ({}))

const leaveOf = (request: Request, person: Person) =>
  openLeavesOf(person, request.link).find(({ id }) => String(id) === said(request, 'QXCODREQLIC'))
const daysOf = (request: Request) => daysFrom(dateOf(request, 'DTPARAD'), dateOf(request, 'QXDTFININT'))

function filed(request: Request, person: Person) {
  const leave = leaveOf(request, person)
  if (!leave) return refuse('Escolha uma licença concedida.')
  const wait = underWay(leave, person, request)
  if (wait) refuse(wait)
  if (!isInternacaoCompleta(request.metadata, ultimoDia({ DataFim: absenceOf(leave)?.end ?? '' }, today())))
    refuse('Confira as datas do nascimento e da internação.')
  if (said(request, 'QXQTDIAINTPAR') !== String(daysOf(request)))
    refuse('Confira os dias de internação e tente novamente.')
}
rulesFor(['QXENCLICGES'], { filed })
rulesFor(['QXPROLICGES'], {
  filed,
  next(request) {
    const leave = leaveOf(request, byCpf(request.cpf)!)
    const absence = leave && extended(leave, daysOf(request))
    return absence ? vacationsAfter(request, absence) : ''
  },
  granted(request, person) {
    const leave = leaveOf(request, person)
    if (leave) extend(leave, daysOf(request))
  },
})
