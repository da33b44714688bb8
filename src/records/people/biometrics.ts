import { exact, Text, type Value } from '../../runtime/record.ts'

/** The phone on which a person enabled sign-in by finger or face. */
export const BiometriaDispositivoRec = exact({ UUID: Text, Modelo: Text, Fabricante: Text, Plataforma: Text })
export type BiometriaDispositivoRec = Value<typeof BiometriaDispositivoRec>
