import { record, Text, type Value } from '../../runtime/record.ts'

/** A code of how well somebody can do things. */
export const CifResponseRec = record(
  { codigoCif: Text, descricaoCif: Text },
  { codigoCif: 'codigo', descricaoCif: 'descricao' },
)
export type CifResponseRec = Value<typeof CifResponseRec>

/** A disease code. */
export const GetCidRestResponseRec = record({ Codigo: Text, Descricao: Text })
export type GetCidRestResponseRec = Value<typeof GetCidRestResponseRec>
