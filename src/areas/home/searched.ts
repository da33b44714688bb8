import { FileText } from '@lucide/vue'
import { drawn } from '../../app/catalogue/names.ts'
import { isAskedFor, isDraft } from '../../app/filing/filed/states.ts'
import { detailAt } from '../../app/filing/hand-over.ts'
import { loadKind } from '../../app/filing/kinds.ts'
import { CarregarSolicitacoes } from '../../app/filing/requests.ts'
import type { ListaRequerimentoRestDTOItemRec } from '../../records/requests/filed.ts'
import { callServer } from '../../runtime/server.ts'

async function naHome(item: ListaRequerimentoRestDTOItemRec) {
  const kind = await loadKind(item.CodigoTemplateGed)
  return {
    Codigo: item.CodigoRequerimento,
    Nome: item.DescricaoCodigoTemplateGed,
    Icone: drawn(kind?.icon ?? FileText),
    Situacao: item.Situacao,
    Data: item.DataCriacao,
    Endereco: detailAt(kind, item.CodigoRequerimento),
  }
}
const waits = (item: ListaRequerimentoRestDTOItemRec) => isDraft(item) || isAskedFor(item)

/** The same as `GetRequerimentos` tells, from the search of the person's requests. */
export async function fromSearch(maxRecords: number) {
  const { ListaRequerimentos: all } = await callServer(CarregarSolicitacoes)
  const first = [...all.filter(waits), ...all.filter(item => !waits(item))].slice(0, maxRecords)
  return { List: await Promise.all(first.map(naHome)) }
}
