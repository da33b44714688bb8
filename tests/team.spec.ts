import type { Page } from '@playwright/test'
import { accessible, beside, comfort, day, expect, patient, type Server, test } from './app.ts'

const home = '/mirtal/GerenciamentoEquipe'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
/** A total, which opens its names. */
const total = (page: Page, name: string) => button(page, new RegExp(`^\\d+ ?${name}$`)).first()
const figure = async (page: Page, name: string) => Number.parseInt(await total(page, name).innerText(), 10)

async function choose(page: Page, from: string, unit: RegExp) {
  // Only an operation of this project's own tells several units.
  comfort()
  await button(page, `Equipe ${from}`).click()
  await page.getByRole('dialog').getByRole('button', { name: unit }).click()
}

test.describe('on the device', () => {
  test.use({ serviceWorkers: 'allow' })
  test('the totals of one unit never stand for another, also without a network', async ({
    page,
    context,
    signIn,
  }) => {
    await signIn('Cecília', home)
    await expect(total(page, 'No total')).toHaveText(/^24/)
    await accessible(page)
    await expect
      .poll(() => page.evaluate(async () => (await navigator.serviceWorker.ready).active?.state))
      .toBe('activated')
    const before = await figure(page, 'Em atividade')

    await context.setOffline(true)
    await page.reload()
    await expect(total(page, 'No total')).toHaveText(/^24/)
    expect(await figure(page, 'Em atividade')).toBe(before)
    await context.setOffline(false)

    await page.goto('/mirtal/ConsultaServidores')
    await expect(page.getByRole('heading', { name: '24 pessoas' })).toBeVisible()
    await choose(page, 'CGLOG', /CODOC/)
    await expect(page.getByRole('heading', { name: '7 pessoas' })).toBeVisible()
    await accessible(page)
    await page.goto(home)
    await expect(total(page, 'No total')).toHaveText(/^7/)
    // Attendance is kept for the same team.
    await page.goto('/mirtal/AreaServidor')
    await expect(button(page, 'Equipe CODOC')).toBeVisible()
    await expect(button(page, /^Opções de /)).toHaveCount(7)

    await page.goto(home)
    await button(page, 'Voltar à minha unidade').click()
    await expect(total(page, 'No total')).toHaveText(/^24/)
    await button(page, 'Equipe CGLOG').click()
    await page.getByRole('switch').click()
    await button(page, 'Fechar').last().click()
    await expect(total(page, 'No total')).toHaveText(/^8/)
  })
})

test('what waits in units that were left out leads there', async ({ page, signIn }) => {
  comfort()
  await signIn('Cecília', home)
  await button(page, 'Equipe CGLOG').click()
  await page.getByRole('switch').click()
  await button(page, 'Fechar').last().click()
  await expect(total(page, 'No total')).toHaveText(/^8/)
  await button(page, /^Unidades abaixo de CGLOG/).click()
  await expect(total(page, 'No total')).toHaveText(/^24/)
})

test('a tap on a month moves the cards, and each figure leads to just as many names', async ({
  page,
  signIn,
}) => {
  await signIn('Cecília', '/mirtal/GraficosEquipe')
  await expect(page.getByRole('tab', { name: 'Meses' })).toHaveAttribute('aria-selected', 'true')
  await accessible(page)
  const labels = page.locator('.chart button')
  await expect(labels).toHaveCount(12)
  await labels.nth(2).click()
  await expect(page.getByText('3 de 12')).toBeVisible()
  await expect(labels.nth(2)).toHaveClass(/chosen/)
  const card = page.getByRole('region', { name: 'Totais' }).locator('section').nth(2)
  for (const total of ['No total', 'Em férias']) {
    const figure = card.getByRole('button', { name: total })
    const people = Number.parseInt(await figure.innerText(), 10)
    await figure.click()
    const heading = people ? new RegExp(`^${people} pessoas?$`) : 'Ninguém encontrado'
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
    if (total === 'No total') await page.goBack()
  }
  await button(page, /Em férias em .* Tirar este filtro/).click()
  await expect(page.getByRole('heading', { name: '24 pessoas' })).toBeVisible()
  await button(page, /Simone/).click()
  await expect(page.getByText('Coordenadora de Contratos').first()).toBeVisible()
  expect(page.url()).not.toMatch(/\d{7}/)
  await accessible(page)
  const paper = page.waitForResponse(/GetCurriculoPDF/)
  await button(page, 'Currículo').click()
  expect((await (await paper).json()).outputs.response).toMatch(/^JVBER/)
})

/** Asks for thirty days of 2028, as the form for one's own vacations does. */
async function askFor(server: Server, name: string, DataInicio: string) {
  const { client } = await server.post('/local/session', { name })
  const parcelas = [{ dataInicio: DataInicio, numeroDias: 30 }]
  const reply = await fetch(
    `${server.url}/screenservices/mirtal/Ferias/ProgramacaoFerias/ActionProgramarFerias`,
    {
      method: 'POST',
      headers: { authorization: `Bearer ${client.TokenJWT}` },
      body: JSON.stringify({
        inputs: { Request: { grMatricula: client.UserGrMatricula, ano: 2028, parcelas } },
      }),
    },
  )
  expect((await reply.json()).outputs.Mensagem).toContain('aguarda a homologação')
}
test('a leader approves a vacation, refuses a change with a reason, and the approved plan is back', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  await server.post('/local/reset', { date: '2027-03-10' })
  try {
    await askFor(server, 'Paulo', '07/02/2028')
    await signIn('Marina', '/mirtal/AcompanharFerias')
    const request = page.getByRole('article').filter({ hasText: 'férias de 2028' })
    await expect(request).toContainText('07/02 a 07/03/2028')
    await accessible(page)
    await button(page, 'Homologar as férias de Paulo').last().click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Homologar' }).click()
    await expect(request).toHaveCount(0)
    const paulo = await beside(browser, server, 'Paulo', '/mirtal/FeriasServidor')
    await expect(paulo.getByText('Homologada').first()).toBeVisible()
    await paulo.goto('/mirtal/Mensagens')

    await askFor(server, 'Paulo', '08/05/2028')
    await button(page, 'Atualizar').click()
    await expect(request).toContainText('Até a decisão valem: 07/02 a 07/03/2028')
    const sent: string[] = []
    page.on('request', call => {
      if (call.url().includes('RecusarSolicitacaoFerias')) sent.push(call.url())
    })
    await request.getByRole('button', { name: /^Recusar/ }).click()
    const refuse = page.getByRole('alertdialog').getByRole('button', { name: 'Recusar' })
    await refuse.click()
    await expect(page.getByText('Escreva o motivo da recusa.')).toBeVisible()
    expect(sent).toEqual([])
    await page.getByLabel('Motivo da recusa').fill('Fechamento da folha.')
    // A reason that didn't arrive is not written twice.
    await server.trouble('ActionRecusarSolicitacaoFerias', { mode: 'fail', text: 'Fora do ar.', times: 1 })
    await refuse.click()
    await expect(page.getByText('Fora do ar.').first()).toBeVisible()
    await refuse.click()
    await expect(request).toHaveCount(0)

    // A message tells of what the copy on the device doesn't have yet.
    await button(paulo, 'Atualizar').click()
    await paulo.getByText('programação recusada').first().click()
    await paulo.getByRole('link', { name: 'Ver minhas férias', exact: true }).click()
    await expect(paulo.getByText(/Motivo: Fechamento da folha/).first()).toBeVisible()
    await expect(paulo.getByText(/07\/02 a 07\/03\/2028/).first()).toBeVisible()
  } finally {
    await server.post('/local/today', { date: '' })
  }
})

test('a search among the vacations has its button, and what failed to load counts as nothing known', async ({
  page,
  signIn,
}) => {
  await signIn('Cecília', '/mirtal/AcompanharFerias')
  const requests = page.getByRole('article')
  await expect(requests).toHaveCount(5)
  await page.getByRole('searchbox', { name: 'Nome' }).fill('wagner')
  await button(page, 'Buscar').click()
  await expect(requests).toHaveCount(1)
  await button(page, 'Limpar a busca').click()
  await expect(requests).toHaveCount(5)

  await page.route('**/FeriasHomologarRecusarBlock/DataActionGetDados', route => route.abort())
  await page.goto(home)
  await expect(page.getByRole('heading', { name: 'Pedidos de férias', exact: true })).toBeVisible()
})

test('the alert waits until the next sign-in, and a validated team is regular', async ({
  page,
  server,
  signIn,
}) => {
  await patient(page, server)
  await signIn('Marina')
  await expect(page).toHaveURL('/mirtal/ValidacaoEquipeAlerta')
  await expect(page.getByRole('main')).toContainText('A Validação Cadastral é necessária')
  await accessible(page)
  await button(page, 'Deixar para depois').click()
  await expect(page).toHaveURL('/mirtal/Home')
  // The next start has the next thing.
  await page.reload()
  await expect(page).toHaveURL('/mirtal/ValidacaoCadastral')
  await signIn('Marina')
  await expect(page).toHaveURL('/mirtal/ValidacaoEquipeAlerta')

  await page.goto('/mirtal/ValidacaoEquipeStatus')
  // She has forgotten the cycle before. While another one comes or fails, no result stands under its name.
  await expect(page.getByText('Pendente')).toBeVisible()
  const late = page.getByText(/^Não realizada no prazo\. A Validação Cadastral é necessária conforme/)
  const cycle = page.getByLabel('Ciclo')
  await server.trouble('DataActionGetStatusValidacaoLider', { mode: 'fail', text: 'Fora do ar.', times: 1 })
  await cycle.selectOption({ index: 1 })
  await expect(page.getByText('Fora do ar.')).toBeVisible()
  await expect(page.getByText('Pendente')).toHaveCount(0)
  await button(page, 'Tentar novamente').click()
  await expect(late).toBeVisible()
  await accessible(page)
  await cycle.selectOption({ index: 0 })
  await expect(late).toHaveCount(0)
  await button(page, 'Validar a equipe').click()
  await expect(page.getByText('Paulo Henrique Lima')).toBeVisible()
  await accessible(page)
  await button(page, 'Sim, validar').click()
  await expect(page.getByText('Regular')).toBeVisible()
  await expect(button(page, 'Validar a equipe')).toHaveCount(0)
})

test('whoever goes back after the validation comes home, and not to an alert that is done with', async ({
  page,
  server,
  signIn,
}) => {
  await patient(page, server)
  await signIn('Marina')
  await button(page, /^Validar .* agora$/).click()
  await button(page, 'Sim, validar').click()
  await expect(page.getByText('Regular')).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(
    button(page, 'Serviços')
      .or(page.getByRole('heading', { name: 'Serviços' }))
      .first(),
  ).toBeVisible()
})

test('of several people who leave, the document stays with whose it is', async ({ page, server, signIn }) => {
  await signIn('Cecília', '/mirtal/ValidacaoEquipe')
  await button(page, /Excluir pessoas/).click()
  await expect(page.getByLabel('Nelson')).toBeVisible()
  await button(page, 'Concluir').press('Enter')
  await expect(page.getByLabel('Nelson')).toBeFocused()
  for (const name of ['Simone', 'Adriana', 'Caio']) {
    await page.getByLabel(name).first().check()
    await page.getByLabel(`Justificativa para ${name}`).fill('Mudou de unidade.')
  }
  await accessible(page)
  await button(page, 'Anexar Documento de Simone').click()
  await button(page, 'Portaria').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Escolher arquivo').click()
  await (await chooser).setFiles({
    name: 'portaria.pdf',
    mimeType: 'application/pdf',
    buffer: Buffer.from('%PDF-1.7'),
  })
  await expect(button(page, /Ver Documento de Simone/)).toBeVisible()
  await page.reload()
  await expect(button(page, /Ver Documento de Simone/)).toBeVisible()
  await expect(page.getByLabel('Justificativa para Caio')).toHaveValue('Mudou de unidade.')
  for (const name of ['Adriana', 'Caio'])
    await expect(button(page, `Anexar Documento de ${name}`)).toBeVisible()

  await button(page, 'Concluir').click()
  await button(page, 'Confirmar e enviar').click()
  await expect(page.getByText(/enviada|recebemos/i).first()).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByText('Correção da equipe').first()).toBeVisible()
  // Granted, they work elsewhere.
  await server.post('/local/today', { date: day(2) })
  try {
    await page.goto('/mirtal/ConsultaServidores')
    await expect(page.getByRole('heading', { name: '21 pessoas' })).toBeVisible()
  } finally {
    await server.post('/local/today', { date: '' })
  }
})

test('whoever is ticked counts, and what is saved for them stands in their functional data', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ProgramaDeGestao')
  await page.getByLabel('Sérgio').check()
  await page.getByLabel('Paulo').check()
  await expect(page.getByText('2 pessoas marcadas')).toBeVisible()
  await page.getByLabel('Sérgio').uncheck()
  await expect(page.getByText('1 pessoa marcada')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Modalidade').selectOption('Teletrabalho integral')
  await button(page, 'Salvar para 1 pessoa').click()
  await expect(page.getByText('Participação salva')).toBeVisible()
  const paulo = await beside(browser, server, 'Paulo', '/mirtal/SituacaoProgramaGestao')
  await expect(paulo.getByText('Teletrabalho integral')).toBeVisible()
})

test('of a large team, as many show as the leader has come to, and all can be ticked', async ({
  page,
  signIn,
}) => {
  await page.route('**/ProgramaDeGestao/DataAction*', async route => {
    const { outputs } = await (await route.fetch()).json()
    const [one] = outputs.Servidores
    const Servidores = Array.from({ length: 900 }, (_, at) => ({
      ...one,
      nome: `Pessoa ${at}`,
      matricula: `${at}`,
    }))
    await route.fulfill({ json: { outputs: { ...outputs, Servidores } } })
  })
  await signIn('Marina', '/mirtal/ProgramaDeGestao')
  await page.getByLabel('Todos os servidores').check()
  await expect(page.getByText('900 pessoas marcadas')).toBeVisible()
  expect(await page.getByRole('checkbox').count()).toBeLessThan(200)
})

test('a leader ends a session of their team, and of nobody else', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  const paulo = await beside(browser, server, 'Paulo', '/mirtal/Home')
  await expect(paulo).toHaveURL('/mirtal/Home')
  await signIn('Marina', '/mirtal/SegurancaEquipe')
  await page
    .getByLabel(/^Paulo/)
    .first()
    .check()
  await accessible(page)
  await button(page, 'Encerrar sessões').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Encerrar sessões' }).click()
  await expect(page.getByText('Sessões encerradas.')).toBeVisible()
  await paulo.getByRole('link', { name: 'Mensagens' }).last().click()
  await expect(paulo).toHaveURL('/mirtal/Login')
})
