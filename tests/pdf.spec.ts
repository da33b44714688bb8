import { PDFDocument, StandardFonts } from 'pdf-lib'
import { accessible, expect, test } from './modules.ts'

async function document(...texts: string[]) {
  const pdf = await PDFDocument.create()
  const font = await pdf.embedFont(StandardFonts.Helvetica)
  for (const text of texts) pdf.addPage().drawText(text, { x: 60, y: 700, font, size: 30 })
  return (await pdf.saveAsBase64()).replace(/.{76}/g, '$&\n')
}

test('a PDF is drawn, grows and shrinks by tenths, and can be kept', async ({ page, show }) => {
  await show('/src/app/documents/Common.PdfPreview.vue', {
    Base64: await document('Comprovante', 'Segunda folha'),
    FileName: 'Comprovante de férias.pdf',
  })
  await expect(page.locator('canvas').first()).toBeVisible()
  await expect(page.getByText('Segunda folha')).toBeAttached()
  await accessible(page)

  const size = async () => Number.parseInt(await page.getByLabel('Tamanho').innerText(), 10)
  const first = await size()
  // While a page is drawn anew it has no width.
  const width = async () => (await page.locator('canvas').first().boundingBox())?.width ?? 0
  const before = await width()
  for (const [button, expected] of [
    ['Aumentar', 10],
    ['Aumentar', 20],
    ['Aumentar', 30],
    ['Diminuir', 20],
  ] as const) {
    await page.getByRole('button', { name: button }).click()
    expect(await size()).toBe(first + expected)
  }
  await expect
    .poll(async () => Math.round(((await width()) / before) * 10))
    .toBe(Math.round(((first + 20) / first) * 10))
  for (let times = 0; times < 12; times++) await page.getByRole('button', { name: 'Diminuir' }).click()
  expect(await size()).toBeGreaterThan(0)

  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Baixar PDF' }).click()
  expect((await download).suggestedFilename()).toBe('Comprovantedeferias.pdf')
})

test('a document that is none says so', async ({ page, show }) => {
  await show('/src/app/documents/Common.PdfPreview.vue', { Base64: 'bmFkYQ==', FileName: 'nada.pdf' })
  await expect(page.getByRole('heading', { name: 'Não foi possível mostrar o documento' })).toBeVisible()
})
