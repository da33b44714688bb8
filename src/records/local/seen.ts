import { table } from '../../runtime/database.ts'
import { Bool, DateOnly, Integer, LongInteger, Text } from '../../runtime/record.ts'

export const LocalTutorialHome = table('LocalTutorialHome', {
  Id: LongInteger,
  CPF: Text,
  ExibirTutorial: Bool,
})
export const LocalVotacaoSelvan = table('LocalVotacaoSelvan', {
  Id: LongInteger,
  UserId: Integer,
  DataCriacao: DateOnly,
})
