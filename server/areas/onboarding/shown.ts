import { PostGravaRequerimentoRequestRec } from '../../../src/records/requests/request.ts'
import { asAttachments, INGRESSO, type Request } from '../../filing/store.ts'
import { requestingBodyOf } from '../../people/candidacies.ts'
import type { Person } from '../../people/people.ts'
import { findOnboarding, forApp } from './requests.ts'

/** What each screen shows of the request, and whether it has something to do for it. */
export function shown(person: Person, code: string, isMeant = (_: Request) => true) {
  const request = findOnboarding(person, code)
  return {
    PostGravarRequerimentoOut: PostGravaRequerimentoRequestRec({
      requerimentoGravarRestDTO: {
        CodigoRequerimento: request.id,
        CodigoTemplateGed: INGRESSO,
        CodigoContexto: request.context,
        MetadadoRestDTO: forApp(request.metadata, person),
      },
    }),
    Anexos: asAttachments(request),
    OrgaoSolicitante: requestingBodyOf(person, request.id),
    IsPassoPermitido: isMeant(request),
    ObservacaoGestor: request.note,
  }
}

/** What the app sends of a request. */
export type Sent = { Request: PostGravaRequerimentoRequestRec }
