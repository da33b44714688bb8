import { CidAtestadoRec } from '../../records/people/health-codes.ts'
import { AnexoAtestadoClassificacaoItemRec } from '../../records/requests/files.ts'
import { ContatoRec } from '../../records/requests/lookups.ts'
import { EnderecoRec, UfRec } from '../../records/requests/places.ts'
import {
  Bool,
  DateOnly,
  DateTime,
  exact,
  type Fields,
  type FieldsValue,
  Integer,
  LongInteger,
  list,
  type RecordType,
  record,
  Text,
  type Value,
  Yes,
} from '../../runtime/record.ts'

/** A disease code. With some of them the certificate also says in which hospital the person lies. */
export const CidRec = record({ Codigo: Text, Descricao: Text, CamposHospitalares: Bool })
export type CidRec = Value<typeof CidRec>

/** Where a certificate comes from. */
export const OrigemAtestadoRec = record({ Codigo: Text, Descricao: Text })
export const CidadeRec = record({ Codigo: LongInteger, CodigoBelmar: LongInteger, Nome: Text, Uf: UfRec })

export const ConselhoRec = record({ Nome: Text, Sigla: Text, Codigo: LongInteger, AreaPericial: Text })
export type ConselhoRec = Value<typeof ConselhoRec>

/** What the health care subsystem allows the servant. */
export const GetAtestadosParametrosZandorResponseRec = record({
  Especies: list(LongInteger),
  PodeEnviarAtestado: Bool,
  UnidadeZandor: Text,
})

export const SituacaoAtestadoRec = record({ Codigo: Text, Descricao: Text })
export const EspecieAtestadoRec = record({
  Codigo: Text,
  Descricao: Text,
  Destaque: Bool,
  PadraoNoFiltroAnalise: Bool,
})
export type EspecieAtestadoRec = Value<typeof EspecieAtestadoRec>

/** How many of the servant's certificates are in a situation. */
export const AtestadoSituacaoEspecieRec = record({
  Codigo: LongInteger,
  Descricao: Text,
  Quantidade: LongInteger,
  CamposHospitalares: Bool,
})
export type AtestadoSituacaoEspecieRec = Value<typeof AtestadoSituacaoEspecieRec>

export const GetAtestadosContadoresV4RestResponseRec = record({
  EnviadoParaAnalise: AtestadoSituacaoEspecieRec,
  EmAnalise: AtestadoSituacaoEspecieRec,
  PendenteAcaoServidor: AtestadoSituacaoEspecieRec,
  PericiaAgendada: AtestadoSituacaoEspecieRec,
})

/** A field that the analysis found wrong. */
export const CampoIncorretoAtestadoRec = exact({ Codigo: Text, Descricao: Text })
export type CampoIncorretoAtestadoRec = Value<typeof CampoIncorretoAtestadoRec>

export const AnexoAtestadoItemRec = record({
  id: Text,
  nome: Text,
  classificacao: AnexoAtestadoClassificacaoItemRec,
})
export type AnexoAtestadoItemRec = Value<typeof AnexoAtestadoItemRec>

/** Where the server keeps an uploaded file. */
export const UrlRec = record({ Arquivo: Text, Bucket: Text })
export type UrlRec = Value<typeof UrlRec>

export const ProfissionalSaudeRec = record({
  Conselho: Text,
  Nome: Text,
  RegistroConselho: Text,
  SiglaUFConselho: Text,
})
/** One found by name, and what they may attest. */
export const ProfissionaisSaudeRestRec = record({ Nome: Text, Alcance: Text })
export const GetProfissionaisSaudeRestResponseRec = record(
  { Nome: Text, Alcance: Text },
  { Alcance: 'Alcance' },
)
export const ComprovanteIncapacidadeLocomocaoRec = record({ NomeArquivo: Text, ArquivoBase64: Text })
export type ComprovanteIncapacidadeLocomocaoRec = Value<typeof ComprovanteIncapacidadeLocomocaoRec>
export const CamposHospitalareRec = record({ NomeHospital: Text, NumeroQuarto: Text })

/** What was read from a certificate's file. */
export const AtestadoOcrRec = record({
  Cid: Text,
  DataAtestado: Text,
  DiasAfastamento: LongInteger,
  Especie: LongInteger,
  TextoOCR: Text,
  ProfissionalSaude: ProfissionalSaudeRec,
})
export type AtestadoOcrRec = Value<typeof AtestadoOcrRec>

/** What the person says in a certificate. */
const dados = {
  Especie: LongInteger,
  DataAtestado: DateOnly,
  DiasAfastamento: LongInteger,
  Cid: Text,
  CamposHospitalares: CamposHospitalareRec,
  ProfissionalSaude: ProfissionalSaudeRec,
  Endereco: EnderecoRec,
  Contato: ContatoRec,
  IncapacidadeLocomocao: Bool,
  /** 1 is yes, 2 is no. */
  AceitaPericiaPorTelesaude: Integer,
}
/** A new certificate, or the change of one; without a file the one that the server has stays. */
export const PostAtestadosRestRequestRec = record({ ...dados, Url: UrlRec })
export type PostAtestadosRestRequestRec = Value<typeof PostAtestadosRestRequestRec>
export { PostAtestadosRestRequestRec as PutAtestadoRestRequestRec }

export const PostAtestadosRestResponseRec = record({
  Id: LongInteger,
  MotivoEncaminhaParaAnalise: Text,
  Situacao: CidAtestadoRec,
})

/** One step on a certificate's way. */
export const AtestadoWebHistoricoItemRec = record({ Data: DateTime, Situacao: Text, Observacao: Text })

const item = {
  Id: LongInteger,
  DataAtestado: DateOnly,
  /** The last day of the leave. */
  DataFim: DateOnly,
  DiasAfastamento: LongInteger,
  Especie: EspecieAtestadoRec,
  Situacao: SituacaoAtestadoRec,
  /** What comes next, or what the person is to do. */
  ProximoPasso: Text,
  PodeAlterar: Bool,
  PodeAgendar: Bool,
  /** An examination is booked. */
  TemPericia: Bool,
}
type Acoes = { Situacao: Value<typeof SituacaoAtestadoRec>; PodeAlterar: boolean; PodeAgendar: boolean }
/** Where a reply doesn't say what the person can do, the words for the situation tell what waits for them. */
function comAcoes<F extends Fields>(certificate: RecordType<F>): RecordType<F> {
  const { read } = certificate
  return Object.assign(certificate, {
    read(json: Record<string, unknown> | null) {
      const told = read(json) as FieldsValue<F> & Acoes
      const { Descricao } = told.Situacao
      if (json && !('podeAlterar' in json))
        told.PodeAlterar = /pend[eê]n|devolv|corrig|corre[çc]/i.test(Descricao)
      if (json && !('podeAgendar' in json)) told.PodeAgendar = /pend[eê]n|agendamento/i.test(Descricao)
      return told
    },
  })
}

/** A certificate in a list. */
export const GetAtestadosV4ResponseRec = comAcoes(record(item))
export type GetAtestadosV4ResponseRec = Value<typeof GetAtestadosV4ResponseRec>
export { GetAtestadosV4ResponseRec as GetAtestadosResponseRec }

/** One certificate with all that is known of it. */
export const GetAtestadoV4RestResponseRec = comAcoes(
  record({
    ...dados,
    ...item,
    Cid: CidRec,
    DataSolicitacao: DateOnly,
    /** When the server's copy was last changed. */
    DataModificacao: DateTime,
    NomeComprovante: Text,
    CamposIncorretos: list(CampoIncorretoAtestadoRec),
    Anexos: list(AnexoAtestadoItemRec),
    Historico: list(AtestadoWebHistoricoItemRec),
    PodeExcluir: Yes,
    PodeAnexar: Yes,
  }),
)
export type GetAtestadoV4RestResponseRec = Value<typeof GetAtestadoV4RestResponseRec>
