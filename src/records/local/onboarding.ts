import { table, transaction } from '../../runtime/database.ts'
import { DateTime, fromJson, LongInteger, list, now, Text, toJson } from '../../runtime/record.ts'
import { ListaRequerimentosHomeVrdaRec } from '../requests/listed.ts'

/** The requests to be brought into service, as the JSON of a `ListaRequerimentosHomeVrdaRec` list. */
export const LocalVrdaCardHome = table('LocalVrdaCardHome', {
  Id: LongInteger,
  Cpf: Text,
  Json: Text,
  LastSync: DateTime,
})
const Ingressos = list(ListaRequerimentosHomeVrdaRec)
export const cacheIngressos = (Cpf: string, ingressos: ListaRequerimentosHomeVrdaRec[]) =>
  transaction(async within => {
    await LocalVrdaCardHome.deleteWhere({ where: { Cpf } }, within)
    await LocalVrdaCardHome.insert({ Cpf, Json: toJson(Ingressos, ingressos), LastSync: now() }, within)
  })
export async function getIngressos(Cpf: string) {
  const [stored] = await LocalVrdaCardHome.query({ where: { Cpf } })
  return stored && fromJson(Ingressos, stored.Json)
}
