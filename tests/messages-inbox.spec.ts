import type { Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'

const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name })
const NEWEST = '/mirtal/MensagemDetalhe?IdMensagem=48245'

test('a message shows its text, links and attachments, and is printed whole', async ({
  page,
  server,
  signIn,
}) => {
  await page.addInitScript(() => {
    // The browser's own window for printing would stand over the page.
    if (parent !== window)
      window.print = () => {
        ;(parent as typeof window & { printed: string }).printed =
          `${document.title}: ${document.body.textContent}`
      }
  })
  await signIn('Marina', NEWEST)
  await expect(heading(page, 'Informe de rendimentos')).toBeVisible()
  await expect(page.getByRole('cell', { name: '15/01' })).toBeVisible()
  await accessible(page)

  const outside = page.waitForEvent('popup')
  await page.getByRole('link', { name: 'contracheques do ano' }).click()
  const other = await outside
  await expect(other).toHaveURL(/\/mirtal\/ContrachequeLista$/)
  await other.close()

  const file = page.waitForEvent('download')
  await page.getByRole('button', { name: /Calendário da declaração/ }).click()
  expect((await file).suggestedFilename()).toBe('Calendariodadeclaracao.pdf')
  await server.trouble('ActionGetAnexo', { mode: 'fail', text: 'O arquivo não foi encontrado.', times: 1 })
  await page.getByRole('button', { name: /Calendário da declaração/ }).click()
  await expect(page.getByText('O arquivo não foi encontrado.')).toBeVisible()

  await page.getByRole('button', { name: 'Imprimir' }).click()
  await expect
    .poll(() => page.evaluate(() => (window as typeof window & { printed: string }).printed))
    .toMatch(/^Mensagem: *Informe de rendimentos.*Coordenação de Pagamento.*15\/01/s)
})
