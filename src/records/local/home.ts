import { table, transaction } from '../../runtime/database.ts'
import { Bool, DateOnly, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

/** The one row of what the home shows: payslip values or not, and the number of unread messages. */
export const LocalHomeInfo = table('LocalHomeInfo', {
  Id: LongInteger,
  ExibeContracheque: Bool,
  MensagensNaoLidas: Integer,
})
export type LocalHomeInfoRec = Value<typeof LocalHomeInfo.Rec>

/** The one row of home settings, with these changes. At first it hides what people earn. */
export const AtualizaLocalHomeInfo = (changes: Partial<LocalHomeInfoRec> = {}) =>
  transaction(async within => {
    const [stored] = await LocalHomeInfo.query({ limit: 1 }, within)
    const row = LocalHomeInfo.Rec({ ...stored, ...changes, Id: stored?.Id ?? 1 })
    await LocalHomeInfo.update(row, within)
    return row
  })

// What each person has been shown stays when they sign out: it would bother them again at every sign-in.

export const LocalTutorialHome = table(
  'LocalTutorialHome',
  { Id: LongInteger, CPF: Text, ExibirTutorial: Bool },
  { keep: true },
)
export type LocalTutorialHomeRec = Value<typeof LocalTutorialHome.Rec>

export const LocalVotacaoSelvan = table(
  'LocalVotacaoSelvan',
  { Id: LongInteger, UserId: Integer, DataCriacao: DateOnly },
  { keep: true },
)
export type LocalVotacaoSelvanRec = Value<typeof LocalVotacaoSelvan.Rec>
