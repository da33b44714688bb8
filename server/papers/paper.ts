import { PDFDocument, type PDFFont, type PDFPage, PDFString, rgb, StandardFonts } from '@cantoo/pdf-lib'
import { formatProof } from '../../src/app/text/formats.ts'
import type { Proof } from './issued.ts'

const EDGE = 40
const BRAND = rgb(0.129, 0.212, 0.408)
const INK = rgb(0.08, 0.125, 0.227)
const SOFT = rgb(0.33, 0.38, 0.48)
const LINE = rgb(0.87, 0.89, 0.93)
const PALE = rgb(0.953, 0.961, 0.98)
const WHITE = rgb(1, 1, 1)
export const colours = { BRAND, INK, SOFT, LINE, PALE, WHITE }

interface Head {
  agency: string
  title: string
  /** What it is about, at the head's other end: a month, a year. */
  about: string
  note?: string
  /** The page lies on its side. */
  wide?: boolean
}

/** A page as the administration issues it: its head, then whatever it tells, and at its foot what proves that it is genuine. */
export async function startPaper({ agency, title, about, note = '', wide = false }: Head) {
  const pdf = await PDFDocument.create()
  const fonts = {
    plain: await pdf.embedFont(StandardFonts.Helvetica),
    bold: await pdf.embedFont(StandardFonts.HelveticaBold),
  }
  const [width, height] = wide ? [842, 595] : [595, 842]
  const right = width - EDGE
  pdf.setTitle(`${title} ${about}`.trim())
  pdf.setSubject(agency)
  pdf.setLanguage('pt-BR')
  let page = pdf.addPage([width, height])
  const write = writer(() => page, fonts)

  write.box(0, height - 92, width, 92, BRAND)
  write.text(agency, EDGE, height - 42, { size: 14, bold: true, colour: WHITE })
  write.text(title, EDGE, height - 64, { size: 11, colour: WHITE })
  write.end(about, right, height - 42, { size: 14, bold: true, colour: WHITE })
  write.end(note, right, height - 64, { size: 11, colour: WHITE })

  return {
    ...write,
    left: EDGE,
    right,
    top: height - 122,

    /** Goes on with an empty page; answers where the next thing may stand. */
    turn() {
      page = pdf.addPage([width, height])
      return height - EDGE - 20
    },

    /** Two facts a line, each under its name. Answers where the next thing may stand. */
    facts(lines: (readonly [name: string, value: string, otherName: string, otherValue: string])[]) {
      const other = right - 155
      let y = height - 122
      for (const [name, value, otherName, otherValue] of lines) {
        write.text(name, EDGE, y, { size: 8, colour: SOFT })
        write.text(value, EDGE, y - 13, { size: 10.5, width: other - EDGE - 20 })
        write.text(otherName, other, y, { size: 8, colour: SOFT })
        write.text(otherValue, other, y - 13, { size: 10.5, width: 155 })
        y -= 34
      }
      return y
    },

    /** What others need to check it. With an address, the last line leads there. */
    proof({ issued, number }: Proof, address?: string) {
      write.box(EDGE, 92, right - EDGE, 0.7, LINE)
      write.text('Número de autenticação', EDGE, 74, { size: 8, colour: SOFT })
      write.text(number, EDGE, 60, { size: 11, bold: true })
      write.text('Emissão', right - 155, 74, { size: 8, colour: SOFT })
      write.text(formatProof(issued), right - 155, 60, { size: 10.5 })
      const where = 'Confira este documento no aplicativo Mirtal, em Autenticação de documentos.'
      write.text(where, EDGE, 40, { size: 8, colour: address ? BRAND : SOFT })
      if (address) link(page, [EDGE, 34, EDGE + 300, 50], address)
    },

    save: () => pdf.saveAsBase64(),
  }
}

function link(page: PDFPage, rectangle: number[], address: string) {
  const { context } = page.doc
  const annotation = context.obj({
    Type: 'Annot',
    Subtype: 'Link',
    Rect: rectangle,
    Border: [0, 0, 0],
    A: { Type: 'Action', S: 'URI', URI: PDFString.of(address) },
  })
  page.node.addAnnot(context.register(annotation))
}

/** How far lines stand apart, by the size of their letters. */
export const LEADING = 1.6

interface Style {
  size: number
  bold?: boolean
  colour?: typeof INK
  /** Longer texts are cut. */
  width?: number
}
function writer(page: () => PDFPage, fonts: Record<'plain' | 'bold', PDFFont>) {
  const known = new Set(fonts.plain.getCharacterSet())
  /** What people typed may hold signs that the font lacks. */
  const printable = (text: string) =>
    [...text.replace(/\s+/g, ' ')].filter(sign => known.has(sign.codePointAt(0)!)).join('')
  const widthOf = (text: string, { bold, size }: Style) =>
    fonts[bold ? 'bold' : 'plain'].widthOfTextAtSize(text, size)
  function text(text: string, x: number, y: number, style: Style) {
    const { size, bold, colour = INK, width = 400 } = style
    let fitting = printable(text)
    while (widthOf(fitting, style) > width) fitting = `${fitting.slice(0, -2)}…`
    page().drawText(fitting, { x, y, size, font: fonts[bold ? 'bold' : 'plain'], color: colour })
  }
  /** Sentences as they break into lines. */
  function lines(content: string, width: number, style: Style) {
    const lines = ['']
    for (const word of printable(content).split(' ')) {
      const longer = `${lines.at(-1)} ${word}`.trim()
      if (!lines.at(-1) || widthOf(longer, style) <= width) lines[lines.length - 1] = longer
      else lines.push(word)
    }
    return lines
  }
  return {
    text,
    /** Ends at `x`. */
    end: (content: string, x: number, y: number, style: Style) =>
      text(content, x - widthOf(printable(content), style), y, style),
    lines,
    /** Sentences over as many lines as they need; answers where the next thing may stand. */
    paragraph(content: string, x: number, y: number, width: number, style: Style) {
      const written = lines(content, width, style)
      for (const [at, line] of written.entries())
        text(line, x, y - at * style.size * LEADING, { ...style, width: width + 1 })
      return y - written.length * style.size * LEADING
    },
    box: (x: number, y: number, width: number, height: number, color: typeof INK) =>
      page().drawRectangle({ x, y, width, height, color }),
  }
}
