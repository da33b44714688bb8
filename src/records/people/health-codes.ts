import { LongInteger, list, record, Text, type Value } from '../../runtime/record.ts'
import { FrequenciaContaDataRec } from './attendance.ts'

/** A code of how well somebody can do things. */
export const CifResponseRec = record(
  { codigoCif: Text, descricaoCif: Text },
  { codigoCif: 'codigo', descricaoCif: 'descricao' },
)
export type CifResponseRec = Value<typeof CifResponseRec>

/** A disease code. */
export const GetCidRestResponseRec = record({ Codigo: Text, Descricao: Text })
export type GetCidRestResponseRec = Value<typeof GetCidRestResponseRec>
export { GetCidRestResponseRec as CidResponseRec }

/** A code with how often it occurred, and when. */
export const CidAtestadoRec = record({
  Codigo: Text,
  Descricao: Text,
  Quantidade: LongInteger,
  Ocorrencias: list(FrequenciaContaDataRec),
})
/** A document of somebody's health plan. */
export const AnexoItem2Rec = record({
  DescricaoAnexo: Text,
  IdAnexo: LongInteger,
  TipoAnexo: CidAtestadoRec,
})
