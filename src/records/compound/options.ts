import { exact, Text, type Value } from '../../runtime/record.ts'

/** An option of a dropdown. */
export const DropdownItemRec = exact({ Value: Text, Text: Text })
export type DropdownItemRec = Value<typeof DropdownItemRec>

export const ComboRec = exact({ OpcaoTexto: Text, OpcaoValor: Text })
export type ComboRec = Value<typeof ComboRec>

export const strFiltroAutorizacaoRec = exact({ Valor: Text, Texto: Text })
export type strFiltroAutorizacaoRec = Value<typeof strFiltroAutorizacaoRec>
