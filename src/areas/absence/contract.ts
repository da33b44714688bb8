import {
  GetRequerimentoPesquisarDetalheResponseRec,
  ListaRequerimentoRestDTOItemRec,
} from '../../records/requests/filed.ts'
import { hidden, reply, screen } from '../../runtime/contract.ts'
import { DateOnly, exact, Integer, LongInteger, list, Text, Yes } from '../../runtime/record.ts'
import {
  GetAfastamentoRestResponseRec,
  RequerimentoTipoSolicitacaoRec,
  TipoAfastamentoTextRecord,
  VinculoFamiliarRec,
} from './records.ts'

export const InformarAfastamento = screen('Afastamentos.InformarAfastamento', {})
export const CarregarSolicitacoes = InformarAfastamento.dataAction('CarregarSolicitacoes', {
  ...reply,
  /** The notices of the last months, a draft among them. */
  Solicitacoes: list(ListaRequerimentoRestDTOItemRec),
})

export const InformarAfastamentoP1 = screen('Afastamentos.InformarAfastamentoP1', {
  NumeroRequerimento: LongInteger,
  MnemonicoRascunho: Text,
  TipoAfastamento: hidden(Text),
})
export const GetTipoAfastamentoById = InformarAfastamentoP1.dataSet(
  'GetTipoAfastamentoById',
  TipoAfastamentoTextRecord,
)
export const GetVinculoFamiliars = InformarAfastamentoP1.dataSet('GetVinculoFamiliars', VinculoFamiliarRec)
/** The request with the given number; without one, an open request of the same type. */
export const RecuperarRascunho = InformarAfastamentoP1.dataAction('RecuperarRascunho', {
  Sucesso: Yes,
  requerimentoRascunho: GetRequerimentoPesquisarDetalheResponseRec,
  MensagemErro: Text,
})
export const CarregarTiposAnexosP1 = InformarAfastamentoP1.dataAction('CarregarTiposAnexos', {
  Response: list(RequerimentoTipoSolicitacaoRec),
})
export const FiltrarAfastamento = InformarAfastamentoP1.serverAction(
  'FiltrarAfastamento',
  { Id: Integer },
  { Response: exact({ Mnemonico: Text, NomeRequerimento: Text, DiasAfastamento: Integer }) },
)
export const FiltrarVinculo = InformarAfastamentoP1.serverAction(
  'FiltrarVinculo',
  { Id: Integer },
  { Response: exact({ DescricaoAnexo: Text, MnemonicoAnexo: Text, NomeVinculo: Text }) },
)

export const InformarAfastamentoP2 = screen('Afastamentos.InformarAfastamentoP2', {
  DataInicio: hidden(DateOnly),
  AfastamentoSelecionado: hidden(Text),
  NumeroRequerimento: LongInteger,
})
export const CarregarTiposAnexosP2 = InformarAfastamentoP2.dataAction('CarregarTiposAnexos', {
  Response: list(RequerimentoTipoSolicitacaoRec),
})

export const InformarAfastamentoP3 = screen('Afastamentos.InformarAfastamentoP3', {
  DataInicio: hidden(DateOnly),
  AfastamentoSelecionado: hidden(Text),
  NumeroRequerimento: Text,
})

export const ConsultaAfastamentos = screen('Afastamentos.ConsultaAfastamentos', {})
export const CarregarAfastamentos = ConsultaAfastamentos.dataAction('Carregar', {
  ...reply,
  Response: GetAfastamentoRestResponseRec,
  /** Notices on which the administration has not decided yet. */
  EmAndamento: list(ListaRequerimentoRestDTOItemRec),
})
export const DetalheAfastamento = screen('Afastamentos.DetalheAfastamento', {
  AfastamentoDataJSON: hidden(Text),
})
