import type { Page } from '@playwright/test'
import { accessible, attach, expect, next, test } from './app.ts'

/** Chooses from a list that opens in a window of its own. */
async function choose(page: Page, field: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: field, exact: true }).click()
  await page.getByRole('option', { name: option }).click()
}
async function send(page: Page) {
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
}

test('a new bank account shows once it is granted, and what was left goes on', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/Home')
  await page.getByRole('link', { name: 'Dados Bancários', exact: true }).click()
  await expect(page.getByText('901 – Banco do Planalto')).toBeVisible()
  await next(page).click()
  await expect(page.getByRole('status')).toContainText('Escolha a conta que você quer mudar.')
  await page.getByRole('button', { name: 'Trocar: Conta do pagamento' }).click()
  await choose(page, 'Banco', /Horizonte/)
  await choose(page, 'Agência', /Asa Sul/)
  await page.getByLabel('Conta com o dígito').fill('12345x')
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('12345-X')
  await accessible(page)

  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('link', { name: 'Dados Bancários', exact: true }).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('12345-X')
  await next(page).click()
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Comprovante da conta do pagamento')
  await next(page).click()
  await expect(page.getByText('904 – Banco Horizonte')).toBeVisible()
  await accessible(page)
  await send(page)
  // Back leads over all steps to where it began.
  await page.getByRole('button', { name: 'Voltar', exact: true }).click()
  await expect(page).toHaveURL(/Home$/)

  await server.post('/local/today', { date: '2030-01-07' })
  await page.getByRole('link', { name: 'Dados Bancários', exact: true }).click()
  await expect(page.getByText('12345-X')).toBeVisible()
})
