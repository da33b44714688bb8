import type { Page } from '@playwright/test'
import { comfort, expect, test } from './app.ts'

const NO_NETWORK = 'Seu dispositivo está sem conexão de internet'
const bar = (page: Page) => page.locator('.feedback')
const panel = (page: Page) => page.getByRole('main').getByRole('alert')
const PDF = 'ActionGetContrachequePDF'

test('a message lasts until the person does the next thing, and what that raises stands', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: 'Dezembro' }).first().click()
  const download = page.getByRole('button', { name: 'Baixar PDF' })
  const fail = async () => {
    await server.trouble(PDF, { mode: 'fail', text: 'A impressão parou.', times: 1 })
    await download.click()
    await expect(bar(page)).toHaveText(/A impressão parou/)
  }
  await fail()
  await server.trouble(PDF, { mode: 'wait', ms: 1000, times: 1 })
  const saved = page.waitForEvent('download')
  await download.click()
  await expect(bar(page)).toBeHidden({ timeout: 800 })
  await saved
  await expect(bar(page)).toBeHidden()

  await fail()
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Contracheques' })).toBeVisible()
  await expect(bar(page)).toBeHidden()
})

test('a choice from a list is the next thing done, too', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/FichaFinanceiraAnualConsulta')
  await expect(page.locator('.figure')).toBeVisible()
  await server.trouble('FichaFinanceiraAnualConsulta/DataActionCarregarDados', {
    mode: 'fail',
    text: 'A impressão parou.',
    times: 1,
  })
  await page.getByRole('button', { name: 'Baixar PDF' }).click()
  await expect(bar(page)).toHaveText(/A impressão parou/)
  await page.getByLabel('Ano').selectOption({ index: 1 })
  await expect(bar(page)).toBeHidden()
})

test('fields that the server refuses are told by name, a line each', async ({ page, server, signIn }) => {
  const text = JSON.stringify([
    { fieldName: 'cep', message: 'não existe' },
    { fieldName: 'x1', message: '<b>ruim</b>' },
  ])
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  for (const mode of ['fail', 'refuse'] as const) {
    await server.trouble(PDF, { mode, text, times: 1 })
    await page.getByRole('button', { name: 'Baixar PDF' }).click()
    await expect(bar(page).locator('.grow > div')).toHaveText(['CEP: não existe', 'x1: <b>ruim</b>'])
  }
})

test('in the open menu a message leaves its head whole', async ({ page, server, signIn }) => {
  comfort()
  await signIn('Marina', '/mirtal/FeriasServidor')
  await page.getByRole('button', { name: 'Menu' }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  // The same operation tells the links to choose from.
  await expect(menu.getByLabel('Trocar de vínculo')).toBeAttached()
  await server.trouble('UsarVinculo', { mode: 'refuse', text: 'Este vínculo terminou.', times: 1 })
  await menu.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(menu.getByRole('alert')).toContainText('Este vínculo terminou.')
  const cut = (head: HTMLElement) => head.scrollHeight - head.clientHeight
  expect(await menu.locator('header').evaluate(cut)).toBe(0)
})

test('a load that fails is told once, by its panel, above what was there', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalheV2')
  const pay = page.locator('.figure')
  await expect(pay).toBeVisible()
  const before = await pay.innerText()
  for (const mode of ['fail', 'refuse'] as const) {
    await server.trouble('ContrachequeDetalheV2/DataActionCarregar', {
      mode,
      text: 'A folha está fora do ar.',
      times: 1,
    })
    await page.getByRole('button', { name: 'Atualizar' }).click()
    await expect(panel(page)).toContainText('A folha está fora do ar.')
    await expect(page.getByText('A folha está fora do ar.')).toHaveCount(1)
    await expect(pay).toHaveText(before)
    await page.getByRole('button', { name: 'Tentar novamente' }).click()
    await expect(panel(page)).toBeHidden()
  }
  // An action that fails with the same words as a load is told all the same.
  await page.goto('/mirtal/ContrachequeDetalhe')
  await expect(pay).toBeVisible()
  const text = 'Sem resposta da folha.'
  await server.trouble('ContrachequeDetalhe/DataActionCarregar', { mode: 'refuse', text, times: 1 })
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(panel(page)).toContainText(text)
  await expect(bar(page)).toBeHidden()
  await server.trouble(PDF, { mode: 'fail', text, times: 1 })
  await page.getByRole('button', { name: 'Baixar PDF' }).click()
  await expect(bar(page)).toHaveText(new RegExp(text))
})

test('when the network is back, no message denies it, and what it kept from loading loads', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: 'Dezembro' }).first().click()
  await page.getByRole('button', { name: 'Ver evolução financeira' }).click()
  await expect(page.getByRole('table')).toBeVisible()
  await page.goBack()
  await context.setOffline(true)
  await page.getByRole('button', { name: 'Ver evolução financeira' }).click()
  await expect(panel(page)).toContainText(NO_NETWORK)
  await expect(bar(page)).toBeHidden()
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(page.getByText(NO_NETWORK)).toHaveCount(1)
  await context.setOffline(false)
  await expect(page.getByRole('table')).toBeVisible()
  await expect(page.getByText(NO_NETWORK)).toBeHidden()

  await page.goBack()
  await expect(page.getByText('Valor líquido', { exact: true })).toBeVisible()
  await context.setOffline(true)
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(bar(page)).toContainText(NO_NETWORK)
  await context.setOffline(false)
  await expect(bar(page)).toBeHidden()
})

test('an app that could not open without a network opens when it is back', async ({ page, signIn }) => {
  await page.addInitScript(() => {
    // Only the first opening lacks it.
    if (location.pathname !== '/mirtal/FeriasServidor' || sessionStorage.getItem('opened')) return
    sessionStorage.setItem('opened', 'sim')
    Object.defineProperty(navigator, 'onLine', { configurable: true, get: () => false })
  })
  await page.route('**/assets/screens*', route => route.abort(), { times: 1 })
  await signIn('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'A aplicação está offline.' })).toBeVisible()
  await page.evaluate(() => {
    Object.defineProperty(navigator, 'onLine', { get: () => true })
    dispatchEvent(new Event('online'))
  })
  await expect(page.getByRole('heading', { name: 'Férias' })).toBeVisible()
})

test('a home that opened without a network completes itself', async ({ page, context, signIn }) => {
  await signIn('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByRole('article').first()).toBeVisible()
  await context.setOffline(true)
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByRole('heading', { name: 'Marina Duarte' })).toBeVisible()
  const missing = ['GetSiteProperties', 'GetRequerimentos'].map(name =>
    page.waitForResponse(new RegExp(name)),
  )
  await context.setOffline(false)
  await Promise.all(missing)
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
})

test('nobody reads what a browser says of a fault; the trace does, with the open screen', async ({
  page,
  signIn,
}) => {
  const trace: string[] = []
  page.on('console', line => line.type() === 'error' && trace.push(line.text()))
  await signIn('Marina')
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  await page.evaluate(() => {
    void Promise.reject(
      new DOMException('The requested version (1) is less than the existing version (2).', 'VersionError'),
    )
  })
  await expect(bar(page)).toHaveText(/Algo deu errado/)
  await expect(page.getByText('requested version')).toBeHidden()
  expect(trace).toContain(
    'MainFlow: The requested version (1) is less than the existing version (2). (VersionError)',
  )
})

test('a message covers no heading, on no size of screen, text or window', async ({
  page,
  server,
  signIn,
}) => {
  const year = new Date().getFullYear()
  const covered = () =>
    bar(page).evaluate(bar => {
      const own = bar.getBoundingClientRect()
      return [...document.querySelectorAll('h1, h2, h3')]
        .filter(heading => {
          const window = document.querySelector('dialog[open]')
          if (window && !window.contains(heading)) return false
          const { top, bottom, left, right, height } = heading.getBoundingClientRect()
          return height && top < own.bottom && own.top < bottom && left < own.right && own.left < right
        })
        .map(({ textContent }) => textContent)
    })
  for (const [width, size] of [
    [390, '100%'],
    [390, '200%'],
    [1280, '100%'],
  ] as const) {
    await page.setViewportSize({ width, height: 844 })
    await signIn('Marina', '/mirtal/FeriasServidor')
    await page.getByRole('link', { name: 'Programar férias' }).click()
    await expect(page.getByRole('heading', { name: `Programar férias de ${year + 1}` })).toBeVisible()
    await page.evaluate(size => {
      document.documentElement.style.fontSize = size
    }, size)
    await page.getByRole('textbox', { name: 'Início' }).fill(`${year + 1}-08-03`)
    await page.evaluate(() => scrollTo(0, 0))
    await page.getByRole('switch', { name: 'Adiantamento do 13º' }).dispatchEvent('click')
    await expect(bar(page)).toContainText('não pode ser solicitado de julho a dezembro')
    await page.evaluate(() => scrollTo(0, 0))
    await expect.poll(covered).toEqual([])
    // Nor does one that comes when its heading has been scrolled to just there.
    await page.getByRole('button', { name: 'Fechar mensagem' }).click()
    await page.getByText('1ª parcela').evaluate(heading => {
      const header = document.querySelector('.top')!.getBoundingClientRect().bottom
      scrollBy(0, heading.getBoundingClientRect().top - header - 12)
    })
    await page.getByRole('switch', { name: 'Adiantamento do 13º' }).dispatchEvent('click')
    await expect(bar(page)).toBeVisible()
    await expect.poll(covered).toEqual([])
    // Nor the field to which a form leads.
    const gap = await page.getByRole('textbox', { name: 'Início' }).evaluate(field => {
      const bottom = () => document.querySelector('.feedback')!.getBoundingClientRect().bottom
      scrollBy(0, field.getBoundingClientRect().top - bottom() + 30)
      field.focus()
      return field.getBoundingClientRect().top - bottom()
    })
    expect(gap).toBeGreaterThanOrEqual(0)

    await page.getByRole('button', { name: 'Revisar e enviar' }).click()
    await server.trouble('ActionProgramarFerias', { mode: 'refuse', text: 'A folha está fechada.', times: 1 })
    await page.getByRole('dialog').getByRole('button', { name: 'Enviar' }).click()
    await expect(bar(page)).toContainText('A folha está fechada.')
    expect(await page.getByRole('dialog').getByRole('heading').count()).toBeGreaterThan(1)
    expect(await covered()).toEqual([])
  }
})
