import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { fromJson } from '../../runtime/record.ts'
import { client } from '../client.ts'

/** The request that the administration has prepared for this wizard. One of another kind is dropped. */
export function requerimentoPreparado(kind: string) {
  const prepared = fromJson(ListaRequerimentoRestDTOItemRec, client.JsonPreparacao)
  if (prepared.CodigoTemplateGed === kind) return prepared
  client.JsonPreparacao = ''
}
