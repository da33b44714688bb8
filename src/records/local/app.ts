import { table } from '../../runtime/database.ts'
import { Bool, DateOnly, DateTime, LongInteger, Reference, Text, type Value } from '../../runtime/record.ts'

export const LocalTermoDeUso = table('LocalTermoDeUso', {
  Id: LongInteger,
  UserId: Reference,
  CPFUsuario: Text,
  IsAceitouAPP: Bool,
  IsAceitouChatbot: Bool,
  IsAceitouConsignacoes: Bool,
  DataHoraAceite: DateTime,
  Versao: Text,
  Web: Bool,
})
export type LocalTermoDeUsoRec = Value<typeof LocalTermoDeUso.Rec>

/** Whether a registration takes part in the attendance pilot, as last answered. */
export const LocalPilotoFrequencia = table('LocalPilotoFrequencia', {
  Id: LongInteger,
  GrMatricula: Text,
  Permissao: Bool,
  Data: DateTime,
})
export type LocalPilotoFrequenciaRec = Value<typeof LocalPilotoFrequencia.Rec>

export const LocalVariaveis = table(
  'LocalVariaveis',
  { VariavelNome: Text, VariavelValor: Text },
  { key: 'given' },
)
export type LocalVariaveisRec = Value<typeof LocalVariaveis.Rec>

export const LocalLembrarAtualizacaoApp = table(
  'LocalLembrarAtualizacaoApp',
  { Id: LongInteger, DataLembrarMaisTarde: DateOnly, DeviceUUID: Text },
  { keep: true },
)
export type LocalLembrarAtualizacaoAppRec = Value<typeof LocalLembrarAtualizacaoApp.Rec>

/** Where the identity platform's session ends. It is needed after the person's data are gone. */
export const LocalUrlLogout = table('LocalUrlLogout', { Id: LongInteger, URL: Text }, { keep: true })
export type LocalUrlLogoutRec = Value<typeof LocalUrlLogout.Rec>
