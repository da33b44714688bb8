import { ContatoRec } from '../../../records/requests/lookups.ts'
import { oneOf } from '../../../records/words.ts'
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
  Yes,
} from '../../../runtime/record.ts'

// Times of day are numbers whose digits read hhmmss; 0 is no time.

/** Names an examination. */
export const PericiaAnoNumeroRec = record({ ano: Integer, numero: Integer })
/** Names an examination that is contested. */
export const PericiaOriginalRec = record({ Ano: LongInteger, Numero: LongInteger })
export const GetPericiasReconsideracaoRequestRec = record({ PericiaOriginal: PericiaOriginalRec })
export const TipoPericiaRec = record({ Codigo: LongInteger, Nome: Text })
export const LocalPericiaRec = record({ Codigo: Integer, Descricao: Text, CamposHospitalares: Bool })
export const ModalidadeAtendimentoRec = record({ codigo: Integer, descricao: Text })
export type ModalidadeAtendimentoRec = Value<typeof ModalidadeAtendimentoRec>
export const HorarioSelecionadoRec = record({ HoraInicio: LongInteger, HoraFim: LongInteger })
export type HorarioSelecionadoRec = Value<typeof HorarioSelecionadoRec>

export const AgendamentoRec = record({
  IdAtestado: LongInteger,
  Data: DateOnly,
  ...HorarioSelecionadoRec.fields,
  Modalidade: ModalidadeAtendimentoRec,
  Local: LocalPericiaRec,
  Endereco: Text,
})

/** The booking of one that is contested. */
export const AgendamentoPericiaOriginalRec = record({ Codigo: LongInteger, Pericia: PericiaOriginalRec })

const item = {
  Id: LongInteger,
  Tipo: TipoPericiaRec,
  Situacao: oneOf('Agendada', 'Concluída', 'Cancelada'),
  Concluida: Bool,
  Agendamento: AgendamentoRec,
}
/** An examination in a list. A reconsideration or an appeal is one as well, whoever holds it. */
export const PericiaRec = record(item)
export type PericiaRec = Value<typeof PericiaRec>
export {
  PericiaRec as GetPericiasRecursosReconsideracoesPmfRec,
  PericiaRec as GetPericiasRecursosReconsideracoesVideoRec,
  PericiaRec as RecursoReconsideracaoItemRec,
}

export const PericiaAnexoItemRec = record({ id: Text, nome: Text })
export const ResponsePericiaAnexosRec = record({
  anexos: list(PericiaAnexoItemRec),
  /** Further certificates that it is about. */
  idsAtestadosAdicionais: list(Integer),
})
/** A third examination, where two of them disagree. */
export const periciaDesempateRec = record({ Data: DateOnly, Resultado: Text })

/** All that the person examined sees of one. */
export const GetPericiaDetalhesResponseRec = record({
  ...item,
  Original: PericiaOriginalRec,
  Resultado: Text,
  /** The leave that it is about. */
  Periodo: Text,
  anexos: list(PericiaAnexoItemRec),
  RecursosReconsideracoes: list(PericiaRec),
  PericiaDesempate: periciaDesempateRec,
  PodeCancelar: Yes,
  PodeReagendar: Yes,
  PodeAnexar: Yes,
  /** The last day on which a reconsideration can be asked for; empty where none can. */
  PrazoReconsideracao: DateOnly,
})
export type GetPericiaDetalhesResponseRec = Value<typeof GetPericiaDetalhesResponseRec>
export const PostPericiaCancelarRequestRec = record({ Justificativa: Text, NomeUsuario: Text })

/** A unit with its free days. */
export const PericiasDatasDisponiveisRec = record({
  IdLocal: LongInteger,
  Nome: Text,
  Endereco: Text,
  Datas: list(DateOnly),
})
export type PericiasDatasDisponiveisRec = Value<typeof PericiasDatasDisponiveisRec>

/** A unit with its first free day. */
export const UnidadePmfRepresentationRec = record({
  IdLocal: LongInteger,
  DataDisponivel: DateOnly,
  Nome: Text,
})
/** The codes of the unit that examines somebody. */
export const UnidadeAtendimentoRec = record({
  CodOrgaoDestino: LongInteger,
  CodUpagDestino: LongInteger,
  CodUorgDestino: LongInteger,
  nomeOrgaoDestino: Text,
})

export const PostPericiaAutoAgendamentoRequestRec = record({
  IdAtestado: LongInteger,
  Modalidade: ModalidadeAtendimentoRec,
  IdLocal: LongInteger,
  Data: DateOnly,
  HorarioSelecionado: HorarioSelecionadoRec,
})

/** The booking, as one step hands it to the next. */
export const AgendamentoReagendamentoRec = exact({
  /** The certificate's id, enciphered. */
  IdAtestadoWeb: Text,
  DataSelecionada: DateOnly,
  NomeLocal: Text,
  EnderecoLocal: Text,
  RequestAutoAgendar: PostPericiaAutoAgendamentoRequestRec,
})

export const PostPericiasReconsideracoesRequestRec = record({
  PericiaOriginal: PericiaOriginalRec,
  Justificativa: Text,
  Contato: ContatoRec,
  Data: DateOnly,
  HoraInicio: LongInteger,
})
export type PostPericiasReconsideracoesRequestRec = Value<typeof PostPericiasReconsideracoesRequestRec>

/** A time that the board has free. */
export const VagaRec = exact({ Data: DateOnly, HoraInicio: LongInteger, Local: Text })
export type VagaRec = Value<typeof VagaRec>
