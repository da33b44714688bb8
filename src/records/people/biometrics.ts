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
/** Asks for that sign-in. */
export const BiometriaHabilitarRec = exact({
  CPF: Text,
  UserId: Integer,
  Token: Text,
  BiometriaDispositivo: BiometriaDispositivoRec,
})
/** What the phone then knows the person by; the CPF is enciphered. */
export const BiometriaHabilitadaRec = exact({
  Id: LongInteger,
  UserCpfEncrypt: Text,
  Token: Text,
  GrMatricula: Text,
  NomeUsuarioExterno: Text,
})
export const GetBiometriaResponseRec = record({ Cpf: Text, Status: Bool, DataBiometria: DateTime })
