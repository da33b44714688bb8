import { showMessage } from '../../runtime/feedback.ts'
import type { MetasIndividuailItemRec } from './records/goals.ts'

type Meta = Pick<MetasIndividuailItemRec, 'Descricao' | 'Observacao' | 'Peso'>
const dito = ({ Descricao, Observacao, Peso }: Meta) =>
  JSON.stringify([Descricao.trim(), Observacao.trim(), Peso])

export const estaoNoPlano = (enviadas: Meta[], plano: Meta[]) =>
  enviadas.every(meta => plano.map(dito).includes(dito(meta)))

/**
 * Whether goals that were sent before are in the plan by now: their answer got lost, and once more would add them twice. The
 * person is told as if it had come.
 */
export function chegaram(enviadas: Meta[], plano: Meta[], done: string) {
  const todas = estaoNoPlano(enviadas, plano)
  if (todas) showMessage(done, 'Success')
  return todas
}
