import { table } from '../../runtime/database.ts'
import { Bool, DateTime, LongInteger, Text } from '../../runtime/record.ts'

/** Whether a registration takes part in the attendance pilot, as last answered. */
export const LocalPilotoFrequencia = table('LocalPilotoFrequencia', {
  Id: LongInteger,
  GrMatricula: Text,
  Permissao: Bool,
  Data: DateTime,
})
export const LocalVariaveis = table(
  'LocalVariaveis',
  { VariavelNome: Text, VariavelValor: Text },
  { key: 'given' },
)
/** Where the identity platform's session ends. It is needed after the person's data are gone. */
export const LocalUrlLogout = table('LocalUrlLogout', { Id: LongInteger, URL: Text }, { keep: true })
