import type { Locator, Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'
import { textsOf } from './papers.ts'

const [link, otherLink] = ['170001234567', '262712098341']
const amount = (page: Page, name: string) =>
  page.locator('dl > div', { has: page.getByText(name, { exact: true }) }).locator('.value')
const selected = (page: Page) => page.getByRole('tab', { selected: true })
const lineCount = (text: Locator) =>
  text.evaluate(element => {
    const range = document.createRange()
    range.selectNodeContents(element)
    return new Set([...range.getClientRects()].map(({ top }) => Math.round(top))).size
  })
const lines = (page: Page) => page.locator('details dl .label').allInnerTexts()

test.beforeEach(async ({ server }) => {
  await server.post('/local/reset')
  await server.post('/local/today', { date: '2027-01-11' })
})

test('a month of the list opens with its lines', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await accessible(page)
  await page.getByRole('button', { name: 'Novembro' }).first().click()

  await expect(selected(page)).toHaveText('nov 2026')
  await expect(amount(page, 'Vencimento básico')).toHaveText('7.316,23')
  await expect(page.locator('.figure')).toHaveText('R$ 9.301,78')
  await accessible(page)
})

test('the 13th salary is a payslip of its own, also after a reload', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: '13º salário' }).first().click()
  const shows13th = async () => {
    await expect(page.getByRole('heading', { name: '13º salário de 2026' })).toBeVisible()
    await expect(amount(page, '13º salário')).toHaveText('12.449,03')
    await expect(page.locator('.figure')).toHaveText('R$ 2.679,94')
  }
  await shows13th()
  await page.reload()
  await shows13th()

  await page.goto('/mirtal/ContrachequeDetalheV2')
  await page.locator('.tabs-header-tab', { hasText: '13º 2026' }).click()
  await shows13th()
  await page.reload()
  await shows13th()
})

test('the month that was tapped opens, though newer ones have come since', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  const november = page.getByRole('button', { name: 'Novembro' }).first()
  await expect(november).toBeVisible()
  await server.post('/local/today', { date: '2027-03-25' })
  const renewed = page.waitForResponse(/ContrachequeDetalhe\/DataActionCarregar/)
  await november.click()
  await renewed
  await expect(page.getByRole('tab', { name: 'mar 2027' })).toBeVisible()
  await expect(selected(page)).toHaveText('nov 2026')
  await page.reload()
  await expect(selected(page)).toHaveText('nov 2026')
})

test('the bar shows what its legend says, and amounts keep to their places with large text', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(page.locator('.figure')).toHaveText('R$ 9.301,78')
  const labels = await page.locator('.share i').evaluateAll(parts => {
    const marks = [...document.querySelectorAll('.part, .sums .label')]
    return parts.map(part => {
      const { backgroundColor } = getComputedStyle(part)
      const label = marks.find(mark => getComputedStyle(mark, '::before').backgroundColor === backgroundColor)
      return [label?.textContent, Number(getComputedStyle(part).flexGrow)]
    })
  })
  expect(labels).toEqual([
    ['Valor líquido', 9301.78],
    ['Descontos', 4495.67],
  ])

  await page.getByText('Composição dos rendimentos').click()
  for (const size of ['100%', '200%']) {
    await page.evaluate(size => {
      document.documentElement.style.fontSize = size
    }, size)
    const figure = page.locator('.figure')
    expect(await figure.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth)).toBe(0)
    expect(await lineCount(figure)).toBe(1)
    // The farthest corner of the sum lies within the ring's inner edge.
    const inside = await page.locator('.ring').evaluate(ring => {
      const text = document.createRange()
      text.selectNodeContents(ring.querySelector('b')!)
      const [ringBox, box] = [
        ring.querySelector('svg')!.getBoundingClientRect(),
        text.getBoundingClientRect(),
      ]
      const [x, y] = [ringBox.x + ringBox.width / 2, ringBox.y + ringBox.height / 2]
      const far = Math.hypot(Math.max(x - box.left, box.right - x), (box.top + box.bottom) / 2 - y)
      return far / (ringBox.width * ((15.9155 - 3.5) / 40))
    })
    expect(inside).toBeLessThan(0.97)
  }
})

test('the PDF shows the same sums as the screen', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe?IndexTab=22')
  await expect(selected(page)).toHaveText('out 2026')
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: 'Baixar PDF' }).click(),
  ])
  expect(download.suggestedFilename()).toBe('contracheque-2026-10.pdf')
  const texts = await textsOf(download)
  expect(texts).toContain((await page.locator('.figure').innerText()).replace(/\s/g, ' '))
  expect(texts).toEqual(expect.arrayContaining(await page.locator('dl .value').allInnerTexts()))
})

test('a PDF is named after its own month, whatever shows by the time it comes', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await server.trouble('ActionGetContrachequePDF', { mode: 'wait', ms: 1500, times: 1 })
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Baixar PDF' }).click()
  await page.getByRole('tab', { name: 'nov 2026' }).click()
  await expect(selected(page)).toHaveText('nov 2026')
  expect((await download).suggestedFilename()).toBe('contracheque-2026-12.pdf')
})

test('one gets from month to month, and back to the one that was left', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(selected(page)).toHaveText('dez 2026')
  await selected(page).press('ArrowLeft')
  await expect(page.getByRole('heading', { name: 'novembro de 2026' })).toBeVisible()
  await expect(selected(page)).toHaveText('nov 2026')
  await page.getByRole('tab', { name: '13º 2026' }).click()
  await expect(amount(page, '13º salário')).toBeVisible()
  await selected(page).press('ArrowRight')
  await expect(page.getByText('Esta é uma prévia')).toBeVisible()

  const swipe = (from: number, to: number) =>
    page.getByText('Vencimento básico').evaluate(
      (line, [from, to]) => {
        const touch = (clientX: number) => new Touch({ identifier: 1, target: line, clientX, clientY: 300 })
        const send = (type: string, x: number) =>
          line.dispatchEvent(
            new TouchEvent(type, { bubbles: true, touches: [touch(x)], changedTouches: [touch(x)] }),
          )
        send('touchstart', from!)
        send('touchmove', to!)
        send('touchend', to!)
      },
      [from, to],
    )
  await swipe(100, 300)
  await expect(selected(page)).toHaveText('13º 2026')

  await page.getByRole('button', { name: 'Ver evolução financeira' }).click()
  await expect(page.getByRole('row', { name: /dez 2026/ })).toBeVisible()
  await accessible(page)
  await page.goBack()
  await expect(selected(page)).toHaveText('13º 2026')
})

test('the month bar stays in sight from 100 pixels on', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(amount(page, 'Vencimento básico')).toBeVisible()
  const bar = page.locator('.tabs-months-container')
  for (const [y, docked] of [
    [99, false],
    [100, true],
    [600, true],
    [0, false],
  ] as const) {
    await page.evaluate(y => scrollTo(0, y), y)
    await expect(bar).toHaveClass(docked ? /dock/ : /container$/)
    await expect(selected(page)).toBeInViewport()
  }
})

test('a payslip that was seen opens at once, and without a network', async ({
  page,
  context,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  const open = () => page.getByRole('button', { name: 'Dezembro' }).first()
  const october = page.getByRole('button', { name: 'Outubro' }).first()
  await expect(october).toContainText('9.797,90')
  await open().click()
  await expect(amount(page, 'Imposto de renda')).toBeVisible()
  await page.goBack()

  await server.trouble('DataActionCarregar', { mode: 'wait', ms: 3000 })
  await open().click()
  await expect(amount(page, 'Imposto de renda')).toBeVisible({ timeout: 2000 })
  await page.goBack()
  await server.trouble('DataActionCarregar')

  await context.setOffline(true)
  await open().click()
  await expect(amount(page, 'Imposto de renda')).toBeVisible()
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(page.getByText('Seu dispositivo está sem conexão de internet')).toBeVisible()
  await expect(page.getByRole('tab')).toHaveCount(27)
  await page.getByRole('tab', { name: 'nov 2026' }).click()
  await expect(page.getByRole('heading', { name: 'Este mês não está no dispositivo' })).toBeVisible()
  await accessible(page)
  await page.goBack()
  await expect(october).toContainText('9.797,90')
})

test('a payslip issued again replaces the stored one whole', async ({ page, context, server, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(amount(page, 'Plano de saúde')).toBeVisible()
  const before = await lines(page)
  const without = ['Plano de saúde', 'Empréstimo consignado']
  await server.post('/local/payslip', { registration: link, Ano: 2026, Mes: 12, without })
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(amount(page, 'Plano de saúde')).toBeHidden()

  await context.setOffline(true)
  await page.getByRole('tab', { name: 'nov 2026' }).click()
  await page.getByRole('tab', { name: 'dez 2026' }).click()
  await expect(amount(page, 'Imposto de renda')).toBeVisible()
  expect(await lines(page)).toEqual(before.filter(name => !without.some(gone => name.startsWith(gone))))
})

test('quick changes of month and link never mix', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  await expect(amount(page, 'Vencimento básico')).toHaveText('7.316,23')
  await server.trouble('ContrachequeDetalhe/DataActionCarregar', { mode: 'wait', ms: 700, times: 1 })
  await page.getByRole('tab', { name: '13º 2026' }).click()
  await page.getByRole('tab', { name: 'nov 2026' }).click()
  await page.getByLabel('Trocar de vínculo').selectOption(otherLink)
  await expect(amount(page, 'Vencimento básico')).toHaveText('4.733,28')
  await page.waitForTimeout(900)
  await expect(amount(page, 'Vencimento básico')).toHaveText('4.733,28')
  await expect(selected(page)).toHaveText('nov 2026')
  await expect(page.getByText('13º salário')).toBeHidden()
})

test('by month, a section that one opens takes the room of the month bar', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalheV2')
  const months = page.locator('.tabMesScroll')
  await page.locator('.tabs-header-tab', { hasText: 'mar 2026' }).click()
  await page.getByRole('button', { name: 'Menu' }).press('Tab')
  await expect(page.getByRole('button', { name: 'Mês anterior' })).toBeFocused()
  await expect(page.getByRole('heading', { name: 'março de 2026' })).toBeVisible()
  await accessible(page)
  const earnings = page.getByRole('heading', { name: 'Rendimentos', exact: true })
  await earnings.click()
  await expect(amount(page, 'Vencimento básico')).toBeHidden()
  await earnings.click()
  await expect(months).toBeHidden()
  await page.getByRole('button', { name: 'Mês anterior' }).click()
  await expect(page.getByRole('heading', { name: 'fevereiro de 2026' })).toBeVisible()
  await expect(amount(page, 'Vencimento básico')).toBeVisible()
  await earnings.click()
  await expect(months.getByText('fev 2026')).toBeInViewport({ ratio: 1 })
  await page.getByLabel('Trocar de vínculo').selectOption(otherLink)
  await expect(page.getByText('UFP 2098341').first()).toBeVisible()
  await expect(page.getByRole('heading', { name: 'fevereiro de 2026' })).toBeVisible()
  await expect(page.locator('.figure')).toBeVisible()
})

test('a chart has the whole page while the phone lies on its side, and no longer', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: 'Dezembro' }).first().click()
  await page.getByRole('button', { name: 'Ver evolução financeira' }).click()
  await expect(page.getByRole('table')).toBeVisible()
  const device = await context.newCDPSession(page)
  const turn = (sideways: boolean) =>
    device.send('Emulation.setDeviceMetricsOverride', {
      width: sideways ? 844 : 390,
      height: sideways ? 390 : 844,
      deviceScaleFactor: 1,
      mobile: true,
      screenOrientation: sideways
        ? { type: 'landscapePrimary', angle: 90 }
        : { type: 'portraitPrimary', angle: 0 },
    })
  const header = page.getByRole('banner').getByRole('button').first()
  await turn(true)
  await expect(header).toBeHidden()
  // Who listens still begins with the title.
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Evolução financeira')
  await expect(page.getByRole('table')).toBeHidden()
  await turn(false)
  await expect(header).toBeVisible()
  await turn(true)
  await expect(header).toBeHidden()
  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(page.getByText('Valor líquido', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(header).toBeVisible()
})

test('nobody gets the payslip of another person', async ({ server }) => {
  const { client } = await server.post('/local/session', { name: 'Paulo' })
  const inputs = {
    Parameters: { cpf: client.UserCPF, grMatricula: link, ano: 2026, mes: 12, idTipoFolha: 1, previa: false },
  }
  const reply = await fetch(
    `${server.url}/screenservices/mirtal/Financeiro/ContrachequeDetalhe/ActionGetContrachequePDF`,
    {
      method: 'POST',
      headers: { authorization: `Bearer ${client.TokenJWT}` },
      body: JSON.stringify({ inputs }),
    },
  )
  const { outputs } = await reply.json()
  expect([outputs.Sucesso, outputs.pdf]).toEqual([false, ''])
})
