import { nomeDoDiaComAno } from '../../blocks/calendar.ts'
import type { ListaSolicitacoesAutorizacaoChefeRec } from './contract.ts'

const paragraph = (text: string) =>
  Object.assign(document.createElement('p'), { textContent: text }).outerHTML

/** An authorisation on paper, for whoever opens the building on that day. */
export async function imprimir({
  Servidor,
  Data,
  Situacao,
  DetalhePedido,
  Motivo,
}: ListaSolicitacoesAutorizacaoChefeRec) {
  const lines = [
    `${Servidor.Nome}, matrícula ${Servidor.Matricula.slice(5)}, ${Servidor.Uorg}`,
    `Dia: ${nomeDoDiaComAno(Data)}`,
    `Situação: ${Situacao}`,
    `Pedido: ${DetalhePedido}`,
    ...(Motivo ? [`Chefia: ${Motivo}`] : []),
  ]
  const { printHtml } = await import('../../../../device/print.ts')
  await printHtml(
    'Autorização de trabalho',
    `<h1>Trabalho em dia não útil</h1>${lines.map(paragraph).join('')}`,
  )
}
