import * as contract from '../../../src/areas/onboarding/contract.ts'
import { dispatch, updateRequest } from '../../filing/store.ts'
import { candidacyOf, requestingBodyOf } from '../../people/candidacies.ts'
import { escaped } from '../../people/inbox.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { canWithdraw, findOnboarding, isSigned } from './requests.ts'

for (const load of [contract.CarregarDesistencia, contract.CarregarDesistenciaDigital])
  answer(load, ({ CodigoRequerimento }, { person }) => {
    const request = findOnboarding(person, CodigoRequerimento)
    return {
      Cargo: candidacyOf(person, request.id).post,
      OrgaoSolicitante: requestingBodyOf(person, request.id),
      IsPodeDesistir: canWithdraw(request),
    }
  })
for (const screen of [contract.VrdaDesistencia, contract.VrdaDesistenciaIngressoDigital])
  answer(screen.uses(contract.DesistenciaPosse), ({ CodigoRequerimento, despacho }, { person }) => {
    const request = findOnboarding(person, CodigoRequerimento)
    if (request.state === 'CANCELADO') return {}
    if (isSigned(request))
      refuse('Você já tomou posse. Para sair do cargo, fale com a gestão de pessoas do órgão.')
    if (!canWithdraw(request)) refuse('Esta solicitação já foi concluída.')
    const reason = despacho.trim().slice(0, 1000) || refuse('Conte por que você desiste.')
    updateRequest(request, {
      state: 'CANCELADO',
      due: '',
      note: '',
      dispatches: [
        ...request.dispatches,
        dispatch(`Desistência da posse: ${escaped(reason)}`, 'Desistência', undefined, person.name),
      ],
    })
    return {}
  })
