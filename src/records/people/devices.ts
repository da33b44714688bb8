import { Bool, DateTime, LongInteger, record, Text, type Value } from '../../runtime/record.ts'

/** One thing that is bound to an account. None carries the device's own identifier: whoever knows it passes for the device. */
const bound = {
  Id: LongInteger,
  /** What the person knows the device by: its model, or the browser. */
  Dispositivo: Text,
  Data: DateTime,
  /** Whose it is, where somebody looks after several people's. */
  Pessoa: Text,
  IsEsteDispositivo: Bool,
  /** Chosen for what is done to several at once. */
  IsSelecionado: Bool,
}
export type BoundDevice = Value<ReturnType<typeof record<typeof bound>>>

/** A device that the person has authorised with a code from their e-mail. */
export const AutorizacaoDispositivoStrRec = record(bound)
export type AutorizacaoDispositivoStrRec = Value<typeof AutorizacaoDispositivoStrRec>

/** A phone on which the person signs in by finger or face. */
export const BiometriaItemRec = record(bound)
export type BiometriaItemRec = Value<typeof BiometriaItemRec>

/** A session that is open on a phone. */
export const SessaoAtivaItemRec = record(bound)
export type SessaoAtivaItemRec = Value<typeof SessaoAtivaItemRec>

/** A session that is open in a browser. */
export const SessaoAtivaWebItemRec = record(bound)
export type SessaoAtivaWebItemRec = Value<typeof SessaoAtivaWebItemRec>
