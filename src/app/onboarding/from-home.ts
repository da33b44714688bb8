import {
  ListaRequerimentoRestDTOItemRec,
  type RequerimentoDetalheRestDTORec,
} from '../../records/requests/filed.ts'
import { callServer } from '../../runtime/server.ts'
import { CarregarIngressos } from './contract.ts'

/** Tells of each of these onboarding requests how it stands, as the home's card does. Nothing waits in one that it has forgotten. */
export async function withSituation(detalhes: RequerimentoDetalheRestDTORec[]) {
  const { ListaRequerimentosVrda } = await callServer(CarregarIngressos)
  for (const detalhe of detalhes) {
    const esta = ListaRequerimentosVrda.find(item => item.CodigoRequerimento === detalhe.CodigoRequerimento)
    if (esta)
      detalhe.Requerimento = ListaRequerimentoRestDTOItemRec.read(ListaRequerimentoRestDTOItemRec.write(esta))
    else if (!detalhe.Requerimento.Situacao)
      Object.assign(detalhe.Requerimento, { Estado: 'ENCERRADO', Situacao: 'Encerrado' })
  }
  return {}
}
