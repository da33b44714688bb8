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
  await expect(page.getByLabel('Nome')).toBeVisible()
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

test('whoever sees nothing hears what a loan costs before they accept it', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContratosPendenteAnuencia')
  await page.getByRole('link', { name: '60 parcelas de R$ 412,60' }).press('Enter')
  await expect(page.getByRole('main')).toMatchAriaSnapshot(`
    - definition: Total a pagar R$ 24.756,00
  `)
  await page.getByRole('button', { name: 'Aceitar' }).press('Enter')
  const question = page.getByRole('alertdialog', { name: 'Aceitar este contrato?' })
  await expect(question).toHaveAccessibleDescription(/descontar do seu pagamento 60 parcelas de R\$\s412,60/)
})

test('a payslip is read line by line, and Back leads to the row that was opened', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  const month = page.getByRole('button', { name: 'Novembro' }).first()
  await month.press('Enter')
  await expect(page.getByRole('heading', { name: 'Contracheque', exact: true })).toBeFocused()
  await expect(page.getByRole('main')).toMatchAriaSnapshot(`
    - definition: /^Vencimento básico \\d\\.\\d{3},\\d{2}$/
  `)
  await page.getByRole('button', { name: 'Voltar' }).press('Enter')
  await expect(month).toBeFocused()
})

test('by keyboard, each screen begins two keys before its content, and the focus stays in sight', async ({
  page,
  signIn,
}) => {
  await page.setViewportSize({ width: 1280, height: 500 })
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await page.getByRole('button', { name: 'Incluir atestados' }).press('Enter')
  const include = page.getByRole('button', { name: 'Incluir foto ou arquivo' })
  await include.press('Enter')
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).press('Enter')
  // So high that all under it leaves the window.
  const buffer = Buffer.from(await page.screenshot())
  await (await chooser).setFiles({ name: 'atestado.png', mimeType: 'image/png', buffer })
  const other = page.getByRole('button', { name: 'Trocar arquivo' })
  await expect(other).toBeFocused()
  await expect(other).toBeInViewport({ ratio: 1 })

  await page.getByRole('link', { name: 'Mensagens' }).press('Enter')
  await expect(page.getByRole('heading', { name: 'Mensagens', level: 1 })).toBeFocused()
  await expect(page.getByRole('tab', { name: 'Mensagens' })).toBeVisible()
  await page.keyboard.press('Tab')
  await expect(page.getByRole('button', { name: 'Ir para o conteúdo' })).toBeFocused()
  await page.keyboard.press('Enter')
  await page.keyboard.press('Tab')
  await expect(page.getByRole('tab', { name: 'Mensagens' })).toBeFocused()
})

test('by keyboard, a link is chosen by Enter alone, and the focus stays at the list', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/FeriasServidor')
  const links = page.getByLabel('Trocar de vínculo')
  const [own, other] = ['170001234567', '262712098341']
  await links.press('ArrowDown')
  await expect(links).toHaveValue(other)
  await page.waitForTimeout(500)
  await expect(page.getByRole('status').filter({ hasText: 'Vínculo em uso' })).toHaveCount(0)
  await links.press('Escape')
  await expect(links).toHaveValue(own)
  await links.press('ArrowDown')
  await links.press('Enter')
  await expect(page.getByRole('status').filter({ hasText: 'Vínculo em uso: UFP 2098341' })).toBeAttached()
  await expect(links).toBeFocused()
  await expect(links).toHaveValue(other)
})
