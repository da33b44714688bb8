import * as contract from '../../../src/areas/onboarding/contract.ts'
import { matches } from '../../../src/kit/search.ts'
import { said } from '../../filing/said.ts'
import { fileRequest, isOpen, mustBeShort, updateRequest } from '../../filing/store.ts'
import { courses } from '../../people/courses.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { together } from '../../runtime/store.ts'
import { findOnboarding, merge, registryOf } from './requests.ts'
import { type Sent, shown } from './shown.ts'

// The six steps, until the request is sent.

answer(contract.CarregarPasso1, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  DadosVantor: registryOf(person),
}))
for (const load of [
  contract.CarregarPasso2,
  contract.CarregarPasso3,
  contract.CarregarPasso4,
  contract.CarregarPasso5,
  contract.CarregarPasso6,
])
  answer(load, ({ CodigoRequerimento }, { person }) => shown(person, CodigoRequerimento, isOpen))
answer(contract.BuscarFormacao, ({ Texto }) => ({
  DominioFormacao: Texto.trim() ? courses.filter(course => matches(course, Texto)).slice(0, 8) : [],
}))

function save({ Request: { requerimentoGravarRestDTO: sent } }: Sent, person: Person) {
  const request = findOnboarding(person, sent.CodigoRequerimento)
  if (!isOpen(request)) return refuse('Esta solicitação já foi enviada e não pode mais ser alterada.')
  const metadata = merge(request.metadata, sent.MetadadoRestDTO, person)
  mustBeShort(metadata)
  // What the administration has prepared is the candidate's draft from now on.
  return updateRequest(request, { metadata, ...(request.state === 'EM_PREPARACAO' && { state: 'RASCUNHO' }) })
}
for (const screen of contract.telasDosPassos.slice(0, 5))
  answer(screen.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
    save(inputs, person)
    return {}
  })

answer(contract.VrdaPasso6.uses(contract.GravarRequerimentoVRDA), (inputs, { person }) => {
  // What lacks something stays as it is.
  return together(() => {
    const request = save(inputs, person)
    if (!said(request, 'QXCIENCIA')) refuse('Marque a declaração antes de enviar.')
    fileRequest(person, request)
    return {}
  })
})
