import type { Page } from '@playwright/test'
import {
  accessible,
  beside,
  expect,
  leaveFlagAtNo,
  loseAnswer,
  type Server,
  storeSession,
  test,
} from './app.ts'

const sheets = '/mirtal/FichaFrequenciaLider'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const at = (server: Server, date: string) => server.post('/local/today', { date })

/** Opens something for a servant from the team's list. */
async function choose(page: Page, name: string, option: string) {
  await page.goto('/mirtal/AreaServidor')
  await button(page, `Opções de ${name}`).click()
  await button(page, option).click()
}

// Who is on vacation, and when, follows the day on which the sample data begin.
test.beforeEach(async ({ server }) => {
  await server.post('/local/reset', { date: '2027-01-04' })
  await at(server, '2027-03-10T12:00')
})
test.afterEach(({ server }) => at(server, ''))

test('a leader finds a sheet, approves it, and goes on where the list was', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  const sent: string[] = []
  page.on('request', request => {
    if (request.url().includes('HomologarFicha')) sent.push(request.url())
  })
  await signIn('Marina', sheets)
  await expect(page.getByRole('tab', { name: 'Fev 2027' })).toHaveAttribute('aria-selected', 'true')
  await expect(button(page, /Pré Homologada/)).toHaveCount(3)
  await accessible(page)

  await page.getByRole('heading', { name: 'Filtrar' }).click()
  // It opens gently.
  await page.getByLabel('CPF').click()
  await page.getByLabel('CPF').pressSequentially('41231056290')
  await expect(page.getByLabel('CPF')).toHaveValue('412.310.562-90')
  await page.getByLabel('CPF').press('Enter')
  await expect(page.getByRole('heading', { name: '1 ficha' })).toBeVisible()
  // The search stands over what it found.
  await expect(button(page, /Paulo/)).toBeInViewport()
  expect(page.url()).not.toContain('41231056290')

  await leaveFlagAtNo(page, 'CarregarFichasFiltroMes')
  // Whoever fails to load another month must not read that it has no sheets.
  await server.trouble('DataActionCarregarFichasFiltroMes', {
    mode: 'refuse',
    text: 'Em manutenção.',
    times: 1,
  })
  await page.getByRole('tab', { name: 'Jan 2027' }).click()
  await expect(page.getByRole('main').getByText('Em manutenção.')).toBeVisible()
  await expect(button(page, /Paulo/)).toBeHidden()
  await button(page, 'Tentar novamente').click()
  await expect(button(page, /Paulo.*Homologada/)).toBeVisible()
  // A month that was asked for before doesn't come back over the one that was chosen since.
  await server.trouble('DataActionCarregarFichas', { mode: 'wait', ms: 800, times: 1 })
  const earlier = page.waitForResponse(/DataActionCarregarFichas$/)
  await button(page, 'Atualizar').click()
  await page.getByRole('tab', { name: 'Fev 2027' }).click()
  await earlier
  await expect(button(page, /Paulo.*Pré Homologada/)).toBeVisible()
  await expect(page.getByRole('tab', { name: 'Fev 2027' })).toHaveAttribute('aria-selected', 'true')

  const paulo = await beside(
    browser,
    server,
    'Paulo',
    '/mirtal/FichaFrequencia?Competencia=2027-02&IndexTab=1',
  )
  const day = paulo.getByRole('group').filter({ hasText: 'Sexta, 5' })
  await day.getByText('Sexta, 5').click()
  await day.getByRole('button', { name: 'Escrever à chefia' }).click()
  await day.getByLabel('Mensagem à chefia').fill('Saí às 17h10.')

  await button(page, /Paulo/).click()
  await button(page, 'Homologar ficha').click()
  await accessible(page)
  await button(page, 'Cancelar').click()
  await expect(page.getByText('Pré Homologada')).toBeVisible()
  expect(sent).toEqual([])
  await loseAnswer(page, 'HomologarFicha')
  await button(page, 'Homologar ficha').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Homologar' }).click()
  // The answer gets lost; the sheet tells what became of it.
  await expect(page.getByText('Ficha homologada')).toBeVisible()
  await expect(page.getByText('Homologada', { exact: true }).first()).toBeFocused()
  await expect(page.getByRole('listitem').filter({ hasText: 'Marina Duarte Campos' })).toContainText(
    'Homologada',
  )
  await expect(button(page, /^Próxima ficha: (?!Paulo)/)).toBeVisible()
  await accessible(page)

  // What the leader saw is what was approved.
  await paulo.getByRole('button', { name: 'Salvar mensagem' }).click()
  await expect(paulo.getByText('já foi homologada e não pode mais ser alterada')).toBeVisible()
  await expect(paulo.getByText('Homologada', { exact: true })).toBeVisible()
  await expect(paulo.getByRole('button', { name: 'Salvar mensagem' })).toBeHidden()
  await expect(day).toContainText('Falta a saída')
  await expect(paulo.getByRole('link', { name: 'Informar ocorrência', exact: true })).toBeHidden()

  await button(page, 'Voltar').click()
  await expect(page.getByLabel('CPF')).toHaveValue('412.310.562-90')
  await expect(page.getByRole('tab', { name: 'Fev 2027' })).toHaveAttribute('aria-selected', 'true')
  await expect(button(page, /Paulo.*Homologada/)).toBeFocused()
})

test('a granted request opens the clock that still waits for it', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  await at(server, '2027-09-07T08:00')
  const sergio = await beside(browser, server, 'Sérgio', '/mirtal/RegistroPonto')
  await sergio.getByRole('link', { name: 'Pedir autorização' }).click()
  await sergio.getByLabel('Por que você precisa').fill('Virada do sistema.')
  await button(sergio, 'Enviar pedido').click()
  await expect(sergio.getByText('em análise')).toBeVisible()

  await signIn('Marina', '/mirtal/AutorizacoesLider')
  await expect(page.getByText('Terça-feira, 7 de setembro de 2027')).toBeVisible()
  await accessible(page)
  await loseAnswer(page, 'PutFrequenciaAvaliacaoSolicitacaoDNU')
  await button(page, 'Autorizar Sérgio Albuquerque Melo').click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await button(page, 'Autorizar Sérgio Albuquerque Melo').click()
  await expect(page.getByText('Trabalho autorizado', { exact: true })).toBeVisible()
  await expect(page.getByText('Nenhum pedido aguardando você')).toBeVisible()
  await page.getByRole('tab', { name: 'Decididas' }).click()
  await expect(page.getByText('Deferido').first()).toBeVisible()
  // What is decided can't be decided again, not even while the others are on their way.
  await server.trouble('CarregarDadosSolicitacao', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await page.getByRole('tab', { name: 'Aguardando você' }).click()
  await expect(page.getByRole('main').getByText('Em manutenção.')).toBeVisible()
  await expect(button(page, 'Autorizar Sérgio Albuquerque Melo')).toBeHidden()

  await sergio.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await button(sergio, 'Registrar entrada').click()
  await expect(sergio.getByText('Entrada registrada às 08:00')).toBeVisible()
  await sergio.goto('/mirtal/Mensagens')
  await expect(sergio.getByText('Trabalho em 07/09/2027: pedido deferido')).toBeVisible()
})

test('what a tab does is for the servant chosen in it', async ({ page, signIn }) => {
  await signIn('Marina')
  await choose(page, 'Paulo Henrique Lima', 'Habilitar conta')
  await expect(page.getByText('DIBEN, matrícula 1567832')).toBeVisible()
  const [other] = await Promise.all([
    page.waitForEvent('popup'),
    page.evaluate(() => void open('/mirtal/Home')),
  ])
  await choose(other, 'Sérgio Albuquerque Melo', 'Habilitar conta')
  await expect(other.getByText('COPAG, matrícula 1345790')).toBeVisible()

  await page.getByLabel('Conta', { exact: true }).selectOption('Recesso de fim de ano')
  await accessible(page)
  await button(page, 'Salvar conta').click()
  await expect(page.getByText('Informe o começo e o fim do período de crédito.')).toBeVisible()
  for (const name of ['Créditos desde', 'Débitos desde']) await page.getByLabel(name).fill('2027-03-01')
  for (const name of ['Créditos até', 'Débitos até']) await page.getByLabel(name).fill('2027-12-31')
  await button(page, 'Salvar conta').click()
  await expect(page.getByText('Conta habilitada')).toBeVisible()

  await choose(page, 'Paulo Henrique Lima', 'Ver contas de horas')
  await button(page, 'Ver extrato: Recesso de fim de ano').click()
  await expect(page.getByText('Recesso de fim de ano').first()).toBeVisible()
  await expect(page.getByText('Paulo Henrique Lima')).toBeVisible()
  await choose(other, 'Sérgio Albuquerque Melo', 'Ver contas de horas')
  await expect(button(other, 'Ver extrato: Banco de horas')).toBeVisible()
  await expect(button(other, 'Ver extrato: Recesso de fim de ano')).toBeHidden()
})

test('an exit that the leader adds changes day, month and account on both sides', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  const balance = (page: Page) => page.getByText('Saldo do mês').locator('..').locator('.figure')
  const path = '/mirtal/FichaFrequencia?Competencia=2027-02&IndexTab=2'
  const sergio = await beside(browser, server, 'Sérgio', path)
  const account = sergio.getByRole('heading', { name: 'Saldo de horas' }).locator('..')
  const before = [await balance(sergio).innerText(), await account.innerText()]

  await signIn('Marina', sheets)
  await button(page, /Sérgio/).click()
  await button(page, /Quarta, 3/).click()
  const day = page.getByRole('group').filter({ hasText: 'Quarta, 3' })
  await day.getByRole('button', { name: 'Corrigir registros do dia' }).click()
  await expect(page.getByLabel('Registro', { exact: true })).toHaveValue('SAI')
  await accessible(page)
  await page.getByLabel('Hora', { exact: true }).fill('1130')
  await button(page, 'Salvar registro').click()
  await expect(page.getByText('não pode ser antes de')).toBeVisible()
  await page.getByLabel('Hora', { exact: true }).fill('1730')
  // Loaded anew meanwhile, the day leaves what is typed alone.
  const again = page.waitForResponse(/caregarDadosEventoDia/i)
  await button(page, 'Atualizar').click()
  await again
  await expect(button(page, 'Atualizar')).toHaveAttribute('aria-busy', 'false')
  // The server has it, though its answer gets lost: it is nobody else's change.
  await loseAnswer(page, 'RegistrarEvento')
  await button(page, 'Salvar registro').click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  await button(page, 'Salvar registro').click()
  await expect(page.getByText('Registro salvo')).toBeVisible()
  await expect(page.getByRole('listitem').filter({ hasText: 'Saída' })).toContainText('17:30')
  await expect(page.getByText('Falta a saída')).toBeHidden()
  await button(page, 'Voltar').click()
  await expect(day).not.toContainText('Falta a saída')

  await sergio.reload()
  await expect(balance(sergio)).not.toHaveText(before[0]!)
  await expect(balance(sergio)).toHaveText(await balance(page).innerText())
  expect(await account.innerText()).not.toBe(before[1])
})

test('a reopening is kept for its own sheet, sent once, and opens it', async ({
  page,
  browser,
  baseURL,
  server,
  signIn,
}) => {
  test.slow()
  await page.clock.install()
  await signIn('Marina', `${sheets}?Competencia=2026-11`)
  await button(page, /Paulo/).click()
  await button(page, 'Pedir reabertura').click()
  const reason = page.getByLabel('Motivo da reabertura')
  await reason.fill('Faltou uma viagem a serviço.')
  await accessible(page)
  const saved = page.waitForResponse(/PutFrequenciaReaberturaFicha/)
  await page.clock.fastForward(10_000)
  await saved
  // Another device has only what the server keeps.
  await page.evaluate(() => {
    for (const key of Object.keys(sessionStorage))
      if (key.includes('digitado')) sessionStorage.removeItem(key)
  })
  await page.reload()
  await expect(reason).toHaveValue('Faltou uma viagem a serviço.')

  await server.trouble('ActionPutFrequenciaReaberturaFicha', { mode: 'fail', text: 'Fora do ar.', times: 1 })
  await reason.fill('Faltou a viagem de 12 de novembro.')
  await button(page, 'Voltar').click()
  await expect(page.getByRole('alertdialog')).toContainText('Fora do ar.')
  await button(page, 'Ficar').click()
  await button(page, 'Voltar').click()
  await expect(button(page, 'Pedir reabertura')).toBeVisible()

  await page.goto(`${sheets}?Competencia=2026-11`)
  await button(page, /Sérgio/).click()
  await button(page, 'Pedir reabertura').click()
  await expect(reason).toHaveValue('')

  await page.goto(`${sheets}?Competencia=2026-11`)
  await button(page, /Paulo/).click()
  await button(page, 'Pedir reabertura').click()
  await expect(reason).toHaveValue('Faltou a viagem de 12 de novembro.')
  await button(page, 'Enviar pedido').click()
  await expect(page.getByText('declare que tem ciência')).toBeVisible()
  await page.getByLabel('Declaro que tenho ciência').check()
  const context = await browser.newContext({ baseURL: baseURL! })
  const computer = await context.newPage()
  await computer.goto('/error.html')
  await storeSession(computer, server, 'Marina')
  await computer.goto('/mirtal/ReaberturaFichaListar')
  await computer.getByText(/Paulo.*novembro de 2026/i).click()
  await button(computer, 'Excluir rascunho').click()

  // The answer gets lost, but not the request.
  await loseAnswer(page, 'Enviar')
  await button(page, 'Enviar pedido').click()
  await expect(page.getByRole('group').filter({ hasText: 'Paulo' })).toContainText('Em Análise')
  await accessible(page)
  // What was a draft on another device is none any more: it isn't withdrawn unseen.
  await button(computer, /^Excluir$/).click()
  await expect(computer.getByText('Estes dados mudaram em outra tela ou dispositivo.')).toBeVisible()
  await expect(computer.getByRole('group').filter({ hasText: 'Paulo' })).toContainText('Em Análise')
  await context.close()
  await button(page, 'Voltar').click()
  await expect(page.getByRole('heading', { name: 'Novembro de 2026' })).toBeVisible()

  await at(server, '2027-03-11T12:00')
  await page.reload()
  await expect(page.getByText('Não Homologada').first()).toBeVisible()
  await expect(button(page, 'Homologar ficha')).toBeVisible()
  // Nobody would look for it among the sheets of last month.
  await page.goto(sheets)
  await button(page, /^Novembro de 2026, 1 ficha a homologar/).click()
  await expect(button(page, /Paulo.*Não Homologada/)).toBeVisible()
})

test('a special journey shows what it changes, and holds from then on', async ({ page, signIn }) => {
  await signIn('Marina')
  await choose(page, 'Paulo Henrique Lima', 'Cadastro e jornada')
  await accessible(page)
  await page.getByRole('tab', { name: 'Jornada' }).click()
  await button(page, 'Alterar horários').click()
  await page.getByLabel('Jornada especial').check()
  await page.getByLabel('Atendimento ao público').check()
  await expect(page.getByLabel('Horas por semana')).toHaveValue('30:00')
  await accessible(page)
  await button(page, 'Salvar horários').click()
  const dialog = page.getByRole('alertdialog')
  await expect(dialog.getByRole('row', { name: /Começo do intervalo/ })).toHaveText(/12:00\s*00:00/)
  await dialog.getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('Estes horários somam 09:00 por dia.')).toBeVisible()
  await page.getByLabel('Saída').fill('1400')
  let sent = 0
  page.on('request', request => {
    if (request.url().endsWith('PostFrequenciaHorariosServidor')) sent++
  })
  await loseAnswer(page, 'PostFrequenciaHorariosServidor')
  for (const told of ['Não foi possível falar com o serviço', 'Jornada especial, 30 horas por semana']) {
    await button(page, 'Salvar horários').click()
    await dialog.getByRole('button', { name: 'Salvar' }).click()
    await expect(page.getByText(told)).toBeVisible()
  }
  // Its servant hears of it once.
  expect(sent).toBe(1)
})

test('an address authorisation takes several addresses, and the server refuses what is none', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  await choose(page, 'Rafael Nogueira Lopes', 'Endereços de rede autorizados')
  await button(page, 'Autorizar endereços').click()
  await button(page, 'Incluir endereço').click()
  await expect(page.getByText('Informe um IP.')).toBeVisible()
  for (const address of ['10.20.30.40', 'casa']) {
    await page.getByLabel('Endereço IP').fill(address)
    await page.getByLabel('Endereço IP').press('Enter')
  }
  await page.getByLabel('Primeiro dia').fill('2027-03-10')
  await page.getByLabel('Último dia').fill('2027-12-31')
  await accessible(page)
  await button(page, 'Salvar autorização').click()
  await expect(page.getByText('“casa” não é um endereço IP')).toBeVisible()
  await button(page, 'Remover casa').click()
  await button(page, 'Salvar autorização').click()
  await expect(page.getByText('Autorização salva')).toBeVisible()
  await button(page, /10\.20\.30\.40/).click()
  await expect(page.getByLabel('Último dia')).toHaveValue('2027-12-31')
})

test('the day of the team begins with who is missing', async ({ page, browser, server, signIn }) => {
  const sergio = await beside(browser, server, 'Sérgio', '/mirtal/RegistroPonto')
  await button(sergio, 'Registrar entrada').click()
  await signIn('Marina', '/mirtal/AcompanhamentoDiario')
  await expect(page.getByText('2 sem registro ou com pendência')).toBeVisible()
  await expect(page.getByText(/Ainda sem registro|Trabalhando/)).toHaveText([
    'Ainda sem registro',
    'Ainda sem registro',
    'Trabalhando',
  ])
  await accessible(page)
  await page.getByRole('searchbox').fill('1345790')
  await expect(button(page, /^Opções de/)).toHaveCount(1)
  await button(page, 'Opções de Sérgio Albuquerque Melo').click()
  await button(page, 'Registros do dia').click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Entrada' })).toContainText('12:00')
  await page.goBack()
  await expect(page.getByRole('searchbox')).toHaveValue('1345790')
  await page.goForward()
  await expect(page.getByRole('listitem').filter({ hasText: 'Entrada' })).toContainText('12:00')

  // Whoever forgot the break has a day without it, until the leader adds both ends.
  await at(server, '2027-03-10T18:00')
  await sergio.getByText('Saída', { exact: true }).click()
  await button(sergio, 'Registrar saída').click()
  await sergio.getByRole('alertdialog').getByRole('button', { name: 'Registrar saída' }).click()
  await expect(sergio.getByText('Os registros de hoje estão completos.')).toBeVisible()
  await page.reload()
  const worked = page.getByText('Trabalhadas').locator('..')
  await expect(worked).toContainText('06:00')
  await page.getByLabel('Registro', { exact: true }).selectOption('Começo de Intervalo')
  await page.getByLabel('Hora', { exact: true }).fill('1400')
  await button(page, 'Salvar registro').click()
  await expect(page.getByText('Falta o término do intervalo')).toBeVisible()
  await expect(page.getByLabel('Registro', { exact: true })).toHaveValue('EIN')
  await page.getByLabel('Hora', { exact: true }).fill('1500')
  await button(page, 'Salvar registro').click()
  await expect(worked).toContainText('05:00')
  await expect(page.getByText('Falta o término do intervalo')).toBeHidden()
})

test('more time to approve is asked for by unit, and moves the deadline once granted', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ConfiguracoesGerais')
  await page.getByText('Feriados', { exact: true }).click()
  await expect(page.getByText('Independência do Brasil')).toBeVisible()
  await accessible(page)
  await button(page, 'Novo prazo para homologar').click()
  await button(page, 'Pedir novo prazo').click()
  await page.getByLabel('Unidade').selectOption({ label: 'CGGP, Coordenação-Geral de Gestão de Pessoas' })
  await page.getByLabel('Novo prazo').fill('2027-03-20')
  await page.getByLabel('Justificativa').fill('Metade da equipe está em viagem.')
  await accessible(page)
  await button(page, 'Enviar pedido').click()
  await expect(page.getByRole('listitem').filter({ hasText: '20/03/2027' })).toContainText('Em Análise')
  await at(server, '2027-03-11T12:00')
  await page.goto(sheets)
  await expect(page.getByText('Homologue até 20/03/2027.')).toBeVisible()

  await at(server, '2027-03-22T12:00')
  await page.reload()
  await expect(page.getByText('O prazo para homologar terminou em 20/03/2027.')).toBeVisible()
  await page.goto('/mirtal/DilacaoPrazoSolicitar')
  await page.getByLabel('Unidade').selectOption({ index: 1 })
  await page.getByLabel('Novo prazo').fill('2027-03-21')
  await page.getByLabel('Justificativa').fill('Falta uma ficha.')
  await button(page, 'Enviar pedido').click()
  await expect(page.getByText('Este dia já passou.')).toBeVisible()
})

test('who leads nobody lands at home, and sees nothing of it in the menu', async ({ page, signIn }) => {
  await signIn('Paulo', sheets)
  await expect(page).toHaveURL(/\/Home$/)
  await expect(page.getByText('Esta área é para quem chefia uma equipe.')).toBeVisible()
  await page.goto('/mirtal/FichaFrequencia')
  await page.getByRole('heading', { name: 'Mais da frequência' }).click()
  await expect(page.getByRole('navigation', { name: 'Frequência' })).toBeVisible()
  await expect(page.getByRole('navigation', { name: 'Minha equipe' })).toBeHidden()
})
