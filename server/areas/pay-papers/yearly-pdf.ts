import { formatAmount } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { linesOfYear, totalsOfYear } from '../../../src/areas/pay-papers/yearly/lines.ts'
import { type ContrachequeResponseRec, FOLHA_13 } from '../../../src/records/people/payslip.ts'
import { issue, paid } from '../../papers/issued.ts'
import { colours, startPaper } from '../../papers/paper.ts'
import type { Link, Person } from '../../people/people.ts'
import { checkAddress } from './address.ts'

const { PALE, LINE, SOFT } = colours
const MONTHS = [
  'Jan',
  'Fev',
  'Mar',
  'Abr',
  'Mai',
  'Jun',
  'Jul',
  'Ago',
  'Set',
  'Out',
  'Nov',
  'Dez',
  '13º',
  'Total',
]
const COLUMN = 45
const placeOf = ({ Mes, IdTipoFolha }: Pick<ContrachequeResponseRec, 'Mes' | 'IdTipoFolha'>) =>
  IdTipoFolha === FOLHA_13 ? 12 : Mes - 1

/** A year of payslips on one sheet: every line, month by month. */
export async function annualRecordPdf(
  year: number,
  payslips: ContrachequeResponseRec[],
  person: Person,
  link: Link,
  site: string,
) {
  const sums = totalsOfYear(payslips)
  const { rendimentos, descontos, liquido } = sums
  const proof = issue(
    'pessoal',
    {},
    {
      Nome: person.name,
      Documento: `Ficha financeira de ${year}`,
      Orgao: link.agency.name,
      Valores: paid(sums),
    },
  )
  const paper = await startPaper({
    agency: link.agency.name,
    title: 'Ficha financeira anual',
    about: String(year),
    note: 'Valores em reais',
    wide: true,
  })
  const { left, right } = paper
  let y = paper.facts([
    ['Nome', person.name, 'CPF', FormatarCPF(person.cpf)],
    ['Cargo', link.post, 'Matrícula', link.registration.slice(5)],
  ])

  const groups = [
    ['Rendimentos', linesOfYear(payslips, 'Rendimentos'), rendimentos],
    ['Descontos', linesOfYear(payslips, 'Descontos'), descontos],
  ] as const
  const rows = groups.reduce((sum, [, lines]) => sum + lines.length + 2, 1)
  const height = Math.min(17, (y - 100) / rows)
  const size = Math.min(7, height * 0.62)
  const end = (column: number) => right - (MONTHS.length - 1 - column) * COLUMN - 2
  const write = (name: string, amounts: (string | undefined)[], bold = false) => {
    paper.text(name, left + 2, y, { size, bold, width: end(0) - COLUMN - left })
    for (const [at, amount] of amounts.entries())
      if (amount) paper.end(amount, end(at), y, { size, bold, width: COLUMN })
    paper.box(left, y - height * 0.3, right - left, 0.5, LINE)
    y -= height
  }
  for (const [title, lines, total] of groups) {
    paper.box(left, y - height * 0.3, right - left, height, PALE)
    write(title, MONTHS, true)
    for (const { nome, meses, total } of lines) {
      const amounts: string[] = []
      for (const mes of meses) amounts[placeOf(mes)] = formatAmount(mes.valor)
      amounts[13] = formatAmount(total)
      write(nome, amounts)
    }
    write(`Total de ${title.toLowerCase()}`, [...Array(13), formatAmount(total)], true)
  }
  write('Valor líquido', [...Array(13), formatAmount(liquido)], true)
  paper.proof(proof, checkAddress(site, proof))
  return paper.save()
}

/** What one agency paid in a year, for the tax office. */
export async function incomePdf(
  year: number,
  agency: string,
  values: { Nome: string; Valor: number }[],
  person: Person,
) {
  const proof = issue(
    'rendimentos',
    { cpf: person.cpf, year: String(year) },
    {
      Nome: person.name,
      Documento: `Informe de rendimentos de ${year}`,
      Orgao: agency,
      Valores: values,
    },
  )
  const paper = await startPaper({
    agency,
    title: 'Informe de rendimentos',
    about: `Ano-calendário ${year}`,
    note: `Exercício ${year + 1}`,
  })
  const { left, right } = paper
  let y = paper.facts([['Nome', person.name, 'CPF', FormatarCPF(person.cpf)]]) - 14
  paper.box(left, y - 8, right - left, 24, PALE)
  paper.text('Rendimentos e retenções', left + 8, y, { size: 9, bold: true })
  paper.end('Valor (R$)', right - 8, y, { size: 9, bold: true })
  for (const { Nome, Valor } of values) {
    y -= 27
    paper.text(Nome, left + 8, y, { size: 10.5 })
    paper.end(formatAmount(Valor), right - 8, y, { size: 10.5 })
    paper.box(left, y - 10, right - left, 0.7, LINE)
  }
  const text =
    'O 13º salário é tributado exclusivamente na fonte e consta pelo valor que resta depois da contribuição e do imposto.'
  paper.paragraph(text, left, y - 34, right - left, { size: 8.5, colour: SOFT })
  paper.proof(proof)
  return paper.save()
}
