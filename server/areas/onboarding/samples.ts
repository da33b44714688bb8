import { plant, type Sample } from '../../filing/samples.ts'
import { INGRESSO } from '../../filing/store.ts'
import { addCandidacy, type Candidacy } from '../../people/candidacies.ts'
import { agencies, byName } from '../../people/people.ts'
import { seed } from '../../runtime/store.ts'

/** An agency asks for somebody who was approved. */
function ask(
  name: string,
  sample: Omit<Sample, 'kind'>,
  candidacy: Pick<Candidacy, 'agency' | 'post' | 'postCode'>,
) {
  const person = byName(name)!
  const request = plant(person, { ...sample, kind: INGRESSO, name: 'Ingresso no serviço público' })
  addCandidacy(person, request.id, {
    exam: 'Exame Nacional Unificado',
    place: 48,
    profileTerm: '',
    ...candidacy,
  })
}

seed('ingresso', () => {
  ask(
    'Camila',
    { state: 'EM_PREPARACAO', ago: 4 },
    { agency: agencies.map.code, post: 'Analista Administrativo', postCode: 410004 },
  )
})
