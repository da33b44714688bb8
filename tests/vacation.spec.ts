import type { Page, Route } from '@playwright/test'
import { accessible, expect, loseAnswer, test } from './app.ts'

const OFFLINE = 'Seu dispositivo está sem conexão de internet'
const year = new Date().getFullYear()
const heading = (page: Page, name: string | RegExp) => page.getByRole('heading', { name, exact: true })
const overview = '/mirtal/FeriasServidor'

test.describe('with the app kept on the device', () => {
  test.use({ serviceWorkers: 'allow' })

  test('the years load once and stay, also without a network', async ({ page, context, server, signIn }) => {
    const loads: string[] = []
    page.on('request', request => {
      if (request.url().endsWith('FeriasServidor/DataActionCarregar')) loads.push(request.url())
    })
    await signIn('Marina', overview)
    await expect(heading(page, String(year))).toBeVisible()
    await accessible(page)
    await expect
      .poll(() => page.evaluate(async () => (await navigator.serviceWorker.ready).active?.state))
      .toBe('activated')

    await context.setOffline(true)
    await page.reload()
    await expect(heading(page, String(year))).toBeVisible()
    expect(loads).toHaveLength(1)

    await page.getByRole('button', { name: 'Atualizar' }).click()
    await expect(page.getByText(OFFLINE)).toBeVisible()
    expect(loads).toHaveLength(1)

    // The copy is renewed with the network's return, and whenever the person asks.
    await context.setOffline(false)
    await expect.poll(() => loads.length).toBe(2)
    await page.getByRole('button', { name: 'Atualizar' }).click()
    await expect.poll(() => loads.length).toBe(3)

    // What time has made of them since shows soon after a reload.
    await server.post('/local/today', { date: `${year + 1}-02-01` })
    await page.reload()
    await expect(heading(page, String(year + 2))).toBeVisible()
  })
})

test('a year opens its statement, and from there its plan', async ({ page, server, signIn }) => {
  await server.post('/local/today', { date: `${year}-02-01` })
  await signIn('Beatriz', overview)
  await page.getByRole('button', { name: `Ver detalhes de ${year}` }).click()
  await expect(heading(page, `Férias de ${year}`)).toBeVisible()
  await expect(page.getByRole('article')).toHaveText([/Dias\s*10/, /Dias\s*10/, /Dias\s*10/])
  await accessible(page)

  await page.getByRole('button', { name: 'Mudar programação' }).click()
  await expect(heading(page, `Programar férias de ${year}`)).toBeVisible()
  await page.getByText('1ª parcela').click()
  await expect(page.getByText('Concluída: não pode ser mudada.')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await expect(heading(page, `Férias de ${year}`)).toBeVisible()
  await server.post('/local/today', { date: '' })
})

test('each employment link has its own vacation', async ({ page, server, signIn }) => {
  await signIn('Marina', overview)
  await expect(heading(page, String(year - 1))).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText(`Sua chefia recusou a mudança das férias de ${year}.`)).toBeVisible()
  await expect(heading(page, String(year - 1))).toBeHidden()

  await server.trouble('FeriasServidor/DataActionCarregar', { mode: 'fail', text: 'Fora do ar.', times: 1 })
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 0 })
  await expect(heading(page, String(year - 1))).toBeVisible()
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await expect(heading(page, 'Não foi possível carregar')).toBeVisible()
  await expect(heading(page, String(year - 1))).toBeVisible()
  await server.post('/local/today', { date: `${year + 1}-02-01` })
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(heading(page, String(year + 2))).toBeVisible()
  await expect(heading(page, 'Não foi possível carregar')).toBeHidden()
})

test('a load that fails says why, and can be tried again', async ({ page, server, signIn }) => {
  await server.trouble('FeriasServidor/DataActionCarregar', {
    mode: 'refuse',
    text: 'Em manutenção.',
    times: 1,
  })
  await signIn('Marina', overview)
  await expect(page.getByText('Em manutenção.')).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(heading(page, String(year))).toBeVisible()
})

test('vacation is planned in instalments, checked, and sent', async ({ page, server, signIn }) => {
  const next = year + 1
  await signIn('Marina', overview)
  await page.getByRole('link', { name: 'Programar férias' }).click()

  const first = page.getByRole('group').filter({ hasText: '1ª parcela' })
  const advance = first.getByRole('switch', { name: 'Adiantamento do 13º' })
  const warning = page.getByText('O adiantamento de 13o não pode ser solicitado de julho a dezembro')
  await first.getByLabel('Início').fill(`${next}-07-01`)
  await advance.click()
  await expect(warning).toBeVisible()
  await expect(advance).not.toBeChecked()
  await first.getByLabel('Início').fill(`${next}-06-30`)
  await advance.click()
  await expect(warning).toBeHidden()
  await expect(advance).toBeChecked()

  await first.getByLabel('Dias').fill('')
  await first.getByLabel('Dias').pressSequentially('1a5')
  await expect(first.getByLabel('Dias')).toHaveValue('15')
  await expect(first).toContainText(`Último dia: 14/07/${next}`)
  await first.getByRole('switch', { name: 'Adiantamento salarial' }).click()
  await first.getByLabel('Descontar o adiantamento em').selectOption('2 vezes')

  await expect(page.getByRole('status')).toHaveText('Falta marcar 15 dias de férias.')
  await page.getByRole('button', { name: 'Incluir parcela' }).click()
  const second = page.getByRole('group').filter({ hasText: '2ª parcela' })
  await expect(second.getByLabel('Dias')).toHaveValue('15')
  await page.getByRole('button', { name: 'Revisar e enviar' }).click()
  await expect(second.getByLabel('Início')).toBeFocused()
  await second.getByLabel('Início').fill(`${next}-07-10`)
  await expect(second).toContainText('Estes dias coincidem')
  await second.getByLabel('Início').fill(`${next}-11-06`)
  await accessible(page)
  // Neither a reload nor the way back loses what was typed.
  await page.reload()
  await expect(second.getByLabel('Início')).toHaveValue(`${next}-11-06`)
  await page.getByRole('main').getByRole('button', { name: 'Voltar' }).click()
  await page.getByRole('link', { name: 'Programar férias' }).click()
  await expect(second.getByLabel('Início')).toHaveValue(`${next}-11-06`)

  await page.getByRole('button', { name: 'Revisar e enviar' }).click()
  const dialog = page.getByRole('dialog')
  await expect(dialog.getByRole('listitem')).toHaveText([/15 dias.*descontado em 2 vezes.*13º/, /15 dias/])
  await accessible(page)
  for (const mode of ['fail', 'refuse'] as const) {
    await server.trouble('ActionProgramarFerias', { mode, text: 'A folha está fechada.', times: 1 })
    await dialog.getByRole('button', { name: 'Enviar' }).click()
    await expect(dialog.getByRole('alert')).toContainText('A folha está fechada.')
    if (mode === 'fail') await dialog.getByRole('button', { name: 'Fechar mensagem' }).click()
  }
  await dialog.getByRole('button', { name: 'Enviar' }).click()

  const sent = page.getByRole('main').getByText(`Sua programação de férias de ${next} foi enviada`)
  await expect(sent).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(sent).toBeHidden()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 0 })
  await expect(page.getByRole('button', { name: `Ver detalhes de ${next}` })).toBeVisible()
  // By the next look it may have been decided.
  await expect(sent).toBeHidden()
  await page.getByRole('button', { name: `Ver detalhes de ${next}` }).click()
  await expect(page.getByRole('article').first()).toContainText(`30/06/${next}`)
  await page.goBack()
  await page.goBack()
  await expect(page).not.toHaveURL(/mirtal/)
  await page.goForward()
  await page.getByRole('button', { name: `Ver detalhes de ${next}` }).click()

  // What was chosen is there again, and an instalment can go.
  await page.getByRole('button', { name: 'Mudar programação' }).click()
  await page.getByText('1ª parcela').click()
  await expect(first.getByLabel('Descontar o adiantamento em')).toHaveValue('2')
  await first.getByRole('button', { name: 'Remover parcela' }).click()
  await expect(page.getByRole('group')).toHaveCount(1)
  await server.post('/local/reset')
})

test('a plan whose answer is lost shows as sent, wherever one looks', async ({ page, server, signIn }) => {
  await server.post('/local/today', { date: `${year}-02-01` })
  await signIn('Beatriz', overview)
  const start = `${year}-08-03`
  await page.getByRole('button', { name: `Ver detalhes de ${year}` }).click()
  await page.getByRole('button', { name: 'Mudar programação' }).click()
  await page.getByText('2ª parcela').click()
  await page.getByRole('group').filter({ hasText: '2ª parcela' }).getByLabel('Início').fill(start)
  await page.getByRole('button', { name: 'Revisar e enviar' }).click()
  await loseAnswer(page, 'ProgramarFerias')
  const dialog = page.getByRole('dialog')
  await dialog.getByRole('button', { name: 'Enviar' }).click()
  await expect(dialog.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await dialog.getByRole('button', { name: 'Voltar' }).click()
  await expect(page.getByText('Tudo pronto para enviar.')).toBeVisible()
  await page.reload()
  await expect(page.getByText('Esta programação já foi enviada.')).toBeVisible()
  await page.getByRole('main').getByRole('button', { name: 'Voltar' }).click()
  await expect(page.getByRole('article').nth(1)).toContainText(`03/08/${year}`)
  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(page.getByRole('listitem').filter({ hasText: `03/08 a 12/08/${year}` })).toBeVisible()
})

test('a copy that is being renewed while a plan is sent does not bring the old one back', async ({
  page,
  server,
  signIn,
}) => {
  await server.post('/local/today', { date: `${year}-02-01` })
  await signIn('Beatriz', overview)
  await page.getByRole('button', { name: `Ver detalhes de ${year}` }).click()
  await page.getByRole('button', { name: 'Mudar programação' }).click()
  await page.getByText('2ª parcela').click()
  await page.getByRole('group').filter({ hasText: '2ª parcela' }).getByLabel('Início').fill(`${year}-08-03`)
  const [read, sent] = [Promise.withResolvers<void>(), Promise.withResolvers<void>()]
  const hold = async (route: Route) => {
    const response = await route.fetch()
    read.resolve()
    await sent.promise
    await route.fulfill({ response })
  }
  await page.route('**/FeriasServidor/DataActionCarregar', hold, { times: 1 })
  await page.reload()
  await read.promise
  await page.route('**/*ProgramarFerias', async route => {
    const response = await route.fetch()
    const renewed = page.waitForResponse('**/FeriasServidor/DataActionCarregar')
    sent.resolve()
    await renewed
    // The device has its time to store what came.
    await page.waitForTimeout(300)
    await route.fulfill({ response })
  })
  await page.getByRole('button', { name: 'Revisar e enviar' }).click()
  await page.getByRole('dialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(
    page.getByRole('main').getByText(`Sua programação de férias de ${year} foi enviada`),
  ).toBeVisible()
  await expect(page.getByRole('listitem').filter({ hasText: `03/08 a 12/08/${year}` })).toBeVisible()
})
