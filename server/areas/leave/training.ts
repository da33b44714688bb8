import * as contract from '../../../src/areas/leave/training/contract.ts'
import { isPeriodoCompleto, isPlanoCompleto } from '../../../src/areas/leave/training/plan.ts'
import { rulesFor, startOf } from '../../filing/store.ts'
import { absences, countAsAbsences } from '../../people/absences.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { dateOf } from './leaves.ts'

const KIND = 'QXLICCAP'

answer(contract.GetDados, (_, session) => ({ Solicitacoes: startOf(session, [KIND]) }))

countAsAbsences(KIND)
rulesFor([KIND], {
  filed({ metadata }) {
    if (!isPeriodoCompleto(metadata, today()))
      refuse(
        'Confira os dias da licença, que não pode começar no passado, e diga como ela ajuda no trabalho.',
      )
    if (!isPlanoCompleto(metadata)) refuse('Complete os cursos e as atividades.')
  },
  granted(request) {
    const [start, end] = [dateOf(request, 'QXDTINICAP'), dateOf(request, 'QXDTFIMCAP')]
    absences.add(request.link, { group: 'CAPACITACAO', start, end, request: request.id })
  },
})
