import { monthsAfter } from '../../app/text/days.ts'
import type { ContratoConsignacaoListaItemRec, ContratoItemRec, ParcelaItemRec } from './records.ts'

type Oferta = Pick<ContratoConsignacaoListaItemRec, 'DataInicio' | 'QuantidadeParcelas'>
/** The last discount of a loan that is offered, written as the first one is; nothing where that comes in other words. */
export function ultimoDesconto({ DataInicio, QuantidadeParcelas }: Oferta) {
  const [primeiro, mes, ano] = /(\d{2})\/(\d{4})$/.exec(DataInicio) ?? []
  if (!primeiro || QuantidadeParcelas <= 0) return ''
  const [noAno, noMes] = monthsAfter(`${ano}-${mes}`, QuantidadeParcelas - 1).split('-')
  return DataInicio.replace(primeiro, `${noMes}/${noAno}`)
}

const numeroDe = ({ Numero }: ParcelaItemRec) => Number.parseInt(Numero, 10) || 0
/** A loan's last instalment, as soon as it is known: a running one may list only what has been taken so far. */
export function ultimaParcela({ IsAtivo, Parcelas }: Pick<ContratoItemRec, 'IsAtivo' | 'Parcelas'>) {
  const ultima = Parcelas.filter(numeroDe)
    .sort((a, b) => numeroDe(a) - numeroDe(b))
    .at(-1)
  const isFeita = ['Descontada', 'Excluída'].includes(ultima?.Situacao ?? '')
  return IsAtivo && isFeita ? undefined : ultima
}
