import {
  GetRequerimentoPesquisarDetalheResponseRec,
  ListaRequerimentoRestDTOItemRec,
  RequerimentoObterQuantidadeSituacaoRec,
  RequerimentoQXINGRESSORec,
} from '../../records/requests/filed.ts'
import { type Outputs, reply } from '../../runtime/contract.ts'
import { Bool, list, Text } from '../../runtime/record.ts'
import { SolicitacaoDetalhe, SolicitacoesConsulta } from './screens.ts'

// The person's requests, of whatever kind: all that a search finds, and one whole.

const carregarSolicitacoes = SolicitacoesConsulta.dataAction('Carregar', {
  ...reply,
  ListaRequerimentos: list(ListaRequerimentoRestDTOItemRec),
  ListaRequerimentoQXINGRESSO: list(RequerimentoQXINGRESSORec),
  Quantidades: list(RequerimentoObterQuantidadeSituacaoRec),
})
export const CarregarSolicitacoes = Object.assign(carregarSolicitacoes, {
  /** How an onboarding request stands may be told at home alone. */
  complete({ ListaRequerimentoQXINGRESSO: ingressos }: Outputs<typeof carregarSolicitacoes>) {
    const detalhes = ingressos.map(item => item.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO)
    if (detalhes.some(({ Requerimento }) => !Requerimento.Situacao))
      return import('../onboarding/from-home.ts').then(({ withSituation }) => withSituation(detalhes))
  },
})

export interface Detailed {
  RequerimentoDetalheFetch: GetRequerimentoPesquisarDetalheResponseRec
}
export const CarregarSolicitacao = Object.assign(
  SolicitacaoDetalhe.dataAction('Carregar', {
    Sucesso: Bool,
    mensagemErro: Text,
    RequerimentoDetalheFetch: GetRequerimentoPesquisarDetalheResponseRec,
    DataRascunho: Text,
    ObservacaoGestor: Text,
  }),
  {
    complete(outputs: Detailed, { IsVRDA }: { IsVRDA: boolean }) {
      const { CodigoRequerimento, Requerimento } =
        outputs.RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO
      if (IsVRDA) Object.assign(Requerimento, { CodigoRequerimento, CodigoTemplateGed: 'QXINGRESSO' })
      if (CodigoRequerimento && !Requerimento.CodigoTemplateGed)
        return import('./from-search.ts').then(({ withItem }) => withItem(outputs))
    },
  },
)
