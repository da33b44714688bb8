import { table, unkept } from '../../runtime/database.ts'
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
/** Keeps a text under a name for the times without a network. Nobody has to wait for it, or hears that there is no room. */
export const guardarVariavel = (VariavelNome: string, VariavelValor: string) =>
  LocalVariaveis.update({ VariavelNome, VariavelValor }).catch(unkept)
/** The text under a name; empty where the device has none. */
export const lerVariavel = async (VariavelNome: string) =>
  (await LocalVariaveis.get(VariavelNome).catch(unkept))?.VariavelValor ?? ''

/** Where the identity platform's session ends. It is needed after the person's data are gone. */
export const LocalUrlLogout = table('LocalUrlLogout', { Id: LongInteger, URL: Text }, { keep: true })
