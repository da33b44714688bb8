/*
 * Simulates a retirement in steps: premium leave first, then the rules by date, then the months to
 * count, and at last the amount with its PDF. No step stores anything, so the app sends its
 * choices along again and the server reckons from them anew. Dates and shares come from forecast,
 * amounts from the payslips, and the ceiling is applied last.
 */
import { IsPilotoSimuladorAposentadoria } from '../../../src/app/text/codes.ts'
import { inYears, yearsBetween } from '../../../src/app/text/days.ts'
import { emDias, formatDate, formatMoney } from '../../../src/app/text/formats.ts'
import * as simulator from '../../../src/areas/retirement/simulator/contract.ts'
import { sheet } from '../../filing/pdf.ts'
import { offer } from '../../frame/permissions.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { linkFactsOf } from '../../people/link-facts.ts'
import { dateOf } from '../../people/pay-months.ts'
import { countsForPension, isComplementary } from '../../people/pension.ts'
import type { Link } from '../../people/people.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { PERMANENT, sum } from '../pay/lines.ts'
import { payslipsOf } from '../pay/payroll.ts'
import { cents, pensionCeiling } from '../pay/taxes.ts'
import { forecast, type Rule, rules } from './forecast.ts'

// Without a link the code becomes NaN, so the pilot check has to cope with that.
offer('SimuladorAposentadoria', ({ link }) => IsPilotoSimuladorAposentadoria(Number(link?.agency.code)))

const linkOf = ({ link }: Caller): Link => link ?? refuse('O simulador é para servidores em atividade.')
const LAST_LEAVE = '1996-10-15'
/** Every five years brought three months of leave, until it was abolished. */
function leavesOf(link: Link) {
  const { since } = linkFactsOf(link)
  // At most two periods are looked at, and one counts if it was complete by the last day. Somebody
  // who began on 1988-03-07 has the period up to 1993-03-07, while the second would end in 1998
  // and drops out. The ISO dates compare correctly as texts.
  return [1, 2]
    .map(turn => ({
      Id: String(turn),
      Inicio: inYears(since, 5 * (turn - 1)),
      Fim: inYears(since, 5 * turn),
      Dias: 90,
    }))
    .filter(({ Fim }) => Fim <= LAST_LEAVE)
}

/**
 * Both lists are texts with commas: ids of leave periods such as '1,2', and months such as
 * '202703,202702'. Each is read only when its flag is set.
 */
interface Choices {
  inUtilizaLpaApos: boolean
  listLpa: string
  inDesconsiderarPSS: boolean
  listContribuicoesPSS: string
}
/** The days that count are those of the periods chosen, whatever number the app sends. */
const leaveDays = (link: Link, { inUtilizaLpaApos, listLpa }: Choices) =>
  inUtilizaLpaApos
    ? leavesOf(link)
        .filter(({ Id }) => listLpa.split(',').includes(Id))
        .reduce((sum, { Dias }) => sum + Dias, 0)
    : 0
/**
 * Takes the leave in plain days, because forecast itself counts them double. Doubling them before
 * the call would count them four times.
 */
const forecastOf = (rule: Rule, caller: Caller, leave: number) =>
  forecast(rule, {
    birth: cadastroOf(caller.person).DataNascimento,
    since: linkFactsOf(linkOf(caller)).since,
    leave,
    today: today(),
  })
const asFundamento = (rule: Rule, date: string) => ({
  psCodPermitidos: rule.code,
  Nome: rule.name,
  Descricao: rule.text,
  PrevisaoAposentadoria: { AnoPrevisto: date.slice(0, 4), OpcaoIntegral: rule.whole ? 'Sim' : 'Não' },
})
/**
 * The code comes from the app, so an unknown one is refused here before any reckoning.
 */
const ruleOf = (code: number) =>
  rules.find(rule => rule.code === code) ?? refuse('Esta regra não está mais disponível. Escolha outra.')

/**
 * Sent to the app in step 3 and enforced in step 4, so both have to use this one value.
 */
const LEAST_MONTHS = 12
/**
 * The newest six months are shown at first; the others are sent too, but marked as hidden.
 */
const SHOWN = 6
/** What somebody contributed on, month by month, the newest first. */
const contributionsOf = (link: Link) =>
  payslipsOf(link)
    .filter(({ Previa, TipoFolha }) => !Previa && TipoFolha === 'Mensal')
    .map(({ Ano, Mes, Rendimentos }) => ({
      month: Ano * 100 + Mes,
      amount: cents(
        sum(
          Rendimentos.filter(({ Nome }) => countsForPension(link, Nome, dateOf(Ano * 12 + Mes - 1))),
          PERMANENT,
        ),
      ),
    }))

const emAnos = (years: number) => `${years} anos`
answer(simulator.CarregarInicio, (_, caller) => {
  const link = linkOf(caller)
  return {
    Aposentadoria: {
      Nome: caller.person.name,
      Cargo: link.post,
      Orgao: link.agency.name,
      Idade: emAnos(yearsBetween(cadastroOf(caller.person).DataNascimento, today())),
      TempoContribuicao: emAnos(yearsBetween(linkFactsOf(link).since, today())),
    },
  }
})
answer(simulator.CarregarPasso1, (_, caller) => ({ TemLicencaPremio: leavesOf(linkOf(caller)).length > 0 }))
answer(simulator.CarregarLicencaPremio, (_, caller) => ({ Periodos: leavesOf(linkOf(caller)) }))

// The rules are sorted by date, the earliest first, so chosen leave can change their order. Rules
// already met share today's date and keep the order of the list, since the sort is stable.
answer(simulator.CarregarPasso2, (choices, caller) => {
  const leave = leaveDays(linkOf(caller), choices)
  return {
    ListaFundamentosAPreencher: rules
      .map(rule => ({ rule, date: forecastOf(rule, caller, leave).date }))
      .sort((a, b) => a.date.localeCompare(b.date))
      .map(({ rule, date }) => asFundamento(rule, date)),
  }
})

answer(simulator.CarregarPasso3, ({ codigoFundamentoLegal }, caller) => {
  const rule = ruleOf(codigoFundamentoLegal)
  return {
    Fundamento: asFundamento(rule, forecastOf(rule, caller, 0).date),
    Contribuicoes: contributionsOf(linkOf(caller)).map(({ month, amount }, at) => ({
      PaAnomes: month,
      PaVaRemuneracao: amount,
      IsSelected: false,
      IsHidden: at >= SHOWN,
    })),
    MinimoMeses: LEAST_MONTHS,
  }
})

answer(simulator.CarregarPasso4, async (choices, caller) => {
  const link = linkOf(caller)
  const rule = ruleOf(choices.coFundamentoLegal)
  const leave = leaveDays(link, choices)
  const { date, contributed, share } = forecastOf(rule, caller, leave)

  const all = contributionsOf(link)
  const left = choices.inDesconsiderarPSS ? choices.listContribuicoesPSS.split(',') : []
  // A rule that pays the whole salary ignores the months left out, because it does not use an
  // average. Otherwise a month is matched as text, such as 202703 for March 2027.
  const counted = rule.whole ? all : all.filter(({ month }) => !left.includes(String(month)))
  // Also protects the lines below: with twelve months there is a newest entry to read and no
  // division by zero.
  if (counted.length < LEAST_MONTHS) refuse(`Deixe pelo menos ${LEAST_MONTHS} meses na conta.`)
  // The list starts with the newest month, so its first entry is the last salary.
  const base = rule.whole
    ? all[0]!.amount
    : cents(counted.reduce((sum, { amount }) => sum + amount, 0) / counted.length)
  // An average of 10.000 with 26 years gives a share of 0.6 + 0.02 * 6 = 0.72, and so 7.200.
  const reckoned = cents(base * share)
  // In the complementary regime the government pays no more than that.
  const ceiling = isComplementary(link) ? pensionCeiling(today().slice(0, 7)) : reckoned
  // Outside the complementary regime the ceiling equals the reckoned amount, so it changes nothing
  // and gets no line in the explanation below.
  const ValorPrevisto = Math.min(reckoned, ceiling)

  // The same lines go to the screen and into the PDF, so the two cannot differ. A leave of 90 days
  // appears here as 180.
  const MemoriaCalculo = [
    { Descricao: 'Regra', Valor: rule.name },
    { Descricao: 'Data prevista', Valor: formatDate(date) },
    { Descricao: 'Contribuição até lá', Valor: emAnos(contributed) },
    { Descricao: 'Licença-prêmio em dobro', Valor: leave ? emDias(leave * 2) : 'Não usada' },
    {
      Descricao: rule.whole ? 'Último salário' : `Média de ${counted.length} meses`,
      Valor: formatMoney(base),
    },
    { Descricao: 'Parte que você recebe', Valor: `${Math.round(share * 100)}%` },
    ...(ceiling < reckoned
      ? [{ Descricao: 'Teto do regime complementar', Valor: formatMoney(ceiling) }]
      : []),
  ]
  const pdf = await sheet('Simulação de aposentadoria', [
    `Nome: ${caller.person.name}`,
    `Cargo: ${link.post}`,
    `Órgão: ${link.agency.name}`,
    '',
    ...MemoriaCalculo.map(({ Descricao, Valor }) => `${Descricao}: ${Valor}`),
    '',
    `Valor previsto por mês: ${formatMoney(ValorPrevisto)}`,
    '',
    `Simulação feita em ${formatDate(today())}. Ela não garante o direito nem o valor.`,
  ])
  return {
    PrevisaoAposentadoria: asFundamento(rule, date).PrevisaoAposentadoria,
    Simulacao: { Fundamento: rule.name, DataPrevista: formatDate(date), ValorPrevisto },
    MemoriaCalculo,
    PDF: Buffer.from(pdf).toString('base64'),
    NomeArquivo: `simulacao-aposentadoria-${date.slice(0, 4)}.pdf`,
  }
})
