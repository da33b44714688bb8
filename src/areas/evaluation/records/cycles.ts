import {
  DateOnly,
  Integer,
  LongInteger,
  list,
  record,
  Text,
  type Value,
  Yes,
} from '../../../runtime/record.ts'

/** A coded value, and what people read for it. */
export const SituacaoAvaliacaoDesempenhoRec = record({ Codigo: Text, Descricao: Text })
export type SituacaoAvaliacaoDesempenhoRec = Value<typeof SituacaoAvaliacaoDesempenhoRec>
export {
  SituacaoAvaliacaoDesempenhoRec as AvaliacaoDesempenhoEnumRec,
  SituacaoAvaliacaoDesempenhoRec as SituacaoAtualADRec,
  SituacaoAvaliacaoDesempenhoRec as TipoAvaliadorRec,
}
/** Why somebody is rated in a cycle, or isn't. */
export const motivoHabilitacaoAvaliacaoRec = record({ codigo: Text, descricao: Text })

/** One of the phases through which a cycle goes by date; its first and last day. */
export const EtapaDoCicloRec = record({ Codigo: Text, Descricao: Text, Inicio: DateOnly, Fim: DateOnly })
export type EtapaDoCicloRec = Value<typeof EtapaDoCicloRec>

/** A cycle as every screen heads its page with it. */
const cycle = {
  Id: LongInteger,
  /** The evaluation process as the agency has set it up for this cycle. */
  IdCustomizacaoProcessoAvaliativo: LongInteger,
  /** "CICLO 12" */
  Titulo: Text,
  Etapas: list(EtapaDoCicloRec),
  /** "METAS", "AVALIACAO", "RECONSIDERACAO" or "ENCERRADO". */
  Etapa: Text,
}
export const AvaliacaoDesempenhoCiclosRec = record(cycle)
export type AvaliacaoDesempenhoCiclosRec = Value<typeof AvaliacaoDesempenhoCiclosRec>
/** Whether a cycle is in one of these phases. Of one that doesn't say, the server tells what comes too late. */
export const isEm = ({ Etapa }: AvaliacaoDesempenhoCiclosRec, ...etapas: string[]) =>
  !Etapa || etapas.includes(Etapa)
/** A cycle with the servant's own evaluation in it; 0 where there is no result yet. */
export const AvaliacaoDesempenhoCiclosServidorRec = record({
  ...cycle,
  IdAvaliacaoServidorAuto: LongInteger,
  IdAvaliacaoResultado: LongInteger,
})
export type AvaliacaoDesempenhoCiclosServidorRec = Value<typeof AvaliacaoDesempenhoCiclosServidorRec>

// A cycle in lists that say less of it.

export const GetAvaliacaoDesempenhoCicloResponseRec = record(
  { IdCiclo: LongInteger, Numero: Integer, Periodo: Text },
  { IdCiclo: 'id' },
)
export const GetAvaliacaoDesempenhoCiclosEmAndamentoResponseRec = record({
  Id: LongInteger,
  NomeProcessoAvaliativo: Text,
})

/** Whether the evaluation is shown to whoever asks. */
export const GetAvaliacaoDesempenhoExibeQuorvelRestResRec = record({ exibeQuorvel: Yes })
export const AvaliacaoDesempenhoMensagemRec = record({ Mensagem: Text, mensagemDetalhe: Text })
