import type { Page } from '@playwright/test'
import { expect, test } from './app.ts'

const next = (page: Page) => page.getByRole('button', { name: 'Avançar' })
const pdf = { name: 'certidao.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.7') }
test('a way through another wizard, and a reload, find the step again', async ({ page, signIn, server }) => {
  const { people } = await (await fetch(`${server.url}/local`)).json()
  const cpf = (name: string) => people.find((person: { name: string }) => person.name.startsWith(name)).cpf
  await signIn('Paulo', '/mirtal/ComunicacaoFalecimento')
  await page.getByRole('button', { name: 'Comunicar falecimento' }).click()
  await page.getByLabel('CPF do servidor que faleceu').fill(cpf('Antônio'))
  await next(page).click()
  await page.getByLabel('Data do falecimento').fill('2026-01-05')
  await page.getByLabel('Cartório').fill('1º Ofício')
  await page.getByLabel('Número da certidão').fill('123')
  await next(page).click()
  await page.getByRole('button', { name: 'Anexar Certidão de Óbito' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(pdf)
  await expect(next(page)).toBeEnabled()
  // Another wizard, which begins clean, and takes the one slot on the device.
  await page.goto('/mirtal/InformarAfastamentoP1')
  await expect(page.getByLabel('Motivo do afastamento')).toBeVisible()
  await page.evaluate(() => {
    sessionStorage.removeItem('mirtal.JsonRequerimento')
    localStorage.removeItem('mirtal.JsonRequerimento')
  })
  await page.goBack()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await expect(page.getByText('certidao.pdf')).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Cartório')).toHaveValue('1º Ofício')
})
