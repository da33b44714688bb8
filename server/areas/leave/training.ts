import { erroDeRepetida } from '../../../src/areas/leave/days.ts'
import * as contract from '../../../src/areas/leave/training/contract.ts'
import { isPeriodoCompleto, isPlanoCompleto } from '../../../src/areas/leave/training/plan.ts'
import { dateOf } from '../../filing/said.ts'
import { linkIn, type Request, rulesFor, startOf } from '../../filing/store.ts'
import { absences, comingDaysOff, countAsAbsences, refuseTaken, toldTaken } from '../../people/absences.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { askedFor, asPedida } from './leaves.ts'

const KIND = 'QXLICCAP'

answer(contract.GetDados, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

const asked = (person: Person, link?: string) =>
  askedFor(person, link, [KIND]).map(leave => asPedida(leave, 'QXDTINICAP', 'QXDTFIMCAP'))
answer(contract.GetDadosPasso1, (_, { person, link }) => ({
  Pedidas: [
    ...asked(person, link?.registration),
    ...(link ? comingDaysOff(link) : []).map(taken => ({ ...taken, CodigoRequerimento: '' })),
  ],
}))

countAsAbsences(KIND)
const daysOf = (request: Request) => ({
  start: dateOf(request, 'QXDTINICAP'),
  end: dateOf(request, 'QXDTFIMCAP'),
})
rulesFor([KIND], {
  filed(request, person) {
    const { metadata, link } = request
    if (!isPeriodoCompleto(metadata, today()))
      refuse(
        'Confira os dias da licença, que não pode começar no passado, e diga como ela ajuda no trabalho.',
      )
    const { start, end } = daysOf(request)
    const twice = erroDeRepetida(asked(person, link), start, end)
    if (twice) refuse(twice)
    refuseTaken(linkIn(request)!, { start, end })
    if (!isPlanoCompleto(metadata)) refuse('Complete os cursos e as atividades.')
  },
  prevented: request => toldTaken(linkIn(request)!, daysOf(request)),
  granted: request =>
    absences.add(request.link, { group: 'CAPACITACAO', ...daysOf(request), request: request.id }),
})
