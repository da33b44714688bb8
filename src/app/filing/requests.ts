import {
  GetRequerimentoPesquisarDetalheResponseRec,
  ListaRequerimentoRestDTOItemRec,
  RequerimentoObterQuantidadeSituacaoRec,
  RequerimentoQXINGRESSORec,
} from '../../records/requests/filed.ts'
import { reply } from '../../runtime/contract.ts'
import { Bool, list, Text } from '../../runtime/record.ts'
import { SolicitacaoDetalhe, SolicitacoesConsulta } from './screens.ts'

// The person's requests, of whatever kind: all that a search finds, and one whole.

export const CarregarSolicitacoes = SolicitacoesConsulta.dataAction('Carregar', {
  ...reply,
  ListaRequerimentos: list(ListaRequerimentoRestDTOItemRec),
  ListaRequerimentoQXINGRESSO: list(RequerimentoQXINGRESSORec),
  Quantidades: list(RequerimentoObterQuantidadeSituacaoRec),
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
    complete(outputs: Detailed) {
      const { CodigoRequerimento, Requerimento } =
        outputs.RequerimentoDetalheFetch.ServicoDetalharRequerimentoDTO.RequerimentoDetalheRestDTO
      if (CodigoRequerimento && !Requerimento.CodigoTemplateGed)
        return import('./of-search.ts').then(({ withItem }) => withItem(outputs))
    },
  },
)
