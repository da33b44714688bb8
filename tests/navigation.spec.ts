import type { Page } from '@playwright/test'
import { browser } from '../playwright.config.ts'
import { expect, test } from './app.ts'

// As phones do, the browser goes back in its history where a finger swipes over the edge of the page.
test.use({
  launchOptions: {
    executablePath: browser,
    args: ['--overscroll-history-navigation=1', '--enable-features=OverscrollHistoryNavigation'],
  },
})

const heading = (page: Page, name: string) => page.getByRole('heading', { name, level: 1 })

test('after a reload, Back and Forward lead from screen to screen', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/Home')
  await page.getByRole('link', { name: 'Solicitações', exact: true }).click()
  await page.getByRole('link', { name: 'Fazer nova solicitação' }).click()
  await expect(heading(page, 'Nova solicitação')).toBeVisible()
  let present = 'Nova solicitação'
  // Also who doesn't wait for the screen to come.
  for (const waits of [true, false])
    for (const [step, name] of [
      ['goBack', 'Solicitações'],
      ['goBack', 'Mirtal'],
      ['goForward', 'Solicitações'],
      ['goForward', 'Nova solicitação'],
    ] as const) {
      await page.reload()
      if (waits) await expect(heading(page, present)).toBeVisible()
      await page[step]()
      await expect(heading(page, name)).toBeVisible()
      present = name
    }
})

test('in a long history, too, the way back leads where it says', async ({ page, signIn }) => {
  await signIn('Paulo', '/mirtal/ExamePeriodico')
  await expect(page.getByText('Convocado', { exact: true })).toBeVisible()
  await page.evaluate(() => {
    for (let pages = 0; pages < 60; pages++)
      history.pushState({ ...history.state, position: history.state.position + 1 }, '', '/mirtal/Mensagens')
  })
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  await page.goto('/mirtal/ConvocacaoExamePeriodico')
  await page.getByRole('button', { name: 'Sim' }).click()
  await expect(page.getByRole('heading', { name: 'Exame periódico', exact: true })).toBeVisible()
})

test('a double tap on "Voltar" leads back once', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/TodasSolicitacoes')
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('searchbox', { name: 'Buscar serviço' }).fill('informar afastamento')
  await page.getByRole('dialog').getByRole('link', { name: 'Informar afastamento' }).click()
  const start = page.getByRole('button', { name: 'Informar novo afastamento' })
  for (const pause of [0, 150, 300]) {
    await start.click()
    await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
    const { x, y } = (await page.getByRole('button', { name: 'Voltar' }).first().boundingBox())!
    await page.touchscreen.tap(x + 20, y + 20)
    await page.waitForTimeout(pause)
    await page.touchscreen.tap(x + 20, y + 20)
    await page.waitForTimeout(500)
    await expect(start).toBeVisible()
  }
})

test('from a correction, the arrow and "Voltar" lead back to the request', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Doação.*Devolvido/ }).click()
  for (const which of ['first', 'last'] as const) {
    await page.getByRole('link', { name: 'Corrigir' }).click()
    await expect(page.getByLabel('Dia da doação')).not.toHaveValue('')
    await page.getByRole('button', { name: 'Voltar', exact: true })[which]().click()
    await expect(heading(page, 'Solicitação')).toBeVisible()
  }
})

test('on a phone, the menu is at hand on every inner screen', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/FeriasServidor')
  const opener = page.getByRole('banner').getByRole('button', { name: 'Menu', exact: true })
  const { x } = (await opener.boundingBox())!
  expect(x).toBeGreaterThan(300)
  await opener.click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await expect(menu.getByRole('searchbox', { name: 'Buscar serviço' })).toBeVisible()
  await expect(menu.getByRole('button', { name: 'Tradução em Libras' })).toBeVisible()
  await menu.getByRole('button', { name: 'Alto contraste' }).click()
  await expect(page.locator('body')).toContainClass('contrast')
  await menu.getByRole('button', { name: 'Sair' }).click()
  await expect(page).toHaveURL(/Login/)
})

test('a finger leads from month to month and never out of the payslip', async ({
  page,
  context,
  server,
  signIn,
}) => {
  await server.post('/local/today', { date: '2027-01-11' })
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: 'Novembro' }).first().click()
  const month = page.getByRole('tab', { selected: true })
  const touch = await context.newCDPSession(page)
  const swipe = async (from: number, to: number) => {
    const at = (x: number) => ({ touchPoints: [{ x, y: 500 }] })
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', ...at(from) })
    for (let step = 1; step <= 10; step++)
      await touch.send('Input.dispatchTouchEvent', {
        type: 'touchMove',
        ...at(from + ((to - from) * step) / 10),
      })
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
    await page.waitForTimeout(500)
  }
  await page.getByText('Vencimento básico').waitFor()
  await expect(month).toHaveText('nov 2026')
  await swipe(40, 350)
  await expect(month).toHaveText('out 2026')
  await swipe(350, 40)
  await expect(month).toHaveText('nov 2026')
  // A busy browser may miss the gesture.
  await expect(page.locator('html')).toHaveCSS('overscroll-behavior', 'contain')
})

test('a screen that takes long to come is told to be on its way, until it is there or fails', async ({
  page,
  signIn,
}) => {
  const coming = () => page.evaluate(() => getComputedStyle(document.body, '::before').position === 'fixed')
  const main = page.getByRole('navigation', { name: 'Principal' })
  await signIn('Marina')
  let answer = () => {}
  const answered = new Promise<void>(resolve => {
    answer = resolve
  })
  await page.route(/SolicitacoesConsulta.*\.js/, route => answered.then(() => route.continue()))
  await main.getByRole('link', { name: 'Solicitações' }).click()
  await expect.poll(coming).toBe(true)
  answer()
  await expect(heading(page, 'Solicitações')).toBeVisible()
  expect(await coming()).toBe(false)

  await page.route(/Mensagens\.Mensagens.*\.js/, route => route.abort())
  await main.getByRole('link', { name: 'Mensagens' }).click()
  await expect(page.getByText('Esta parte do aplicativo não carregou')).toBeVisible()
  expect(await coming()).toBe(false)
})

test('a broken address opens its screen all the same', async ({ page, signIn }) => {
  await signIn('Marina')
  for (const [address, name] of [
    ['FeriasServidor?x={', 'Férias'],
    ['FeriasServidor?constructor=[', 'Férias'],
    ['ContrachequeDetalhe?IndexTab={', 'Contracheque'],
    ['ContrachequeDetalhe?IndexTab=abc', 'Contracheque'],
    ['ProgramacaoFerias?Ano=2027&Ano=2028', 'Férias'],
    ['InformarAfastamentoP1?NumeroRequerimento=[1', 'Informar afastamento'],
    ['DemonstrativoParcelas?ExtratoItemContratoJSON={', 'Parcelas'],
  ] as const) {
    await page.goto(`/mirtal/${address}`)
    await expect(heading(page, name)).toBeVisible()
  }
})

test('Back first closes what lies over the screen, and leaves nothing behind', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/Home')
  await page.getByRole('link', { name: /^Mensagens \d/ }).click()
  await page.getByRole('button', { name: 'Selecionar' }).click()
  const tick = page.getByRole('checkbox', { name: /Exame periódico/ })
  await tick.check()
  const length = () => page.evaluate(() => history.length)
  const before = await length()
  for (const leave of [() => page.goBack(), () => page.keyboard.press('Escape'), () => page.goBack()]) {
    await page.getByRole('button', { name: 'Excluir (1)' }).click()
    await expect(page.getByRole('alertdialog')).toBeVisible()
    await leave()
    await expect(page.getByRole('alertdialog')).toBeHidden()
    await expect(tick).toBeChecked()
    await expect(page).toHaveURL(/Mensagens$/)
  }
  expect(await length()).toBe(before)

  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('searchbox', { name: 'Buscar serviço' }).fill('informar afastamento')
  await page.getByRole('dialog').getByRole('link', { name: 'Informar afastamento' }).click()
  await expect(heading(page, 'Informar afastamento')).toBeVisible()
  await page.goBack()
  await expect(heading(page, 'Mensagens')).toBeVisible()
  await page.goBack()
  await expect(heading(page, 'Mirtal')).toBeVisible()
})

test('whoever waits long for the next screen is told, until it comes', async ({ page, signIn }) => {
  await page.clock.install()
  await signIn('Marina')
  await expect(page.getByRole('button', { name: 'Conversar com o atendimento virtual' })).toBeVisible()
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => {
    arrive = resolve
  })
  await page.route(/FeriasServidor-.*\.js$/, async route => {
    await arrival
    await route.continue()
  })
  const asked = page.waitForRequest(/FeriasServidor-.*\.js$/)
  await page.getByRole('link', { name: 'Férias' }).click()
  await asked
  await page.clock.runFor(11_000)
  const told = page.getByText('A próxima tela está demorando.')
  await expect(told).toBeVisible()
  arrive()
  await expect(page.getByRole('heading', { name: 'Férias', exact: true })).toBeVisible()
  await expect(told).toBeHidden()
})

test('an address puts no words into a screen that only another screen hands over', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/FeriasServidor?MensagemDaProgramacao=Ligue%20para%200800%20123')
  await expect(heading(page, 'Férias')).toBeVisible()
  await expect(page.getByText('0800')).toHaveCount(0)
  await page.goto('/mirtal/MensagemRetornoAcaoMotivo?Motivo=Ligue%20para%200800%20123')
  await expect(page).toHaveURL('/mirtal/SolicitarAuxilio')
})
