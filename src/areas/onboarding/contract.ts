import { CriarCurriculo, OrgaoSolicitanteRec } from '../../app/onboarding/contract.ts'
import { AnexoItemRec, TextBinaryData1Record } from '../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { action, type Operation, type Outputs, own, reply, screen } from '../../runtime/contract.ts'
import {
  Binary,
  Bool,
  DateTime,
  type FieldsValue,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  Yes,
} from '../../runtime/record.ts'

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
  /** Whether the screen has something to do for the request as it stands; of the steps `allowed.ts` knows it. */
  IsPassoPermitido: own(Yes),
  /** What the managing unit remarks on a request that came back. */
  ObservacaoGestor: own(Text),
}
const passo = { ...pedido, Anexos: own(list(AnexoItemRec)) }
/** A step finds its documents in the request, which names them. */
const comDocumentos = <O extends Operation>(carregar: O): O =>
  Object.assign(carregar, {
    async complete({ PostGravarRequerimentoOut, Anexos }: FieldsValue<typeof pedido>) {
      const { documentosEm } = await import('./documents.ts')
      const { MetadadoRestDTO } = PostGravarRequerimentoOut.requerimentoGravarRestDTO
      return { Anexos: documentosEm(MetadadoRestDTO, Anexos) }
    },
  })

export const VrdaPasso1 = screen('VRDA.VrdaPasso1', CodigoRequerimento)
export const CarregarPasso1 = comDocumentos(
  VrdaPasso1.dataAction('Carregar', {
    ...passo,
    /** The candidate as the taxpayers' registry knows them. */
    DadosVantor: record({ Cpf: Text, Nome: Text, NomeMae: Text, DataNascimento: Text, Sexo: Text }),
  }),
)
export const VrdaPasso2 = screen('VRDA.VrdaPasso2', CodigoRequerimento)
export const CarregarPasso2 = comDocumentos(VrdaPasso2.dataAction('Carregar', passo))
export const VrdaPasso3 = screen('VRDA.VrdaPasso3', CodigoRequerimento)
export const CarregarPasso3 = comDocumentos(VrdaPasso3.dataAction('Carregar', passo))
export const VrdaPasso4 = screen('VRDA.VrdaPasso4', CodigoRequerimento)
export const CarregarPasso4 = comDocumentos(VrdaPasso4.dataAction('Carregar', passo))
/** Courses whose names hold what was typed. */
export const BuscarFormacao = VrdaPasso4.dataAction(
  'BuscarFormacao',
  { ...reply, DominioFormacao: list(Text) },
  { values: { Texto: Text } },
)
export const VrdaPasso5 = screen('VRDA.VrdaPasso5', CodigoRequerimento)
export const CarregarPasso5 = comDocumentos(VrdaPasso5.dataAction('Carregar', passo))
export const VrdaPasso6 = screen('VRDA.VrdaPasso6', CodigoRequerimento)
export const CarregarPasso6 = comDocumentos(VrdaPasso6.dataAction('Carregar', passo))
export const telasDosPassos = [VrdaPasso1, VrdaPasso2, VrdaPasso3, VrdaPasso4, VrdaPasso5, VrdaPasso6]

export const VrdaEnvioDadosBancarios = screen('VRDA.VrdaEnvioDadosBancarios', CodigoRequerimento)
export const CarregarDadosBancarios = VrdaEnvioDadosBancarios.dataAction('Carregar', pedido)
export const VrdaEnvioDocumentacaoPendente = screen('VRDA.VrdaEnvioDocumentacaoPendente', CodigoRequerimento)
export const CarregarDocumentacaoPendente = VrdaEnvioDocumentacaoPendente.dataAction('Carregar', pedido)

export const IngressoServidor = screen('VRDA.IngressoServidor', CodigoRequerimento)
/** How the request itself stands, `standing.ts` tells. */
export const CarregarIngresso = IngressoServidor.dataAction('Carregar', {
  ...reply,
  TemAnexoQXDECABECTA: Bool,
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  OrgaoSolicitanteCodigo: own(Text),
  Cargo: own(Text),
  Concurso: own(Text),
  Classificacao: own(Integer),
  // How far the two are filled in.
  SituacaoCurriculo: own(Text),
  SituacaoPerfil: own(Text),
})
export const GetTermoPerfilProfissiografico = IngressoServidor.serverAction(
  'GetTermoPerfilProfissiografico',
  { CPF: Text, CodigoRequerimento: LongInteger },
  { IsTermoAceito: Bool, DataHoraAceite: DateTime },
)

export const VrdaInicio = screen('VRDA.VrdaInicio', CodigoRequerimento)
export const CarregarInicio = VrdaInicio.dataAction('Carregar', {
  ...reply,
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  OrgaoSolicitanteCodigo: Text,
})
export { CriarCurriculo }

/** The service sends the candidate back with `code` and `state`. */
export const VrdaAssinarTermo = screen('VRDA.VrdaAssinarTermo', {
  ...CodigoRequerimento,
  code: Text,
  state: Text,
})
const carregarTermo = VrdaAssinarTermo.dataAction('Carregar', {
  ...reply,
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  BinaryTEPOS: Binary,
  ContentDispositionTEPOS: Text,
  IsPassoPermitido: own(Yes),
  /** "assinar", "assinado", "devolvido" (another one follows) or nothing. */
  SituacaoTermo: own(Text),
})
export const CarregarTermo = Object.assign(carregarTermo, {
  /** A term that is there waits for its signature, unless the candidate has just brought it, or the request has it. */
  async complete(
    { SituacaoTermo, BinaryTEPOS }: Outputs<typeof carregarTermo>,
    { code, CodigoRequerimento }: { code: string; CodigoRequerimento: string },
  ) {
    if (SituacaoTermo || !BinaryTEPOS) return
    const { isAssinado } = await import('./standing.ts')
    return { SituacaoTermo: code || (await isAssinado(CodigoRequerimento)) ? 'assinado' : 'assinar' }
  },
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
  Cargo: own(Text),
  OrgaoSolicitante: own(OrgaoSolicitanteRec),
  IsPodeDesistir: own(Yes),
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
