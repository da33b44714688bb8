import type { Page } from '@playwright/test'
import { accessible, expect, loseAnswer, type Server, test } from './app.ts'

const clock = '/mirtal/RegistroPonto'
const sheet = '/mirtal/FichaFrequencia'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const worked = (page: Page) => page.getByRole('timer', { name: 'Horas trabalhadas hoje' })
const at = (server: Server, date: string) => server.post('/local/today', { date })

/** Leaves the page for another app, or comes back to it. */
const hide = (page: Page, hidden: boolean) =>
  page.evaluate(hidden => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true })
    // Some browsers say it twice.
    for (const _ of [1, 2]) document.dispatchEvent(new Event('visibilitychange'))
  }, hidden)

// Which sheets are closed, and who was away, follows the day on which the sample data begin.
test.beforeEach(({ server }) => server.post('/local/reset', { date: '2027-01-04' }))
test.afterEach(({ server }) => at(server, ''))

test('two quick presses in the morning make one entry, which the sheet shows', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T08:02')
  await signIn('Sérgio', clock)
  await expect(page.getByRole('timer', { name: 'Hora atual' })).toContainText('08:02')
  await accessible(page)
  await button(page, 'Registrar entrada').dblclick()
  await expect(page.getByText('Entrada registrada às 08:02')).toBeVisible()
  await expect(page.getByRole('radio')).toHaveCount(2)
  await expect(page.getByRole('radio', { name: 'Começo de Intervalo' })).not.toBeChecked()
  await expect(page.getByRole('radio', { name: 'Saída' })).not.toBeChecked()
  await button(page, 'Registrar').click()
  await expect(page.getByText('Escolha o que registrar.')).toBeVisible()
  await accessible(page)

  // Whoever changes their mind while one is on its way still reads which one it is.
  await server.trouble('ActionRegistrarEvento', { mode: 'refuse', text: 'Em manutenção.', ms: 500, times: 1 })
  await page.getByText('Começo de Intervalo').click()
  await button(page, 'Registrar começo de intervalo').click()
  await page.getByText('Saída', { exact: true }).click()
  await expect(page.getByText('Em manutenção.')).toBeVisible()
  await expect(page.getByRole('radio', { name: 'Começo de Intervalo' })).toBeChecked()
  await expect(button(page, 'Registrar começo de intervalo')).toBeVisible()

  await page.getByRole('link', { name: 'Ficha de frequência' }).click()
  await button(page, 'Quarta-feira, 10 de março').click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Entrada' })).toHaveText(/08:02/)
  await accessible(page)
  await button(page, 'Voltar').click()
  await expect(page.getByRole('radio')).toHaveCount(2)
})

test('a clock whose session has ended leads to the sign-in', async ({ page, server, signIn }) => {
  await signIn('Sérgio', clock)
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  await server.post('/local/reset')
  // Not every server says it in its own words.
  await page.route('**/ActionRegistrarEvento', route => route.fulfill({ status: 401, body: 'Unauthorized' }))
  await button(page, 'Registrar entrada').click()
  await expect(page.getByText('Sua sessão terminou. Entre novamente.')).toBeVisible()
})

test('what became of a press is told, also when its answer is lost or nothing was sent', {
  tag: '@real',
}, async ({ page, context, server, signIn }) => {
  await at(server, '2027-03-10T08:02')
  await signIn('Sérgio', clock)
  await server.trouble('ActionRegistrarEvento', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await button(page, 'Registrar entrada').click()
  await expect(page.getByText('Em manutenção.')).toBeVisible()

  await context.setOffline(true)
  await page.waitForFunction(() => !navigator.onLine)
  await button(page, 'Registrar entrada').click()
  await expect(page.getByText('Nada foi registrado')).toBeVisible()
  await context.setOffline(false)

  await loseAnswer(page, 'RegistrarEvento')
  await button(page, 'Registrar entrada').click()
  await expect(page.getByText('Entrada registrada às 08:02')).toBeVisible()
  await expect(page.getByRole('listitem').filter({ hasText: 'Entrada' })).toHaveCount(1)

  // A network that fails right after it takes nothing back.
  await page.route('**/RegistroPonto/DataAction*', route => route.abort())
  await page.getByText('Começo de Intervalo').click()
  await button(page, 'Registrar começo de intervalo').click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Começo de Intervalo' })).toHaveCount(1)
  await expect(button(page, 'Registrar término de intervalo')).toBeEnabled()
  await expect(page.getByText('Começo de Intervalo registrado às 08:02')).toBeVisible()
  await button(page, 'Fechar mensagem').click()
  await page.unroute('**/RegistroPonto/DataAction*')

  // Whoever comes back to a clock that nobody answers still has it, and it is read again the next time.
  await page.route('**/RegistroPonto/*', route => route.abort())
  await hide(page, false)
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Não foi possível carregar' })).toBeHidden()
  await expect(button(page, 'Registrar')).toBeVisible()
  await page.unroute('**/RegistroPonto/*')
  await at(server, '2027-03-10T12:00')
  await hide(page, false)
  await expect(page.getByRole('timer', { name: 'Hora atual' })).toContainText('12:00')
})

test('an exit at noon is asked for, and what became of it is told once somebody knows', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T08:00')
  await signIn('Sérgio', clock)
  await button(page, 'Registrar entrada').click()
  await expect(page.getByRole('radio')).toHaveCount(2)
  await at(server, '2027-03-10T12:00')
  await page.reload()
  await page.getByText('Saída', { exact: true }).click()
  await button(page, 'Registrar saída').click()
  const question = page.getByRole('alertdialog', { name: 'Encerrar o dia agora?' })
  await expect(question).toContainText(/04:0\d das 08:00 previstas/)
  await accessible(page)

  await loseAnswer(page, 'RegistrarEvento')
  await page.route('**/RegistroPonto/DataActionCarregar', route => route.abort())
  await question.getByRole('button', { name: 'Registrar saída' }).click()
  const unknown = page.getByText('Não recebemos a confirmação')
  await expect(unknown).toBeVisible()
  await page.unroute('**/RegistroPonto/DataActionCarregar')
  await hide(page, false)
  await expect(page.getByText('Saída registrada às 12:00')).toBeVisible()
  await expect(unknown).toBeHidden()

  await button(page, 'Escrever à chefia').click()
  await page.getByLabel('Mensagem à chefia').fill('Era o intervalo. Voltei às 13:00.')
  await button(page, 'Salvar mensagem').click()
  await expect(page.getByRole('heading', { name: 'Mensagem à chefia' })).toBeVisible()

  // The next day's record says nothing of what was lost the day before.
  await at(server, '2027-03-11T08:00')
  await page.reload()
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  await loseAnswer(page, 'RegistrarEvento')
  await page.route('**/RegistroPonto/DataActionCarregar', route => route.abort())
  await button(page, 'Registrar entrada').click()
  await expect(unknown).toBeVisible()
  await page.unroute('**/RegistroPonto/DataActionCarregar')
  await at(server, '2027-03-12T08:00')
  await hide(page, false)
  await expect(page.getByText('Confira na ficha se ficou o registro de 11/03/2027: entrada.')).toBeVisible()
})

test('whoever leaves while a failed press is looked for hears that nobody confirmed it', async ({
  page,
  signIn,
}) => {
  await signIn('Sérgio', '/mirtal/Home')
  await page.getByRole('link', { name: 'Registrar ponto' }).click()
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  await page.route('**/ActionRegistrarEvento', route => route.abort())
  // The reading that looks for it never ends.
  await page.route('**/RegistroPonto/DataActionCarregar', () => {})
  const looking = page.waitForRequest('**/RegistroPonto/DataActionCarregar')
  await button(page, 'Registrar entrada').click()
  await looking
  await page.goBack()
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(page.getByText('Não recebemos a confirmação')).toBeVisible()
})

test('the clock goes on while the phone sleeps, and begins anew with the next day', async ({
  page,
  server,
  signIn,
}) => {
  const asked: string[] = []
  page.on('request', request => {
    if (request.url().includes('/RegistroPonto/')) asked.push(request.url().split('/').at(-1)!)
  })
  const answered: string[] = []
  page.on('requestfinished', request => {
    if (request.url().includes('/RegistroPonto/')) answered.push(request.url())
  })
  await page.clock.install()
  await at(server, '2027-03-10T08:02')
  await signIn('Sérgio', clock)
  await button(page, 'Registrar entrada').click()
  await expect(page.getByRole('radio')).toHaveCount(2)
  await expect(worked(page)).toHaveText(/00:00:../)

  // A phone that sleeps counts nothing, and then goes on.
  await page.clock.fastForward(10 * 60_000)
  await expect(worked(page)).toHaveText(/00:10:../)

  await at(server, '2027-03-10T08:32')
  asked.length = answered.length = 0
  await hide(page, true)
  await hide(page, false)
  await expect(worked(page)).toHaveText(/00:(29|30):../)
  expect(asked.sort()).toEqual(['DataActionCarregar', 'DataActionCarregarHoraAtual'])
  // Whoever comes back while these are on their way waits for them.
  await expect.poll(() => answered.length).toBe(2)

  await at(server, '2027-03-11T07:58')
  await hide(page, false)
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  await expect(page.getByText('Quinta-feira, 11 de março')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Hoje' })).toBeHidden()

  // The day comes before midnight, and its time after that.
  await at(server, '2027-03-11T23:59')
  const day = page.waitForResponse(/DataActionCarregar$/)
  await page.route(
    '**/DataActionCarregarHoraAtual',
    async route => {
      await day
      await at(server, '2027-03-12T00:00')
      await route.continue()
    },
    { times: 1 },
  )
  await page.reload()
  await expect(page.getByText('Sexta-feira, 12 de março')).toBeVisible()
  await expect(button(page, 'Registrar entrada')).toBeVisible()
})

test('a holiday needs an authorisation, for which the form knows the day', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-09-07T08:00')
  await signIn('Sérgio', clock)
  await expect(page.getByText('Independência do Brasil')).toBeVisible()
  await expect(button(page, /^Registrar/)).toBeHidden()
  await accessible(page)
  await page.getByRole('link', { name: 'Pedir autorização' }).click()
  await expect(page.getByLabel('Dia', { exact: true })).toHaveValue('2027-09-07')
  await accessible(page)

  await button(page, 'Enviar pedido').click()
  await expect(page.getByText('Conte por que precisa trabalhar neste dia.')).toBeVisible()
  await page.getByLabel('Por que você precisa').fill('Virada do sistema de pagamento.')
  // It arrives, and nothing on the device knows.
  await loseAnswer(page, 'PutFrequenciaIncluirSolicitacaoAutorizacao')
  await button(page, 'Enviar pedido').click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await page.reload()
  await expect(page.getByLabel('Por que você precisa')).toHaveValue('Virada do sistema de pagamento.')
  await button(page, 'Enviar pedido').click()
  await expect(page.getByText('O pedido de autorização está em análise')).toBeVisible()
  await expect(page.getByRole('link', { name: 'Pedir autorização' })).toBeHidden()

  await at(server, '2027-10-12T08:00')
  await page.reload()
  await expect(page.getByText('Trabalho autorizado neste dia')).toBeVisible()
  await button(page, 'Registrar entrada').click()
  await expect(page.getByText('Entrada registrada às 08:00')).toBeVisible()
})

test('day, month and account follow an occurrence, informed and deleted', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T12:00')
  await signIn('Sérgio', sheet)
  const balance = page.getByText('Saldo do mês').locator('..')
  const day = page.getByRole('group').filter({ hasText: 'Terça, 9' })
  const minutes = async () => {
    const [, sign, hours, rest] = /([+-]?)(\d+):(\d+)/.exec(await balance.innerText())!
    return (sign === '-' ? -1 : 1) * (Number(hours) * 60 + Number(rest))
  }
  const account = async () => {
    await page.getByRole('tab', { name: 'Contas' }).click()
    const text = await page.getByRole('heading', { name: 'Saldo de horas' }).locator('..').innerText()
    await page.getByRole('tab', { name: 'Registros' }).click()
    return text
  }
  await expect(balance).toBeVisible()
  const [month, before] = [await minutes(), await account()]

  await day.getByText('Terça, 9').click()
  await expect(day).toContainText('-01:15')
  await day.getByRole('link', { name: 'Informar ocorrência' }).click()
  await expect(page.getByLabel('Horas')).toHaveValue('01:15')
  await accessible(page)
  await expect(page.getByLabel('Ocorrência')).toContainText('Esquecimento de registro do ponto')
  await page.getByLabel('Ocorrência').selectOption('Consulta médica ou exame')
  await page.getByLabel('Justificativa').fill('Exame de rotina.')
  await page.getByLabel('Horas').fill('0130')
  await button(page, 'Informar ocorrência').click()
  await expect(page.getByText('cabem até 01:15')).toBeVisible()
  await page.getByLabel('Horas').fill('0045')
  await loseAnswer(page, 'PostFrequenciaOcorrencia')
  await button(page, 'Informar ocorrência').click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await page.getByLabel('Horas').fill('0050')
  await button(page, 'Informar ocorrência').click()

  await expect(page.getByText('Ocorrência informada')).toBeVisible()
  await expect(day).toContainText('Exame de rotina.')
  // What was sent twice counts once, as it was said last.
  await expect.poll(minutes).toBe(month + 50)
  expect(await account()).not.toBe(before)

  await day.getByText('Terça, 9').click()
  await day.getByRole('button', { name: 'Excluir Consulta médica ou exame' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(day).not.toContainText('Exame de rotina.')
  await expect.poll(minutes).toBe(month)
  expect(await account()).toBe(before)

  // All that the day lacked has arrived, though nobody said so before the page went.
  await day.getByText('Terça, 9').click()
  await day.getByRole('link', { name: 'Informar ocorrência' }).click()
  await page.getByLabel('Ocorrência').selectOption('Consulta médica ou exame')
  await page.getByLabel('Justificativa').fill('Exame de rotina.')
  await loseAnswer(page, 'PostFrequenciaOcorrencia')
  await button(page, 'Informar ocorrência').click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await page.reload()
  await expect(page.getByText('Ocorrência informada')).toBeVisible()
  await expect.poll(minutes).toBe(month + 75)
})

test('last month is one tap away, and an approved sheet takes nothing more', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T12:00')
  await signIn('Sérgio', sheet)
  await expect(page.getByText('Saldo do mês')).toBeVisible()
  await server.trouble('DataActionGetDados', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await button(page, 'Mês anterior').click()
  await expect(page.getByRole('heading', { name: 'Fevereiro de 2027' })).toBeVisible()
  // No other month's figures stand under this one's name.
  await expect(page.getByRole('main').getByText('Em manutenção.')).toBeVisible()
  await expect(page.getByText('Saldo do mês')).toBeHidden()
  await button(page, 'Tentar novamente').click()
  await expect(page.getByText('Pré Homologada')).toBeVisible()
  await button(page, /Quarta, 3/).click()
  const day = page.getByRole('group').filter({ hasText: 'Quarta, 3' })
  await day.getByRole('button', { name: 'Escrever à chefia' }).click()
  await day.getByLabel('Mensagem à chefia').fill('Saí às 17h10.')
  await day.getByRole('button', { name: 'Salvar mensagem' }).click()
  await expect(day.getByRole('paragraph')).toHaveText('Saí às 17h10.')
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Fevereiro de 2027' })).toBeVisible()
  await day.getByRole('button', { name: 'Excluir mensagem' }).click()
  await day.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(day.getByRole('button', { name: 'Escrever à chefia' })).toBeVisible()

  await page.goto(`${sheet}?Competencia=2026-11&IndexTab=1`)
  await expect(page.getByText('Homologada', { exact: true })).toBeVisible()
  await page.getByText('Terça, 10').click()
  await expect(page.getByText('Jornada')).toBeVisible()
  await expect(page.getByRole('link', { name: 'Informar ocorrência', exact: true })).toBeHidden()
  await expect(button(page, 'Escrever à chefia')).toBeHidden()
  await expect(button(page, 'Informar ocorrência por período')).toBeHidden()
  await expect(page.getByText('Para alterar, peça a reabertura à chefia.')).toBeVisible()
  // The day that was left open is this visit's.
  await page.goto(sheet)
  await expect(page.getByRole('tab', { name: 'Calendário' })).toHaveAttribute('aria-selected', 'true')
})

test('a statement keeps to its account, whatever another tab opens', async ({ page, server, signIn }) => {
  await at(server, '2027-03-10T12:00')
  await signIn('Sérgio', `${sheet}?IndexTab=2`)
  await button(page, 'Ver extrato: Banco de horas').click()
  await button(page, 'Ver detalhes').click()
  await expect(page.getByRole('listitem').filter({ hasText: '04/03/2027' })).toContainText('-02:30')
  await accessible(page)

  const [other] = await Promise.all([
    page.waitForEvent('popup'),
    page.evaluate(path => void open(path), `${sheet}?IndexTab=2`),
  ])
  await other.getByRole('button', { name: 'Ver extrato: Saldo de horas' }).click()
  await expect(other.getByText('Horas que faltaram').first()).toBeVisible()

  // No periods stand under another grouping.
  await server.trouble('DataActionCarregarContasPorPeriodo', {
    mode: 'refuse',
    text: 'Em manutenção.',
    times: 1,
  })
  await page.getByRole('radio', { name: 'Ano' }).click()
  await expect(page.getByRole('main').getByText('Em manutenção.')).toBeVisible()
  await expect(page.getByRole('tab')).toHaveCount(0)
  await page.getByRole('radio', { name: 'Trimestre' }).click()
  await expect(page.getByRole('tab', { name: '1º trimestre de 2027' })).toBeVisible()
  await page.getByRole('tab', { name: '4º trimestre de 2026' }).click()
  await expect(page.getByText('Crédito no banco de horas')).toHaveCount(3)
  await expect(page.getByText('Horas que faltaram')).toBeHidden()
  await button(page, /Crédito no banco de horas, 04\/12/).click()
  await expect(page.getByRole('heading', { name: 'Dezembro de 2026' })).toBeVisible()
  const day = page.getByRole('group').filter({ hasText: 'Sexta, 4' })
  await expect(day.getByRole('heading', { name: 'Ocorrências' })).toBeVisible()
})

test('an occurrence for several days counts on each, and goes as a whole', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T12:00')
  await signIn('Sérgio', sheet)
  // Another try helps where the service has failed, not where it said no.
  const panel = page.getByRole('alert')
  for (const mode of ['refuse', 'fail'] as const) {
    await server.trouble('OcorrenciasPeriodoServidor/DataActionGetDados', {
      mode,
      text: 'Sem acesso.',
      times: 1,
    })
    await button(page, 'Informar ocorrência por período').click()
    await expect(panel).toContainText('Sem acesso.')
    await expect(panel.getByRole('button', { name: 'Tentar novamente' })).toHaveCount(mode === 'fail' ? 1 : 0)
    await panel.getByRole('button', { name: 'Voltar' }).click()
  }
  await button(page, 'Informar ocorrência por período').click()
  await page.getByLabel('Ocorrência').selectOption('Viagem a serviço')
  await page.getByLabel('Primeiro dia').fill('2027-03-19')
  await page.getByLabel('Último dia').fill('2027-03-23')
  await page.getByLabel('Justificativa').fill('Reunião em Recife.')
  await accessible(page)
  await button(page, 'Informar ocorrência').click()
  const card = page.getByRole('group').filter({ hasText: 'Viagem a serviço' })
  await card.getByText('Viagem a serviço').click()
  await expect(card).toContainText('19/03, 22/03, 23/03')
  await accessible(page)

  await card.getByRole('button', { name: 'Excluir' }).click()
  const dialog = page.getByRole('alertdialog')
  await dialog.getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByText('Diga por que a ocorrência é excluída.')).toBeVisible()
  await dialog.getByLabel('Por que você a exclui?').fill('A viagem foi cancelada.')
  await dialog.getByRole('button', { name: 'Excluir' }).click()
  await expect(card).toBeHidden()
  await expect(button(page, 'Informar ocorrência')).toBeEnabled()
})

test('attendance is for those who take part in the pilot, interns among them', async ({
  page,
  server,
  signIn,
}) => {
  await at(server, '2027-03-10T08:02')
  await signIn('Rafael', clock)
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  await signIn('Marina', clock)
  await expect(button(page, 'Registrar entrada')).toBeVisible()
  // The other job has no clock here: the next press must not count for the first.
  const link = page.getByLabel('Trocar de vínculo')
  await expect(link).toBeVisible()
  await server.trouble('UsarVinculo', { mode: 'wait', ms: 1500, times: 1 })
  await link.selectOption({ index: 1 })
  // Some servers let nobody be that quick.
  await button(page, 'Registrar entrada')
    .click({ timeout: 3000 })
    .catch(() => {})
  await expect(page.getByRole('main')).toContainText('A frequência deste vínculo ainda não é registrada')
  await expect(button(page, 'Registrar entrada')).toBeHidden()
  await link.selectOption({ index: 0 })
  await expect(button(page, 'Registrar entrada')).toBeVisible()
})
