import type { Page } from '@playwright/test'
import { accessible, beside, expect, openTab, press, storeSession, test } from './app.ts'

const services = (page: Page) =>
  page
    .locator('section', { has: page.getByRole('heading', { name: 'Serviços', exact: true }) })
    .getByRole('listitem')
const home = async (page: Page) => {
  await press(page, 'Voltar para a tela inicial')
  await expect(page).toHaveURL('/mirtal/Home')
}

test('the home has what the person put there, in their order, in every browser', async ({
  page,
  server,
  browser,
  signIn,
}) => {
  await signIn('Marina')
  await expect(services(page).filter({ hasText: 'Férias' })).toBeVisible()
  // A number above a name tells what waits there.
  const before = (await services(page).allInnerTexts()).map(text => text.split('\n').at(-1)!)
  await page.getByRole('link', { name: 'Personalizar' }).click()
  for (let place = before.indexOf('Férias'); place > 0; place--) await press(page, 'Subir Férias')
  await expect(page.getByRole('button', { name: 'Descer Férias' })).toBeFocused()
  await press(page, 'Retirar Afastamentos')
  await press(page, 'Incluir Contatos')
  await accessible(page)
  // What the server refuses is taken back.
  await server.trouble('GravarPersonalizacao', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await press(page, 'Retirar Férias')
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Retirar Férias' })).toBeVisible()

  const others = before.filter(name => !['Férias', 'Afastamentos', 'Ver todos'].includes(name))
  const own = ['Férias', ...others, 'Contatos', 'Ver todos'].map(name => new RegExp(`${name}$`))
  await page.route('**/ScreenDataSetGetAutoatendimentoes', () => {})
  await home(page)
  await expect(services(page)).toHaveText(own)
  await page.unroute('**/ScreenDataSetGetAutoatendimentoes')

  const other = await (await browser.newContext({ locale: 'pt-BR' })).newPage()
  await other.goto(`${server.url}/error.html`)
  await storeSession(other, server, 'Marina')
  await other.goto(`${server.url}/mirtal/Home`)
  await expect(services(other)).toHaveText(own)
  // Two browsers show the same list: what one takes off, the other doesn't bring back.
  await page.getByRole('link', { name: 'Personalizar' }).click()
  await expect(page.getByRole('button', { name: 'Retirar Contatos' })).toBeVisible()
  await other.goto(`${server.url}/mirtal/PersonalizarHome`)
  await press(other, 'Retirar Contatos')
  await expect(other.getByRole('button', { name: 'Incluir Contatos' })).toBeVisible()
  await press(page, 'Descer Férias')
  await press(page, 'Subir Férias')
  await home(page)
  await other.goto(`${server.url}/mirtal/Home`)
  await expect(services(other)).toHaveText(own.filter(name => !name.test('Contatos')))
  // The other link has the same, as far as it can.
  await other.getByRole('main').getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(services(other).first()).toHaveText('Férias')
  await other.context().close()

  await page.goto('/mirtal/TodosAutoServico')
  for (const name of ['Férias', 'Afastamentos'])
    await expect(page.getByRole('button', { name, exact: true })).toBeVisible()
})

test('changes arrive, and show, also where the person goes on before the server has them', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/PersonalizarHome')
  await server.trouble('GravarPersonalizacao', { mode: 'wait', ms: 700 })
  for (const name of ['Férias', 'Afastamentos', 'Contracheques']) await press(page, `Retirar ${name}`)
  const shown = await page.getByRole('button', { name: /^Retirar / }).count()
  await page.getByRole('tab', { name: 'Solicitações' }).click()
  const last = page.waitForResponse(
    answer =>
      answer.url().includes('GravarPersonalizacao') &&
      /solicitacoes":true/i.test(answer.request().postData() ?? ''),
  )
  await press(page, 'Retirar Informar afastamento')
  await home(page)
  await expect(services(page)).toHaveCount(shown + 1)
  await expect(services(page).filter({ hasText: /Férias|Afastamentos|Contracheque/ })).toHaveCount(0)
  await last
  await page.reload({ waitUntil: 'networkidle' })
  await expect(services(page)).toHaveCount(shown + 1)
  await expect(page.getByRole('link', { name: 'Informar afastamento' })).toHaveCount(0)
})

test('services move by dragging, by mouse and by finger', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/PersonalizarHome')
  const rows = page.getByRole('tabpanel').locator('ol > li')
  const names = () => rows.allInnerTexts()
  await expect(rows.first()).toBeVisible()
  const [first = '', second = '', third = '', ...rest] = await names()
  const saved = page.waitForResponse(/GravarPersonalizacao/)
  const handle = async (at: number) => (await rows.nth(at).locator('.handle').boundingBox())!
  const [from, to] = [await handle(0), await handle(2)]
  await page.mouse.move(from.x + 10, from.y + 10)
  await page.mouse.down()
  await page.mouse.move(to.x + 10, to.y + 20, { steps: 5 })
  await page.mouse.up()
  await expect.poll(names).toEqual([second, third, first, ...rest])
  await saved

  const finger = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: from.x + 10, y }] : [] })
  await touch('touchStart', to.y + 10)
  for (const part of [0.3, 0.6, 1]) await touch('touchMove', to.y + (from.y - to.y) * part)
  await touch('touchEnd')
  await expect.poll(names).toEqual([first, second, third, ...rest])
})

test('kinds of request can be taken off, but not those that always stay', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/PersonalizarHome')
  await page.getByRole('tab', { name: 'Solicitações' }).click()
  await expect(page.getByText('Dados bancários')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Retirar Dados bancários' })).toHaveCount(0)
  await press(page, 'Retirar Informar afastamento')
  await home(page)
  await expect(page.getByRole('link', { name: 'Dados bancários' })).toBeVisible()
  await expect(page.getByRole('link', { name: 'Informar afastamento' })).toHaveCount(0)
})

test('the app greets as people wish, and a new device starts with their choice on what they earn', async ({
  page,
  server,
  browser,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/PersonalizarHome')
  await page.getByRole('tab', { name: 'Você' }).click()
  const name = page.getByLabel('Que nome aparece na tela inicial?')
  const tab = await openTab(page, '/mirtal/PersonalizarHome')
  await tab.getByRole('tab', { name: 'Você' }).click()
  const ownSwitch = tab.getByRole('switch', { name: 'Mostrar o valor do contracheque' })
  await ownSwitch.waitFor()
  await name.fill('Má <b>')
  await press(page, 'Salvar nome')
  await expect(page.getByText('Use somente letras no nome.')).toBeVisible()
  await name.fill('Má')
  await press(page, 'Salvar nome')
  await expect(page.getByText('é assim que vamos chamar você')).toBeVisible()
  // What is still being typed is not saved along.
  await name.fill('Mári')
  await page.getByRole('switch', { name: 'Mostrar o valor do contracheque' }).check()
  // Nor does a tab that still has the former name bring it back.
  const saved = tab.waitForResponse(/GravarDadosPessoais/)
  await ownSwitch.check()
  await saved
  await tab.close()
  await accessible(page)
  await home(page)
  await expect(page.getByRole('heading', { name: 'Má', exact: true })).toBeVisible()
  await page.goto('/mirtal/MeuPerfil')
  await expect(page.getByText('Marina Duarte Campos').first()).toBeVisible()

  const other = await beside(browser, server, 'Marina', '/mirtal/ContrachequeDetalhe')
  await expect(other.getByText('Valor líquido')).toBeVisible()
  await other.getByRole('link', { name: 'Início' }).first().click()
  await expect(other.getByRole('heading', { name: 'Má', exact: true })).toBeVisible()
  await expect(other.getByRole('button', { name: 'Ocultar valor' })).toBeVisible()
  await other.getByRole('button', { name: 'Ocultar valor' }).click()
  await expect(other.getByRole('button', { name: 'Mostrar valor' })).toBeVisible()
  await other.reload({ waitUntil: 'networkidle' })
  await expect(other.getByRole('button', { name: 'Mostrar valor' })).toBeVisible()
  await other.context().close()
})
