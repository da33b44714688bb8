import type { Page } from '@playwright/test'
import {
  accessible,
  day,
  expect,
  kept,
  loseAnswer,
  next,
  pdf,
  type Server,
  test,
  withoutCopies,
} from './app.ts'

async function choose(page: Page, button: string | RegExp, file = pdf) {
  await page.getByRole('button', { name: button }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(file)
}
const photo = async (page: Page) => ({
  name: 'atestado.png',
  mimeType: 'image/png',
  buffer: Buffer.from(await page.screenshot()),
})
const include = (page: Page) => page.getByRole('button', { name: 'Incluir atestados' }).click()
/** A new certificate, up to its second step. */
async function begin(page: Page) {
  await include(page)
  await choose(page, 'Incluir foto ou arquivo')
  await expect(page.getByText('Arquivo recebido')).toBeVisible()
  await next(page).click()
}
const counter = (page: Page, name: string) => page.getByRole('main').getByRole('button', { name })
const awaited = (page: Page) => page.getByRole('button', { name: /^(Corrigir atestado|Agendar perícia)/ })
const code = (page: Page) => page.getByLabel('Código da doença (CID)')
async function consent(page: Page) {
  await page.getByLabel('Não, só presencial').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Confirmar' }).click()
}
async function anotherTab(page: Page, path: string) {
  const opened = page.waitForEvent('popup')
  await page.evaluate(path => void open(path), path)
  return opened
}
/** By then the analysis has run its course. */
const waitForTomorrow = (server: Server) => server.post('/local/today', { date: day(1) })
async function send(page: Page) {
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
}

test('a photo that got lost goes by one tap, and a certificate whose answer got lost is filed once', {
  tag: '@real',
}, async ({ page, signIn, server }) => {
  test.slow()
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await expect(counter(page, 'Enviados para análise')).toContainText('0')
  await accessible(page)
  await include(page)
  await expect(page.getByText('Tire uma foto do atestado')).toBeVisible()
  await server.trouble('PostArquivoAtestado', { mode: 'fail', text: 'Sem resposta.', times: 1 })
  await choose(page, 'Incluir foto ou arquivo', await photo(page))
  await expect(page.getByText('O arquivo está só neste dispositivo. Sem resposta.')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Enviar de novo' }).click()
  await expect(page.getByText('Arquivo recebido')).toBeVisible()
  await next(page).click()

  // What was read waits to be checked, and makes way for what is typed.
  await expect(page.getByLabel('Dias de afastamento')).toHaveValue('3')
  await page.getByLabel('Dias de afastamento').fill('5')
  await code(page).fill('J1')
  await expect(page.getByText('Influenza')).toBeHidden()
  await code(page).fill('J11')
  await expect(page.getByText('Influenza devida a vírus não identificado')).toBeVisible()
  await code(page).fill('J99')
  await expect(page.getByText('Código não encontrado')).toBeVisible()
  await code(page).fill('K35')
  await expect(page.getByLabel('Hospital')).toBeVisible()
  // Next leads to what is missing.
  await next(page).click({ force: true })
  await expect(page.getByLabel('Hospital')).toBeFocused()
  await code(page).fill('J11')
  await expect(page.getByLabel('Hospital')).toBeHidden()
  await accessible(page)
  await next(page).click()

  await page.getByLabel('CEP').fill('70040010')
  await expect(page.getByLabel('CEP')).toHaveValue('70.040-010')
  await expect(page.getByText('Este CEP não diz a rua.').first()).toBeVisible()
  await page.getByLabel('Rua', { exact: true }).fill('Eixo Monumental')
  await page.getByLabel('Bairro').fill('Asa Norte')
  // Whoever gives up at the question has made no choice.
  await page.getByLabel('Sim, por vídeo').click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await expect(page.getByLabel('Sim, por vídeo')).not.toBeChecked()
  await consent(page)
  await accessible(page)
  await next(page).click()

  await expect(page.getByText('J11 · Influenza')).toBeVisible()
  await expect(page.getByText('Tratamento de saúde')).toBeVisible()
  await expect(page.getByText('5 dias')).toBeVisible()
  await accessible(page)
  await loseAnswer(page, 'EnviarAtestado')
  await send(page)
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await send(page)

  const asked = page.getByRole('dialog', { name: 'Atestado enviado' })
  await expect(asked).toBeVisible()
  await page.reload()
  await expect(counter(page, 'Enviados para análise')).toContainText('1')
  await expect(asked).toBeHidden()
  // Nothing of it is offered again.
  await include(page)
  await expect(page.getByText('Fotografe o atestado')).toBeVisible()

  // The days join the absences once they are granted; the disease does not.
  await waitForTomorrow(server)
  await page.goto('/mirtal/ConsultaAfastamentos')
  await expect(page.getByRole('button', { name: /5 dias/ })).toBeVisible()
  await expect(page.getByRole('main')).not.toContainText('Influenza')
})

test('documents are offered after filing, and a certificate can be taken back until its analysis begins', {
  tag: '@real',
}, async ({ page, signIn, server }) => {
  test.slow()
  await signIn('Marina', '/mirtal/AtestadosMenu')
  // All of it is for the link in use, which is not the one of the sign-in.
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await begin(page)
  await code(page).fill('S93')
  await next(page).click()
  await consent(page)

  // The proof that somebody can't move about goes along, whatever happens to the page.
  await page.getByLabel('Não consigo me locomover').click()
  await next(page).click({ force: true })
  await expect(page.getByText('Anexe a declaração médica')).toBeVisible()
  await choose(page, 'Anexar declaração médica')
  const proof = page.getByRole('button', { name: 'Ver declaração médica' })
  await expect(proof).toBeVisible()
  await next(page).click()
  await expect(page.getByText('Etapa 4 de 4')).toBeVisible()
  await page.goBack()
  await page.reload()
  const download = page.waitForEvent('download')
  await proof.click()
  expect((await download).suggestedFilename()).toBe('arquivo_declaracao_temp.pdf')
  await next(page).click()
  await send(page)

  await page.getByRole('button', { name: 'Incluir documentos' }).click()
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Declaração médica' })).toBeVisible()
  await server.trouble('PostArquivoZANDOR', { mode: 'refuse', text: 'Cofre cheio.', times: 1 })
  await choose(page, 'Incluir documento', { ...pdf, name: 'exame.pdf' })
  await expect(page.getByRole('alert')).toContainText('Cofre cheio.')
  const again = async () => {
    await page.getByRole('button', { name: 'Incluir documento' }).click()
    await page.getByRole('button', { name: 'Tentar novamente' }).click()
  }
  await loseAnswer(page, 'PostArquivoZANDOR')
  await again()
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await again()
  // It had arrived, and is there once.
  const opened = page.waitForEvent('download')
  await page.getByRole('button', { name: 'exame.pdf', exact: true }).click()
  expect((await opened).suggestedFilename()).toBe('exame.pdf')
  await accessible(page)
  await page.getByRole('button', { name: 'Excluir exame.pdf' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByText('exame.pdf', { exact: true })).toBeHidden()

  await page.getByRole('button', { name: 'Excluir atestado' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await page.getByRole('button', { name: 'Fechar' }).click()
  await expect(counter(page, 'Enviados para análise')).toContainText('0')
})

test('of two returned certificates each is corrected by itself', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
  test.slow()
  const addresses: string[] = []
  page.on('framenavigated', frame => addresses.push(frame.url()))
  await signIn('Marina', '/mirtal/AtestadosMenu')
  await page.getByRole('button', { name: 'Todos os atestados' }).click()
  const cards = page.getByRole('article')
  await expect(cards).toHaveCount(7)
  await accessible(page)
  const returned = cards.filter({ hasText: 'Devolvido para correção' })
  const correct = (at: number) => returned.nth(at).getByRole('button', { name: 'Corrigir' }).click()

  await correct(0)
  await expect(page.getByText('Número de registro no conselho')).toBeVisible()
  await next(page).click()
  await expect(code(page)).toHaveValue('J11')
  // An empty code stands for no disease.
  await expect(page.getByText('Influenza')).toBeVisible()
  await code(page).fill('')
  await expect(page.getByText('Influenza')).toBeHidden()
  await code(page).fill('J11')
  await page.getByLabel('Número de registro').fill('777')
  await page.goBack()
  await page.goBack()
  await correct(1)
  await next(page).click()
  await expect(code(page)).toHaveValue('K04')
  await expect(page.getByLabel('Número de registro')).toHaveValue('18452')
  await page.getByLabel('Número de registro').fill('9001')
  await next(page).click()
  await next(page).click()
  await expect(page.getByText('Continua valendo o atestado que você já enviou.')).toBeVisible()
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Ver atestado' }).click()
  expect((await download).suggestedFilename()).toBe('atestado.pdf')
  await send(page)
  await page.getByRole('button', { name: 'Não tenho' }).click()
  await page.getByRole('button', { name: 'Todos os atestados' }).click()
  await expect(cards).toHaveCount(7)
  await expect(returned).toHaveCount(1)
  // What was typed into the first one waits there, and goes with a new photo.
  await correct(0)
  await choose(page, 'Trocar arquivo', await photo(page))
  await expect(page.getByText('Arquivo recebido')).toBeVisible()
  await next(page).click()
  await expect(code(page)).toHaveValue('J11')
  await expect(page.getByLabel('Número de registro')).toHaveValue('777')
  await next(page).click()
  await next(page).click()
  await send(page)
  await page.getByRole('button', { name: 'Incluir documentos' }).click()
  const sent = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Atestado enviado' }).click()
  expect((await sent).suggestedFilename()).toBe('atestado.jpg')
  for (const address of addresses)
    for (const [name, value] of new URL(address).searchParams)
      if (name.startsWith('Id') || name === 'idAtestado') expect(value).toMatch(/^[\w-]{30,}$/)
})

test('each tab corrects its own certificate, whatever the other does', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/AtestadosMenu')
  const tabs = [page, await anotherTab(page, '/mirtal/AtestadosMenu')] as const
  const codes = ['J11', 'K04']
  for (const [at, tab] of tabs.entries()) {
    await tab.getByRole('button', { name: 'Corrigir atestado' }).nth(at).click()
    await expect(tab.getByText('Número de registro no conselho')).toBeVisible()
    await next(tab).click()
    await expect(code(tab)).toHaveValue(codes[at]!)
  }
  await page.reload()
  await expect(code(page)).toHaveValue('J11')
  await tabs[1].goto('/mirtal/AtestadosMenu')
  await expect(awaited(tabs[1]).first()).toBeVisible()
  await page.reload()
  await expect(code(page)).toHaveValue('J11')
})

test('a correction goes on in the tab that opened it last, and is lost neither there nor by signing out', async ({
  page,
  signIn,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AtestadosMenu')
  const other = await anotherTab(page, '/mirtal/AtestadosMenu')
  const correct = (tab: Page) => tab.getByRole('button', { name: 'Corrigir atestado' }).first().click()
  const registration = (tab: Page) => tab.getByLabel('Número de registro')
  const leave = async (tab: Page) => {
    await tab.getByRole('button', { name: 'Menu' }).click()
    await tab.getByRole('button', { name: 'Sair' }).click()
  }
  await correct(page)
  await next(page).click()
  await registration(page).fill('999')
  await correct(other)
  await expect(page.getByText('Você abriu este atestado em outra aba.')).toBeVisible()
  await expect(page).toHaveURL(/AtestadosMenu/)
  await next(other).click()
  await expect(registration(other)).toHaveValue('999')
  await leave(other)
  await other.getByRole('button', { name: 'Ficar' }).click()

  // What the server has by now can still be changed until its analysis begins.
  await next(other).click()
  await next(other).click()
  await expect(other.getByText('CRM-DF 999')).toBeVisible()
  await loseAnswer(other, 'AlterarAtestado')
  await send(other)
  await expect(other.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await other.goBack()
  await other.getByLabel('Número (opcional)').fill('77')
  await next(other).click()
  await loseAnswer(other, 'AlterarAtestado')
  await send(other)
  await expect(other.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  // Nothing of it waits on the device any more.
  await other.goto('/mirtal/AtestadosMenu')
  await expect(awaited(other)).toHaveCount(2)
  await leave(other)
  await expect(other).toHaveURL(/Login/)
})

test.describe(() => {
  test.use({ serviceWorkers: 'allow' })

  test('a certificate is photographed and filled in where there is no signal', async ({
    page,
    context,
    signIn,
  }) => {
    test.slow()
    await signIn('Paulo', '/mirtal/AtestadosMenu')
    await expect(counter(page, 'Enviados para análise')).toBeVisible()
    const kept = () => navigator.serviceWorker.ready.then(worker => worker.active?.state === 'activated')
    await expect.poll(() => page.evaluate(kept), { timeout: 30_000 }).toBe(true)
    await context.setOffline(true)
    await page.reload()
    await include(page)
    await choose(page, 'Incluir foto ou arquivo')
    await expect(page.getByText('O arquivo está só neste dispositivo.')).toBeVisible()
    await next(page).click()
    await page.getByLabel('Motivo').selectOption('Tratamento de saúde')
    await page.getByLabel('Data do atestado').fill(day(0))
    await page.getByLabel('Dias de afastamento').fill('2')
    await code(page).fill('J11')
    await page.getByLabel('Nome do profissional').fill('Ana Reis')
    await page.getByLabel('Conselho', { exact: true }).selectOption('CRM · Medicina')
    await page.getByLabel('Estado do conselho').selectOption('DF')
    await page.getByLabel('Número de registro').fill('123')
    await next(page).click()
    await consent(page)
    await next(page).click()
    await expect(page.getByText('2 dias')).toBeVisible()
    await page.reload()
    await expect(page.getByText('2 dias')).toBeVisible()
    await send(page)
    await expect(page.getByRole('alert')).toContainText('sem conexão')
    await context.setOffline(false)
    await expect(page.getByText('Arquivo recebido')).toBeVisible()
    await send(page)
    await expect(page.getByRole('dialog', { name: 'Atestado enviado' })).toBeVisible()
  })
})

test('two tabs file two certificates, and what arrived is not offered again after a reload', async ({
  page,
  signIn,
}) => {
  test.slow()
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  const tabs = [page, await anotherTab(page, '/mirtal/AtestadosMenu')] as const
  const days = (tab: Page) => tab.getByLabel('Dias de afastamento')
  for (const [at, tab] of tabs.entries()) {
    await begin(tab)
    await days(tab).fill(String(at + 5))
    await code(tab).fill('J11')
  }
  await page.reload()
  await expect(days(page)).toHaveValue('5')
  await next(page).click()
  await consent(page)
  await next(page).click()
  await loseAnswer(page, 'EnviarAtestado')
  await send(page)
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await page.reload()
  await page
    .getByRole('dialog', { name: 'Atestado enviado' })
    .getByRole('button', { name: 'Não tenho' })
    .click()
  await expect(counter(page, 'Enviados para análise')).toContainText('1')

  // The other tab still has its own, which waits for whoever comes back once that tab is closed.
  await include(page)
  await expect(page.getByText('Fotografe o atestado')).toBeVisible()
  await tabs[1].reload()
  await expect(days(tabs[1])).toHaveValue('6')
  await tabs[1].close()
  await page.goto('/mirtal/AtestadosMenu')
  await include(page)
  await expect(page.getByText('Você já começou um atestado')).toBeVisible()
})

test('what was sent counts once, also for whoever goes back meanwhile or corrects it too late', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  async function fillIn() {
    await begin(page)
    await code(page).fill('J11')
    await next(page).click()
    await consent(page)
  }
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await fillIn()
  await page.getByLabel('CEP').fill('7004')
  await next(page).click({ force: true })
  await expect(page.getByText('Informe os 8 números do CEP.')).toBeVisible()
  await page.getByLabel('CEP').fill('70040010')
  await expect(page.getByText('Este CEP não diz a rua.').first()).toBeVisible()
  await page.getByRole('textbox', { name: 'Rua' }).fill('Eixo Monumental')
  await page.getByRole('textbox', { name: 'Bairro' }).fill('Zona Cívica')
  await next(page).click()
  await server.trouble('EnviarAtestado', { mode: 'wait', ms: 3000, times: 1 })
  const asked = page.waitForRequest('**/ActionEnviarAtestado')
  await send(page)
  await asked
  await page.goBack()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await page
    .getByRole('dialog', { name: 'Atestado enviado' })
    .getByRole('button', { name: 'Não tenho' })
    .click()
  await expect(counter(page, 'Enviados para análise')).toContainText('1')

  // Nothing of the first one is offered again.
  await fillIn()
  await next(page).click()
  await loseAnswer(page, 'EnviarAtestado')
  await send(page)
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await waitForTomorrow(server)
  await page.goBack()
  await page.getByLabel('Número (opcional)').fill('77')
  await next(page).click()
  await send(page)
  await expect(page.getByRole('alert')).toContainText('Este atestado já foi recebido')
})

test('whoever begins another certificate while the first is on its way gets a new one, also under another link', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AtestadosMenu')
  await begin(page)
  await code(page).fill('J11')
  await next(page).click()
  await consent(page)
  await next(page).click()
  // The app looks first whether the server has it.
  await server.trouble('GetAtestadosFiltroFetch', { mode: 'wait', ms: 8000, times: 1 })
  const asked = page.waitForRequest(/GetAtestadosFiltroFetch/)
  await send(page)
  await asked
  for (const step of [3, 2, 1]) {
    await page.goBack()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await page.goBack()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await include(page)
  await expect(page.getByText('Fotografe o atestado')).toBeVisible()
  await expect(page.getByText('Atestado enviado.')).toBeVisible()
  await page.goBack()
  await expect(counter(page, 'Enviados para análise')).toContainText('0')
})

test('a session that ends by itself costs neither the photo nor what was typed', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await begin(page)
  await code(page).fill('J11')
  await expect(page.getByText('Influenza')).toBeVisible()
  await server.post('/local/reset')
  await next(page).click()
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: 'Paulo' }).click()
  await consent(page)
  await next(page).click()
  await expect(page.getByText('J11 · Influenza')).toBeVisible()
  // The server has lost the file meanwhile: it goes once more by itself.
  await send(page)
  await expect(page.getByRole('dialog', { name: 'Atestado enviado' })).toBeVisible()
})

test('in a browser that others may open, a certificate waits for its owner for half a day', async ({
  page,
  signIn,
  server,
}) => {
  await page.clock.install()
  await signIn('Paulo', '/mirtal/AtestadosMenu')
  await begin(page)
  await code(page).fill('J11')
  await expect(page.getByText('Influenza')).toBeVisible()
  await server.post('/local/reset')
  await next(page).click()
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
  expect(await kept(page)).toContain('J11')
  await page.clock.setSystemTime(Date.now() + 13 * 60 * 60_000)
  await page.reload()
  await expect.poll(() => kept(page)).not.toContain('J11')
})

for (const [label, trouble] of Object.entries(withoutCopies))
  test(`with ${label}, a certificate can be sent all the same`, async ({ page, signIn }) => {
    await page.addInitScript(trouble)
    await signIn('Paulo', '/mirtal/AtestadosMenu')
    await begin(page)
    await code(page).fill('J11')
    await next(page).click()
    await consent(page)
    await next(page).click()
    await expect(page.getByText('J11 · Influenza')).toBeVisible()
    await send(page)
    await expect(page.getByRole('dialog', { name: 'Atestado enviado' })).toBeVisible()
    await expect(counter(page, 'Enviados para análise')).toContainText('1')
  })

test('a certificate left half-way waits under its own link', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/AtestadosMenu')
  const draft = page.getByText('Você já começou um atestado')
  await include(page)
  await choose(page, 'Incluir foto ou arquivo', await photo(page))
  await expect(page.getByRole('img', { name: 'Foto do atestado' })).toBeVisible()
  await page.goto('/mirtal/AtestadosMenu')
  const link = page.getByLabel('Trocar de vínculo')
  await link.selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await include(page)
  await expect(page.getByText('Fotografe o atestado')).toBeVisible()
  await expect(draft).toBeHidden()
  await page.goBack()
  await link.selectOption({ index: 0 })
  await expect(page.getByText('MAP 1234567', { exact: true })).toBeVisible()
  await include(page)
  await expect(draft).toBeVisible()
  await expect(page.getByRole('img', { name: 'Foto do atestado' })).toBeVisible()
  // Signing out would lose it.
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sair' }).click()
  await page.getByRole('button', { name: 'Ficar' }).click()
  await page.getByRole('button', { name: 'Começar outro' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Começar outro' }).click()
  await expect(page.getByText('Fotografe o atestado')).toBeVisible()
})

test('an examination is booked, moved and cancelled, and its time is free again', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AtestadosMenu')
  await page.getByRole('button', { name: /^Agendar perícia/ }).click()
  await page.getByLabel('Presencial').click()
  await accessible(page)
  await next(page).click()
  await page.getByLabel('Unidade de Saúde da Esplanada').click()
  const days = page.getByRole('group', { name: 'Dias com horário livre' }).getByRole('radio')
  await days.nth(2).click()
  await accessible(page)
  await next(page).click()

  const times = page.getByRole('group', { name: 'Horários livres' }).getByRole('button')
  await times.first().click()
  await expect(times.first()).toHaveAttribute('aria-pressed', 'true')
  // Of the other half of the day nothing is chosen yet.
  await page.getByLabel('Tarde').click()
  await expect(page.getByText('Escolha o horário.')).toBeVisible()
  await page.getByLabel('Manhã').click()
  await expect(page.locator('[aria-pressed=true]')).toHaveCount(0)
  await accessible(page)
  await page.goBack()
  await expect(days.nth(2)).toBeChecked()
  // A day that others have filled up since is chosen no more.
  const free = '**/DataActionGetDatasDisponiveis'
  await page.route(free, async route => {
    const response = await route.fetch()
    const json = await response.json()
    for (const { datas } of json.outputs.Unidades) datas.splice(2, 1)
    await route.fulfill({ response, json })
  })
  await page.reload()
  await expect(page.getByText('Para continuar, escolha: Dias com horário livre.')).toBeVisible()
  await page.unroute(free)
  await page.reload()
  await expect(days.nth(2)).toBeChecked()
  await next(page).click()
  const time = (await times.first().textContent())!.trim()
  await times.first().click()
  await next(page).click()

  const taken = 'Este horário acabou de ser ocupado. Escolha outro.'
  await server.trouble('PostPericiaAutoAgendamento', { mode: 'refuse', text: taken, times: 1 })
  await page.getByRole('button', { name: 'Agendar' }).click()
  await expect(page.getByText(taken)).toBeVisible()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await times.first().click()
  await next(page).click()
  // It arrives, and nothing on the device knows.
  await loseAnswer(page, 'PostPericiaAutoAgendamento')
  await page.getByRole('button', { name: 'Agendar' }).click()
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await page.reload()
  await page.getByRole('button', { name: 'Agendar' }).click()
  await page.getByRole('dialog', { name: 'Perícia agendada' }).getByRole('button', { name: 'Fechar' }).click()

  const booked = page.locator('details').filter({ hasText: 'Agendada' })
  await expect(booked).toHaveCount(2)
  // What is done is not gone through once more.
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Atestados médicos' })).toBeVisible()
  await page.goForward()
  const mine = booked.filter({ hasText: `às ${time}, Unidade de Saúde da Esplanada` })
  await mine.locator('summary').click()
  await mine.getByRole('button', { name: 'Reagendar' }).click()
  await expect(page.getByLabel('Presencial')).not.toBeChecked()
  await page.getByLabel('Por vídeo').click()
  await next(page).click()
  // A single place is chosen already.
  await days.first().click()
  await next(page).click()
  await times.first().click()
  await next(page).click()
  await page.getByRole('button', { name: 'Agendar' }).click()
  await page.getByRole('button', { name: 'Fechar' }).click()
  await expect(booked).toHaveCount(2)
  await expect(mine).toHaveCount(0)

  const video = page.locator('details').filter({ hasText: 'Atendimento por vídeo' }).first()
  await video.locator('summary').click()
  await video.getByRole('button', { name: 'Cancelar' }).click()
  await video.getByRole('button', { name: 'Confirmar cancelamento' }).click()
  await expect(video).toContainText('Falta isto para continuar.')
  await video.getByLabel('Motivo do cancelamento').fill('Vou viajar.')
  await loseAnswer(page, 'PostPericiaCancelar')
  await video.getByRole('button', { name: 'Confirmar cancelamento' }).click()
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await video.getByRole('button', { name: 'Confirmar cancelamento' }).click()
  await expect(booked).toHaveCount(1)
  await expect(page.getByRole('button', { name: 'Confirmar cancelamento' })).toBeHidden()
  await expect(page.locator('summary').filter({ hasText: 'Cancelada' })).toHaveCount(1)
  await accessible(page)
  // The certificate waits for another examination, and both lists lead to it.
  await page.goto('/mirtal/AtestadosMenu')
  await expect(page.getByRole('button', { name: /^Agendar perícia/ })).toBeVisible()
  await page.goto('/mirtal/ListarPericias')
  await page.getByRole('button', { name: /^Agendar perícia/ }).click()
  await expect(page.getByLabel('Presencial')).toBeVisible()
})

test('whoever books an examination that another device has booked meanwhile learns when it is', {
  tag: '@real',
}, async ({ page, signIn }) => {
  test.slow()
  await signIn('Marina', '/mirtal/AtestadosMenu')
  const tabs = [page, await anotherTab(page, '/mirtal/AtestadosMenu')] as const
  const chosen: string[] = []
  for (const [at, tab] of tabs.entries()) {
    await tab.getByRole('button', { name: /^Agendar perícia/ }).click()
    await tab.getByLabel('Presencial').click()
    await next(tab).click()
    await tab.getByLabel('Unidade de Saúde da Esplanada').click()
    await tab.getByRole('group', { name: 'Dias com horário livre' }).getByRole('radio').nth(at).click()
    await next(tab).click()
    await tab.getByRole('group', { name: 'Horários livres' }).getByRole('button').first().click()
    await next(tab).click()
    chosen.push((await tab.getByText(/^\d\d\/\d\d\/\d{4} às \d\d:\d\d$/).textContent())!.trim())
  }
  const book = (tab: Page) => tab.getByRole('button', { name: 'Agendar' }).click()
  const booked = (tab: Page) => tab.getByRole('dialog', { name: 'Perícia agendada' })
  await book(page)
  await expect(booked(page)).toContainText(chosen[0]!)
  await book(tabs[1])
  await expect(tabs[1].locator('.feedback')).toContainText(`já está marcada para ${chosen[0]}`)
  await expect(booked(tabs[1])).toBeHidden()
  await book(tabs[1])
  await expect(booked(tabs[1])).toContainText(chosen[1]!)
})

test('the result of an examination is contested within its term', async ({ page, signIn, server }) => {
  await signIn('Marina', '/mirtal/ListarPericias')
  await page.getByRole('button', { name: 'Pedir reconsideração' }).click()
  await expect(page.getByText('Licença concedida por 3 dos 5 dias pedidos.')).toBeVisible()
  await page.getByLabel('Por que você não concorda').fill('Ainda não consigo trabalhar.')
  await accessible(page)
  await next(page).click()
  await expect(page.getByLabel('Telefone para contato')).toHaveValue(/^\(61\) 9/)
  await next(page).click()
  const time = page.getByRole('radio', { name: /^\d\d\/\d\d\/\d{4} às 14:30$/ }).first()
  await time.click()
  await accessible(page)
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await server.trouble('PostPericiasReconsideracoes', {
    mode: 'refuse',
    text: 'A junta mudou a agenda.',
    times: 1,
  })
  await page.getByRole('button', { name: 'Pedir' }).click()
  await expect(page.getByRole('alert')).toContainText('A junta mudou a agenda.')
  const ask = async () => {
    await page.getByRole('button', { name: 'Enviar', exact: true }).click()
    await page.getByRole('button', { name: 'Pedir' }).click()
  }
  await loseAnswer(page, 'PostPericiasReconsideracoes')
  await ask()
  await expect(page.getByRole('alert')).toContainText('Não foi possível falar com o serviço')
  await page.getByRole('radio').last().click()
  await ask()
  await expect(page.getByRole('alert')).toContainText('já foi pedida')
  await time.click()
  await ask()
  await expect(page.locator('summary').filter({ hasText: /Reconsideração.*14:30/ })).toContainText('Agendada')
  await expect(page.getByRole('button', { name: 'Pedir reconsideração' })).toBeHidden()
})

test('two examinations are contested in two tabs, each for its own reasons', async ({
  page,
  signIn,
  server,
}) => {
  await server.post('/local/today', { date: day(20) })
  await signIn('Marina', '/mirtal/ListarPericias')
  const tabs = [page, await anotherTab(page, '/mirtal/ListarPericias')] as const
  const reason = (tab: Page) => tab.getByLabel('Por que você não concorda')
  const contested = (tab: Page) => tab.getByText(/^\d\d\/\d\d\/\d{4} às 09:30$/).textContent()
  const dates: (string | null)[] = []
  for (const [at, tab] of tabs.entries()) {
    await tab.getByRole('button', { name: 'Pedir reconsideração' }).nth(at).click()
    await reason(tab).fill(`Motivo ${at}`)
    dates.push(await contested(tab))
  }
  expect(dates[0]).not.toBe(dates[1])
  for (const [at, tab] of tabs.entries()) {
    await next(tab).click()
    await expect(tab.getByLabel('Telefone para contato')).toBeVisible()
    expect(await contested(tab)).toBe(dates[at])
    await tab.goBack()
    await expect(reason(tab)).toHaveValue(`Motivo ${at}`)
  }
})

test('whoever comes back from a certificate finds the list as they had filtered it', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/AtestadosConsulta')
  await page.getByText('Filtrar').click()
  await page.getByLabel('Situação').selectOption('Licença concedida')
  const cards = page.getByRole('article')
  await expect(cards).toHaveCount(2)
  await cards.first().getByRole('button').first().click()
  await expect(page.getByText('Data de Envio')).toBeVisible()
  await page.goBack()
  await expect(cards).toHaveCount(2)
})

test('when a list of contests fails, people are told, and one retry brings all', async ({
  page,
  signIn,
  server,
}) => {
  await server.trouble('CarregarRecursoVideoPmf', { mode: 'fail', text: 'Recursos em manutenção.', times: 1 })
  await signIn('Marina', '/mirtal/ListarPericias')
  await expect(page.getByRole('alert')).toContainText('Recursos em manutenção.')
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByRole('heading', { name: 'Reconsiderações e recursos por vídeo' })).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
})
