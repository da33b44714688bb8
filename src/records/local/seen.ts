import { table } from '../../runtime/database.ts'
import { Bool, DateOnly, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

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
