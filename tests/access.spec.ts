import { expect, next, pdf, test } from './app.ts'

test('whoever sees nothing hears where a form has gone on, and what is wrong', async ({ page, signIn }) => {
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await page.getByRole('button', { name: 'Incluir atestados' }).press('Enter')
  const step = (name: string) => page.getByRole('heading', { name, exact: true })
  await expect(step('Foto do atestado')).toBeFocused()
  await expect(step('Foto do atestado')).toHaveAccessibleDescription('Etapa 1 de 4')

  // The button that was pressed makes way for the file.
  await page.getByRole('button', { name: 'Incluir foto ou arquivo' }).press('Enter')
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).press('Enter')
  await (await chooser).setFiles(pdf)
  await expect(page.getByRole('button', { name: 'Baixar PDF' })).toBeFocused()

  await next(page).press('Enter')
  await expect(step('Dados do atestado')).toBeFocused()
  await page.getByLabel('Código da doença (CID)').fill('J99')
  await expect(page.locator('[aria-live=polite]', { hasText: 'Código não encontrado' })).toBeVisible()
  await page.getByLabel('Código da doença (CID)').fill('J11')
  await expect(page.getByRole('status').filter({ hasText: 'Código encontrado' })).toBeAttached()
})

test('the filter of a team opens by keyboard, and its first field comes next', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/AreaServidor')
  await page.locator('summary', { hasText: 'Filtrar' }).press('Enter')
  await page.keyboard.press('Tab')
  await expect(page.getByLabel('Nome')).toBeFocused()
})

test('whoever sends a form too early is led to the first field that is wrong', async ({
  page,
  server,
  signIn,
}) => {
  await server.post('/local/today', { date: '2027-03-10T12:00' })
  await signIn('Paulo', '/mirtal/OcorrenciaFrequencia?Data=2027-03-09&Horas=01:15')
  await page.getByRole('button', { name: 'Informar ocorrência' }).press('Enter')
  const first = page.getByLabel('Ocorrência', { exact: true })
  await expect(first).toBeFocused()
  await expect(first).toHaveAccessibleDescription('Escolha a ocorrência.')
  await server.post('/local/today', { date: '' })
})
