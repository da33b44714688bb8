import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import type { AnexoItemRec } from '../../records/requests/files.ts'
import type { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { call } from '../../runtime/server.ts'
import { CarregarIngressos } from '../home/further-contract.ts'
import { telasDosPassos } from './contract.ts'
import { proximoDe } from './next.ts'
import { pendencias } from './progress.ts'

interface Dados {
  Requerimento: ListaRequerimentoRestDTOItemRec
  PostGravarRequerimentoOut: PostGravaRequerimentoRequestRec
  Anexos: AnexoItemRec[]
}
/** How a request stands may be told by the list at home alone, which forgets the ones that have ended. */
export async function comSituacao(
  { Requerimento, PostGravarRequerimentoOut, Anexos }: Dados,
  codigo: string,
) {
  if (!Requerimento.Situacao) {
    const { ListaRequerimentosVrda } = await call(CarregarIngressos)
    const este = ListaRequerimentosVrda.find(item => String(item.CodigoRequerimento) === codigo)
    if (!este) return { IsPodeDesistir: false }
    Requerimento = ListaRequerimentoRestDTOItemRec(este)
  }
  const { MetadadoRestDTO: metadados } = PostGravarRequerimentoOut.requerimentoGravarRestDTO
  const [falta] = pendencias({ metadados, anexos: Anexos })
  return {
    Requerimento,
    Proximo: proximoDe[Requerimento.Situacao] ?? 'comecar',
    PassoPendente: falta?.passo ?? telasDosPassos.length,
  }
}
