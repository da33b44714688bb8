import { GetDadosMenu } from '../../src/app/frame/contract.ts'
import { CarregarIngressos } from '../../src/areas/home/further-contract.ts'
import { GetDadosAtualizarApp } from '../../src/areas/notices/contract.ts'
import { asListItem, INGRESSO, requestsOf } from '../filing/store.ts'
import { asProvaVida } from '../people/proof-of-life.ts'
import { answer, answerAnyone } from '../runtime/answer.ts'
import { siteProperties } from './site.ts'
import { newestVersion } from './version.ts'

answer(GetDadosMenu, (_, caller) => ({
  SiteProperties: siteProperties(caller.person),
  ProvaVidaResponse: asProvaVida(caller),
}))

answerAnyone(GetDadosAtualizarApp, newestVersion)

answer(CarregarIngressos, (_, { person }) => ({
  ListaRequerimentosVrda: requestsOf(person)
    .filter(({ kind, state }) => kind === INGRESSO && state !== 'CANCELADO')
    .map(asListItem),
}))
