import { CriarCurriculo, OrgaoSolicitanteRec } from '../../app/onboarding/contract.ts'
import { DespachoItemRec, ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { AnexoItemRec, TextBinaryData1Record } from '../../records/requests/files.ts'
import { CodigoDescricaoSimplesRec } from '../../records/requests/lookups.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { action, type Outputs, own, reply, screen } from '../../runtime/contract.ts'
import {
  Binary,
  Bool,
  DateTime,
  Integer,
  LongInteger,
  list,
  record,
  starting,
  Text,
  Yes,
} from '../../runtime/record.ts'
import { GrupoSanguineoRec } from './records.ts'

// Each screen works on the request that its address names, and loads it from the server.

const CodigoRequerimento = { CodigoRequerimento: Text }

/** Saves the whole request; from the review, and from the screens for bank data and documents, it also goes out. */
export const GravarRequerimentoVRDA = action(
  'GravarRequerimentoVRDA',
  { TokenJwt: Text, Request: PostGravaRequerimentoRequestRec },
  { IsSucesso: Bool, MensagemErro: Text },
)

/** What every one of them shows of the request. */
export const pedido = {
  ...reply,
  PostGravarRequerimentoOut: PostGravaRequerimentoRequestRec,
  Anexos: list(AnexoItemRec),
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  OrgaoSolicitanteCodigo: Text,
  /** Whether the screen has something to do for the request as it stands. */
  IsPassoPermitido: own(Yes),
  /** What the managing unit remarks on a request that came back. */
  ObservacaoGestor: own(Text),
}
const passo = { ...pedido, OrgaoSolicitanteCodigo: own(Text) }
const opcoes = list(CodigoDescricaoSimplesRec)

export const VrdaPasso1 = screen('VRDA.VrdaPasso1', CodigoRequerimento)
export const CarregarPasso1 = VrdaPasso1.dataAction('Carregar', {
  ...passo,
  /** The candidate as the taxpayers' registry knows them. */
  DadosVantor: record({ Cpf: Text, Nome: Text, NomeMae: Text, DataNascimento: Text, Sexo: Text }),
  GruposSanguineos: own(list(GrupoSanguineoRec)),
})
export const VrdaPasso2 = screen('VRDA.VrdaPasso2', CodigoRequerimento)
export const CarregarPasso2 = VrdaPasso2.dataAction('Carregar', passo)
export const VrdaPasso3 = screen('VRDA.VrdaPasso3', CodigoRequerimento)
export const CarregarPasso3 = VrdaPasso3.dataAction('Carregar', passo)
export const VrdaPasso4 = screen('VRDA.VrdaPasso4', CodigoRequerimento)
export const CarregarPasso4 = VrdaPasso4.dataAction('Carregar', {
  ...passo,
  EstadosCivis: opcoes,
  Escolaridades: opcoes,
  Titulacoes: opcoes,
})
/** Courses whose names hold what was typed. */
export const BuscarFormacao = VrdaPasso4.dataAction(
  'BuscarFormacao',
  { ...reply, DominioFormacao: list(Text) },
  { values: { Texto: Text } },
)
export const VrdaPasso5 = screen('VRDA.VrdaPasso5', CodigoRequerimento)
export const CarregarPasso5 = VrdaPasso5.dataAction('Carregar', { ...passo, RacasCores: opcoes })
export const VrdaPasso6 = screen('VRDA.VrdaPasso6', CodigoRequerimento)
export const CarregarPasso6 = VrdaPasso6.dataAction('Carregar', passo)
export const telasDosPassos = [VrdaPasso1, VrdaPasso2, VrdaPasso3, VrdaPasso4, VrdaPasso5, VrdaPasso6]

export const VrdaEnvioDadosBancarios = screen('VRDA.VrdaEnvioDadosBancarios', CodigoRequerimento)
export const CarregarDadosBancarios = VrdaEnvioDadosBancarios.dataAction('Carregar', pedido)
export const VrdaEnvioDocumentacaoPendente = screen('VRDA.VrdaEnvioDocumentacaoPendente', CodigoRequerimento)
export const CarregarDocumentacaoPendente = VrdaEnvioDocumentacaoPendente.dataAction('Carregar', pedido)

export const IngressoServidor = screen('VRDA.IngressoServidor', CodigoRequerimento)
const carregarIngresso = IngressoServidor.dataAction('Carregar', {
  ...pedido,
  TemAnexoQXDECABECTA: Bool,
  Requerimento: own(ListaRequerimentoRestDTOItemRec),
  Despachos: list(DespachoItemRec),
  Nome: Text,
  Cargo: Text,
  Concurso: Text,
  Classificacao: Integer,
  /** The one thing to do next, by the name that `next.ts` knows. */
  Proximo: own(Text),
  /** The first step that lacks something; the review where nothing does. */
  PassoPendente: starting(Integer, 1),
  /** Whether the candidate may still withdraw. */
  IsPodeDesistir: Yes,
  // How far each of the three is filled in.
  SituacaoIngresso: Text,
  SituacaoCurriculo: Text,
  SituacaoPerfil: Text,
})
export const CarregarIngresso = Object.assign(carregarIngresso, {
  complete: (
    dados: Outputs<typeof carregarIngresso>,
    { CodigoRequerimento }: { CodigoRequerimento: string },
  ) =>
    dados.Proximo
      ? undefined
      : import('./of-list.ts').then(({ comSituacao }) => comSituacao(dados, CodigoRequerimento)),
})
export const GetTermoPerfilProfissiografico = IngressoServidor.serverAction(
  'GetTermoPerfilProfissiografico',
  { CPF: Text, CodigoRequerimento: LongInteger },
  { IsTermoAceito: Bool, DataHoraAceite: DateTime },
)

export const VrdaInicio = screen('VRDA.VrdaInicio', CodigoRequerimento)
export const CarregarInicio = VrdaInicio.dataAction('Carregar', {
  ...pedido,
  PassoPendente: starting(Integer, 1),
})
export { CriarCurriculo }

/** The service sends the candidate back with `code` and `state`. */
export const VrdaAssinarTermo = screen('VRDA.VrdaAssinarTermo', {
  ...CodigoRequerimento,
  code: Text,
  state: Text,
})
const carregarTermo = VrdaAssinarTermo.dataAction('Carregar', {
  ...pedido,
  BinaryTEPOS: Binary,
  ContentDispositionTEPOS: Text,
  /** "assinar", "assinado", "devolvido" (another one follows) or nothing. */
  SituacaoTermo: own(Text),
  /** What became of the signature with which the candidate has just come back; empty where they haven't. */
  MensagemAssinatura: Text,
})
export const CarregarTermo = Object.assign(carregarTermo, {
  /** A term that is there waits for its signature, unless the candidate has just brought it. */
  complete: ({ SituacaoTermo, BinaryTEPOS }: Outputs<typeof carregarTermo>, { code }: { code: string }) =>
    SituacaoTermo || !BinaryTEPOS ? undefined : { SituacaoTermo: code ? 'assinado' : 'assinar' },
})
/** Returns a term that is wrong, with a file that shows it if there is one. Another one follows. */
export const DevolverTermo = VrdaAssinarTermo.serverAction(
  'DevolverTermo',
  { TokenJWT: Text, CodigoRequerimento: Text, Justificativa: Text, Anexo: TextBinaryData1Record },
  reply,
)
export const RedirectZelmo = screen('VRDA.RedirectZelmo', CodigoRequerimento)
/** The signing service's address for this term. It leads back to the app at `UrlRetorno`. */
export const GetUrlAssinatura = RedirectZelmo.serverAction(
  'GetUrlAssinatura',
  { TokenJWT: Text, CodigoRequerimento: Text, UrlRetorno: Text },
  { ...reply, Url: Text },
)

const desistencia = {
  ...reply,
  Termo: Text,
  Cargo: Text,
  OrgaoSolicitante: OrgaoSolicitanteRec,
  IsPodeDesistir: Yes,
  /** The agency has the request by now. */
  IsEnviada: Bool,
}
export const DesistenciaPosse = action(
  'DesistenciaPosse',
  { CodigoRequerimento: Text, Token: Text, despacho: Text },
  { IsSucesso: Bool, MensagemErro: Text },
)
/** Withdraws before the request is sent, */
export const VrdaDesistencia = screen('VRDA.VrdaDesistencia', CodigoRequerimento)
export const CarregarDesistencia = VrdaDesistencia.dataAction('Carregar', desistencia)
/** and this one after it. */
export const VrdaDesistenciaIngressoDigital = screen(
  'VRDA.VrdaDesistenciaIngressoDigital',
  CodigoRequerimento,
)
export const CarregarDesistenciaDigital = VrdaDesistenciaIngressoDigital.dataAction('Carregar', desistencia)
