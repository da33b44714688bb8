import type { Page } from '@playwright/test'
import { accessible, test as base, expect } from './modules.ts'

/** Opens one page of the widgets' own demonstration. */
const test = base.extend<{ openPage(name: string): Promise<void> }>({
  openPage: ({ page, modules }, use) =>
    use(async name => {
      await page.clock.install()
      await page.goto(`${modules}kit.html#${name}`)
      await expect(page.getByRole('tab', { name })).toHaveAttribute('aria-selected', 'true')
    }),
})

const fits = (page: Page) =>
  page.evaluate(() => document.documentElement.scrollWidth <= document.documentElement.clientWidth)

for (const name of ['Listas', 'Ações', 'Campos', 'Escolhas', 'Passos'])
  test(`${name}: accessible in both themes, and nothing overflows a small phone with large text`, async ({
    page,
    openPage,
  }) => {
    test.slow()
    await openPage(name)
    await accessible(page)
    await page.getByRole('switch', { name: 'Alto contraste' }).click()
    await accessible(page)
    await page.setViewportSize({ width: 320, height: 640 })
    expect(await fits(page)).toBe(true)
    await page.getByRole('switch', { name: 'Texto a 200%' }).click()
    expect(await fits(page)).toBe(true)
  })

test('a button is busy, keeps its width and the focus, and runs once', async ({ page, openPage }) => {
  await openPage('Ações')
  const save = page.getByRole('button', { name: 'Salvar' })
  const width = () => save.evaluate((button: HTMLElement) => button.offsetWidth)
  const before = await width()
  await page.clock.pauseAt(Date.now() + 60_000)
  await save.focus()
  await page.keyboard.press('Enter')
  await expect(save).toBeDisabled()
  await page.keyboard.press('Enter')
  await save.tap({ force: true })
  expect(await width()).toBe(before)
  await page.clock.runFor(2000)
  await expect(save).toBeEnabled()
  await expect(save).toBeFocused()
  await expect(page.getByText('Salvo 1 vezes')).toBeVisible()
})

test('a confirmation takes the focus, gives it back, and stays while it is busy', async ({
  page,
  openPage,
}) => {
  await openPage('Ações')
  const opener = page.getByRole('button', { name: 'Excluir rascunho' })
  const dialog = page.getByRole('alertdialog', { name: 'Excluir rascunho?' })
  await opener.focus()
  await page.keyboard.press('Enter')
  await expect(dialog.getByRole('button', { name: 'Cancelar' })).toBeFocused()
  await accessible(page)
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(opener).toBeFocused()
  // It goes from sight a moment before the screen hears of it.
  await expect(page.locator('dialog h2')).toHaveCount(0)

  await page.keyboard.press('Enter')
  await expect(dialog).toBeVisible()
  await page.clock.pauseAt(Date.now() + 60_000)
  await dialog.getByRole('button', { name: 'Excluir' }).tap()
  await expect(dialog.getByRole('button', { name: 'Excluir' })).toBeDisabled()
  await page.keyboard.press('Escape')
  await page.keyboard.press('Escape')
  await page.touchscreen.tap(5, 5)
  await expect(dialog).toBeVisible()
  await page.clock.runFor(2000)
  await expect(dialog).toBeHidden()
  await expect(page.getByText('Salvo 1 vezes')).toBeVisible()
  await expect(opener).toBeFocused()
})

test('a window closes on a press outside, not on one that began inside', async ({ page, openPage }) => {
  await openPage('Ações')
  // The second tap of a double tap falls outside, too.
  await page.getByRole('button', { name: 'Escrever observação' }).dblclick()
  const dialog = page.getByRole('dialog', { name: 'Observação' })
  const text = dialog.getByLabel('Texto')
  await expect(text).toBeFocused()
  await text.fill('Chego às 10 h')
  const box = (await text.boundingBox())!
  await page.mouse.move(box.x + 80, box.y + 20)
  await page.mouse.down()
  await page.mouse.move(4, 4)
  await page.mouse.up()
  await expect(dialog).toBeVisible()
  await expect(async () => {
    await page.touchscreen.tap(5, 5)
    await expect(dialog).toBeHidden({ timeout: 300 })
  }).toPass()
})

test('tabs move by arrow keys and come into view', async ({ page, openPage }) => {
  await openPage('Listas')
  await page.getByRole('tab', { name: 'Listas' }).focus()
  await page.keyboard.press('ArrowLeft')
  const last = page.getByRole('tab', { name: 'Passos' })
  await expect(last).toBeFocused()
  await expect(last).toBeInViewport({ ratio: 1 })
  await expect(page.getByRole('tabpanel', { name: 'Passos' })).toContainText('Etapa 2 de 4')
  await page.getByRole('tab', { name: 'Escolhas' }).tap()
  await expect(page.getByRole('tabpanel', { name: 'Escolhas' })).toBeVisible()
})

test('fields format what is typed and keep the caret', async ({ page, openPage }) => {
  await openPage('Campos')
  const postalCode = page.getByLabel('CEP')
  await expect(postalCode).toHaveAccessibleDescription('Só os números')
  await postalCode.pressSequentially('70000a000')
  await expect(postalCode).toHaveValue('70.000-000')
  await postalCode.press('Home')
  await postalCode.pressSequentially('123')
  await expect(postalCode).toHaveValue('12.370-000')
  await postalCode.press('Backspace')
  await postalCode.press('Backspace')
  await expect(postalCode).toHaveValue('17.000-0')

  const amount = page.getByLabel('Valor')
  await amount.pressSequentially('123456')
  await expect(amount).toHaveValue('1.234,56')
  await amount.press('Backspace')
  await expect(amount).toHaveValue('123,45')

  const days = page.getByLabel('Dias de afastamento')
  await expect(days).toHaveAccessibleDescription('Informe pelo menos 1 dia.')
  await days.pressSequentially('3,5')
  await days.blur()
  await expect(days).toHaveValue('3,5')
  await expect(days).toHaveAccessibleDescription('Informe um número inteiro.')
  await days.press('End')
  await days.press('Backspace')
  await days.blur()
  await expect(days).toHaveValue('3')
  await expect(days).toHaveAccessibleDescription('Informe pelo menos 1 dia.')
  await page.getByLabel('Justificativa').fill('a'.repeat(119))
  await expect(page.getByText('Resta 1 caractere')).toBeVisible()
})

test('a date counts once its year is whole, and within its limits', async ({ page, openPage }) => {
  await openPage('Campos')
  const day = page.getByLabel('Data de início')
  await day.focus()
  await page.keyboard.type('02022028')
  await expect(day).toHaveValue('2028-02-02')
  await expect(day).toHaveAccessibleDescription('Informe uma data até 31/12/2027.')
  await day.blur()
  await day.focus()
  await page.keyboard.type('020227')
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await expect(day).toHaveValue('2027-02-02')
  await expect(day).toHaveAccessibleDescription('')
})

test('a long list is searched without accents, by keyboard and by touch', async ({ page, openPage }) => {
  await openPage('Escolhas')
  const city = page.getByRole('combobox', { name: 'Cidade', exact: true })
  const dialog = page.getByRole('dialog', { name: 'Cidade' })
  await city.focus()
  await page.keyboard.press('Enter')
  await expect(dialog.getByLabel('Buscar em Cidade')).toBeFocused()
  await accessible(page)
  await page.keyboard.type('goias')
  await expect(dialog.getByRole('option')).toHaveText(['Águas Lindas de Goiás', 'Valparaíso de Goiás'])
  await page.keyboard.press('ArrowDown')
  await page.keyboard.press('Enter')
  await expect(city).toHaveText('Valparaíso de Goiás')
  await expect(city).toBeFocused()

  await city.tap()
  await expect(dialog.getByRole('option', { selected: true })).toBeInViewport()
  await dialog.getByLabel('Buscar em Cidade').fill('xyz')
  await expect(dialog.getByText('Nada encontrado')).toBeVisible()
  await dialog.getByLabel('Buscar em Cidade').fill('brasilia')
  await dialog.getByRole('option').tap()
  await expect(city).toHaveText('Brasília')
})

test('choices work by keyboard and touch', async ({ page, openPage }) => {
  await openPage('Escolhas')
  const state = page.getByLabel('Estado')
  await expect(state.locator('option:checked')).toHaveText('Selecione')
  await state.selectOption('Goiás')
  await expect(state.locator('option')).toHaveText(['Distrito Federal', 'Goiás'])

  const accident = page.getByRole('switch', { name: 'Afastamento por acidente' })
  await page.getByText('Afastamento por acidente').tap()
  await expect(accident).not.toBeChecked()
  await accident.press('Space')
  await expect(accident).toBeChecked()
  const refused = page.getByRole('switch', { name: 'Avisar no celular' })
  await refused.tap()
  await expect(refused).not.toBeChecked()

  const answers = page.getByRole('group', { name: 'Houve acidente de trabalho?' })
  await answers.getByLabel('Sim').press('ArrowRight')
  await expect(answers.getByLabel('Não', { exact: true })).toBeChecked()
  const unsure = answers.getByLabel('Ainda não sei')
  await unsure.check()
  await expect(unsure).toHaveAccessibleDescription('Pergunte à sua unidade.')
  await expect(page.locator('[aria-live=polite]', { hasText: 'Pergunte à sua unidade.' })).toBeVisible()
})

test('a carousel follows finger, buttons and position', async ({ page, openPage }) => {
  await openPage('Passos')
  const months = page.getByRole('region', { name: 'Meses' })
  const slide = (name: string) => months.getByRole('heading', { name })
  await expect(slide('Fevereiro')).toBeInViewport()
  await months.getByRole('button', { name: 'Anterior' }).tap()
  await expect(slide('Janeiro')).toBeInViewport()
  await expect(months.getByRole('button', { name: 'Anterior' })).toBeDisabled()
  await page.getByRole('button', { name: 'Mostrar abril' }).tap()
  await expect(slide('Abril')).toBeInViewport()
  await expect(months.getByText('4 de 4')).toBeVisible()
  await months.locator('.track').evaluate(track => track.scrollBy({ left: -track.clientWidth }))
  await expect(months.getByText('3 de 4')).toBeVisible()
})

test('stars, pages and actions are chosen by keyboard and touch', async ({ page, openPage }) => {
  await openPage('Passos')
  const stars = page.getByRole('radiogroup', { name: 'Nota do atendimento' })
  await stars.locator('label').nth(2).tap()
  await expect(stars.getByLabel('3 estrelas')).toBeChecked()
  await page.keyboard.press('ArrowRight')
  await expect(stars.getByLabel('4 estrelas')).toBeChecked()
  await expect(page.getByRole('img', { name: 'Média: 3,5 de 5' })).toBeVisible()

  await page.getByRole('button', { name: 'Próxima página' }).tap()
  await expect(page.getByText('Página 2 de 7')).toBeVisible()

  await page.getByRole('button', { name: 'Ações do telefone' }).tap()
  const sheet = page.getByRole('dialog', { name: '(61) 99999-0000' })
  await accessible(page)
  await sheet.getByRole('button', { name: 'Ligar' }).tap()
  await expect(sheet).toBeHidden()
  await expect(page.getByText('Ligando')).toBeVisible()
})

test('an accordion opens by keyboard and touch, and a slow row says that it is busy', async ({
  page,
  openPage,
}) => {
  await openPage('Listas')
  const title = page.getByRole('heading', { name: '2025' })
  const text = page.getByText('De 04/01/2025 a 02/02/2025')
  await expect(text).toBeHidden()
  await title.tap()
  await expect(text).toBeVisible()
  await page.keyboard.press('Enter')
  await expect(text).toBeHidden()

  const row = page.getByRole('button', { name: 'Abrir devagar' })
  await page.clock.pauseAt(Date.now() + 60_000)
  await row.tap()
  await row.tap()
  await page.clock.runFor(2000)
  await expect(page.getByText('Aberta 1 vezes')).toBeVisible()
})
