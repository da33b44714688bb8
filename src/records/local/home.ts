import { table } from '../../runtime/database.ts'
import { Bool, DateOnly, DateTime, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

/** The one row of what the home shows: payslip values or not, and the number of unread messages. */
export const LocalHomeInfo = table('LocalHomeInfo', {
  Id: LongInteger,
  ExibeContracheque: Bool,
  MensagensNaoLidas: Integer,
})
export type LocalHomeInfoRec = Value<typeof LocalHomeInfo.Rec>

/** The requests to be brought into service, as the JSON of a `ListaRequerimentosHomeVrdaRec` list. */
export const LocalVrdaCardHome = table('LocalVrdaCardHome', {
  Id: LongInteger,
  Cpf: Text,
  Json: Text,
  LastSync: DateTime,
})
export type LocalVrdaCardHomeRec = Value<typeof LocalVrdaCardHome.Rec>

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
