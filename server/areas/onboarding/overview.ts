/*
 * Supplies the home and the first onboarding screens with a person's requests. The list, the
 * permission and the count of waiting items all rest on requestsOf, and nextOf names the state of
 * each request. The screens for a single request add the candidacy and the agency that asked.
 */
import { CarregarIngressos } from '../../../src/app/onboarding/contract.ts'
import * as contract from '../../../src/areas/onboarding/contract.ts'
import { asListItem, INGRESSO, requestsOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import { candidacyOf, requestingBodyOf } from '../../people/candidacies.ts'
import { curriculumFilled } from '../../people/curricula.ts'
import type { Person } from '../../people/people.ts'
import { profileFilled } from '../../people/profiles.ts'
import { answer } from '../../runtime/answer.ts'
import { findOnboarding, has, nextOf } from './requests.ts'

/**
 * The outcomes of nextOf that leave the candidate something to do. Any other outcome is left out
 * of the waiting count, so a new step has to be added here to be counted.
 */
const THEIRS = ['comecar', 'documentos', 'corrigir', 'preencher', 'enviar', 'conta', 'termo']
waits(
  'IngressoServidor',
  ({ person }) =>
    requestsOf(person).filter(
      request => request.kind === INGRESSO && THEIRS.includes(nextOf(request, person)),
    ).length,
)

/**
 * Cancelled requests drop out, so somebody whose only request was withdrawn is no longer offered
 * the area.
 */
const onboardingsOf = (person: Person) =>
  requestsOf(person).filter(({ kind, state }) => kind === INGRESSO && state !== 'CANCELADO')
offer('IngressoServidor', ({ person }) => onboardingsOf(person).length > 0)
answer(CarregarIngressos, (_, { person }) => ({
  ListaRequerimentosVrda: onboardingsOf(person).map(request => ({
    ...asListItem(request),
    Estado: nextOf(request, person),
  })),
}))

const bodyOf = (person: Person, code: string) => {
  // findOnboarding comes first, so a code of another kind of request is refused before the agency
  // is looked up.
  const OrgaoSolicitante = requestingBodyOf(person, findOnboarding(person, code).id)
  return { OrgaoSolicitante, OrgaoSolicitanteCodigo: OrgaoSolicitante.Codigo }
}
answer(contract.CarregarIngresso, ({ CodigoRequerimento }, { person }) => {
  const request = findOnboarding(person, CodigoRequerimento)
  const { post, exam, place } = candidacyOf(person, request.id)
  return {
    ...bodyOf(person, CodigoRequerimento),
    TemAnexoQXDECABECTA: has(request, 'QXDECABECTA', 'GST'),
    Cargo: post,
    Concurso: exam,
    Classificacao: place,
    SituacaoCurriculo: curriculumFilled(person),
    SituacaoPerfil: profileFilled(person, request.id),
  }
})
answer(contract.GetTermoPerfilProfissiografico, ({ CodigoRequerimento }, { person }) => {
  const { profileTerm } = candidacyOf(person, CodigoRequerimento)
  // One field answers both questions: it holds the time of acceptance, and being filled means
  // accepted.
  return { IsTermoAceito: Boolean(profileTerm), DataHoraAceite: profileTerm }
})
answer(contract.CarregarInicio, ({ CodigoRequerimento }, { person }) => bodyOf(person, CodigoRequerimento))
