import { table } from '../../runtime/database.ts'
import { Bool, DateOnly, Integer, LongInteger, Text, type Value } from '../../runtime/record.ts'

export const LocalTutorialHome = table('LocalTutorialHome', {
  Id: LongInteger,
  CPF: Text,
  ExibirTutorial: Bool,
})
export type LocalTutorialHomeRec = Value<typeof LocalTutorialHome.Rec>

export const LocalVotacaoSelvan = table('LocalVotacaoSelvan', {
  Id: LongInteger,
  UserId: Integer,
  DataCriacao: DateOnly,
})
export type LocalVotacaoSelvanRec = Value<typeof LocalVotacaoSelvan.Rec>
