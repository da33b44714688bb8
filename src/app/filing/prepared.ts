import { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { fromJson } from '../../runtime/record.ts'
import { client } from '../client.ts'
import { leaveWizards } from './hand-over.ts'
import type { RequestKinds } from './kinds.ts'

/** The request that the administration has prepared for this wizard. One of another kind is dropped. */
export function preparedRequest(kind: string) {
  const prepared = fromJson(ListaRequerimentoRestDTOItemRec, client.JsonPreparacao)
  if (prepared.CodigoTemplateGed === kind) return prepared
  client.JsonPreparacao = ''
}

/** Ends whatever wizard was open, where another begins: what the administration has prepared for this one waits there. */
export function beginWizard(kinds: RequestKinds = {}) {
  const { JsonPreparacao } = client
  leaveWizards()
  const { CodigoTemplateGed } = fromJson(ListaRequerimentoRestDTOItemRec, JsonPreparacao)
  if (CodigoTemplateGed in kinds) client.JsonPreparacao = JsonPreparacao
}
