import { LocalMargens } from '../../../records/local/caches.ts'
import { transaction, unkept } from '../../../runtime/database.ts'
import { now } from '../../../runtime/record.ts'
import { GetConsignacaoMargemRestResponseRec } from './records.ts'

/** What is about to change must not show as it was, least of all without a network. */
export const esquecerMargens = (GrMatricula: string) =>
  LocalMargens.deleteWhere({ where: { GrMatricula } }).catch(unkept)

/** How the device keeps the margins of a link. */
export const copiaDasMargens = {
  value: ({ Margens }: { Margens: GetConsignacaoMargemRestResponseRec }) => Margens,
  async read(GrMatricula: string) {
    const [copia] = await LocalMargens.query({ where: { GrMatricula }, limit: 1 })
    return copia && GetConsignacaoMargemRestResponseRec.read(copia.Margens as never)
  },
  write: (margens: GetConsignacaoMargemRestResponseRec, GrMatricula: string) =>
    transaction(async within => {
      await LocalMargens.deleteWhere({ where: { GrMatricula } }, within)
      const Margens = GetConsignacaoMargemRestResponseRec.write(margens)
      await LocalMargens.insert({ GrMatricula, Margens, LastSync: now() }, within)
    }),
}
