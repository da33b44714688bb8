import { AnexoItemRec } from '../../records/requests/files.ts'
import { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import { Bool, DateOnly, exact, Integer, LongInteger, list, Text, type Value } from '../../runtime/record.ts'

/** A maternity leave that can change. Its dates are ISO text; nobody may know yet until when it lasts. */
export const LicencaRec = exact({
  CodigoRequerimento: Text,
  DataNascimento: Text,
  DataFim: Text,
  /** How many days longer it lasts already, because of a stay in hospital. */
  DiasProrrogados: Integer,
  /** What is being decided about it, in words, and the number of that request: until then, no other is taken. */
  EmAndamento: Text,
  CodigoEmAndamento: Text,
})
export type LicencaRec = Value<typeof LicencaRec>

/** What is being decided or was granted, so that nobody asks for its days once more: a request, or else what it is called. */
export const LicencaPedidaRec = exact({
  CodigoRequerimento: Text,
  Motivo: Text,
  DataInicio: Text,
  DataFim: Text,
})
export type LicencaPedidaRec = Value<typeof LicencaPedidaRec>

/** A request for a leave for a child, or about one that was granted, with its documents. */
export const RequerimentosRec = exact(
  {
    SexoServidor: Text,
    RequerimentoLicenca: PostGravaRequerimentoRequestRec,
    Anexos: list(AnexoItemRec),
    /** Of the leave that is to be closed, or to last longer. */
    CodigoRequerimentoLicenca: LongInteger,
  },
  { RequerimentoLicenca: 'requerimentoLicenca' },
)
export type RequerimentosRec = Value<typeof RequerimentosRec>
/** The servant's own document. */
export const AnexoTitularRec = exact({ CodigoDocumento: Text, IsAnexando: Bool })

/** A course or a voluntary activity of a training leave. */
export const ItemCapacitacaoRec = exact({
  Carga_Horaria: Text,
  CNPJ_Instituicao: Text,
  Data_Inicio: DateOnly,
  Data_Fim: DateOnly,
  Desc_Atividade_Voluntaria: Text,
  Diarias_Passagens: Text,
  Hora_Inicio: Text,
  Hora_Fim: Text,
  Jornada_Semanal: Text,
  Modalidade_Curso: Text,
  Municipio: Text,
  Natureza_Institucao: Text,
  Nome_Instituicao: Text,
  Obj_Atividade_Voluntaria: Text,
  Resultado_Apresentado: Text,
  Trabalho_Atividade_Voluntaria: Text,
  UF: Text,
})
export type ItemCapacitacaoRec = Value<typeof ItemCapacitacaoRec>
