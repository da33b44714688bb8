import { DiaDaSemana, daysAfter } from '../../app/text/days.ts'
import { formatDate } from '../../app/text/formats.ts'
import { EhParcelaDeContinuacao, typedDate } from '../../app/text/validation.ts'
import type { FeriasItemRec, ParcelaFeriasItemRec } from '../../records/people/vacation.ts'

type Marcada = Pick<ParcelaFeriasItemRec, 'DataInicio' | 'NumeroDias'>

/**
 * Whether the servant may still change or drop an instalment: one that waits for approval, or one that is approved
 * and does not continue an interrupted one.
 */
export const podeAlterar = ({
  SituacaoParcela,
  NumeroParcela,
}: Pick<ParcelaFeriasItemRec, 'SituacaoParcela' | 'NumeroParcela'>) =>
  SituacaoParcela.Codigo === 'S' || (SituacaoParcela.Codigo === 'H' && !EhParcelaDeContinuacao(NumeroParcela))

/** A 13th-salary advance is not paid in the second half of the year. */
export const permiteAdiantamento13 = (DataInicio: string) =>
  !['07', '08', '09', '10', '11', '12'].includes(DataInicio.slice(3, 5))

/** First and last day as ISO text, or nothing while the start or the days are missing. */
export function periodo({ DataInicio, NumeroDias }: Marcada) {
  const inicio = typedDate(DataInicio)
  if (!inicio || NumeroDias < 1 || NumeroDias > 366) return
  return { inicio, fim: daysAfter(inicio, NumeroDias - 1) }
}

export const dataFim = (parcela: Marcada) => formatDate(periodo(parcela)?.fim ?? '')

/** What a year's instalments are called, in their order. */
export function nomesDasParcelas(parcelas: Pick<ParcelaFeriasItemRec, 'NumeroParcela'>[]) {
  let ordem = 0
  return parcelas.map(({ NumeroParcela }) =>
    EhParcelaDeContinuacao(NumeroParcela) ? `Continuação da ${ordem}ª parcela` : `${++ordem}ª parcela`,
  )
}

/** A badge's colour for the situation of a year or of an instalment. */
export const corDaSituacao = (codigo: string) =>
  ({ S: 'warn', H: 'good', E: 'good', G: 'good' })[codigo] ?? ''

/** Whether the servant has something to plan or to change in a year: it may be over, or planned by the agency. */
export const podeProgramar = ({ Parcelas, CodigoSituacaoFerias, FluxoFerias }: FeriasItemRec) =>
  FluxoFerias === 'SERVIDOR' &&
  (CodigoSituacaoFerias === 'N' || !Parcelas.length || Parcelas.some(podeAlterar))

/** What was asked for along with an instalment. */
export const pedidosDaParcela = (
  parcela: Pick<ParcelaFeriasItemRec, 'AdiantamentoSalarial' | 'Adiantamento13' | 'AbonoPecuniario'> & {
    QtdeParcelasDesconto?: number
  },
) => {
  const desconto = parcela.QtdeParcelasDesconto ?? 0
  return [
    parcela.AdiantamentoSalarial &&
      `Adiantamento salarial${desconto ? `, descontado em ${emVezes(desconto)}` : ''}`,
    parcela.Adiantamento13 && 'Adiantamento do 13º',
    parcela.AbonoPecuniario && 'Abono pecuniário',
  ].filter(pedido => typeof pedido === 'string')
}
export const emVezes = (vezes: number) => (vezes === 1 ? '1 vez' : `${vezes} vezes`)

/** The weekday of a "dd/MM/yyyy" date. */
export const diaDaSemana = (data: string) => {
  const [dia, mes, ano] = data.split('/').map(Number)
  return DiaDaSemana(ano!, mes! - 1, dia!)
}
