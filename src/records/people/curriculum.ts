import {
  Bool,
  DateOnly,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Type,
  type Value,
} from '../../runtime/record.ts'
import { BancoTalentosFuncoesRestRec } from './units.ts'

// What a curriculum of the talent bank holds. An entry's `Id` is 0 until the server has it.

/** An area of activity that interests somebody, or in which they have worked. */
export const BancoTalentosAreaAtuacaoRec = record({ Id: LongInteger, Nome: Text })
export type BancoTalentosAreaAtuacaoRec = Value<typeof BancoTalentosAreaAtuacaoRec>

/** "BAS", "INT" or "AVA"; a skill without any star is "NEN". */
const Proficiencia: Type<string> = {
  ...Text,
  write: codigo => (['BAS', 'INT', 'AVA'].includes(codigo) ? codigo : 'NEN'),
}
export const habilidades = {
  Compreensao: Proficiencia,
  Fala: Proficiencia,
  Escrita: Proficiencia,
  Leitura: Proficiencia,
}
export const BancoTalentosIdiomaRec = record({
  Id: LongInteger,
  IdIdioma: LongInteger,
  Nome: Text,
  ...habilidades,
})
export type BancoTalentosIdiomaRec = Value<typeof BancoTalentosIdiomaRec>
export const BancoTalentosDominioIdiomaRec = record({ Id: LongInteger, Nome: Text })

export const BancoTalentosCompetenciaTecnicaRec = record({ Id: LongInteger, Nome: Text })
export type BancoTalentosCompetenciaTecnicaRec = Value<typeof BancoTalentosCompetenciaTecnicaRec>
export const BancoTalentosConhecimentoTecnicoRec = record({
  Ativo: Bool,
  /** A tool, and no other knowledge. */
  Ferramenta: Bool,
  Id: LongInteger,
  Nome: Text,
})
export type BancoTalentosConhecimentoTecnicoRec = Value<typeof BancoTalentosConhecimentoTecnicoRec>

export const NivelCursoRec = record({
  Ativo: Bool,
  Id: LongInteger,
  Nome: Text,
  Classificacao: Text,
  Obrigatorio: Bool,
})
export type NivelCursoRec = Value<typeof NivelCursoRec>
export const SituacaoAcademicaRec = record({ Codigo: Text, Descricao: Text })
export const InstituicaoAcademicaRec = record({ Ativo: Bool, Id: LongInteger, Nome: Text })
export const FormacoesAcademicaItemRec = record({
  Id: LongInteger,
  Nivel: NivelCursoRec,
  Curso: Text,
  Instituicao: InstituicaoAcademicaRec,
  Situacao: SituacaoAcademicaRec,
  AnoInicio: LongInteger,
  /** 0 while it goes on. */
  AnoFim: LongInteger,
})
export type FormacoesAcademicaItemRec = Value<typeof FormacoesAcademicaItemRec>
/** "Mestrado em Estatística"; some courses are called by their level already. */
export const nomeDaFormacao = ({ Nivel, Curso }: FormacoesAcademicaItemRec) =>
  Curso.startsWith(Nivel.Nome) ? Curso : `${Nivel.Nome} em ${Curso}`

/** From when until when, month by month; 0 where there is none. */
const periodo = { MesInicio: LongInteger, AnoInicio: LongInteger, MesFim: LongInteger, AnoFim: LongInteger }

export const CapacitacoItemRec = record({
  Id: LongInteger,
  Nome: Text,
  IdInstituicao: LongInteger,
  NomeInstituicao: Text,
  CargaHoraria: Integer,
  ...periodo,
})
export type CapacitacoItemRec = Value<typeof CapacitacoItemRec>
export const CertificacaoItemRec = record({
  Id: LongInteger,
  Nome: Text,
  IdInstituicao: LongInteger,
  NomeInstituicao: Text,
  /** None where it doesn't expire. */
  DataValidade: DateOnly,
})
export type CertificacaoItemRec = Value<typeof CertificacaoItemRec>
export const BancoTalentosSelosRestRec = record({ Id: LongInteger, NomeSelo: Text, DataValidade: DateOnly })
export type BancoTalentosSelosRestRec = Value<typeof BancoTalentosSelosRestRec>

/** One of the person's employment links, to which an experience may belong. */
export const BancoTalentosVinculoRec = record({ Ativo: Bool, Id: LongInteger, Nome: Text, ContentType: Text })
export const VinculoRepresentationRec = record({ Matricula: LongInteger, Orgao: BancoTalentosFuncoesRestRec })
export const ExperienciaProfissionaiItemRec = record({
  Id: LongInteger,
  ServidorPublico: Bool,
  CodigoOrgao: LongInteger,
  NomeInstituicao: Text,
  NomeFuncao: Text,
  ...periodo,
  /** It has no end yet. */
  TrabalhoAtual: Bool,
  Vinculo: BancoTalentosVinculoRec,
  IdVinculo: LongInteger,
  Atividades: Text,
  AreasAtuacao: list(BancoTalentosAreaAtuacaoRec),
})
export type ExperienciaProfissionaiItemRec = Value<typeof ExperienciaProfissionaiItemRec>

/** What the person wants, and what others get to see of them. */
export const BancoTalentosPreferenciasRestRec = record({
  AceitaMudanca: Bool,
  AceitaTeletrabalho: Bool,
  ExibeContato: Bool,
  ExibeLinkedin: Bool,
  ExibeBlog: Bool,
})
export type BancoTalentosPreferenciasRestRec = Value<typeof BancoTalentosPreferenciasRestRec>

/** How the agencies of the talent bank reach the person. */
export const dadosUsuarioExternoRec = record({ Email: Text, Telefone: Text, Cidade: Text })
export type dadosUsuarioExternoRec = Value<typeof dadosUsuarioExternoRec>
