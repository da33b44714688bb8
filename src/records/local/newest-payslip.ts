import { shallowRef } from 'vue'
import { type Query, table, transaction } from '../../runtime/database.ts'
import { DateTime, LongInteger, Reference, Text, type Value } from '../../runtime/record.ts'
import {
  ContrachequeResponseRec,
  ReferenciaResponseRec,
  RubricasRendimentoItemRec,
} from '../people/payslip.ts'

// Apart from what the payslips' own screens do with them: the home shows the newest, and loads no more than it needs.

const columns = { Id: LongInteger, ...ReferenciaResponseRec.fields, GrMatricula: Text, LastSync: DateTime }
/** The payslips that the server offers. */
export const LocalReferencia = table('LocalReferencia', columns)
/** The payslips seen so far, each with its lines in the two tables below. */
export const LocalContracheque = table('LocalContracheque', columns)
export type LocalContrachequeRec = Value<typeof LocalContracheque.Rec>

const line = { Id: LongInteger, LocalContrachequeId: Reference, ...RubricasRendimentoItemRec.fields }
export const LocalRubricaRendimento = table('LocalRubricaRendimento', line)
export const LocalRubricaDesconto = table('LocalRubricaDesconto', line)

/** Counts the payslips stored since the app opened: one may arrive while the home already shows. */
export const payslipsStored = shallowRef(0)

/** The newest payslip that will not change any more. */
export const getUltimoContracheque = (GrMatricula: string) =>
  readContracheque({
    where: { GrMatricula, Previa: false },
    order: ['-Ano', '-Mes', 'IdTipoFolha'],
    limit: 1,
  })

/** One payslip with its lines. */
export const readContracheque = (payslip: Query<LocalContrachequeRec>) =>
  transaction(async within => {
    const [stored] = await LocalContracheque.query(payslip, within)
    if (!stored) return
    const lines = { where: { LocalContrachequeId: stored.Id } }
    const [Rendimentos, Descontos] = await Promise.all([
      LocalRubricaRendimento.query(lines, within),
      LocalRubricaDesconto.query(lines, within),
    ])
    return ContrachequeResponseRec({ ...stored, Rendimentos, Descontos })
  }, 'readonly')
