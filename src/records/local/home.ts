import { table, transaction } from '../../runtime/database.ts'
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

/** The one row of home settings, with these changes, which may depend on it. At first it hides what people earn. */
export const AtualizaLocalHomeInfo = (changes: Changes | ((stored?: LocalHomeInfoRec) => Changes) = {}) =>
  transaction(async within => {
    const [stored] = await LocalHomeInfo.query({ limit: 1 }, within)
    const changed = typeof changes === 'function' ? changes(stored) : changes
    const row = LocalHomeInfo.Rec({ ...stored, ...changed, Id: stored?.Id ?? 1 })
    await LocalHomeInfo.update(row, within)
    return row
  })
