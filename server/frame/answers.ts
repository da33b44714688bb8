import { GetDadosMenu } from '../../src/app/frame/contract.ts'
import { CarregarIngressos } from '../../src/areas/home/further-contract.ts'
import { GetDadosAtualizarApp } from '../../src/areas/notices/contract.ts'
import { asListItem, INGRESSO, requestsOf } from '../filing/store.ts'
import { answer, answerAnyone, type Caller } from '../runtime/answer.ts'
import { siteProperties } from './site.ts'

/** Who lives on a benefit proves every year to be alive. */
const proofOfLife = ({ link }: Caller) => ({
  EtiquetaDireita: link && ['Aposentado', 'Pensionista'].includes(link.status) ? 'Pendente' : '',
})

answer(GetDadosMenu, (_, caller) => ({
  SiteProperties: siteProperties(caller.person),
  ProvaVidaResponse: proofOfLife(caller),
}))

answerAnyone(GetDadosAtualizarApp, () => ({
  Versao: '1.0.0',
  Vio: {
    SiteUrl: '/',
    AndroidUrl: 'market://details?id=br.gov.mirtal',
    IosUrl: 'itms-apps://apps.apple.com/br/app/mirtal',
  },
}))

answer(CarregarIngressos, (_, { person }) => ({
  ListaRequerimentosVrda: requestsOf(person)
    .filter(({ kind }) => kind === INGRESSO)
    .map(asListItem),
}))
