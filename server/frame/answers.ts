import { GetDadosMenu } from '../../src/app/frame/contract.ts'
import { CarregarIngressos } from '../../src/areas/home/further-contract.ts'
import { GetDadosAtualizarApp } from '../../src/areas/notices/contract.ts'
import { asListItem, INGRESSO, requestsOf } from '../filing/store.ts'
import type { Person } from '../people/people.ts'
import { asProvaVida } from '../people/proof-of-life.ts'
import { answer, answerAnyone } from '../runtime/answer.ts'
import { offer } from './permissions.ts'
import { siteProperties } from './site.ts'
import { newestVersion } from './version.ts'

answer(GetDadosMenu, (_, caller) => ({
  SiteProperties: siteProperties(caller.person),
  ProvaVidaResponse: asProvaVida(caller),
}))

answerAnyone(GetDadosAtualizarApp, newestVersion)

const onboardingsOf = (person: Person) =>
  requestsOf(person).filter(({ kind, state }) => kind === INGRESSO && state !== 'CANCELADO')
offer('IngressoServidor', ({ person }) => onboardingsOf(person).length > 0)
answer(CarregarIngressos, (_, { person }) => ({
  ListaRequerimentosVrda: onboardingsOf(person).map(asListItem),
}))
