import { ContatoRec, SituacaoRec } from '../../../records/requests/lookups.ts'
import { DateOnly, LongInteger, record, Text, type Value } from '../../../runtime/record.ts'

export const ProgramaRec = record({ Codigo: LongInteger, Nome: Text, Descricao: Text })
export const ProgramaPromocaoSaudeRec = record({ codigo: LongInteger, nome: Text })
/** Those who meet for a programme at one place and time. */
export const GrupoRec = record({
  Codigo: LongInteger,
  Nome: Text,
  Encontros: Text,
  Local: Text,
  Orgao: Text,
  Inicio: DateOnly,
  /** The last day of enrolment. */
  DataFinalInscricao: DateOnly,
})
export const GetGruposResponseRec = record({ ...GrupoRec.fields, Programa: ProgramaRec })
export type GetGruposResponseRec = Value<typeof GetGruposResponseRec>

/** What one may do with an enrolment: "S" is yes. */
const pode = { PodeCancelar: Text, PodeReativar: Text }
export const GetInscricoesResponseRec = record({
  Codigo: LongInteger,
  Programa: ProgramaRec,
  Grupo: GrupoRec,
  Situacao: SituacaoRec,
  ...pode,
})
export type GetInscricoesResponseRec = Value<typeof GetInscricoesResponseRec>

/** The person's enrolment as its detail tells it; without a code there is none. */
export const FatorRHRec = record({ Codigo: Text, Descricao: Text, ...pode })
export const GetPromocaoSaudeInscricaoDetalheResponseRec = record({
  Programa: ProgramaRec,
  Grupo: GrupoRec,
  FatorRH: FatorRHRec,
  Contato: ContatoRec,
})
export const PostPromocaoSaudeInscricoesRequestRec = record({
  CodigoGrupoAtividade: LongInteger,
  CodigoMotivoParticipacao: LongInteger,
  Contato: ContatoRec,
})

export const GetOrgaoResponseRec = record({ Codigo: Text, Nome: Text })
export type GetOrgaoResponseRec = Value<typeof GetOrgaoResponseRec>
export const UnidadeUfItemRec = record({ Sigla: Text, Nome: Text, CodigoIBGE: LongInteger })

/** What narrows the catalogue; what is empty doesn't. */
export const FiltroGruposRec = record({
  Orgao: Text,
  Uf: Text,
  Tema: Text,
  Area: Text,
  /** "S" for those of the person's own managing unit. */
  UnidadeGestora: Text,
})
export type FiltroGruposRec = Value<typeof FiltroGruposRec>
