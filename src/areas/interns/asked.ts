import { begunOf } from '../../app/filing/begun-from-search.ts'
import { CarregarSolicitacao } from '../../app/filing/requests.ts'
import { savedIn } from '../../app/filing/saved.ts'
import { typedDate } from '../../app/text/validation.ts'
import { getValorItem } from '../../records/requests/metadata.ts'
import type { Value } from '../../runtime/record.ts'
import { callServer } from '../../runtime/server.ts'
import { CarregarEstagio } from './contract.ts'
import { type GetDesligamentoMotivosResponseRec, PostEstagiarioSolicitacoesRec } from './records.ts'

type Motivos = Value<typeof GetDesligamentoMotivosResponseRec>[]

/** What has become of the request to leave: it is granted, being decided, or came back with all that it had. */
export async function pedido(Motivos: Motivos, codigo: number) {
  const [{ ResponseEstagiario }, { Solicitacoes }] = await Promise.all([
    callServer(CarregarEstagio),
    begunOf(['QXDESLEST']),
  ])
  const { DataDesligamento } = ResponseEstagiario
  const EmAnalise = Solicitacoes.find(({ Estado }) => Estado === 'EM_ANALISE')
  if (DataDesligamento || EmAnalise) return { DataDesligamento, ...(EmAnalise && { EmAnalise }) }
  const devolvidas = Solicitacoes.filter(({ Estado }) => Estado === 'DEVOLVIDO')
  const devolvida =
    devolvidas.find(({ CodigoRequerimento }) => CodigoRequerimento === codigo) ?? devolvidas[0]
  if (!devolvida) return

  const { CodigoRequerimento } = devolvida
  const detalhe = await callServer(CarregarSolicitacao, { NumeroRequerimento: String(CodigoRequerimento) })
  const { request, documents = [] } = savedIn(detalhe)
  const valor = (code: string) => getValorItem(request?.MetadadoRestDTO ?? [], code)
  return {
    Solicitacao: PostEstagiarioSolicitacoesRec({
      CodigoRequerimento,
      IdMotivo: Motivos.find(({ descricao }) => descricao === valor('QXMOTDESL'))?.id,
      DataDesligamento: typedDate(valor('QXDATDESL')),
      Justificativa: valor('QXJUSDESL'),
    }),
    Anexos: documents,
    ObservacaoGestor: detalhe.ObservacaoGestor,
  }
}
