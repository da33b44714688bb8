import { dadosUsuarioExternoRec } from '../../../records/people/curriculum.ts'
import { own, reply, screen } from '../../../runtime/contract.ts'
import { Binary, Bool, exact, Integer, LongInteger, list, record, Text } from '../../../runtime/record.ts'
import {
  BancoTalentosConsultaSelvanRec,
  dadosOportunidadeEditalRec,
  EtapaItem2Rec,
  EtapaItemRec,
  GetBancoTalentosCurriculoRestResponseRec,
  GetOportunidadeDetalharEditalRestResponseRec,
  GetOportunidadeOrgaoResponseRec,
  GetOportunidadesListaProgramasGestaoRec,
  GetOportunidadesListaTiposMovimentacaoRec,
  GetOportunidadesLocalidadeResponseRec,
  nivelEscolaridadePermitidaDTORec,
  OportunidadeAnexoDocumentoRec,
  OportunidadeCompletaRec,
  OportunidadeTipoDocumentoAnexoRec,
} from './records.ts'

export const Oportunidades = screen('Oportunidades.Oportunidades', {})
export const CarregarOportunidades = Oportunidades.dataAction('Carregar', {
  ...reply,
  ConsultaSelvan: BancoTalentosConsultaSelvanRec,
  QtdRecomendacoes: LongInteger,
  /** The ones that fit the person's curriculum, and those to which they have applied. */
  Recomendacoes: own(list(OportunidadeCompletaRec)),
  Inscricoes: own(list(OportunidadeCompletaRec)),
})
/** Without a curriculum it refuses. That is no fault to be told: the number 0 says it, too. */
export const GetCurriculo = Oportunidades.serverAction(
  'GetCurriculo',
  { cpf: Text, tokenJWT: Text },
  { response: GetBancoTalentosCurriculoRestResponseRec },
)
export const ListaEditais = screen('Oportunidades.ListaEditais', {})
export const CarregarEditais = ListaEditais.dataAction('Carregar', {
  ...reply,
  listaEditais: list(dadosOportunidadeEditalRec),
})

/** Empty or 0 is no filter. */
export const filtros = {
  textoOportunidade: Text,
  filtroCodigoLocalidade: Text,
  filtroIdEscolaridadeExigida: LongInteger,
  filtroCodigoTipoMovimentacao: Text,
  filtroCodigoProgramaGestao: Text,
  filtroCodigoOrgao: Text,
  FiltroInscricoesAbertas: Bool,
  FiltroUsuarioInscrito: Bool,
}
export const BuscarOportunidades = screen('Oportunidades.BuscarOportunidades', {})
export const CarregarBusca = BuscarOportunidades.dataAction(
  'Carregar',
  {
    ...reply,
    listaEditais: list(dadosOportunidadeEditalRec),
    Localidades: list(GetOportunidadesLocalidadeResponseRec),
    Escolaridades: list(nivelEscolaridadePermitidaDTORec),
    TiposMovimentacao: list(GetOportunidadesListaTiposMovimentacaoRec),
    ProgramasGestao: list(GetOportunidadesListaProgramasGestaoRec),
    Orgaos: list(GetOportunidadeOrgaoResponseRec),
  },
  { values: filtros },
)

export const EditalDetalhe = screen('Oportunidades.EditalDetalhe', { IdEditalInput: Text })
export const CarregarEdital = EditalDetalhe.dataAction('Carregar', {
  ...reply,
  Edital: GetOportunidadeDetalharEditalRestResponseRec,
  /** Under which the app is served, for a link that others can open. */
  Domain: Text,
})
export const HTMLparaTextoEdital = EditalDetalhe.serverAction(
  'HTMLparaTextoEdital',
  { EtapasEntrada: list(EtapaItemRec) },
  { EtapasSaida: list(EtapaItem2Rec) },
)
export const GetEditalPDF = EditalDetalhe.serverAction(
  'GetEditalPDF',
  { IdEdital: Text, TokenJWT: Text },
  { ...reply, response: Binary },
)

const oportunidade = { IdEditalInput: Text, IdOportunidadeInput: Text }
export const OportunidadeDetalhe = screen('Oportunidades.OportunidadeDetalhe', oportunidade)
export const CarregarOportunidade = OportunidadeDetalhe.dataAction('Carregar', {
  ...reply,
  Oportunidade: OportunidadeCompletaRec,
  EditalFetch: record({ Titulo: Text, ExigenciaLegal: Text }),
  listaAnexosDocumentos: list(exact({ AnexoDocumento: OportunidadeAnexoDocumentoRec })),
})
export const DeleteOportunidadeAnexoDocumentos = OportunidadeDetalhe.serverAction(
  'DeleteOportunidadeAnexoDocumentos',
  { TokenJWT: Text, IdDocumento: Integer },
  { Sucesso: Bool, mensagemErro: Text },
)

export const WB_CandidatarCancelar_Oportunidade = screen(
  'Oportunidades.WB_CandidatarCancelar_Oportunidade',
  {},
)
/** What the agency will learn of the person: their name, how to reach them, and how far their curriculum is filled in. */
export const GetPessoaFetch = WB_CandidatarCancelar_Oportunidade.dataAction('GetPessoaFetch', {
  ...reply,
  Pessoa: record({ Nome: Text, ...dadosUsuarioExternoRec.fields }),
  /** 0 where there is none. */
  IdCurriculo: LongInteger,
  SituacaoCurriculo: Text,
})
export const PostOportunidadesInscricao = WB_CandidatarCancelar_Oportunidade.serverAction(
  'PostOportunidadesInscricao',
  {
    cpf: Text,
    request: record({ IdEdital: Text, IdOportunidade: Text, AceitouTermos: Bool }),
    tokenJWT: Text,
  },
  reply,
)
export const DeleteOportunidadesInscricao = WB_CandidatarCancelar_Oportunidade.serverAction(
  'DeleteOportunidadesInscricao',
  { cpf: Text, id: LongInteger, tokenJWT: Text },
  reply,
)

export const OportunidadesAnexarDocumento = screen('Oportunidades.OportunidadesAnexarDocumento', {
  ...oportunidade,
  /** The application to which the document belongs. */
  IdCandidato: Integer,
})
export const GetDadosAnexo = OportunidadesAnexarDocumento.dataAction('GetDados', {
  ...reply,
  TiposDocumento: list(OportunidadeTipoDocumentoAnexoRec),
})
export const PostOportunidadeDocumento = OportunidadesAnexarDocumento.serverAction(
  'PostOportunidadeDocumento',
  {
    request: record({
      IdCandidato: Integer,
      IdTipoDocumento: Integer,
      DescricaoDocumento: Text,
      NomeArquivo: Text,
      ExtensaoArquivo: Text,
      Arquivo: Binary,
    }),
    tokenJWT: Text,
  },
  reply,
)
