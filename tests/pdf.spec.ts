import { PDFDocument, StandardFonts } from '@cantoo/pdf-lib'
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

test('a document that is none says so, and one that can’t be drawn over a bad network', async ({
  page,
  show,
}) => {
  const problem = page.getByRole('heading', { name: 'Não foi possível mostrar o documento' })
  await show('/src/app/documents/Common.PdfPreview.vue', { Base64: 'bmFkYQ==', FileName: 'nada.pdf' })
  await expect(problem).toBeVisible()
  const properties = { Base64: await document('Comprovante'), FileName: 'a.pdf' }
  await page.route(/worker_file/, route => route.abort())
  await show('/src/app/documents/Common.PdfPreview.vue', properties)
  await expect(problem).toBeVisible()
  await page.unroute(/worker_file/)
  await show('/src/app/documents/Common.PdfPreview.vue', properties)
  await expect(page.locator('canvas')).toBeVisible()
})

test('whoever leaves while a document opens or is drawn hears nothing of it', async ({ page, show }) => {
  const faults: string[] = []
  page.on('pageerror', ({ message }) => faults.push(message))
  const properties = { Base64: await document('Comprovante'), FileName: 'a.pdf' }
  for (const step of ['.page', '.skeleton']) {
    await show('/src/app/documents/Common.PdfPreview.vue', properties)
    await page.evaluate(
      async ([step, Base64]) => {
        const { leave } = globalThis as unknown as { leave(): void }
        while (!window.document.querySelector(step)) await new Promise(requestAnimationFrame)
        // Its drawing has begun by then, and isn't there yet.
        if (step === '.page') await new Promise(requestAnimationFrame)
        leave()
        // One worker opens all documents, one after the other.
        await (await import('/src/app/documents/pdf.ts' as string)).openPdf(Base64)
        await new Promise(resolve => setTimeout(resolve, 100))
      },
      [step, properties.Base64] as const,
    )
  }
  expect(faults).toEqual([])
})
