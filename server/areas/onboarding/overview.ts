import * as contract from '../../../src/areas/onboarding/contract.ts'
import { asListItem, INGRESSO, isOpen, type Request, requestsOf } from '../../filing/store.ts'
import { waits } from '../../frame/waiting.ts'
import { candidacyOf } from '../../people/candidacies.ts'
import { curriculumFilled } from '../../people/curricula.ts'
import type { Person } from '../../people/people.ts'
import { profileFilled } from '../../people/profiles.ts'
import { answer } from '../../runtime/answer.ts'
import { canWithdraw, findOnboarding, has, lacksOf, nextOf } from './requests.ts'
import { shown } from './shown.ts'

/** The first step that lacks something, or the review. */
const stepOf = (request: Request, person: Person) => lacksOf(request, person)[0]?.passo ?? 6

const THEIRS = ['documentos', 'corrigir', 'preencher', 'enviar', 'conta', 'termo']
waits(
  'IngressoServidor',
  ({ person }) =>
    requestsOf(person).filter(
      request => request.kind === INGRESSO && THEIRS.includes(nextOf(request, person)),
    ).length,
)

answer(contract.CarregarIngresso, ({ CodigoRequerimento }, { person }) => {
  const request = findOnboarding(person, CodigoRequerimento)
  const { post, exam, place } = candidacyOf(person, request.id)
  const next = nextOf(request, person)
  return {
    ...shown(person, CodigoRequerimento, () => true),
    TemAnexoQXDECABECTA: has(request, 'QXDECABECTA', 'GST'),
    Requerimento: asListItem(request),
    Despachos: request.dispatches,
    Nome: person.name,
    Cargo: post,
    Concurso: exam,
    Classificacao: place,
    Proximo: next,
    PassoPendente: stepOf(request, person),
    IsPodeDesistir: canWithdraw(request),
    SituacaoIngresso: ['preencher', 'enviar'].includes(next)
      ? 'aguardando-preenchimento'
      : ['aguardar', 'pronto', 'outroTermo'].includes(next)
        ? 'completo'
        : 'aguardando-pendencia',
    SituacaoCurriculo: curriculumFilled(person),
    SituacaoPerfil: profileFilled(person, request.id),
  }
})
answer(contract.GetTermoPerfilProfissiografico, ({ CodigoRequerimento }, { person }) => {
  const { profileTerm } = candidacyOf(person, CodigoRequerimento)
  return { IsTermoAceito: Boolean(profileTerm), DataHoraAceite: profileTerm }
})
answer(contract.CarregarInicio, ({ CodigoRequerimento }, { person }) => ({
  ...shown(person, CodigoRequerimento, isOpen),
  PassoPendente: stepOf(findOnboarding(person, CodigoRequerimento), person),
}))
