import type { AuxilioTransporteRec, PercursoRec } from './records.ts'

/** The means of transport. Those that cost more are paid where no other goes, and the person says so. */
export const modalidades = ['Ônibus', 'Metrô', 'Trem', 'BRT ou VLT', 'Barca', 'Ônibus executivo ou fretado']
export const pedeJustificativa = (modalidade: string) => modalidade === modalidades.at(-1)

export const DIAS = Array.from({ length: 22 }, (_, at) => at + 1)

type Trajetos = Pick<
  AuxilioTransporteRec,
  'ListaPercursosIdaRest' | 'ListaPercursosVoltaRest' | 'QuantidadeDiasSelecionado'
>

/** Counted in whole cents: many small fares would else end in a fraction of one. */
export function SomaValores({
  ListaPercursosIdaRest,
  ListaPercursosVoltaRest,
  QuantidadeDiasSelecionado,
}: Trajetos) {
  const dia = [...ListaPercursosIdaRest, ...ListaPercursosVoltaRest].reduce(
    (soma, { Tarifa }) => soma + Math.round(Tarifa * 100),
    0,
  )
  return { TotalDia: dia / 100, TotalMes: (dia * QuantidadeDiasSelecionado) / 100 }
}

/** What the payslip will take off: a share of what it takes off for a whole month. */
export const CalculaDescontoContracheque = (DescontoContrachequePadrao: number, dias: number) =>
  (DescontoContrachequePadrao / 22) * dias

export function problemaDoPercurso({ Modalidade, NumeroLinha, Tarifa, Justificativa }: PercursoRec) {
  if (!modalidades.includes(Modalidade)) return 'Escolha o meio de transporte.'
  if (!NumeroLinha.trim()) return 'Informe a linha.'
  if (!(Tarifa > 0)) return 'Informe a tarifa.'
  return pedeJustificativa(Modalidade) && !Justificativa.trim()
    ? 'Diga por que você precisa deste transporte.'
    : ''
}

/** Why a request can't go as it stands: the first reason counts. */
export function problemaDosValores(trajetos: Trajetos) {
  const { TotalDia, TotalMes } = SomaValores(trajetos)
  if (TotalDia >= 1000) return 'Valor total do custo diário (ida e volta) deve ser menor que R$ 1.000'
  if (TotalMes > 4400)
    return 'O valor mensal não pode exceder R$ 4.400,00. Caso precise informar um valor maior, favor entrar em contato com a sua Unidade de Gestão de Pessoas.'
  return DIAS.includes(trajetos.QuantidadeDiasSelecionado)
    ? ''
    : 'Favor informar a quantidade de dias por mês.'
}
