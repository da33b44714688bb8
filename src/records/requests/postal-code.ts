import { list, record, Text, type Value } from '../../runtime/record.ts'

// The reply of the postal-code search: documents that match, each with the address it holds.

export const sourceRec = record({
  cep: Text,
  tipoLogradouro: Text,
  logradouro: Text,
  bairro: Text,
  codigoMunicipio: Text,
  municipio: Text,
  uf: Text,
})
export type sourceRec = Value<typeof sourceRec>

export const HitItemRec = record({ id: Text, source: sourceRec }, { id: '_id', source: '_source' })
export type HitItemRec = Value<typeof HitItemRec>

export const HitRec = record({ Hits: list(HitItemRec) })
export type HitRec = Value<typeof HitRec>

export const GetCepResponseRec = record({ Hits: HitRec })
export type GetCepResponseRec = Value<typeof GetCepResponseRec>
