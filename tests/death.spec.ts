import { accessible, attach, expect, next, test } from './app.ts'

test('a death is told with its certificate, and left half-way it goes on', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('João', '/mirtal/ComunicacaoFalecimento')
  await accessible(page)
  await page.getByRole('button', { name: 'Comunicar falecimento' }).click()
  const field = page.getByLabel('CPF do servidor que faleceu')
  await field.fill(await server.cpfOf('João'))
  await next(page).click()
  await expect(page.getByText('Informe o CPF de quem faleceu')).toBeVisible()
  await accessible(page)
  await field.fill(await server.cpfOf('Antônio'))
  await next(page).click()

  await expect(page.getByText('Antônio Carlos Siqueira')).toBeVisible()
  await page.getByLabel('CPF da pessoa').fill(await server.cpfOf('Helena'))
  await page.getByRole('button', { name: 'Verificar' }).click()
  await expect(page.getByText('Consta como dependente: Cônjuge.')).toBeVisible()
  await page.getByLabel('Data do falecimento').fill('2026-01-05')
  await page.getByLabel('Cartório').fill('1º Ofício')
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Cartório')).toHaveValue('1º Ofício')
  await page.getByLabel('Número da certidão').fill('123')
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await attach(page, 'Certidão de Óbito')
  await next(page).click()
  await expect(page.getByText('05/01/2026')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
})
