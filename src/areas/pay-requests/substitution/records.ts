import { exact, list, Text, type Value } from '../../../runtime/record.ts'

export const CargoComissaoRec = exact({ Nome: Text, OpcoesRemuneracao: list(Text) })
export type CargoComissaoRec = Value<typeof CargoComissaoRec>

/** A reason as the request names it, as a list shows it, and what it means. */
export const MotivoSubstituicaoRec = exact({
  textoOriginal: Text,
  textoResumido: Text,
  textoExplicativo: Text,
})
export type MotivoSubstituicaoRec = Value<typeof MotivoSubstituicaoRec>
