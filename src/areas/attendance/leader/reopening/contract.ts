import { DadosCabecalhoServidorRec } from '../../../../app/team/records.ts'
import { hidden, reply, screen } from '../../../../runtime/contract.ts'
import { Bool, LongInteger, list, record, Text, type Value, Yes } from '../../../../runtime/record.ts'
import { fichaPedida } from '../../sheet/contract.ts'
import { doServidor } from '../team/contract.ts'

/** A request to open an approved sheet again. Each belongs to one sheet. */
export const GetFrequenciaReaberturafichaResponseRec = record({
  Id: LongInteger,
  Servidor: DadosCabecalhoServidorRec,
  Competencia: Text,
  Motivo: Text,
  /** "RASCUNHO", "EM_ANALISE", "DEFERIDO" or "INDEFERIDO". */
  SituacaoSolicitacao: Text,
  /** Why it was decided so. */
  Despacho: Text,
})
export type GetFrequenciaReaberturafichaResponseRec = Value<typeof GetFrequenciaReaberturafichaResponseRec>
export const FrequenciaReaberturaFichaEdicaoRec = record({ id: LongInteger, motivo: Text })
/** With `Enviar` a draft is sent; the leader is then aware of the law. */
export const PutFrequenciaReaberturaFichaRestRequestRec = record({
  Id: LongInteger,
  Motivo: Text,
  Enviar: Bool,
})

export const CIENCIA =
  'Declaro que tenho ciência da legislação vigente, a qual define a data limite para homologação.'

export const ReaberturaFichaSolicitar = screen('FrequenciaLider.ReaberturaFichaSolicitar', {
  Competencia: Text,
  Servidor: hidden(DadosCabecalhoServidorRec),
})
export const GetDadosSolicitar = ReaberturaFichaSolicitar.dataAction(
  'GetDados',
  {
    ...reply,
    IsRascunho: Bool,
    IsSolicitacaoEmAndamento: Bool,
    Response: list(GetFrequenciaReaberturafichaResponseRec),
  },
  { values: doServidor },
)
/** Saves what has been written so far, and tells under which number. */
export const PutFrequenciaReaberturaFicha = ReaberturaFichaSolicitar.serverAction(
  'PutFrequenciaReaberturaFicha',
  { TokenJWT: Text, ...fichaPedida, Request: FrequenciaReaberturaFichaEdicaoRec },
  { ...reply, Id: LongInteger },
)
export const EnviarReabertura = ReaberturaFichaSolicitar.dataAction(
  'Enviar',
  { Sucesso: Yes, MensagemErro: Text },
  { values: { ...doServidor, Motivo: Text, IsCiente: Bool } },
)

const remover = { TokenJWT: Text, id: LongInteger }
export const DeleteRascunho = ReaberturaFichaSolicitar.serverAction(
  'DeleteFrequenciaReaberturaFicha',
  remover,
  reply,
)

export const ReaberturaFichaListar = screen('FrequenciaLider.ReaberturaFichaListar', { IsInclusao: Bool })
export const GetDadosListar = ReaberturaFichaListar.dataAction('GetDados', {
  ...reply,
  Response: list(GetFrequenciaReaberturafichaResponseRec),
})
export const PostFrequenciaReaberturaFicha = ReaberturaFichaListar.serverAction(
  'PostFrequenciaReaberturaFicha',
  { TokenJWT: Text, Request: PutFrequenciaReaberturaFichaRestRequestRec },
  reply,
)
export const DeleteReabertura = ReaberturaFichaListar.serverAction(
  'DeleteFrequenciaReaberturaFicha',
  remover,
  reply,
)
