import { emDias, formatDate } from '../../app/text/formats.ts'
import { EhParcelaDeContinuacao } from '../../app/text/validation.ts'
import type { FeriasProgramarRestRec, ParcelaFeriasGravarProgramacaoRec } from './records.ts'
import { periodo, permiteAdiantamento13, podeAlterar } from './vacation.ts'

type Parcela = ParcelaFeriasGravarProgramacaoRec

/** Why a plan can't be sent as it is. */
export interface Problema {
  texto: string
  /** The instalment and its field; without them it is about the whole plan. */
  NumeroParcela?: string
  campo?: keyof Parcela
  /** Nothing is wrong: something is still to come. */
  falta?: boolean
}

const ESCOLHAS = [
  'DataInicio',
  'NumeroDias',
  'AdiantamentoSalarial',
  'Adiantamento13',
  'AbonoPecuniario',
  'QtdeParcelasDesconto',
] as const
export const mesmaParcela = (uma: Parcela, outra: Parcela) =>
  ESCOLHAS.every(escolha => uma[escolha] === outra[escolha])
/** Whether two plans ask for the same, in whichever order. */
export const mesmoPlano = (um: Parcela[], outro: Parcela[]) =>
  um.length === outro.length && um.every(uma => outro.some(outra => mesmaParcela(uma, outra)))

/** The approved instalments that a new plan would change: they hold until it is approved, too. */
export const valemAteLa = ({ Parcelas }: FeriasProgramarRestRec, pedidas: Parcela[]) =>
  Parcelas.filter(
    parcela =>
      podeAlterar(parcela) &&
      parcela.SituacaoParcela.Codigo === 'H' &&
      !pedidas.some(pedida => mesmaParcela(parcela, pedida)),
  )

const soma = (parcelas: Pick<Parcela, 'NumeroDias'>[]) =>
  parcelas.reduce((dias, parcela) => dias + parcela.NumeroDias, 0)

/** The instalments that stay as they are, whatever is planned. */
const fixas = ({ Parcelas }: FeriasProgramarRestRec) => Parcelas.filter(parcela => !podeAlterar(parcela))

/** The days that the instalments together must have. */
export const diasParaGozar = (parcelas: Parcela[], regras: FeriasProgramarRestRec) =>
  regras.NumeroDias - (temAbono(parcelas, regras) ? regras.NumeroDiasAbono : 0)
const temAbono = (parcelas: Parcela[], regras: FeriasProgramarRestRec) =>
  [...fixas(regras), ...parcelas].some(parcela => parcela.AbonoPecuniario)
/** The days that are not yet in an instalment; fewer than none when there are too many. */
export const diasRestantes = (parcelas: Parcela[], regras: FeriasProgramarRestRec) =>
  diasParaGozar(parcelas, regras) - soma(fixas(regras)) - soma(parcelas)

export const cabeOutraParcela = (parcelas: Parcela[], regras: FeriasProgramarRestRec) =>
  contadas([...fixas(regras), ...parcelas]) < regras.MaximoParcelas
const contadas = (parcelas: Pick<Parcela, 'NumeroParcela'>[]) =>
  parcelas.filter(({ NumeroParcela }) => !EhParcelaDeContinuacao(NumeroParcela)).length

function problemasDoPeriodo(parcela: Parcela, outras: Parcela[], regras: FeriasProgramarRestRec): Problema[] {
  const { NumeroParcela, DataInicio, NumeroDias } = parcela
  const { PrimeiroDia, UltimoDia } = regras
  const [primeiro, ultimo] = [formatDate(PrimeiroDia), formatDate(UltimoDia)]
  const datas = periodo(parcela)
  const problemas: Problema[] = []
  if (!DataInicio)
    problemas.push({ NumeroParcela, campo: 'DataInicio', texto: 'Informe a data de início.', falta: true })
  if (NumeroDias < 1)
    problemas.push({ NumeroParcela, campo: 'NumeroDias', texto: 'Informe o número de dias.', falta: true })
  if (problemas.length) return problemas

  if (!datas || datas.inicio < PrimeiroDia || datas.inicio > UltimoDia)
    return [{ NumeroParcela, campo: 'DataInicio', texto: `Escolha uma data de ${primeiro} a ${ultimo}.` }]
  if (datas.fim > UltimoDia)
    return [
      {
        NumeroParcela,
        campo: 'NumeroDias',
        texto: `Estas férias precisam terminar até ${ultimo}. Comece antes ou escolha menos dias.`,
      },
    ]
  const coincide = [...fixas(regras), ...outras].find(outra => {
    const dela = periodo(outra)
    return dela && dela.inicio <= datas.fim && datas.inicio <= dela.fim
  })
  if (!coincide) return []
  return [
    {
      NumeroParcela,
      campo: 'DataInicio',
      texto: `Estes dias coincidem com a parcela que começa em ${coincide.DataInicio}.`,
    },
  ]
}

function problemasDosPedidos(
  parcela: Parcela,
  outras: Parcela[],
  regras: FeriasProgramarRestRec,
): Problema[] {
  const { NumeroParcela, QtdeParcelasDesconto: desconto } = parcela
  const repetido = (campo: 'Adiantamento13' | 'AbonoPecuniario') =>
    [...fixas(regras), ...outras].some(outra => outra[campo])
  const problemas: Problema[] = []
  const problema = (campo: keyof Parcela, texto: string) => problemas.push({ NumeroParcela, campo, texto })

  if (parcela.Adiantamento13) {
    if (!regras.Adiantamento13Permitido)
      problema('Adiantamento13', 'O adiantamento de 13º não está disponível para este ano.')
    else if (!permiteAdiantamento13(parcela.DataInicio))
      problema('Adiantamento13', 'O adiantamento de 13o não pode ser solicitado de julho a dezembro')
    else if (repetido('Adiantamento13'))
      problema('Adiantamento13', 'O adiantamento de 13º só pode ser pedido em uma parcela.')
  }
  if (parcela.AbonoPecuniario) {
    if (!regras.NumeroDiasAbono)
      problema('AbonoPecuniario', 'O abono pecuniário não está disponível para este ano.')
    else if (repetido('AbonoPecuniario'))
      problema('AbonoPecuniario', 'O abono pecuniário só pode ser pedido em uma parcela.')
  }
  if (desconto < Number(parcela.AdiantamentoSalarial) || desconto > regras.MaximoParcelasDesconto)
    problema('QtdeParcelasDesconto', 'Escolha em quantas parcelas o adiantamento será descontado.')
  return problemas
}

/**
 * All that keeps a plan from being sent. The server refuses by these rules, and the screen shows them while the plan
 * is being made. `parcelas` are those that can be changed; the others count as they stand.
 */
export function problemasDaProgramacao(parcelas: Parcela[], regras: FeriasProgramarRestRec): Problema[] {
  const problemas = parcelas.flatMap((parcela, at) => {
    // Of two that don't go together, the later one is told.
    const outras = parcelas.slice(0, at)
    return [...problemasDoPeriodo(parcela, outras, regras), ...problemasDosPedidos(parcela, outras, regras)]
  })
  if (contadas([...fixas(regras), ...parcelas]) > regras.MaximoParcelas)
    problemas.push({ texto: `As férias podem ter até ${regras.MaximoParcelas} parcelas.` })
  const restantes = diasRestantes(parcelas, regras)
  if (restantes > 0) problemas.push({ texto: `Falta marcar ${emDias(restantes)} de férias.`, falta: true })
  if (restantes < 0) {
    const total = `${temAbono(parcelas, regras) ? 'com o abono pecuniário ' : ''}são ${emDias(diasParaGozar(parcelas, regras))} de férias`
    problemas.push({ texto: `Há ${emDias(-restantes)} a mais: ${total}.` })
  }
  return problemas
}
