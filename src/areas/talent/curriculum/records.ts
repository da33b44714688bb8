import { MetadataRec } from '../../../records/paging.ts'
import {
  BancoTalentosAreaAtuacaoRec,
  BancoTalentosCompetenciaTecnicaRec,
  FormacoesAcademicaItemRec,
} from '../../../records/people/curriculum.ts'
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

/** A post in the public service, which the curriculum shows unless it is hidden. */
export const GetBancoTalentosCargoEfetivoRestResponseRec = record({
  IdVinculo: LongInteger,
  Matricula: Text,
  Cargo: Text,
  Orgao: Text,
  OcultaVinculo: Bool,
  ProgramaGestao: Text,
})
export const PutBancoTalentosCargosefetivosRec = record({
  IdVinculo: LongInteger,
  Matricula: Text,
  OcultaVinculo: Bool,
  ProgramaGestao: Text,
})

/** How far the curriculum is filled in (a `Preenchimento`), and what it lacks, each with its tab and section. */
export const PerfilProfissVerificaPreenchimentoCurriculoRespRec = record({
  Situacao: Text,
  Pendencias: list(record({ Aba: Integer, Secao: Text, Texto: Text })),
})

/** A post or function of the person's history; `Chave` names it. */
export const BancoTalentosHistoricoFuncionalRec = record({
  Chave: Text,
  Cargo: Text,
  Orgao: Text,
  DataInicio: DateOnly,
  DataFim: DateOnly,
})
export type BancoTalentosHistoricoFuncionalRec = Value<typeof BancoTalentosHistoricoFuncionalRec>

/** What somebody says of themselves. */
export const BancoTalentosResumoRestRec = record({ Id: LongInteger, Texto: Text })

/** A competence that a search has found. */
export const BancoTalentosCompetenciaTecnicaTelaRec = exact({
  ...BancoTalentosCompetenciaTecnicaRec.fields,
  Selected: Bool,
})
export const BancoTalentosCursoRec = record({ Id: LongInteger, Nome: Text })
/** The courses that a search has found. */
export const GetBancoTalentosCursoPesquisarResponseRec = record({
  Items: list(BancoTalentosCursoRec),
  Metadata: MetadataRec,
})

// An entry with its place in its list.

export const BancoTalentosAreaAtuacaoIntegerRecord = exact({
  item: BancoTalentosAreaAtuacaoRec,
  listIndex: Integer,
})
export const FormacoesAcademicaItemIntegerRecord = exact({
  item: FormacoesAcademicaItemRec,
  listaIndex: Integer,
})
export const BancoTalentosCursoIntegerRecord = exact({ item: BancoTalentosCursoRec, listIndex: Integer })
/** What was found, and the one of it that was chosen. */
export const GetBancoTalentosCursoPesquisarResponseTextitemlistIndexRecordBooleanBooleanBooleanBooleanBooleanRecord =
  exact({
    searchResult: GetBancoTalentosCursoPesquisarResponseRec,
    selected: BancoTalentosCursoIntegerRecord,
    showForm: Bool,
  })

// What the talent bank answers once something is saved.

export {
  MensagemResponseRec as PostAreaAtuacaoResponseRec,
  MensagemResponseRec as PostBancoTalentosCapacitacaoResponseRec,
  MensagemResponseRec as PostBancoTalentosResumoRec,
  MensagemResponseRec as PostCurriculoResponseRec,
  MensagemResponseRec as PostTalentosCertificacaoResponseRec,
} from '../../../records/messages.ts'
export const MensagemBancoTalentosPostSeloRec = record({ Mensagem: Text, MensagemDetalhe: list(Text) })
export const BancoTalentosDadosUsuarioExternoResponseRec = record({
  message: Text,
  path: Text,
  status: Text,
  timestamp: Text,
})
