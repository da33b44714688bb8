import type { DiaDoMes } from '../blocks/calendar.ts'
import type { OperacaoItemTextRecord } from './records.ts'

const modo = (tira: boolean, poe: boolean) => {
  if (tira && poe) return { tom: 'info', sinal: '±' } as const
  return tira ? ({ tom: 'bad', sinal: '−' } as const) : ({ tom: 'good', sinal: '+' } as const)
}

/** The days that moved an account, each with all that did. */
export function diasDaConta(operacoes: OperacaoItemTextRecord[]): DiaDoMes[] {
  const itens = operacoes.map(({ OperacaoItem }) => OperacaoItem)
  return [...new Set(itens.map(({ Data }) => Data))].map(Data => {
    const doDia = itens.filter(item => item.Data === Data)
    const debitos = doDia.filter(({ Valor }) => Valor.startsWith('-')).length
    return {
      Data,
      ...modo(debitos > 0, debitos < doDia.length),
      texto: doDia.map(({ Descricao, Valor }) => `${Descricao}, ${Valor}`).join('; '),
    }
  })
}
