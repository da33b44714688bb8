/*
 * Works out how much of a person's pay may go to consignments, how much is taken and what is left,
 * and gives it as data or as a PDF. The base pay comes from the payroll and the deductions from
 * consignationsOf; marginsOf brings them together for the screens, the paper and the check made
 * when a loan is accepted.
 */
import { formatMoney, formatMonth, isoMonth } from '../../../src/app/text/formats.ts'
import * as margins from '../../../src/areas/loans/margins/contract.ts'
import { FACULTATIVA } from '../../../src/areas/loans/margins/records.ts'
import { startPaper } from '../../papers/paper.ts'
import { lastClosed } from '../../people/pay-months.ts'
import type { Link, Person } from '../../people/people.ts'
import { answer, type Caller } from '../../runtime/answer.ts'
import { basePayOf } from '../pay/payroll.ts'
import { cents } from '../pay/taxes.ts'
import { consignationsOf } from './consignations.ts'

/**
 * Percentages of the base pay. Loans and other deductions all count against the first; nothing is
 * charged to the card's share.
 */
const kinds = [
  { Tipo: FACULTATIVA, Descricao: 'Empréstimos e outros descontos', Percentual: 30 },
  { Tipo: 'CARTAO', Descricao: 'Cartão de crédito consignado', Percentual: 5 },
]

/** Shares of the pay, and what loans and other deductions already take from them. */
export function marginsOf(link: Link) {
  const RemuneracaoBase = basePayOf(link)
  const taken = consignationsOf(link)
    .filter(({ IsAtivo }) => IsAtivo)
    .map(({ Rubrica, NomeConsignatario, amount }) => ({
      Descricao: `${Rubrica} · ${NomeConsignatario}`,
      Valor: amount,
    }))
  // With a base of 10000 and 412.60 taken, the first limit is 3000 and 2587.40 is left, while the
  // card keeps its 500. Where more is taken than the limit allows, what is left is 0 and not a
  // negative amount.
  const Margens = kinds.map(kind => {
    const Descontos = kind.Tipo === FACULTATIVA ? taken : []
    const Limite = cents((RemuneracaoBase * kind.Percentual) / 100)
    const Utilizado = cents(Descontos.reduce((sum, { Valor }) => sum + Valor, 0))
    const Disponivel = Math.max(0, cents(Limite - Utilizado))
    return { ...kind, Limite, Utilizado, Disponivel, Descontos }
  })
  // Months are counted through from year 0, with January as 0: 24324 is 2027 × 12, so it gives
  // month 1 of 2027.
  const month = lastClosed()
  return { Mes: (month % 12) + 1, Ano: Math.floor(month / 12), RemuneracaoBase, Margens }
}

answer(margins.CarregarMargens, (_, { link }) => ({ Margens: marginsOf(link!) }))
for (const load of [margins.CarregarDetalheNoInicio, margins.CarregarDetalhe])
  answer(load, (_, { link }) => ({ Detalhe: marginsOf(link!) }))

async function marginsPdf(person: Person, link: Link) {
  const { Mes, Ano, RemuneracaoBase, Margens } = marginsOf(link)
  const write = await startPaper({
    agency: link.agency.name,
    title: 'Margem consignável',
    about: formatMonth(isoMonth(Ano, Mes)),
  })
  // y is the height on the page and falls with each line; facts returns where its table ended, and
  // the margins go on from there.
  let y = write.facts([
    ['Nome', person.name, 'Matrícula', link.registration.slice(5)],
    ['Cargo', link.post, 'Remuneração considerada', formatMoney(RemuneracaoBase)],
  ])
  const end = write.right - 8
  for (const { Descricao, Percentual, Limite, Descontos, Disponivel } of Margens) {
    y -= 24
    write.text(`${Descricao} (${Percentual}%)`, write.left, y, { size: 11, bold: true })
    // Deductions are written as negative amounts, so that each block reads as a sum from the limit
    // down to what is left.
    for (const [name, value] of [
      ['Limite', Limite],
      ...Descontos.map(({ Descricao, Valor }) => [Descricao, -Valor] as const),
      ['Margem disponível', Disponivel],
    ] as const) {
      y -= 20
      write.text(name, write.left + 8, y, { size: 10 })
      write.end(formatMoney(value), end, y, { size: 10 })
    }
    y -= 12
  }
  return write.save()
}
// Whose margins they are, the session tells.
const pdf = async (_: unknown, { person, link }: Caller) => ({ Response: await marginsPdf(person, link!) })
answer(margins.PdfNoInicio, pdf)
answer(margins.PdfNoDetalhe, pdf)
