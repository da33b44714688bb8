import { CarregarIngressos } from '../../../src/areas/home/further-contract.ts'
import * as contract from '../../../src/areas/onboarding/contract.ts'
import { asListItem, INGRESSO, isOpen, type Request, requestsOf } from '../../filing/store.ts'
import { offer } from '../../frame/permissions.ts'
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

const THEIRS = ['comecar', 'documentos', 'corrigir', 'preencher', 'enviar', 'conta', 'termo']
waits(
  'IngressoServidor',
  ({ person }) =>
    requestsOf(person).filter(
      request => request.kind === INGRESSO && THEIRS.includes(nextOf(request, person)),
    ).length,
)

const onboardingsOf = (person: Person) =>
  requestsOf(person).filter(({ kind, state }) => kind === INGRESSO && state !== 'CANCELADO')
offer('IngressoServidor', ({ person }) => onboardingsOf(person).length > 0)
answer(CarregarIngressos, (_, { person }) => ({
  ListaRequerimentosVrda: onboardingsOf(person).map(request => ({
    ...asListItem(request),
    Estado: nextOf(request, person),
  })),
}))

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
    SituacaoIngresso: ['comecar', 'preencher', 'enviar'].includes(next)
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
