import { PDFDocument, type PDFFont, type PDFPage, rgb, StandardFonts } from 'pdf-lib'
import { formatAmount } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { longName, totals } from '../../../src/areas/pay/payslip.ts'
import type { ContrachequeResponseRec } from '../../../src/records/people/payslip.ts'
import type { Link, Person } from '../../people/people.ts'
import type { Proof } from './issued.ts'
import { positionAt } from './payroll.ts'

const [WIDTH, HEIGHT, EDGE] = [595, 842, 40]
const RIGHT = WIDTH - EDGE
const BRAND = rgb(0.129, 0.212, 0.408)
const INK = rgb(0.08, 0.125, 0.227)
const SOFT = rgb(0.33, 0.38, 0.48)
const LINE = rgb(0.87, 0.89, 0.93)
const PALE = rgb(0.953, 0.961, 0.98)
const WHITE = rgb(1, 1, 1)

/** A payslip on paper: who is paid, every line, the sums, and what proves that it is genuine. */
export async function payslipPdf(
  payslip: ContrachequeResponseRec,
  person: Person,
  link: Link,
  { issued, number }: Proof,
) {
  const pdf = await PDFDocument.create()
  const fonts = {
    plain: await pdf.embedFont(StandardFonts.Helvetica),
    bold: await pdf.embedFont(StandardFonts.HelveticaBold),
  }
  const month = longName(payslip)
  pdf.setTitle(`Contracheque de ${month}`)
  pdf.setSubject(link.agency.name)
  pdf.setLanguage('pt-BR')
  const write = writer(pdf.addPage([WIDTH, HEIGHT]), fonts)

  write.box(0, HEIGHT - 92, WIDTH, 92, BRAND)
  write.text(link.agency.name, EDGE, HEIGHT - 42, { size: 14, bold: true, colour: WHITE })
  write.text('Contracheque', EDGE, HEIGHT - 64, { size: 11, colour: WHITE })
  write.end(month.charAt(0).toUpperCase() + month.slice(1), RIGHT, HEIGHT - 42, {
    size: 14,
    bold: true,
    colour: WHITE,
  })
  const kind = payslip.Previa ? 'Prévia: os valores podem mudar' : payslip.TipoFolha
  write.end(kind, RIGHT, HEIGHT - 64, { size: 11, colour: WHITE })

  const { Classe, Padrao } = positionAt(link, payslip.Ano, payslip.Mes)
  const facts = [
    ['Nome', person.name, 'CPF', FormatarCPF(person.cpf)],
    [
      link.status === 'Pensionista' ? 'Benefício' : 'Cargo',
      link.post,
      'Matrícula',
      link.registration.slice(5),
    ],
    ['Unidade', link.unit.name, 'Classe e padrão', Classe ? `${Classe} ${Padrao}` : 'Não se aplica'],
    ['Função', link.role || 'Sem função', 'Situação', link.status],
  ] as const
  let y = HEIGHT - 122
  for (const [name, value, otherName, otherValue] of facts) {
    write.text(name, EDGE, y, { size: 8, colour: SOFT })
    write.text(value, EDGE, y - 13, { size: 10.5, width: 340 })
    write.text(otherName, 400, y, { size: 8, colour: SOFT })
    write.text(otherValue, 400, y - 13, { size: 10.5 })
    y -= 34
  }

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
  for (const { Nome, Tipo, Valor, at } of lines) {
    y -= 23
    write.text(Nome, EDGE + 8, y, { size: 10, width: 210 })
    write.text(Tipo, 262, y, { size: 8, colour: SOFT })
    write.end(formatAmount(Valor), at, y, { size: 10 })
    write.box(EDGE, y - 8, RIGHT - EDGE, 0.7, LINE)
  }

  const { rendimentos, descontos, liquido } = totals(payslip)
  y -= 26
  write.text('Total', EDGE + 8, y, { size: 10, bold: true })
  write.end(formatAmount(rendimentos), earned, y, { size: 10, bold: true })
  write.end(formatAmount(descontos), deducted, y, { size: 10, bold: true })
  y -= 60
  write.box(EDGE, y, RIGHT - EDGE, 36, BRAND)
  write.text('Valor líquido', EDGE + 12, y + 13, { size: 12, colour: WHITE })
  write.end(`R$ ${formatAmount(liquido)}`, deducted - 4, y + 12, { size: 15, bold: true, colour: WHITE })

  const [date, time] = issued.split('T')
  write.box(EDGE, 92, RIGHT - EDGE, 0.7, LINE)
  write.text('Número de autenticação', EDGE, 74, { size: 8, colour: SOFT })
  write.text(number, EDGE, 60, { size: 11, bold: true })
  write.text('Emissão', 400, 74, { size: 8, colour: SOFT })
  write.text(`${date!.split('-').reverse().join('/')} às ${time}`, 400, 60, { size: 10.5 })
  write.text('Confira este documento no aplicativo Mirtal, em Autenticação de documentos.', EDGE, 40, {
    size: 8,
    colour: SOFT,
  })
  return pdf.saveAsBase64()
}

interface Style {
  size: number
  bold?: boolean
  colour?: typeof INK
  /** Longer texts are cut. */
  width?: number
}
function writer(page: PDFPage, fonts: Record<'plain' | 'bold', PDFFont>) {
  function text(text: string, x: number, y: number, { size, bold, colour = INK, width = 400 }: Style) {
    const font = fonts[bold ? 'bold' : 'plain']
    let fitting = text
    while (font.widthOfTextAtSize(fitting, size) > width) fitting = `${fitting.slice(0, -2)}…`
    page.drawText(fitting, { x, y, size, font, color: colour })
  }
  return {
    text,
    /** Ends at `x`. */
    end: (content: string, x: number, y: number, style: Style) =>
      text(
        content,
        x - fonts[style.bold ? 'bold' : 'plain'].widthOfTextAtSize(content, style.size),
        y,
        style,
      ),
    box: (x: number, y: number, width: number, height: number, color: typeof INK) =>
      page.drawRectangle({ x, y, width, height, color }),
  }
}
