import { accessible, attach, day, expect, next, pdf, test } from './app.ts'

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
  await page.getByLabel('Dia da doação').fill('2026-12-01')
  await page.reload()
  await expect(page.getByLabel('Dia da doação')).toHaveValue('2026-12-01')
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

test('who goes back while Next is under way is not led on', async ({ page, signIn, server }) => {
  await signIn('Marina', '/mirtal/LicencaGestanteAdotantePaternidade')
  await page.getByRole('button', { name: /Nasceu uma criança/ }).click()
  await page.getByLabel('Data do nascimento').fill(day(-10))
  await server.trouble('ActionGravarRequerimento', { mode: 'wait', ms: 1500 })
  const underWay = page.waitForRequest(/ActionGravarRequerimento/)
  await next(page).click()
  await underWay
  await page.goBack()
  await expect(page.getByText('Você tem um rascunho')).toBeVisible()
  await server.trouble('ActionGravarRequerimento')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Data do nascimento')).toHaveValue(day(-10))
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'O que aconteceu?' })).toBeVisible()
})

test('Next names the first thing that is missing and leads there, also into what is closed', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/LicencaGestanteAdotantePaternidade')
  await page.getByRole('button', { name: /Nasceu uma criança/ }).click()
  const birth = page.getByLabel('Data do nascimento')
  await page.getByText('O nascimento', { exact: true }).click()
  await expect(birth).toBeHidden()
  await next(page).focus()
  await expect(next(page)).toHaveAccessibleDescription('Para continuar, preencha: Data do nascimento.')
  await page.keyboard.press('Enter')
  await expect(birth).toBeFocused()
  await expect(birth).toHaveAccessibleDescription('Falta isto para continuar.')
  await accessible(page)
  await birth.fill(day(-10))
  await page.getByRole('switch', { name: /Cadastrar a criança/ }).click()
  await page.getByRole('button', { name: 'Para continuar, preencha: CPF da criança.' }).click()
  await expect(page.getByLabel('CPF da criança')).toBeFocused()
  await expect(page.getByLabel('CPF da criança')).toBeInViewport()
})
