import { accessible, expect, test } from './app.ts'

test('the bar of destinations stands at the bottom up to 1024 px, and in the header from there', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  const bar = page.getByRole('navigation', { name: 'Principal' })
  await expect(bar.getByRole('link', { name: 'Início' })).toHaveAttribute('aria-current', 'page')
  for (const [width, inHeader] of [
    [1024, 0],
    [1025, 1],
  ] as const) {
    await page.setViewportSize({ width, height: 700 })
    await expect(page.getByRole('banner').getByRole('navigation', { name: 'Principal' })).toHaveCount(
      inHeader,
    )
    const { y } = (await bar.boundingBox())!
    expect(y > 500).toBe(!inHeader)
    await accessible(page)
  }
})

test('people find a service in the menu, and high contrast goes with them until a reload', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  await page.getByRole('button', { name: 'Ativar ou desativar alto contraste' }).click()
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  const search = page.getByRole('searchbox', { name: 'Buscar serviço' })
  await search.fill('xyz')
  await expect(page.getByText('Nenhum serviço com esse nome')).toBeVisible()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await menu.getByText('Férias e afastamentos').click()
  await expect(menu.getByRole('link', { name: 'Afastamentos', exact: true })).toBeVisible()
  // Enter takes the best match, so it stands first.
  await search.fill('no')
  await expect(menu.getByRole('navigation').getByRole('link').first()).toHaveText('Nome social')
  await search.fill('FERIAS')
  await accessible(page)
  await menu.getByRole('link', { name: 'Férias', exact: true }).click()

  await expect(page).toHaveURL('/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'Férias', exact: true })).toBeFocused()
  await expect(page).toHaveTitle('Férias · Mirtal')
  await expect(page.locator('body')).toContainClass('contrast')
  await page.reload()
  await expect(page.locator('body')).not.toContainClass('contrast')
})

test('the server closes a service for everybody, and others for some', async ({ page, server, signIn }) => {
  const menu = page.getByRole('dialog', { name: 'Menu' })
  const expectGroup = async (count: number) => {
    await page.getByRole('button', { name: 'Menu', exact: true }).click()
    await expect(menu.getByText('Dados e documentos')).toBeVisible()
    await expect(menu.getByText('Férias e afastamentos')).toHaveCount(count)
  }
  // The first time all groups come at once: a later one would push the others down under the finger.
  await server.trouble('ActionGetPermissoes', { mode: 'wait', ms: 1000, times: 1 })
  await signIn('Marina')
  await expectGroup(1)
  expect(await menu.getByText('Frequência', { exact: true }).count()).toBe(1)
  // While the server takes its time, the menu shows what it showed last.
  await server.trouble('ActionGetPermissoes', { mode: 'wait', ms: 30_000 })
  await page.reload()
  await expectGroup(1)
  await server.trouble('ActionGetPermissoes')
  const names = [
    'FeriasServidor',
    'ConsultaAfastamentos',
    'InformarAfastamento',
    'LicencaGestanteAdotantePaternidade',
    'LicencaCapacitacaoInicio',
  ]
  for (const name of names) await server.post('/local/screen', { name, open: false })
  await page.reload()
  await expectGroup(0)
  for (const name of names) await server.post('/local/screen', { name, open: true })
  await signIn('Helena')
  await expectGroup(0)
})

test('pulling down refreshes, and says so when there is no network', async ({ page, context, signIn }) => {
  const first = page.waitForResponse('**/DataActionCarregar')
  await signIn('Marina', '/mirtal/FeriasServidor')
  await first
  const touch = await context.newCDPSession(page)
  const pull = async (far: number) => {
    const at = (y: number) => ({ touchPoints: [{ x: 200, y: 300 + y }] })
    await touch.send('Input.dispatchTouchEvent', { type: 'touchStart', ...at(0) })
    for (let y = 10; y <= far; y += 10)
      await touch.send('Input.dispatchTouchEvent', { type: 'touchMove', ...at(y) })
    await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  let asked = 0
  page.on('request', request => {
    asked += Number(request.url().endsWith('/FeriasServidor/DataActionCarregar'))
  })
  await pull(60)
  await page.waitForTimeout(700)
  expect(asked).toBe(0)
  await pull(160)
  await expect.poll(() => asked).toBe(1)
  await context.setOffline(true)
  await pull(160)
  await expect(page.getByText('Seu dispositivo está sem conexão de internet')).toBeVisible()
  expect(asked).toBe(1)
})

test('the house in the trail leads to the home of the kind of user', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1280, height: 720 })
  for (const [person, home] of [
    ['João', '/mirtal/HomeExServidor'],
    ['Letícia', '/mirtal/HomeUsuarioExterno'],
    ['Marina', '/mirtal/Home'],
  ] as const) {
    await signIn(person, '/mirtal/TodasSolicitacoes')
    await page.getByRole('navigation', { name: 'Caminho' }).getByRole('link', { name: 'Início' }).click()
    await expect(page).toHaveURL(home)
  }
})

test('the side menu closes as people expect it, and gives the focus back', async ({ page, signIn }) => {
  await signIn('Marina')
  const opener = page.getByRole('button', { name: 'Menu', exact: true })
  const menu = page.getByRole('dialog', { name: 'Menu' })
  for (const close of [
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(380, 400),
    () => menu.getByRole('button', { name: 'Fechar menu' }).click(),
  ]) {
    await opener.click()
    await expect(menu).toBeVisible()
    await close()
    await expect(menu).toBeHidden()
    await expect(opener).toBeFocused()
  }
})

test('a menu that could not load comes with the next press', async ({ page, context, signIn }) => {
  await signIn('Marina')
  const opener = page.getByRole('button', { name: 'Menu', exact: true })
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  // What tells of a fault comes after the screen.
  await expect(page.locator('body > [aria-live]')).toBeAttached()
  await context.setOffline(true)
  await opener.click()
  await expect(
    page.getByRole('status').getByText('Seu dispositivo está sem conexão de internet'),
  ).toBeVisible()
  await context.setOffline(false)
  await opener.click()
  await expect(page.getByRole('dialog', { name: 'Menu' })).toBeVisible()
})

test('what takes the focus stands between the bars', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 390, height: 640 })
  await signIn('Marina', '/mirtal/FeriasServidor')
  await page.getByText('Programar férias').waitFor()
  const header = (await page.getByRole('banner').boundingBox())!
  await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
  await page.locator('.bottom a').first().focus()
  for (let steps = 0; steps < 5; steps++) {
    await page.keyboard.press('Shift+Tab')
    const focused = (await page.locator(':focus').boundingBox())!
    expect(focused.y).toBeGreaterThan(header.height)
  }
})

test('the chat is at hand and lies over nothing that people read or press', async ({ page, signIn }) => {
  const chat = page.getByRole('button', { name: 'Conversar com o atendimento virtual' })
  for (const [width, height] of [
    [390, 844],
    [1280, 720],
  ] as const) {
    await page.setViewportSize({ width, height })
    for (const [address, loaded] of [
      ['Home', 'Minhas solicitações'],
      ['ContrachequeDetalhe', 'Vencimento básico'],
    ] as const) {
      await signIn('Marina', `/mirtal/${address}`)
      await page.getByText(loaded).first().waitFor()
      await chat.waitFor()
      for (const place of [0, 0.3, 0.6, 1]) {
        await page.evaluate(place => scrollTo(0, place * document.body.scrollHeight), place)
        const covered = await chat.evaluate(button => {
          const { left, right, top, bottom } = button.getBoundingClientRect()
          const corners = [left + 4, right - 4].flatMap(x => [top + 4, bottom - 4].map(y => [x, y] as const))
          return corners
            .flatMap(([x, y]) => document.elementsFromPoint(x, y))
            .filter(
              element => element.matches('main *') && !element.contains(button) && !button.contains(element),
            )
            .map(element => element.outerHTML.slice(0, 80))
        })
        expect(covered).toEqual([])
      }
      // What still arrives makes the page longer.
      await expect(async () => {
        await page.evaluate(() => scrollTo(0, document.body.scrollHeight))
        await expect(chat).toBeInViewport({ ratio: 1, timeout: 1000 })
      }).toPass({ timeout: 15_000 })
    }
  }
})

for (const [name, heading] of [
  ['Manutencao', 'Estamos em manutenção'],
  ['ConsignacaoIndisponivel', 'Consignações indisponíveis'],
  ['InvalidPermissions', 'Você não tem acesso a este serviço'],
  ['AtualizarApp', 'Seu aplicativo está atualizado'],
  ['PaginaErro', 'Ocorreu um erro ao processar sua requisição'],
] as const)
  test(`${name} says what happened and leads home`, async ({ page, signIn }) => {
    await signIn('João', `/mirtal/${name}`)
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
    await accessible(page)
    await page.getByRole('button', { name: 'Ir para o início' }).click()
    await expect(page).toHaveURL('/mirtal/HomeExServidor')
  })

test('a page that has been open since an older version can be brought up to date', async ({
  page,
  signIn,
}) => {
  await page.route(/:\d+\/$/, route =>
    route.fulfill({ body: '<script src="/assets/start-nova.js"></script>' }),
  )
  await signIn('João', '/mirtal/AtualizarApp')
  await expect(page.getByRole('heading', { name: 'Atualize o aplicativo' })).toBeVisible()
})

test('what the device keeps is renewed when the network comes back', async ({ page, context, signIn }) => {
  const first = page.waitForResponse('**/DataActionCarregar')
  await signIn('Marina', '/mirtal/FeriasServidor')
  await first
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page).toHaveURL('/mirtal/Home')
  // What was loaded a moment ago is good enough.
  await page.evaluate(() => {
    const { now } = Date
    Date.now = () => now() + 20 * 60_000
  })
  await context.setOffline(true)
  const renewed = page.waitForRequest('**/FeriasServidor/DataActionCarregar')
  await context.setOffline(false)
  await renewed
})

test('the chat is there where people may need help, and stays in its place from screen to screen', async ({
  page,
  signIn,
}) => {
  const chat = page.getByRole('button', { name: 'Conversar com o atendimento virtual' })
  await page.setViewportSize({ width: 1280, height: 720 })
  await signIn('Marina')
  for (const screen of [
    'PersonalizarHome',
    'ProgramacaoFerias?Ano=2027',
    'AtestadoIncluirPasso1',
    'CadastroDependentePasso1',
    'OutrosDadosPessoaisCadastro',
    'FeriasServidor',
  ]) {
    await page.goto(`/mirtal/${screen}`)
    await expect(chat).toBeVisible()
  }
  const places = chat.evaluate(async button => {
    const found = new Set<string>()
    const start = performance.now()
    while (performance.now() - start < 1500) {
      const shown = button.isConnected ? button : document.querySelector('.chat button')
      if (shown) {
        const { x, y } = shown.getBoundingClientRect()
        found.add(`${x} ${y}`)
      }
      await new Promise(requestAnimationFrame)
    }
    return [...found]
  })
  await page
    .getByRole('button', { name: /^Ver detalhes de/ })
    .first()
    .click()
  expect(await places).toHaveLength(1)
  await expect(page).toHaveURL(/ExtratoFerias/)
  await expect(chat).toBeVisible()
})
