import { PDFDocument, StandardFonts } from '@cantoo/pdf-lib'
import { refuse } from '../runtime/answer.ts'

const A4: [number, number] = [595.28, 841.89]
const MARGIN = 24

/**
 * One page with a picture as large as it fits, upright or lying as the picture is. A JPEG goes into it as it came; a PNG would
 * have to be unpacked, which takes everybody's time, and a damaged one for ever.
 */
export async function pictureToPdf(buffer: Buffer) {
  const pdf = await PDFDocument.create()
  // A small buffer is a part of a larger one, of which the library would read the start.
  const bytes = Uint8Array.from(buffer)
  const picture = await pdf.embedJpg(bytes).catch(() => refuse('Não foi possível ler a imagem.'))
  const page = pdf.addPage(picture.width > picture.height ? [A4[1], A4[0]] : A4)
  const { width, height } = picture.scaleToFit(page.getWidth() - 2 * MARGIN, page.getHeight() - 2 * MARGIN)
  page.drawImage(picture, {
    x: (page.getWidth() - width) / 2,
    y: (page.getHeight() - height) / 2,
    width,
    height,
  })
  return pdf.save()
}

/** A page of plain text under a title. */
export async function sheet(title: string, lines: string[]) {
  const pdf = await PDFDocument.create()
  const page = pdf.addPage(A4)
  const [bold, plain] = [
    await pdf.embedFont(StandardFonts.HelveticaBold),
    await pdf.embedFont(StandardFonts.Helvetica),
  ]
  page.drawText(title, { x: 56, y: 760, size: 18, font: bold })
  page.drawText(lines.join('\n'), { x: 56, y: 724, size: 11, font: plain, lineHeight: 18 })
  return pdf.save()
}
