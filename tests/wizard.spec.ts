import { attach, expect, next, pdf, test } from './app.ts'

test('a way through another wizard, and a reload, find the step again', async ({ page, signIn, server }) => {
  await signIn('Paulo', '/mirtal/ComunicacaoFalecimento')
  await page.getByRole('button', { name: 'Comunicar falecimento' }).click()
  await page.getByLabel('CPF do servidor que faleceu').fill(await server.cpfOf('Antônio'))
  await next(page).click()
  await page.getByLabel('Data do falecimento').fill('2026-01-05')
  await page.getByLabel('Cartório').fill('1º Ofício')
  await page.getByLabel('Número da certidão').fill('123')
  await next(page).click()
  await attach(page, 'Certidão de Óbito')
  await expect(next(page)).toBeEnabled()
  // Another wizard, which begins clean, and takes the one slot on the device.
  await page.goto('/mirtal/InformarAfastamentoP1')
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Primeiro dia').fill('2026-12-01')
  await page.reload()
  await expect(page.getByLabel('Primeiro dia')).toHaveValue('2026-12-01')
  await page.evaluate(() => {
    sessionStorage.removeItem('mirtal.JsonRequerimento')
    localStorage.removeItem('mirtal.JsonRequerimento')
  })
  await page.goBack()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await expect(page.getByText(pdf.name)).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Cartório')).toHaveValue('1º Ofício')
})
