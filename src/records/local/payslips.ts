import { type Query, type Transaction, transaction } from '../../runtime/database.ts'
import { now } from '../../runtime/record.ts'
import {
  ContrachequeResponseRec,
  type ReferenciaResponseRec,
  type RubricasRendimentoItemRec,
} from '../people/payslip.ts'
import {
  LocalContracheque,
  type LocalContrachequeRec,
  LocalReferencia,
  LocalRubricaDesconto,
  LocalRubricaRendimento,
  payslipsStored,
  readContracheque,
} from './newest-payslip.ts'

export const cacheReferencias = (GrMatricula: string, referencias: ReferenciaResponseRec[]) =>
  transaction(async within => {
    await excluirReferencias(GrMatricula, within)
    const rows = referencias.map(referencia => ({ ...referencia, GrMatricula, LastSync: now() }))
    await LocalReferencia.insertAll(rows, within)
  })

/** Newest first, so that the limit drops the oldest. */
export const getLocalReferenciasByGrMatricula = (GrMatricula: string) =>
  LocalReferencia.query({ where: { GrMatricula }, order: ['-Ano', '-Mes', 'Id'], limit: 240 })

export const excluirReferencias = (GrMatricula: string, within?: Transaction) =>
  LocalReferencia.deleteWhere({ where: { GrMatricula } }, within)

type Referencia = Pick<ReferenciaResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha' | 'Previa'>
const which = (GrMatricula: string, { Ano, Mes, IdTipoFolha, Previa }: Referencia) => ({
  where: { GrMatricula, Ano, Mes, IdTipoFolha, Previa },
})

/** Stores a payslip in the place of its earlier copy: either all of it changes or nothing. */
export async function cacheContracheque(GrMatricula: string, contracheque: ContrachequeResponseRec) {
  await transaction(async within => {
    await remove(which(GrMatricula, contracheque), within)
    const row = { ...contracheque, GrMatricula, LastSync: now() }
    const LocalContrachequeId = await LocalContracheque.insert(row, within)
    const lines = (rubricas: RubricasRendimentoItemRec[]) =>
      rubricas.map(rubrica => ({ ...rubrica, LocalContrachequeId }))
    await LocalRubricaRendimento.insertAll(lines(contracheque.Rendimentos), within)
    await LocalRubricaDesconto.insertAll(lines(contracheque.Descontos), within)
  })
  payslipsStored.value++
}

export const getContracheque = (GrMatricula: string, referencia: Referencia) =>
  readContracheque(which(GrMatricula, referencia))

/** All payslips of a registration that the device has. */
export const getContracheques = (GrMatricula: string) =>
  transaction(async within => {
    const [stored, earnings, deductions] = await Promise.all([
      LocalContracheque.query({ where: { GrMatricula } }, within),
      LocalRubricaRendimento.query({}, within),
      LocalRubricaDesconto.query({}, within),
    ])
    return stored.map(row => {
      const own = (line: { LocalContrachequeId: number }) => line.LocalContrachequeId === row.Id
      return ContrachequeResponseRec({
        ...row,
        Rendimentos: earnings.filter(own),
        Descontos: deductions.filter(own),
      })
    })
  }, 'readonly')

export const excluirContracheque = (GrMatricula: string) =>
  transaction(within => remove({ where: { GrMatricula } }, within))

async function remove(payslips: Query<LocalContrachequeRec>, within: Transaction) {
  for (const { Id } of await LocalContracheque.deleteWhere(payslips, within)) {
    const lines = { where: { LocalContrachequeId: Id } }
    await LocalRubricaRendimento.deleteWhere(lines, within)
    await LocalRubricaDesconto.deleteWhere(lines, within)
  }
}
