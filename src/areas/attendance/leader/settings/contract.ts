import { reply, screen } from '../../../../runtime/contract.ts'
import { Bool, DateOnly, Integer, LongInteger, list, record, Text } from '../../../../runtime/record.ts'

export const FrequenciaConfiguracaoGeralOcorrenciaCreditoDebitoRec = record({
  Id: Integer,
  Codigo: Integer,
  Nome: Text,
})
export const HorarioOrgaoRec = record({ Entrada: Text, Saida: Text })
export const GetFrequenciaConfiguracaogeralResponseRec = record({
  HorarioOrgao: HorarioOrgaoRec,
  /** Until when the sheets of the last month that is over are to be approved. */
  PrazoHomologacao: DateOnly,
  OcorrenciasCredito: list(FrequenciaConfiguracaoGeralOcorrenciaCreditoDebitoRec),
  OcorrenciasDebito: list(FrequenciaConfiguracaoGeralOcorrenciaCreditoDebitoRec),
})
export const GetFeriadosResponseRec = record({ Data: DateOnly, Descricao: Text })

export const ConfiguracoesGerais = screen('FrequenciaLider.ConfiguracoesGerais', {})
export const CarregarFeriados = ConfiguracoesGerais.dataAction('CarregarFeriados', {
  Response: list(GetFeriadosResponseRec),
  Sucesso: Bool,
  MensagemErro: Text,
})
export const CarregarConfiguracaoGeral = ConfiguracoesGerais.dataAction('CarregarConfiguracaoGeral', {
  Response: GetFrequenciaConfiguracaogeralResponseRec,
  Sucesso: Bool,
  MensagemErro: Text,
})

export const FrequenciaDilacaoPrazoSolicitacaoRec = record({
  Data: Text,
  Justificativa: Text,
  IdOrgao: Integer,
  IdUorg: Integer,
})
export const FrequenciaDilacaoPrazoSituacoesRec = record({ Descricao: Text, Id: Text })
export const FrequenciaDilacaoPrazoPorSolicitanteRec = record({
  Id: LongInteger,
  Data: DateOnly,
  Justificativa: Text,
  Uorg: Text,
  Situacao: FrequenciaDilacaoPrazoSituacoesRec,
  /** Why it was decided so. */
  Motivo: Text,
})

export const DilacaoPrazo = screen('FrequenciaLider.DilacaoPrazo', {})
export const CarregarDilacoes = DilacaoPrazo.dataAction('Carregar', {
  ...reply,
  Response: list(FrequenciaDilacaoPrazoPorSolicitanteRec),
})
export const DilacaoPrazoSolicitar = screen('FrequenciaLider.DilacaoPrazoSolicitar', {})
export const CarregarUnidades = DilacaoPrazoSolicitar.dataAction('Carregar', {
  ...reply,
  IdOrgao: Integer,
  /** `Prazo` is the unit's deadline as it stands. */
  Uorgs: list(record({ Id: Integer, Nome: Text, Prazo: DateOnly })),
})
export const PutFrequenciaDilacaoPrazoSolicitacao = DilacaoPrazoSolicitar.serverAction(
  'PutFrequenciaDilacaoPrazoSolicitacao',
  { Request: FrequenciaDilacaoPrazoSolicitacaoRec, TokenJWT: Text },
  reply,
)
