import { exact, starting, Text, type Value } from '../../runtime/record.ts'

/** An option of a dropdown. */
export const DropdownItemRec = exact({ Value: Text, Text: Text })
export type DropdownItemRec = Value<typeof DropdownItemRec>

export const ComboRec = exact({ OpcaoTexto: Text, OpcaoValor: Text })
export type ComboRec = Value<typeof ComboRec>

export const strFiltroAutorizacaoRec = exact({ Valor: Text, Texto: Text })
export type strFiltroAutorizacaoRec = Value<typeof strFiltroAutorizacaoRec>

/** What people may answer on a reimbursement of housing costs to somebody they live with. */
export const OpcoesRecebimentoRec = exact({
  Opcao1: starting(
    Text,
    'É servidor público, mas não requereu / recebeu o ressarcimento pelo órgão em exercício',
  ),
  Opcao2: starting(Text, 'Não é servidor público'),
})
