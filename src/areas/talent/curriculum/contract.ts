import { GetCurriculoPDF } from '../../../app/onboarding/contract.ts'
import {
  BancoTalentosAreaAtuacaoRec,
  BancoTalentosCompetenciaTecnicaRec,
  BancoTalentosConhecimentoTecnicoRec,
  BancoTalentosDominioIdiomaRec,
  BancoTalentosIdiomaRec,
  BancoTalentosPreferenciasRestRec,
  BancoTalentosSelosRestRec,
  BancoTalentosVinculoRec,
  CapacitacoItemRec,
  CertificacaoItemRec,
  dadosUsuarioExternoRec,
  ExperienciaProfissionaiItemRec,
  FormacoesAcademicaItemRec,
  InstituicaoAcademicaRec,
  NivelCursoRec,
  SituacaoAcademicaRec,
} from '../../../records/people/curriculum.ts'
import { GetServidorRestResponseRec } from '../../../records/people/servant.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../../records/people/talent.ts'
import { ResponseCargoRec } from '../../../records/people/units.ts'
import { DropdownItemRec } from '../../../records/requests/lookups.ts'
import { reply, type Screen, screen } from '../../../runtime/contract.ts'
import {
  Bool,
  exact,
  type Fields,
  LongInteger,
  list,
  type RecordType,
  Text,
} from '../../../runtime/record.ts'
import {
  BancoTalentosHistoricoFuncionalRec,
  GetBancoTalentosCargoEfetivoRestResponseRec,
  PerfilProfissVerificaPreenchimentoCurriculoRespRec,
  PutBancoTalentosCargosefetivosRec,
} from './records.ts'

const resposta = { sucesso: Bool, mensagemErro: Text }
const pessoa = { cpf: Text, tokenJWT: Text }

export const BancoTalentos = screen('BancoTalentos.BancoTalentos', {
  IdCurriculoParam: LongInteger,
  /** The onboarding request from which the person came, or "0" for the profile's questionnaires. */
  CodRequerimentoVrda: Text,
  /** The school of government has sent them: the courses open. */
  Selvan: Bool,
})
export const CarregarCabecalho = BancoTalentos.dataAction('Carregar', {
  ...reply,
  CabecalhoInfo: exact({
    InfoProfissional: BancoTalentosInfoProfissionalRestRec,
    CargoEfetivo: list(GetBancoTalentosCargoEfetivoRestResponseRec),
  }),
  Preferencias: BancoTalentosPreferenciasRestRec,
  DadosServidorFetch: GetServidorRestResponseRec,
})
export const SituacaoCurriculo = BancoTalentos.dataAction('SituacaoCurriculo', {
  IsSucesso: Bool,
  MensagemErro: Text,
  ResponseSituacaoCurriculo: PerfilProfissVerificaPreenchimentoCurriculoRespRec,
})
export const PutCabecalho = BancoTalentos.serverAction(
  'PutCabecalho',
  {
    ...pessoa,
    request: exact({
      InfoProfissional: BancoTalentosInfoProfissionalRestRec,
      Preferencias: BancoTalentosPreferenciasRestRec,
      CargoEfetivo: list(PutBancoTalentosCargosefetivosRec),
    }),
  },
  reply,
)
/** What the forms offer to choose from. */
export const GetListasCurriculo = BancoTalentos.serverAction(
  'GetListasCurriculo',
  { tokenJWT: Text },
  {
    ...resposta,
    niveis: list(NivelCursoRec),
    instituicoesAcademicas: list(InstituicaoAcademicaRec),
    instituicoesCapacitacao: list(InstituicaoAcademicaRec),
    instituicoesCertificadoras: list(InstituicaoAcademicaRec),
    /** The agencies in which one can have served. */
    orgaos: list(DropdownItemRec),
  },
)
export const BaixarCurriculo = BancoTalentos.uses(GetCurriculoPDF)
export const DeleteCurriculo = BancoTalentos.serverAction('DeleteCurriculo', pessoa, resposta)

const gravar = <F extends Fields>(tela: Screen, nome: string, entrada: RecordType<F>) =>
  tela.serverAction(nome, { cpf: Text, request: entrada, tokenJWT: Text }, reply)
/** What adds to one of the curriculum's lists, and removes from it. */
const escolha = <F extends Fields>(tela: Screen, nome: string, entrada: RecordType<F>) => ({
  Post: gravar(tela, `Post${nome}`, entrada),
  Delete: tela.serverAction(`Delete${nome}`, { cpf: Text, id: LongInteger, tokenJWT: Text }, reply),
})
/** What also changes the entries of a list. */
const escrita = <F extends Fields>(tela: Screen, nome: string, entrada: RecordType<F>) => ({
  ...escolha(tela, nome, entrada),
  Put: gravar(tela, `Put${nome}`, entrada),
})

export const WB_Sobre = screen('BancoTalentos.WB_Sobre', {})
export const CarregarSobre = WB_Sobre.dataAction('Carregar', {
  ...reply,
  MiniCurriculo: Text,
  /** What the administration holds of the person; a birth date as people read it. */
  DadosUsuarioExternoOutput: exact({
    DataNascimentoUsuarioExterno: Text,
    ...dadosUsuarioExternoRec.fields,
  }),
  /** What they have written here themselves. */
  OutrosDados: dadosUsuarioExternoRec,
})
export const PutResumo = WB_Sobre.serverAction('PutResumo', { ...pessoa, request: Text }, reply)
export const PutOutrosDados = WB_Sobre.serverAction(
  'PutOutrosDados',
  { ...pessoa, request: dadosUsuarioExternoRec },
  reply,
)
export const CarregarInteresses = WB_Sobre.dataAction('CarregarInteresses', {
  areasAtuacao: list(BancoTalentosAreaAtuacaoRec),
  ...resposta,
})
export const AreaAtuacao = escolha(WB_Sobre, 'AreaAtuacao', BancoTalentosAreaAtuacaoRec)
export const GetAreaAtuacaoPesquisar = WB_Sobre.serverAction(
  'GetAreaAtuacaoPesquisar',
  { texto: Text, tokenJWT: Text },
  { response: list(BancoTalentosAreaAtuacaoRec), ...resposta },
)

/** Of these lists whatever has come counts: only a text refuses. */
const lida = { mensagemErro: Text }

export const WB_Competencias = screen('BancoTalentos.WB_Competencias', {})
export const CarregarConhecimentoTecnico = WB_Competencias.dataAction('CarregarConhecimentoTecnico', {
  response: list(BancoTalentosConhecimentoTecnicoRec),
  ...lida,
})
export const CarregarCompetenciaTecnica = WB_Competencias.dataAction('CarregarCompetenciaTecnica', {
  response: list(BancoTalentosCompetenciaTecnicaRec),
  ...lida,
})
export const CarregarIdioma = WB_Competencias.dataAction('CarregarIdioma', {
  response: list(BancoTalentosIdiomaRec),
  responseDominio: list(BancoTalentosDominioIdiomaRec),
  ...lida,
})
export const ConhecimentoTecnico = escolha(
  WB_Competencias,
  'ConhecimentoTecnico',
  BancoTalentosConhecimentoTecnicoRec,
)
/** Several competences are added at once. */
export const CompetenciaTecnica = escolha(
  WB_Competencias,
  'CompetenciaTecnica',
  exact({ Competencias: list(BancoTalentosCompetenciaTecnicaRec) }),
)
export const Idioma = escrita(WB_Competencias, 'Idioma', BancoTalentosIdiomaRec)
const busca = { texto: Text, tokenJWT: Text }
export const GetCompetenciaTecnicaPesquisar = WB_Competencias.serverAction(
  'GetCompetenciaTecnicaPesquisar',
  busca,
  { response: list(BancoTalentosCompetenciaTecnicaRec), ...resposta },
)
export const GetConhecimentoTecnicoPesquisar = WB_Competencias.serverAction(
  'GetConhecimentoTecnicoPesquisar',
  busca,
  { response: list(BancoTalentosConhecimentoTecnicoRec), ...resposta },
)

export const WB_Formacao = screen('BancoTalentos.WB_Formacao', {})
export const CarregarFormacoesAcademicas = WB_Formacao.dataAction('CarregarFormacoesAcademicas', {
  formacoesAcademicas: list(FormacoesAcademicaItemRec),
  ...lida,
})
export const CarregarCapacitacoes = WB_Formacao.dataAction('CarregarCapacitacoes', {
  capacitacaoList: list(CapacitacoItemRec),
  ...lida,
})
export const CarregarCertificacoes = WB_Formacao.dataAction('CarregarCertificacoes', {
  certificacaoList: list(CertificacaoItemRec),
  ...lida,
})
export const CarregarSelos = WB_Formacao.dataAction('CarregarSelos', {
  Response: list(BancoTalentosSelosRestRec),
  ...lida,
})
export const GetSituacaoAcademica = WB_Formacao.serverAction(
  'GetSituacaoAcademica',
  { TokenJWT: Text },
  { response: list(SituacaoAcademicaRec), ...lida },
)
export const FormacaoAcademica = escrita(WB_Formacao, 'FormacaoAcademica', FormacoesAcademicaItemRec)
export const Capacitacao = escrita(WB_Formacao, 'Capacitacao', CapacitacoItemRec)
export const Certificacao = escrita(WB_Formacao, 'Certificacao', CertificacaoItemRec)
export const Selo = escrita(WB_Formacao, 'Selo', BancoTalentosSelosRestRec)

export const WB_Experiencias = screen('BancoTalentos.WB_Experiencias', {})
export const CarregarExperiencias = WB_Experiencias.dataAction('Carregar', {
  ...reply,
  Experiencias: list(ExperienciaProfissionaiItemRec),
  VinculosRest: list(BancoTalentosVinculoRec),
  semExperienciaProfissional: Bool,
  curriculo: LongInteger,
})
export const ExperienciaProfissional = escrita(
  WB_Experiencias,
  'ExperienciaProfissional',
  ExperienciaProfissionaiItemRec,
)
export const PutSemExperienciaProfissional = WB_Experiencias.serverAction(
  'PutSemExperienciaProfissional',
  { ...pessoa, request: exact({ SemExperiencia: Bool }) },
  reply,
)
/** The posts and functions that an agency has. */
export const GetExperienciaProfissionalCargo = WB_Experiencias.serverAction(
  'GetExperienciaProfissionalCargo',
  { codigoOrgao: LongInteger, tokenJWT: Text },
  { response: list(ResponseCargoRec), ...resposta },
)
/** Posts and functions of the person that aren't in the curriculum yet. */
export const GetHistoricoFuncional = WB_Experiencias.dataAction('GetHistoricoFuncional', {
  ...reply,
  Historico: list(BancoTalentosHistoricoFuncionalRec),
})
export const PostHistoricoFuncional = WB_Experiencias.serverAction(
  'PostHistoricoFuncional',
  { ...pessoa, request: list(Text) },
  { ...reply, Importadas: LongInteger },
)
