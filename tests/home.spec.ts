import type { Page } from '@playwright/test'
import { accessible, comfort, expect, press, test } from './app.ts'

const goTo = (page: Page, path: string) =>
  page.evaluate(path => {
    history.pushState({}, '', path)
    dispatchEvent(new PopStateEvent('popstate'))
  }, path)

test('every kind of user has a home with their own data', async ({ page, signIn }) => {
  await signIn('Rafael')
  await press(page, 'Concordo')
  await expect(page.getByText('Dados gravados com sucesso!')).toBeVisible()
  for (const [name, path, known] of [
    ['Marina Duarte', '/mirtal/Home', 'MAP 1234567'],
    ['Antônio Carlos', '/mirtal/Home', 'MAP 0456123'],
    ['Helena Vasconcelos', '/mirtal/Home', 'INA 6012345'],
    ['Rafael Nogueira', '/mirtal/Home', 'MAP 9100482'],
    ['João Batista', '/mirtal/HomeExServidor', 'INA 1502277'],
    ['Letícia Prado', '/mirtal/HomeUsuarioExterno', 'Sem vínculo com o serviço público'],
    ['Camila Teixeira', '/mirtal/HomeUsuarioExterno', 'Aprovação em concurso'],
  ] as const) {
    await signIn(name, '/')
    await expect(page).toHaveURL(path)
    await expect(page.getByRole('heading', { name })).toBeVisible()
    await expect(page.getByText(known, { exact: true })).toBeVisible()
    await accessible(page)
  }
})

test('the home of external users sends a servant on, but not without a network', async ({
  page,
  context,
  signIn,
}) => {
  const servantsHome = page.getByRole('heading', { name: 'Serviços' })
  await signIn('Marina', '/mirtal/HomeUsuarioExterno')
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(servantsHome).toBeVisible()
  // The message bar comes last.
  await page.waitForLoadState('networkidle')

  await context.setOffline(true)
  await goTo(page, '/mirtal/HomeUsuarioExterno')
  await expect(page.getByText('Seu dispositivo está sem conexão de internet')).toBeVisible()
  await expect(page).toHaveURL('/mirtal/HomeUsuarioExterno')
  await expect(servantsHome).toBeHidden()
})

test('whoever has no employment link gets their own home, whatever home they ask for', async ({
  page,
  signIn,
}) => {
  await signIn('Letícia', '/mirtal/Home')
  await expect(page).toHaveURL('/mirtal/HomeUsuarioExterno')
  await goTo(page, '/mirtal/Home')
  await expect(page).toHaveURL('/mirtal/HomeUsuarioExterno')
  await expect(page.getByText('Sem vínculo com o serviço público')).toBeVisible()
})

test('on payday the home shows the new pay at the next start, and when asked anew', async ({
  page,
  server,
  signIn,
}) => {
  await server.post('/local/reset', { date: '2027-01-11' })
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(page.getByText('Valor líquido')).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByText('Líquido de dezembro')).toBeVisible()
  await server.post('/local/today', { date: '2027-02-11' })
  await page.reload()
  await expect(page.getByText('Líquido de janeiro')).toBeVisible()
  await server.post('/local/today', { date: '2027-03-11' })
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(page.getByText('Líquido de fevereiro')).toBeVisible()
})

test('the net pay shows only to those who want it, from what the device knows', async ({ page, signIn }) => {
  const show = page.getByRole('button', { name: 'Mostrar valor' })
  const hide = page.getByRole('button', { name: 'Ocultar valor' })
  const net = page.getByText(/^R\$\s[\d.]+,\d\d$/)
  await signIn('Marina')
  await page.getByRole('link', { name: 'Ver meu contracheque' }).click()
  await expect(page.getByText('Valor líquido')).toBeVisible()
  await expect(net.first()).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(show).toBeVisible()
  await expect(net).toBeHidden()

  // From here on the server says nothing any more.
  const asked: string[] = []
  await page.route('**/screenservices/**', route => void asked.push(route.request().url()))
  await page.reload()
  await expect(page.getByRole('main').getByText('MAP 1234567', { exact: true })).toBeVisible()
  await expect(show).toBeVisible()
  // What is asked for last comes after the home shows.
  await expect.poll(() => asked.join()).toContain('VerificaBloqueioMensagem')
  let before = 0
  const isQuiet = () => {
    const last = before
    before = asked.length
    return before === last
  }
  await expect.poll(isQuiet, { intervals: [700] }).toBe(true)
  await show.click()
  await expect(net).toBeVisible()
  expect(asked.length).toBe(before)
  await page.reload()
  await expect(net).toBeVisible()
  await hide.click()
  await expect(show).toBeVisible()
  await page.reload()
  await expect(show).toBeVisible()
  await expect(net).toBeHidden()
})

test('a payslip that the device is still storing shows on the home once it has it', async ({
  page,
  server,
  signIn,
}) => {
  // Not by way of the home, which asks for it as well.
  await server.trouble('ContrachequeDetalhe/DataActionCarregar', { mode: 'wait', ms: 1500, times: 1 })
  const asked = page.waitForRequest(/ContrachequeDetalhe\/DataActionCarregar/)
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await asked
  // A slow phone: whoever needs its database waits until this lets go.
  await page.evaluate(async () => {
    const request = indexedDB.open('mirtal')
    await new Promise(resolve => {
      request.onsuccess = resolve
    })
    const store = request.result.transaction(['person', 'device'], 'readwrite').objectStore('person')
    const hold = () => {
      if (!document.title.endsWith('!')) store.count().onsuccess = hold
    }
    hold()
  })
  await expect(page.getByText('Valor líquido')).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByRole('heading', { name: 'Marina Duarte' })).toBeVisible()
  await page.evaluate(() => {
    document.title += '!'
  })
  await expect(page.getByRole('button', { name: 'Mostrar valor' })).toBeVisible()
})

test('whoever comes back finds the home as they left it, before any reply', async ({ page, signIn }) => {
  const vacation = page.getByRole('link', { name: 'Férias' })
  const request = page.getByRole('link', { name: /Em Rascunho|Devolvido/ }).first()
  await signIn('Marina')
  await expect(vacation).toBeVisible()
  await expect(request).toBeVisible()
  await page.route('**/screenservices/**', () => {})
  await page.getByRole('link', { name: 'Ver todos' }).click()
  await expect(vacation).toBeHidden()
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(vacation).toBeVisible()
  // What the person has asked for shows also when the app starts anew.
  await page.reload()
  await expect(request).toBeVisible()
})

for (const [name, last] of [
  ['Marina Duarte', 'GetAutoatendimentoes'],
  ['Marina Duarte', 'GetRequerimentos'],
  ['Antônio Carlos', 'GetSolicitacoes'],
] as const)
  test(`the first home of ${name} moves nothing that shows while ${last} is on its way`, async ({
    page,
    server,
    signIn,
  }) => {
    await page.addInitScript(() => {
      const places: Record<string, number[]> = {}
      Object.assign(globalThis, { places })
      const look = () => {
        for (const heading of document.querySelectorAll('main h2')) {
          const { top, height } = heading.getBoundingClientRect()
          const name = heading.textContent!.trim()
          if (height) places[name] = [...new Set([...(places[name] ?? []), Math.round(top)])]
        }
        requestAnimationFrame(look)
      }
      look()
    })
    for (const block of ['GetAutoatendimentoes', 'GetRequerimentos', 'GetSolicitacoes'])
      await server.trouble(`ScreenDataSet${block}`, { mode: 'wait', ms: block === last ? 1200 : 300 })
    await signIn(name)
    await expect(page.getByRole('heading', { name: 'Pedir' })).toBeVisible()
    await expect(page.locator('main .skeleton')).toHaveCount(0)
    const places = await page.evaluate(() => (globalThis as unknown as { places: object }).places)
    expect(Object.keys(places)).toEqual(expect.arrayContaining([name, 'Serviços', 'Pedir']))
    expect(Object.entries(places).filter(([, tops]) => tops.length !== 1)).toEqual([])
  })

test('whoever is on their way into the service has that above all else from the start', async ({
  page,
  server,
  signIn,
}) => {
  await server.trouble('IngressoServidorCard/DataActionCarregar', { mode: 'wait', ms: 800 })
  await signIn('Camila')
  await expect(page.locator('main .skeleton').first()).toBeVisible()
  await expect(page.getByText('Todos os serviços')).toBeHidden()
  await expect(page.getByText('Ingresso no serviço público')).toBeVisible()
  await expect(page.getByText('Todos os serviços')).toBeVisible()
})

test('another link brings other services, read from their beginning', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 280, height: 640 })
  const asked: string[] = []
  page.on('request', request => {
    const [, dataSet] = /ScreenDataSet(GetAutoatendimentoes|GetSolicitacoes)$/.exec(request.url()) ?? []
    if (dataSet) asked.push(dataSet)
  })
  await signIn('Marina')
  const list = page.locator('.lista-autoatendimentos').first()
  const affected = page.getByRole('link', { name: 'Adiantamento emergencial' })
  const scrolled = () => list.evaluate(list => list.scrollLeft)
  await expect(page.getByRole('link', { name: 'Férias' })).toBeVisible()
  await expect(affected).toBeHidden()
  await page.getByRole('button', { name: 'Serviços: próximos' }).click()
  await expect.poll(scrolled).toBeGreaterThan(20)

  asked.length = 0
  const link = page.getByRole('main').getByLabel('Trocar de vínculo')
  await link.selectOption({ index: 1 })
  await expect(affected).toBeVisible()
  await expect.poll(scrolled).toBe(0)
  await link.selectOption({ index: 1 })
  await expect(link).toBeEnabled()
  expect(asked.sort()).toEqual(['GetAutoatendimentoes', 'GetSolicitacoes'])
})

test('a home that was left without a network makes the app start anew, once', async ({
  page,
  context,
  signIn,
}) => {
  const home = page.getByRole('heading', { name: 'Marina' })
  const services = page.getByRole('heading', { name: 'Todos os serviços' })
  const toServices = async () => {
    await page.getByRole('link', { name: 'Ver todos' }).click()
    await expect(services).toBeVisible()
  }
  const back = async () => {
    await page.getByRole('link', { name: 'Início' }).click()
    await expect(home).toBeVisible()
  }
  const mark = () => page.evaluate(() => Object.assign(window, { mark: true }))
  const marked = () => page.evaluate(() => 'mark' in window)

  await signIn('Marina')
  await toServices()
  await mark()
  await back()
  await context.setOffline(true)
  await toServices()
  await back()
  await context.setOffline(false)
  expect(await marked()).toBe(true)
  await toServices()
  // A question that the reload itself cuts off is asked again.
  await expect.poll(() => marked().catch(() => true)).toBe(false)
  await expect(services).toBeVisible()

  await mark()
  await back()
  await toServices()
  expect(await marked()).toBe(true)
})

test('what waits for the person comes first among their requests, and opens', async ({ page, signIn }) => {
  comfort()
  await signIn('Marina')
  const waiting = /Em Rascunho|Aguardando Preenchimento|Devolvido para correção/
  const requests = page.getByRole('link', { name: waiting })
  await expect(requests).toHaveCount(3)
  // One more has no room there.
  await expect(page.getByRole('link', { name: 'Ver todas 4 aguardando você' })).toBeVisible()
  await requests.last().click()
  await expect(page).toHaveURL(/SolicitacaoDetalhe\?NumeroRequerimento=\d+$/)
})

test('the housing allowance opens to former servants who may use it, and tells the others why not', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('João')
  const housing = page.getByRole('link', { name: 'Auxílio-moradia' })
  await server.trouble('ActionGetMoradiaPermissao', { mode: 'refuse', text: 'Prazo encerrado.', times: 1 })
  await housing.click()
  await expect(page.getByRole('status').getByText('Prazo encerrado.')).toBeVisible()
  await expect(page).toHaveURL('/mirtal/HomeExServidor')
  await housing.click()
  await expect(page).toHaveURL('/mirtal/MoradiaHomeExServidor')
})

test('requests that could not load say so at their place', async ({ page, server, signIn }) => {
  comfort()
  await server.trouble('ScreenDataSetGetRequerimentos', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await signIn('Marina')
  const mine = page
    .locator('section')
    .filter({ has: page.getByRole('heading', { name: 'Minhas solicitações' }) })
  await expect(mine.getByText('Sem serviço')).toBeVisible()
  await page.waitForLoadState('networkidle')
  await expect(page.getByText('Sem serviço')).toHaveCount(1)
  await mine.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(mine.getByRole('link', { name: /Em Rascunho/ })).toBeVisible()
})

test('a refresh that fails ends, and leaves what was there', async ({ page, server, signIn }) => {
  await signIn('Marina')
  const vacation = page.getByRole('link', { name: 'Férias' })
  await expect(vacation).toBeVisible()
  await server.trouble('ScreenDataSetGetAutoatendimentoes', { mode: 'fail', text: 'Sem serviço', times: 1 })
  const refresh = page.getByRole('button', { name: 'Atualizar' })
  await refresh.click()
  await expect(page.getByRole('alert').filter({ hasText: 'Sem serviço' })).toBeVisible()
  await expect(refresh).toHaveAttribute('aria-busy', 'false')
  await expect(vacation).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeHidden()
})

test('a server out of reach is told once, whatever the home asks of it', async ({ page, signIn }) => {
  await signIn('Marina')
  const waits = page.getByRole('link', { name: 'Em Rascunho' }).first()
  await expect(waits).toBeVisible()
  // What shows is kept a moment later.
  await page.waitForTimeout(1000)
  await page.route('**/screenservices/**', route => route.abort())
  await page.reload()
  await expect(waits).toBeVisible()
  const told = page.getByText('Não foi possível falar com o serviço')
  await expect(told).toHaveCount(1)
  await page.getByRole('button', { name: 'Fechar mensagem' }).click()
  // What comes behind the first screen asks, too.
  await page.waitForTimeout(1500)
  await expect(told).toHaveCount(0)
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(told).toHaveCount(1)
})

test('all services open from their list, and one that is switched off says so', async ({
  page,
  server,
  signIn,
}) => {
  comfort()
  await server.post('/local/screen', { name: 'FeriasServidor', open: false })
  await signIn('Marina')
  await page.getByRole('link', { name: 'Ver todos' }).click()
  await expect(page.getByRole('button', { name: 'Férias, Suspenso' })).toBeVisible()
  await expect(page.getByRole('main').getByRole('heading').first()).toHaveText('Aguardando você')
  await accessible(page)
  await server.post('/local/screen', { name: 'FeriasServidor', open: true })
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await page.getByRole('button', { name: 'Férias', exact: true }).click()
  await expect(page).toHaveURL('/mirtal/FeriasServidor')
})

test('the emergency advance tells each link whether it is entitled', async ({ page, signIn }) => {
  await page.setViewportSize({ width: 1280, height: 720 })
  await signIn('Marina', '/mirtal/AdiantamentoRS')
  await expect(page.getByText('Você não tem direito')).toBeVisible()
  await page.getByRole('button', { name: 'Menu' }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await menu.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await page.keyboard.press('Escape')
  await expect(page.getByText('12 parcelas de R$ 250,00')).toBeVisible()
  await accessible(page)
})
