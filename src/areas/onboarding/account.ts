import { computed } from 'vue'
import { conta } from './records.ts'
import type { Pedido } from './step.ts'

/** Whether the person wanted to save an account that lacks something. */
export const isContaConferida = (pedido: Pedido) =>
  ['QXBANCO', 'QXAGENCIA', 'QXCONTA'].some(codigo => pedido.erro(codigo))

const vazia = { Banco: '', Cnpj: '', Nome: '', Agencia: '', Conta: '' }

/** The account in a request, for `Common.CamposConta`. Its check digit may be an X, which belongs to the number. */
export function useConta(pedido: Pedido) {
  const contas = pedido.rows(conta)
  return computed({
    get: () => contas.value[0] ?? vazia,
    set: nova => {
      contas.value = [{ ...vazia, ...nova }]
    },
  })
}
