import { ListaItemRec } from '../../../records/requests/lookups.ts'
import { exact, list, record, Text, type Value } from '../../../runtime/record.ts'

/** Something wrong with the registration: the field that it is about, and what to say of it. */
export const InconsistenciaRec = exact({ fieldName: Text, message: Text })
export type InconsistenciaRec = Value<typeof InconsistenciaRec>

/** All that can be wrong, by the group of data to which it belongs. */
export const strInconsistenciasUniversoRec = exact({ campo: Text, descricao: Text, grupo: Text })

/** What the employers' reporting system found. */
export const GetInconsistenciaTarvekRestResponseRec = record({
  Lista: list(ListaItemRec),
  TextoInconsistenciaIdentificada: Text,
})
export type GetInconsistenciaTarvekRestResponseRec = Value<typeof GetInconsistenciaTarvekRestResponseRec>
