import { accessible, comfort, expect, test } from './app.ts'

test('what waits for a leader shows on the home and in the menu, until it is done', async ({
  page,
  server,
  signIn,
}) => {
  comfort()
  // From May on, nothing waits for her until the new year.
  await server.post('/local/reset', { date: '2027-01-13' })
  await signIn('Marina')
  const atHome = page.getByRole('link', { name: 'Gestão da equipe' })
  await expect(atHome).toHaveAccessibleName(/, \d aguardando você$/)
  // A validation waits, too.
  const left = Number((await atHome.getAttribute('aria-label'))!.match(/\d/)) - 1
  await accessible(page)

  await atHome.click()
  await expect(page.getByRole('heading', { name: 'Um pedido de férias' })).toBeVisible()
  await page.getByRole('button', { name: 'Homologar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Homologar' }).click()
  await expect(page.getByRole('heading', { name: 'Um pedido de férias' })).toBeHidden()
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await expect(
    menu.getByRole('link', { name: new RegExp(`^Gestão da equipe ?${left} aguardando você$`) }),
  ).toBeVisible()
  await page.keyboard.press('Escape')

  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(atHome).toHaveAccessibleName(`Gestão da equipe, ${left} aguardando você`)
})

test('among all services, what waits takes little room', async ({ page, signIn }) => {
  comfort()
  await signIn('Marina', '/mirtal/TodosAutoServico')
  const main = page.getByRole('main')
  const waiting = main.locator('section', { has: page.getByRole('heading', { name: 'Aguardando você' }) })
  await expect(waiting.getByRole('button')).toHaveCount(4)
  await waiting.getByRole('button', { name: /^Mostrar mais \d/ }).click()
  await expect(waiting.getByRole('button', { name: 'Mostrar menos', expanded: true })).toBeVisible()
  await accessible(page)
})

test('among all services, a search knows the words of the menu', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/TodosAutoServico')
  const main = page.getByRole('main')
  await expect(main.getByRole('button', { name: 'Contracheques', exact: true }).first()).toBeVisible()
  await accessible(page)
  await main.getByLabel('Buscar serviço').fill('holerite')
  await expect(main.getByRole('button', { name: 'Contracheques', exact: true })).toBeVisible()
  await expect(main.getByRole('button', { name: /^Férias/ })).toBeHidden()
  await main.getByLabel('Buscar serviço').fill('xyz')
  await expect(main.getByText('Nenhum serviço com esse nome.')).toBeVisible()
})
