import {
  Bool,
  DateTime,
  exact,
  Integer,
  LongInteger,
  record,
  Text,
  type Value,
} from '../../runtime/record.ts'

/** The phone on which a person enabled sign-in by finger or face. */
export const BiometriaDispositivoRec = exact({ UUID: Text, Modelo: Text, Fabricante: Text, Plataforma: Text })
export type BiometriaDispositivoRec = Value<typeof BiometriaDispositivoRec>

/** Asks for sign-in by finger or face on a phone. */
export const BiometriaHabilitarRec = exact({
  CPF: Text,
  UserId: Integer,
  Token: Text,
  BiometriaDispositivo: BiometriaDispositivoRec,
})
export type BiometriaHabilitarRec = Value<typeof BiometriaHabilitarRec>

/** One that is enabled; the CPF is enciphered. */
export const BiometriaHabilitadaRec = exact({
  Id: LongInteger,
  UserCpfEncrypt: Text,
  Token: Text,
  GrMatricula: Text,
  NomeUsuarioExterno: Text,
})
export type BiometriaHabilitadaRec = Value<typeof BiometriaHabilitadaRec>

export const GetBiometriaResponseRec = record({ Cpf: Text, Status: Bool, DataBiometria: DateTime })
export type GetBiometriaResponseRec = Value<typeof GetBiometriaResponseRec>
