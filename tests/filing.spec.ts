import type { Page } from '@playwright/test'
import { accessible, day, loseAnswer, next, openTab, startServer, storeSession } from './app.ts'
import { expect, test as modules } from './modules.ts'

/** The app with the sample wizards of `samples/viagens`. */
const test = modules.extend<object, object>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the pattern
    async ({}, use) => {
      const server = await startServer({ KINDS: '{src,tests}/**/request-kinds.ts' })
      await use(server)
      server.stop()
    },
    { scope: 'worker' },
  ],
  baseURL: ({ modules }, use) => use(modules),
})

const send = (page: Page) => page.getByRole('button', { name: 'Enviar', exact: true })
const trip = (page: Page, number: number) =>
  page.locator('section', { has: page.getByRole('heading', { name: `Viagem ${number}`, exact: true }) })
async function attach(page: Page, document: string) {
  await page.getByRole('button', { name: `Anexar ${document}` }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles({
    name: 'passagens.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.7'),
  })
}

test('each of several trips keeps what is its own, in the step, the summary and the detail', async ({
  page,
  signIn,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/Viagens')
  await page.getByLabel('Destino').fill('Recife')
  for (const [at, [from, to]] of [
    ['2027-02-01', '2027-02-03'],
    ['2027-03-01', '2027-03-04'],
    ['2027-04-01', '2027-04-05'],
  ].entries()) {
    await page.getByRole('button', { name: 'Incluir viagem' }).click()
    await trip(page, at + 1)
      .getByLabel('Ida')
      .fill(from!)
    await trip(page, at + 1)
      .getByLabel('Volta')
      .fill(to!)
  }
  await trip(page, 2).getByLabel('Observação').fill('Com escala')
  await trip(page, 1).getByRole('button', { name: 'Remover viagem' }).click()
  await page.reload()
  await expect(trip(page, 3)).toBeHidden()
  await expect(trip(page, 1).getByLabel('Ida')).toHaveValue('2027-03-01')
  await expect(trip(page, 1).getByLabel('Observação')).toHaveValue('Com escala')
  await expect(trip(page, 2).getByLabel('Volta')).toHaveValue('2027-04-05')
  await expect(trip(page, 2).getByLabel('Observação')).toHaveValue('')
  await accessible(page)
  // No step goes on with a date outside its limits.
  await trip(page, 2).getByLabel('Volta').fill('2027-03-31')
  await expect(page.getByText('Informe uma data a partir de 01/04/2027.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await trip(page, 2).getByLabel('Volta').fill('2027-04-05')
  await next(page).click()

  // The hint names what is missing, and Next answers all the same.
  await expect(page.getByRole('button', { name: 'Para continuar, anexe: Passagens.' })).toBeVisible()
  await next(page).click({ force: true })
  await expect(page.getByRole('status')).toContainText('Obrigatório inserir o anexo.')
  await attach(page, 'Passagens')
  await expect(page.getByText('passagens.pdf')).toBeVisible()
  await page.getByRole('button', { name: 'Informar telefone' }).click()
  await page.getByLabel('Telefone na viagem').fill('61 99999-0000')
  await page.getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('passagens.pdf')).toBeVisible()
  await next(page).click()
  await expect(page.getByText('61 99999-0000')).toBeVisible()

  const trips = async () => {
    await expect(page.locator('section:has(> h2:text-is("Viagem 1")) dl')).toHaveText(
      /^\s*Ida\s*01\/03\/2027\s*Volta\s*04\/03\/2027\s*Observação\s*Com escala\s*$/,
    )
    await expect(page.locator('section:has(> h2:text-is("Viagem 2")) dl')).toHaveText(
      /^\s*Ida\s*01\/04\/2027\s*Volta\s*05\/04\/2027\s*$/,
    )
  }
  await trips()
  await accessible(page)
  await send(page).click()
  await expect(page.getByRole('alertdialog')).toContainText('Devolverei o que não usar.')
  await page.getByRole('button', { name: 'Aceitar e enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await expect(page.getByRole('link', { name: 'Devolver diárias' })).toBeVisible()
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await trips()
})

test('a form without a screen before it offers the drafts of the link in use', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/Viagens')
  for (const place of ['Recife', 'Belém']) {
    await page.getByLabel('Destino').fill(place)
    await page.getByRole('link', { name: 'Início' }).click()
    await expect(page.getByRole('heading', { name: 'Serviços' })).toBeVisible()
    await page.goto('/mirtal/Viagens')
    await expect(
      page.getByText(place === 'Recife' ? 'Você tem um rascunho' : 'Você tem 2 rascunhos'),
    ).toBeVisible()
    if (place === 'Recife') await page.getByRole('button', { name: 'Começar nova solicitação' }).click()
  }
  await accessible(page)
  await page.getByRole('button', { name: 'Continuar' }).first().click()
  await expect(page.getByLabel('Destino')).toHaveValue('Belém')

  await page.goto('/mirtal/Home')
  const link = page.getByRole('main').getByLabel('Trocar de vínculo')
  await link.selectOption({ index: 1 })
  await expect(page.getByRole('link', { name: 'Adiantamento emergencial' })).toBeVisible()
  await expect(link).toBeEnabled()
  await page.goto('/mirtal/Viagens')
  await expect(page.getByLabel('Destino')).toHaveValue('')

  // Where nobody may list their requests, a new one begins all the same.
  await server.post('/local/screen', { name: 'SolicitacoesConsulta', open: false })
  await page.reload()
  await expect(page.getByLabel('Destino')).toBeVisible()
  await server.post('/local/screen', { name: 'SolicitacoesConsulta', open: true })
})

test('two devices and two tabs fill in one draft, and lose nothing', async ({
  page,
  signIn,
  browser,
  baseURL,
  server,
}) => {
  await signIn('Marina', '/mirtal/Viagens')
  await page.getByLabel('Destino').fill('Recife')
  await page.getByRole('button', { name: 'Incluir viagem' }).click()
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Destino')).toHaveValue('Recife')

  const context = await browser.newContext({ baseURL: baseURL! })
  const computer = await context.newPage()
  await computer.goto('/error.html')
  await storeSession(computer, server, 'Marina')
  await computer.goto(page.url())
  await expect(computer.getByLabel('Destino')).toHaveValue('Recife')
  await page.getByLabel('Destino').fill('Belém')
  await next(page).click()
  await page.getByRole('button', { name: 'Informar telefone' }).click()
  await page.getByLabel('Telefone na viagem').fill('61 99999-0000')
  await page.getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()

  await trip(computer, 1).getByLabel('Observação').fill('Com escala')
  await next(computer).click()
  await expect(computer.getByText('Etapa 2 de 3')).toBeVisible()

  await page.goBack()
  const tab = await openTab(page, page.url())
  for (const each of [page, tab]) {
    await expect(each.getByLabel('Destino')).toHaveValue('Belém')
    await expect(trip(each, 1).getByLabel('Observação')).toHaveValue('Com escala')
  }
  await tab.getByLabel('Destino').fill('Natal')
  await next(tab).click()
  await expect(page.getByLabel('Destino')).toHaveValue('Natal')
  await page.goto(page.url().replace('/Viagens', '/ViagensEnvio'))
  for (const text of ['Natal', '61 99999-0000', 'Com escala'])
    await expect(page.getByText(text)).toBeVisible()

  // What is sent is what stands there.
  await computer.goBack()
  await expect(computer.getByLabel('Destino')).toHaveValue('Natal')
  await computer.getByLabel('Destino').fill('Manaus')
  await next(computer).click()
  await expect(computer.getByText('Etapa 2 de 3')).toBeVisible()
  const confirm = async () => {
    await send(page).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  }
  await confirm()
  await expect(page.getByText('Estes dados mudaram em outra tela ou dispositivo.')).toBeVisible()
  await expect(page.getByText('Manaus')).toBeVisible()

  // Whoever still fills it in elsewhere is led to what was sent.
  await computer.goBack()
  await expect(computer.getByLabel('Destino')).toHaveValue('Manaus')
  await page.goto(page.url().replace('/ViagensEnvio', '/ViagensDocumentos'))
  await attach(page, 'Passagens')
  await next(page).click()
  await confirm()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await computer.getByLabel('Destino').fill('Palmas')
  await next(computer).click()
  await expect(computer.getByText('Em Análise', { exact: true })).toBeVisible()
  await expect(computer.getByText('já foi enviada')).toBeVisible()
  await expect(computer.getByText('Manaus')).toBeVisible()
  await context.close()
})

test('a request whose answer got lost is filed once', { tag: '@real' }, async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/DevolucaoDiarias')
  await send(page).click()
  await expect(page.getByRole('status')).toContainText('Informe o valor.')
  // What is corrected after the first answer got lost goes into the same request.
  await loseAnswer(page, 'GravarRequerimento')
  await loseAnswer(page, 'EnviarRequerimento')
  for (const amount of ['150', '151', '151']) {
    await page.getByLabel('Valor').fill(amount)
    await send(page).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
    await expect(page.getByRole('alertdialog')).toBeHidden()
  }
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Devolução de diárias/ })).toHaveCount(1)
})

test('two requests that begin alike are two, and none is sent unread after it came back or was given up', {
  tag: '@real',
}, async ({ page, signIn, browser, baseURL, server }) => {
  test.slow()
  const drafts = page.getByRole('link', { name: /Devolução de diárias.*Em Rascunho/ })
  const confirm = async (each: Page) => {
    await send(each).click()
    await each.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  }
  await signIn('Marina', '/mirtal/DevolucaoDiarias')
  const tab = await openTab(page, '/mirtal/DevolucaoDiarias')
  for (const each of [page, tab]) await expect(each.getByLabel('Valor')).toBeVisible()
  for (const each of [page, tab]) {
    await each.getByLabel('Valor').fill('150')
    await each.getByRole('link', { name: 'Início' }).click()
    await expect(each.getByRole('heading', { name: 'Serviços' })).toBeVisible()
  }
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(drafts).toHaveCount(2)
  await drafts.first().click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await confirm(page)
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await server.post('/local/today', { date: day(1) })

  // The administration returns every second one.
  await page.goto('/mirtal/SolicitacoesConsulta')
  await drafts.click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Valor')).toHaveValue('150')
  const context = await browser.newContext({ baseURL: baseURL! })
  const computer = await context.newPage()
  await computer.goto('/error.html')
  await storeSession(computer, server, 'Marina')
  await computer.goto(page.url())
  await confirm(computer)
  const follow = computer.getByRole('link', { name: 'Acompanhar solicitação' })
  await expect(follow).toBeVisible()
  await server.post('/local/today', { date: day(2) })
  await follow.click()
  await expect(computer.getByText('Devolvido para correção')).toBeVisible()
  await confirm(page)
  await expect(page.getByText('Esta solicitação já foi enviada e voltou para correção.')).toBeVisible()
  await expect(page.getByText('Confira os dados da solicitação.')).toBeVisible()

  await computer.getByRole('button', { name: 'Desistir' }).click()
  await computer.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
  await expect(computer.getByText('Cancelado')).toBeVisible()
  await confirm(page)
  await expect(page.getByText('Você desistiu desta solicitação.')).toBeVisible()
  await context.close()
})

test('giving up counts once, and where it comes too late the screen shows what holds by now', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina')
  async function file() {
    await page.goto('/mirtal/DevolucaoDiarias')
    await page.getByLabel('Valor').fill('150')
    await send(page).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
    await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  }
  const button = page.getByRole('button', { name: 'Desistir' })
  async function giveUp() {
    await button.click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
    await expect(page.getByRole('alertdialog')).toBeHidden()
  }
  await file()
  await expect(button).toBeVisible()
  await server.post('/local/today', { date: day(1) })
  await giveUp()
  await expect(page.getByRole('alert')).toContainText('Esta solicitação já foi concluída.')
  await expect(page.getByText('Deferido', { exact: true })).toBeVisible()
  await expect(button).toBeHidden()

  await file()
  await loseAnswer(page, 'RejeitarRequerimento')
  for (const _ of ['lost', 'answered']) await giveUp()
  await expect(page.getByText('Cancelado')).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('whoever sends a draft that another device has deleted goes on with a new one', async ({
  page,
  signIn,
}) => {
  const confirm = async () => {
    await send(page).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  }
  await signIn('Marina', '/mirtal/DevolucaoDiarias')
  await page.getByLabel('Valor').fill('150')
  await page.getByRole('link', { name: 'Início' }).click()
  await page.getByRole('link', { name: /Devolução de diárias/ }).click()
  await expect(page.getByRole('link', { name: 'Continuar' })).toBeVisible()
  const detail = page.url()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Valor')).toHaveValue('150')
  const tab = await openTab(page, detail)
  await tab.getByRole('button', { name: 'Excluir rascunho' }).click()
  await tab.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(tab.getByText('Rascunho excluído.')).toBeVisible()
  await confirm()
  await expect(page.getByText('Este rascunho foi excluído em outra tela')).toBeVisible()
  await confirm()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
})

test('a draft whose deletion got no answer is deleted by the next try', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/Viagens')
  await page.getByLabel('Destino').fill('Recife')
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByRole('heading', { name: 'Serviços' })).toBeVisible()
  await page.goto('/mirtal/Viagens')
  await loseAnswer(page, 'ExcluirRascunho')
  for (const _ of ['lost', 'answered']) {
    await page.getByRole('button', { name: 'Excluir rascunho' }).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
    await expect(page.getByRole('alertdialog')).toBeHidden()
  }
  await expect(page.getByLabel('Destino')).toHaveValue('')
  await expect(page.getByRole('alert')).toBeHidden()
})
