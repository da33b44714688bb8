import { habilidades } from '../../../records/people/curriculum.ts'
import {
  Bool,
  DateOnly,
  exact,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
} from '../../../runtime/record.ts'

// What the search can be narrowed by.

export const GetOportunidadeOrgaoResponseRec = record({
  CodigoBelmar: LongInteger,
  Sigla: Text,
  Nome: Text,
  Situacao: Text,
})
export const GetOportunidadesLocalidadeResponseRec = record({
  Cod_ibge: Text,
  Nome: Text,
  Sigla_uf: Text,
  Uf: Text,
})
export const GetOportunidadesListaTiposMovimentacaoRec = exact({ codigo: Text, descricao: Text })
export const GetOportunidadesListaProgramasGestaoRec = exact({ codigo: Text, descricao: Text })
export const nivelEscolaridadePermitidaDTORec = record({ Id: LongInteger, Nome: Text })

/** What each notice and each opportunity tell first. Dates are ISO text. */
const resumo = {
  Orgao: GetOportunidadeOrgaoResponseRec,
  Localidade: Text,
  TipoMovimentacao: Text,
  DataEncerramento: Text,
}

/** A notice in a list. */
export const OportunidadesPesquisarEditaisRec = record({
  Id: Text,
  Titulo: Text,
  ...resumo,
  DataAtualizacao: Text,
  QuantidadeOportunidades: Integer,
  /** The person has applied to something in it. */
  Inscrito: Bool,
})
export type OportunidadesPesquisarEditaisRec = Value<typeof OportunidadesPesquisarEditaisRec>
/** `DiaAteEncerramento` is the number of days left; it has none once registrations have closed. */
export const dadosOportunidadeEditalRec = exact({
  oportunidadeEditais: OportunidadesPesquisarEditaisRec,
  DiaAteEncerramento: Text,
})
export type dadosOportunidadeEditalRec = Value<typeof dadosOportunidadeEditalRec>

/** Tells the person's own curriculum. */
export const GetBancoTalentosCurriculoRestResponseRec = record({ IdCurriculo: LongInteger })

// What an opportunity asks for.

export const IdiomaItemRec = record({ Nome: Text, ...habilidades })
/** Whatever is no language: a formation, course, certificate, experience, area, knowledge or competence. */
export const AtuacaoConhecimentoCompetenciaRec = record({ Nome: Text, Descricao: Text, Obrigatorio: Bool })
export type AtuacaoConhecimentoCompetenciaRec = Value<typeof AtuacaoConhecimentoCompetenciaRec>

/** Somebody's application. */
export const CandidatoItemRec = record({
  CpfCandidato: Text,
  Id: LongInteger,
  IdOportunidade: LongInteger,
  NomeCandidato: Text,
})

const requisitos = list(AtuacaoConhecimentoCompetenciaRec)
/** An opportunity, wherever it shows. Its name and its texts are HTML. */
export const OportunidadeCompletaRec = record({
  IdEdital: Text,
  IdOportunidade: Text,
  NomeOportunidade: Text,
  DescricaoResumida: Text,
  Atividades: Text,
  ...resumo,
  DiaAteEncerramento: Text,
  ProgramaGestao: Text,
  Vagas: Integer,
  Escolaridade: Text,
  Idiomas: list(IdiomaItemRec),
  Competencias: requisitos,
  Conhecimentos: requisitos,
  Formacoes: requisitos,
  Certificacoes: requisitos,
  Cursos: requisitos,
  Experiencias: requisitos,
  AreasAtuacao: requisitos,
  /** Everybody who has applied, or the person alone. */
  Candidatos: list(CandidatoItemRec),
})
export type OportunidadeCompletaRec = Value<typeof OportunidadeCompletaRec>

export const EtapaItemRec = record({
  DataFimEtapa: Text,
  DataInicioEtapa: Text,
  DescricaoEtapa: Text,
  NomeEtapa: Text,
})
/** A stage without markup. */
export const EtapaItem2Rec = record({ ...EtapaItemRec.fields })

/** A kind of stage; some are suggested by themselves. */
export const TipoEtapaEditalRec = record({ Descricao: Text, Id: Text, SugereAutomaticamente: Bool })
export const TipoEtapaEditalRecomendacaoOportunidadeRec = record({
  Descricao: Text,
  Id: LongInteger,
  SugereAutomaticamente: Bool,
})

/** A notice with all its texts, which are HTML. */
export const GetOportunidadeDetalharEditalRestResponseRec = record({
  ...OportunidadesPesquisarEditaisRec.fields,
  DiaAteEncerramento: Text,
  Preambulo: Text,
  SobreUnidade: Text,
  ExigenciaLegal: Text,
  SobreOportunidades: Text,
  Termos: Text,
  Etapas: list(EtapaItemRec),
  Oportunidades: list(OportunidadeCompletaRec),
})

/** What to know of the pay before one takes part. */
export const InformacoRec = record({
  AvisoSalarioParticipacao: Text,
  MensagemAutorizacaoDescontoMensal: Text,
})

export const OportunidadeAnexoDocumentoRec = record({
  IdDocumento: Integer,
  ExtensaoArquivo: Text,
  NomeTipoDocumento: Text,
  DescricaoDocumento: Text,
  DataEnvio: DateOnly,
})
export const OportunidadeTipoDocumentoAnexoRec = record(
  { Ativo: Bool, IdTipoDocumento: Integer, NomeTipoDocumento: Text },
  { IdTipoDocumento: 'id', NomeTipoDocumento: 'nome' },
)
export const BancoTalentosConsultaSelvanRec = record({ Mensagem: Text, NovasAcoesSelvan: Bool })

/** The application of whoever has this CPF. Both are compared as they stand. */
export const candidaturaDe = ({ Candidatos }: OportunidadeCompletaRec, cpf: string) =>
  Candidatos.find(({ CpfCandidato }) => CpfCandidato === cpf)
