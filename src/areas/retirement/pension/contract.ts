import { hidden, own, reply, screen } from '../../../runtime/contract.ts'
import { Bool, exact, type FieldsValue, LongInteger, list, Text } from '../../../runtime/record.ts'
import * as records from './records.ts'

const Solicitacao = records.PrevidenciaComplementarSolicitacaoRec
const ResponseServidor = records.GetPrevidenciaServidorRestResponseRec
/** What a step gets from the one before: it only shows, and proves nothing to the server. */
const servidor = { jsonDadosServidor: hidden(Text) }
const solicitacao = { jsonDadosSolicitacao: hidden(Text) }
/** `formAction` is "ADERIR" or "ALTERAR". */
const passo = { ...servidor, ...solicitacao, formAction: Text }

/** For loads that need nothing of what their screen was handed. */
const bare = (name: string) => screen(`PrevidenciaComplementar.${name}`, {})

export const Previdencia = bare('Previdencia')
const hub = {
  ...reply,
  ResponseServidor,
  /** Whether the person may join the foundation's plan. */
  PermiteAderirVARELO: Bool,
  Permissoes: own(records.PrevidenciaPermissoesRec),
  /** What the person saves by; its number is 0 where there is nothing. */
  Adesao: own(Solicitacao),
}
export const GetDados = Object.assign(Previdencia.dataAction('GetDados', hub), {
  complete({ PermiteAderirVARELO, Adesao }: FieldsValue<typeof hub>) {
    if (!PermiteAderirVARELO && !Adesao.Id)
      return import('./from-history.ts').then(({ comAdesao }) => comAdesao())
  },
})

export const Varelo1Inicio = screen('PrevidenciaComplementar.Varelo1Inicio', passo)
export const Varelo2Dados = screen('PrevidenciaComplementar.Varelo2Dados', passo)
export const CarregarDadosDominio = bare('Varelo2Dados').dataAction('CarregarDadosDominio', {
  isSucesso: Bool,
  dadosDominio: records.PrevidenciaDadosControleResponseRec,
  erroMessage: Text,
})
export const Varelo3Confirmar = screen('PrevidenciaComplementar.Varelo3Confirmar', passo)
export const IncluirAdesao = Varelo3Confirmar.serverAction(
  'IncluirAdesao',
  { TokenJWT: Text, Request: records.DadosSolicitacaoPrevidenciasPostRec },
  { ...reply, Solicitacao },
)
export const AlterarAdesao = Varelo3Confirmar.serverAction(
  'AlterarAdesao',
  { TokenJWT: Text, Request: records.DadosSolicitacaoPrevidenciasPutRec },
  { ...reply, Solicitacao },
)
export const Varelo4AdesaoAlteracaoRealizada = screen(
  'PrevidenciaComplementar.Varelo4AdesaoAlteracaoRealizada',
  solicitacao,
)
export const SobreRegimeTributacao = screen('PrevidenciaComplementar.SobreRegimeTributacao', {})

export const PrevidenciaMigrarParaRPC = screen('PrevidenciaComplementar.PrevidenciaMigrarParaRPC', {
  PermiteAderirVARELO: Bool,
  ...servidor,
})
export const GetTextoRPC = bare('PrevidenciaMigrarParaRPC').dataAction('GetTextoRPC', {
  ...reply,
  /** What changes, line by line, and what the regime is. */
  Mudancas: list(Text),
  TextoRPC: Text,
})
export const MigrarParaRPC = PrevidenciaMigrarParaRPC.serverAction('MigrarParaRPC', { TokenJWT: Text }, reply)
export const GetEnquete = bare('PrevidenciaMigrarParaRPC').dataAction('GetEnquete', {
  ...reply,
  Enquete: records.GetPrevidenciaEnqueteResponseRec,
})
export const ResponderEnquete = PrevidenciaMigrarParaRPC.serverAction(
  'ResponderEnquete',
  { TokenJWT: Text, Request: records.PutPrevidenciaEnqueteRestRequestRec },
  reply,
)

export const RubricasIncluir = screen('PrevidenciaComplementar.RubricasIncluir', servidor)
export const GetRubricas = bare('RubricasIncluir').dataAction('GetDados', {
  ...reply,
  ResponseRubricas: list(records.RubricaPrevidenciaRec),
})
export const GravarRubricas = RubricasIncluir.serverAction(
  'GravarRubricas',
  { TokenJWT: Text, Rubricas: list(records.PutPrevidenciaRubricaRequestRec) },
  reply,
)

export const PrevidenciaSolicitacaoHistorico = screen(
  'PrevidenciaComplementar.PrevidenciaSolicitacaoHistorico',
  {},
)
export const GetSolicitacoes = PrevidenciaSolicitacaoHistorico.dataAction('GetDados', {
  ...reply,
  ResponseServidor,
  Anos: list(records.PrevidenciaSolicitacaoAnoRec),
  Solicitacoes: list(exact({ Ano: LongInteger, Solicitacao })),
})

export const PrevidenciaSolicitacaoDetalhe = screen('PrevidenciaComplementar.PrevidenciaSolicitacaoDetalhe', {
  IdSolicitacao: LongInteger,
})
export const GetDetalhe = PrevidenciaSolicitacaoDetalhe.dataAction('GetDados', {
  ...reply,
  DetalheSolicitacao: Solicitacao,
  userCpf: Text,
})
export const GetHistorico = PrevidenciaSolicitacaoDetalhe.dataAction('GetHistorico', {
  ...reply,
  Response: list(records.GetHistoricoResponseRec),
})
