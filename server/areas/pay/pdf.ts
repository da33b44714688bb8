import { atStart, formatAmount } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { longName } from '../../../src/app/text/payslips.ts'
import { totals } from '../../../src/areas/pay/payslip.ts'
import { issue, paid } from '../../papers/issued.ts'
import { colours, startPaper } from '../../papers/paper.ts'
import type { Link, Person } from '../../people/people.ts'
import type { Payslip } from './closed.ts'

const { BRAND, SOFT, LINE, PALE, WHITE } = colours

/** How high a line is where there is room, and where the last one stands at the lowest. */
const [ROW, FOOT] = [23, 190]

/** A payslip on paper: who is paid, every line, the sums, and what proves that it is genuine. */
export async function payslipPdf(payslip: Payslip, person: Person, link: Link) {
  const sums = totals(payslip)
  const { rendimentos, descontos, liquido } = sums
  const month = longName(payslip)
  const proof = issue(
    'contracheque',
    { cpf: person.cpf, year: String(payslip.Ano), month: String(payslip.Mes) },
    {
      Nome: person.name,
      Documento: `Contracheque de ${month}${payslip.Previa ? ' (prévia)' : ''}`,
      Orgao: link.agency.name,
      Valores: paid(sums),
    },
  )
  const write = await startPaper({
    agency: link.agency.name,
    title: 'Contracheque',
    about: atStart(month),
    note: payslip.Previa ? 'Prévia: os valores podem mudar' : payslip.TipoFolha,
  })
  const [EDGE, RIGHT] = [write.left, write.right]

  const { Unidade, Cargo, Funcao, Classe, Padrao } = payslip
  let y = write.facts([
    ['Nome', person.name, 'CPF', FormatarCPF(person.cpf)],
    [link.status === 'Pensionista' ? 'Benefício' : 'Cargo', Cargo, 'Matrícula', link.registration.slice(5)],
    ['Unidade', Unidade, 'Classe e padrão', Classe ? `${Classe} ${Padrao}` : 'Não se aplica'],
    ['Função', Funcao || 'Sem função', 'Situação', link.status],
  ])

  const [earned, deducted] = [440, RIGHT - 8]
  y -= 14
  write.box(EDGE, y - 8, RIGHT - EDGE, 24, PALE)
  write.text('Rubrica', EDGE + 8, y, { size: 9, bold: true })
  write.end('Rendimentos (R$)', earned, y, { size: 9, bold: true })
  write.end('Descontos (R$)', deducted, y, { size: 9, bold: true })
  const lines = [
    ...payslip.Rendimentos.map(line => ({ ...line, at: earned })),
    ...payslip.Descontos.map(line => ({ ...line, at: deducted })),
  ]
  // However much a month brings, the sums and the proof have their room below it.
  const height = Math.min(ROW, (y - ROW - FOOT) / Math.max(1, lines.length - 1))
  const size = Math.min(10, height * 0.66)
  y -= ROW - height
  for (const { Nome, Tipo, Valor, at } of lines) {
    y -= height
    write.text(Nome, EDGE + 8, y, { size, width: 210 })
    write.text(Tipo, 262, y, { size: size * 0.8, colour: SOFT })
    write.end(formatAmount(Valor), at, y, { size })
    write.box(EDGE, y - height / 3, RIGHT - EDGE, 0.7, LINE)
  }

  y -= 26
  write.text('Total', EDGE + 8, y, { size: 10, bold: true })
  write.end(formatAmount(rendimentos), earned, y, { size: 10, bold: true })
  write.end(formatAmount(descontos), deducted, y, { size: 10, bold: true })
  y -= 60
  write.box(EDGE, y, RIGHT - EDGE, 36, BRAND)
  write.text('Valor líquido', EDGE + 12, y + 13, { size: 12, colour: WHITE })
  write.end(`R$ ${formatAmount(liquido)}`, deducted - 4, y + 12, { size: 15, bold: true, colour: WHITE })

  write.proof(proof)
  return write.save()
}
