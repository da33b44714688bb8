import { GetDadosMenu } from '../../src/app/frame/contract.ts'
import { GetDadosAtualizarApp } from '../../src/areas/notices/contract.ts'
import { asProvaVida } from '../people/proof-of-life.ts'
import { answer, answerAnyone } from '../runtime/answer.ts'
import { siteProperties } from './site.ts'
import { newestVersion } from './version.ts'

answer(GetDadosMenu, (_, caller) => ({
  SiteProperties: siteProperties(caller.person),
  ProvaVidaResponse: asProvaVida(caller),
}))

answerAnyone(GetDadosAtualizarApp, newestVersion)
