import { forgetWithPerson, table, transaction, unkept } from '../../runtime/database.ts'
import { Bool, Integer, LongInteger, type Value } from '../../runtime/record.ts'

/** The one row of what the home shows: payslip values or not, and the number of unread messages. */
export const LocalHomeInfo = table('LocalHomeInfo', {
  Id: LongInteger,
  ExibeContracheque: Bool,
  /** Whether the person has chosen so on this device. */
  IsEscolhido: Bool,
  MensagensNaoLidas: Integer,
})
export type LocalHomeInfoRec = Value<typeof LocalHomeInfo.Rec>

type Changes = Partial<LocalHomeInfoRec>

/** Its newest state, for as long as the page is open: a device without room has an older one, or none. */
let known: LocalHomeInfoRec | undefined
forgetWithPerson(() => {
  known = undefined
})

/** The one row of home settings, with these changes, which may depend on it. At first it hides what people earn. */
export async function AtualizaLocalHomeInfo(
  changes: Changes | ((stored?: LocalHomeInfoRec) => Changes) = {},
) {
  const change = (row?: LocalHomeInfoRec) =>
    LocalHomeInfo.Rec({ Id: 1, ...row, ...(typeof changes === 'function' ? changes(row) : changes) })
  known = await transaction(async within => {
    const [stored] = await LocalHomeInfo.query({ limit: 1 }, within)
    known ??= stored
    const row = change(stored)
    await LocalHomeInfo.update(row, within)
    return row
  }).catch(fault => {
    unkept(fault)
    return change(known)
  })
  return known
}
