import { client } from '../../app/client.ts'
import { CarregarSolicitacoes } from '../../app/filing/requests.ts'
import { call } from '../../runtime/server.ts'

/** The request to leave that is being decided: it stands among the person's others. */
export async function emAnalise() {
  const { ListaRequerimentos } = await call(CarregarSolicitacoes)
  const EmAnalise = ListaRequerimentos.find(
    ({ CodigoTemplateGed, Estado, VinculoServidor }) =>
      CodigoTemplateGed === 'QXDESLEST' &&
      Estado === 'EM_ANALISE' &&
      ['', client.UserGrMatricula].includes(VinculoServidor),
  )
  return EmAnalise && { EmAnalise }
}
