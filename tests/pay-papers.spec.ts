import type { Locator, Page } from '@playwright/test'
import { accessible, expect, type Server, test } from './app.ts'
import { textsOf } from './papers.ts'

async function downloaded(page: Page, button = page.getByRole('button', { name: 'Baixar PDF' })) {
  const [download] = await Promise.all([page.waitForEvent('download'), button.click()])
  return download
}
/** A line of a year, which opens with its months. */
const line = (page: Page, name: string) => page.locator('details', { hasText: name })
const months = (line: Locator) => line.locator('dl > div')

const setToday = (server: Server, date: string) => server.post('/local/today', { date })
test.beforeEach(({ server }) => setToday(server, '2027-01-01'))

test('a year adds up what its payslips paid, on screen and on paper', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/FichaFinanceiraAnualConsulta')
  await expect(page.getByLabel('Ano')).toHaveValue('2026')
  const food = line(page, 'Auxílio-alimentação')
  await expect(food).toContainText('14.100,00')
  await food.locator('summary').click()
  await expect(months(food)).toHaveCount(12)
  await expect(months(food).first()).toHaveText('janeiro1.175,00')
  await accessible(page)

  const download = await downloaded(page)
  expect(download.suggestedFilename()).toBe('ficha-financeira-2026.pdf')
  const texts = await textsOf(download)
  expect(texts.filter(text => text === '1.175,00')).toHaveLength(12)
  expect(texts).toContain('14.100,00')
  const total = (await page.locator('.figure').innerText()).replace(/^\D+/, '')
  expect(texts).toContain(total)

  // What may still change isn't counted.
  await setToday(server, '2026-12-05')
  await page.reload()
  await expect(food).toContainText('12.925,00')
  await food.locator('summary').click()
  await expect(months(food)).toHaveCount(11)
})

test('the figures of one year never stand under the name of another', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/FichaFinanceiraAnualConsulta')
  await expect(page.getByText('Valor líquido em 2026')).toBeVisible()
  const operation = 'FichaFinanceiraAnualConsulta/DataActionCarregarDados'
  await server.trouble(operation, { mode: 'wait', ms: 1200, times: 1 })
  await page.getByLabel('Ano').selectOption('2025')
  await expect(page.locator('.figure')).toBeHidden()
  await expect(page.getByText('Auxílio-alimentação')).toBeHidden()
  await expect(line(page, 'Auxílio-alimentação')).toContainText('12.175,00')
  await expect(page.locator('#focoInicialAcessibilidade')).toBeFocused()
  await page.reload()
  await expect(page.getByText('Valor líquido em 2025')).toBeVisible()

  await server.trouble(operation, { mode: 'refuse', text: 'A folha está em manutenção.', times: 1 })
  await page.getByLabel('Ano').selectOption('2026')
  await expect(page.getByText('A folha está em manutenção.')).toBeVisible()
  await expect(page.locator('.figure')).toBeHidden()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByText('Valor líquido em 2026')).toBeVisible()
})

test('the income statement brings the papers of all agencies as one file', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ComprovanteRendimentoConsulta')
  await expect(page.getByRole('heading', { name: 'Universidade Federal do Planalto' })).toBeVisible()
  // 12.449,03 less contribution and tax; half of it was paid in June.
  await expect(page.getByText('8.904,46')).toBeVisible()
  await accessible(page)

  const outputs = { JoinedFile: '', ErrorMessage: 'Não foi possível juntar.' }
  await page.route('**/ActionJoinPDF', route => route.fulfill({ json: { outputs } }), { times: 1 })
  let saved = 0
  page.on('download', () => saved++)
  await page.getByRole('button', { name: 'Baixar PDF' }).click()
  await expect(page.getByText('Não foi possível juntar.')).toBeVisible()
  expect(saved).toBe(0)

  const download = await downloaded(page)
  expect(download.suggestedFilename()).toBe('informe-de-rendimentos-2026.pdf')
  const texts = await textsOf(download)
  expect(texts).toEqual(
    expect.arrayContaining([
      'Ministério da Administração Pública',
      'Universidade Federal do Planalto',
      '8.904,46',
    ]),
  )
})

test('each lawsuit has its own day of filing, and a refusal its words', async ({ page, server, signIn }) => {
  const operation = 'PagamentoDecisaoJudicialDetalhe/DataActionCarregarDados'
  await server.trouble(operation, { mode: 'refuse', text: 'A Justiça não respondeu.', times: 1 })
  await signIn('Marina', '/mirtal/PagamentoDecisaoJudicialDetalhe')
  await expect(page.getByText('A Justiça não respondeu.')).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByText('31/07/2018')).toBeVisible()
  await expect(page.getByText('3.674,40')).toBeVisible()
  await accessible(page)

  await signIn('Antônio', '/mirtal/PagamentoDecisaoJudicialDetalhe')
  await expect(page.getByText('14/02/2011')).toBeVisible()
  await expect(page.getByText('03/10/2016')).toBeVisible()
})

async function check(page: Page) {
  await page.getByLabel('Não sou um robô').check()
  await expect(page.getByLabel('Não sou um robô')).toBeEnabled()
  await page.getByRole('button', { name: 'Autenticar' }).click()
}
const yes = (page: Page) => page.getByRole('heading', { name: 'Documento autêntico' })
const no = (page: Page) => page.getByRole('heading', { name: 'Documento não autêntico' })
/** What a paper has at its foot. */
const proofIn = (texts: string[]) => ({
  number: texts.find(text => /^(\w{4}\.){5}\w{4}$/.test(text))!,
  issued: texts.find(text => / às \d\d:\d\d:\d\d$/.test(text))!.split(' às ') as [string, string],
})

test('whoever holds a payslip learns what was issued, without an account', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContrachequeDetalhe')
  const net = await page.locator('.figure').innerText()
  const { number, issued } = proofIn(await textsOf(await downloaded(page)))
  const without = ['Plano de saúde']
  await server.post('/local/payslip', { registration: '170001234567', Ano: 2026, Mes: 12, without })

  await page.evaluate(() => [localStorage, sessionStorage].forEach(storage => void storage.clear()))
  await page.goto('/mirtal/Login')
  await page.getByRole('link', { name: 'Autenticação de documentos' }).click()
  await accessible(page)
  await page.getByRole('link', { name: 'Contracheque' }).click()
  await page.getByLabel('CPF').pressSequentially(await server.cpfOf('Marina'))
  await expect(page.getByLabel('CPF')).toHaveValue(/^\d{3}\.\d{3}\.\d{3}-\d\d$/)
  await page.getByLabel('Ano').fill('2026')
  await page.getByLabel('Mês').fill('12')
  await page.getByLabel('Número de autenticação').pressSequentially(number.toLowerCase())
  await check(page)
  await expect(page.getByText('Digite hora, minutos e segundos.')).toBeVisible()
  await page.getByLabel('Hora da emissão').pressSequentially(issued[1])
  await page.keyboard.press('Enter')
  await expect(yes(page)).toBeFocused()
  await expect(page.getByText('Marina Duarte Campos')).toBeVisible()
  await expect(page.getByText('Contracheque de dezembro de 2026')).toBeVisible()
  await expect(page.getByText(net)).toBeVisible()
  await accessible(page)

  // Each check needs a new answer of the captcha, and one that fails says neither yes nor no.
  await server.trouble('GetAutenticacaoContraCheque', { mode: 'fail', text: 'Sem resposta.', times: 1 })
  await page.getByRole('button', { name: 'Autenticar' }).click()
  await expect(page.getByText('Marque que você não é um robô.')).toBeVisible()
  await check(page)
  await expect(page.getByText('Sem resposta.')).toBeVisible()
  await expect(yes(page).or(no(page))).toHaveCount(0)
  await expect(page.getByLabel('Número de autenticação')).toHaveValue(number)

  await page
    .getByLabel('Número de autenticação')
    .fill(`${number.slice(0, -1)}${number.endsWith('A') ? 'B' : 'A'}`)
  // An answer stands only for what it was asked about.
  await server.trouble('GetAutenticacaoContraCheque', { mode: 'wait', ms: 1000, times: 1 })
  await check(page)
  await expect(page.getByLabel('CPF')).not.toBeEditable()
  await expect(no(page)).toBeVisible()
  await expect(page.getByLabel('CPF')).toBeEditable()

  // It outlives a reload, but isn't there for whoever comes next.
  await page.reload()
  await expect(page.getByLabel('CPF')).toHaveValue(/^314\./)
  await page.getByRole('button', { name: 'Voltar' }).click()
  await page.getByRole('link', { name: 'Contracheque' }).click()
  await expect(page.getByLabel('CPF')).toHaveValue('')
  await page.getByLabel('CPF').fill('31415926590')
  await page.goto('/mirtal/Login')
  await page.goto('/mirtal/AutenticaContracheque')
  await expect(page.getByLabel('CPF')).toHaveValue('')
  expect(await page.evaluate(() => JSON.stringify(sessionStorage))).not.toContain('314.159')
})

test('papers that nothing in the app issues can be checked too', async ({ page, server, signIn }) => {
  const { papers } = await (await fetch(`${server.url}/local`)).json()
  const refused: string[] = []
  page.on('response', reply => void (reply.status() === 401 && refused.push(reply.url())))
  const [trip, alimony] = ['diarias', 'pensao'].map(kind =>
    papers.find((paper: { kind: string }) => paper.kind === kind),
  )
  await page.goto('/mirtal/AutenticaDiariasAjudasCusto')
  await page.getByLabel('Número de autenticação').fill(trip.number)
  await page.getByLabel('Ano').fill(trip.printed.year)
  await page.getByLabel('CPF').fill(trip.printed.cpf)
  await page.reload()
  await expect(page.getByLabel('Número de autenticação')).toHaveValue(trip.number)
  await check(page)
  await expect(page.getByText(trip.told.Documento)).toBeVisible()

  await page.goto('/mirtal/AutenticaRendimentoPensaoAlimenticia')
  const [button, payer] = [
    page.getByRole('button', { name: 'Autenticar' }),
    page.getByLabel('CPF de quem paga'),
  ]
  await payer.fill(alimony.printed.payer.slice(1))
  await payer.blur()
  await expect(button).toBeDisabled()
  await payer.fill(alimony.printed.payer)
  await payer.blur()
  await expect(payer).toHaveValue(/\./)
  await expect(button).toBeEnabled()
  await page.getByLabel('CPF de quem recebe').fill(alimony.printed.cpf)
  await page.getByLabel('Ano').fill(alimony.printed.year)
  await page.getByLabel('Número de autenticação').fill(alimony.number)
  await check(page)
  await expect(page.getByText(alimony.told.Documento)).toBeVisible()
  await expect(page.getByText('14.400,00')).toBeVisible()
  expect(refused).toEqual([])

  await signIn('Paulo', '/mirtal/FichaFinanceiraAnualConsulta')
  await expect(line(page, 'Pensão alimentícia')).toContainText('14.400,00')
})

test('of date and time the box edited last opens the check, which still looks at both', async ({ page }) => {
  await page.goto('/mirtal/AutenticaDocumentoDravon?DataVersao=01/02/2027&HoraVersao=10:32:05')
  const button = page.getByRole('button', { name: 'Autenticar' })
  const [date, time] = [page.getByLabel('Data da emissão'), page.getByLabel('Hora da emissão')]
  await expect(date).toHaveValue('01/02/2027')
  await expect(button).toBeEnabled()
  await date.press('End')
  await date.press('Backspace')
  await expect(button).toBeDisabled()
  await time.fill('103206')
  await button.click()
  await expect(page.getByText('Digite dia, mês e ano.')).toBeVisible()
})

test('without the captcha people are told, and try again', async ({ page }) => {
  await page.route('**/local/captcha.js*', route => route.abort(), { times: 1 })
  await page.goto('/mirtal/AutenticarDeclaracoesRendimentosServidor')
  await expect(page.getByText('Não foi possível carregar a verificação de segurança')).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByLabel('Não sou um robô')).toBeVisible()
})

test('a declaration is asked for, comes as a paper, and is authentic', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/ConsultaDeclaracoes')
  await page.getByRole('link', { name: 'Pedir declaração' }).click()
  await expect(page.getByText('Escolha pelo menos uma declaração.')).toBeVisible()
  await page.getByLabel('Declaração de vínculo').check()
  await page.getByLabel('Outro Tipo').check()
  await page.getByRole('button', { name: 'Enviar' }).click({ force: true })
  await expect(page.getByLabel('Observação')).toBeFocused()
  const missing = page.getByText('Para continuar, preencha: Observação.')
  await expect(missing).toBeVisible()
  await accessible(page)
  await page.getByLabel('Outro Tipo').uncheck()
  await expect(missing).toBeHidden()
  await page.getByLabel('Outro Tipo').check()
  await page.getByLabel('Observação').fill('De que não respondo a processo 🙂')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Pedir' }).click()
  await expect(page.getByText('Solicitação enviada')).toBeVisible()
  await page.getByRole('button', { name: 'Ver declarações' }).click()
  await expect(page.getByRole('link', { name: /Em Análise/ })).toContainText(
    'Declaração de vínculo, Outro Tipo',
  )

  await setToday(server, '2027-01-03')
  await page.reload()
  await expect(page.getByRole('link', { name: 'Outra declaração' })).toBeVisible()
  await expect(page.getByRole('link', { name: /Em Análise/ })).toBeHidden()
  await page.getByRole('link', { name: 'Declaração de vínculo' }).click()
  await expect(page.locator('canvas')).toBeVisible()
  await expect(page.getByRole('dialog')).toBeHidden()
  const { number, issued } = proofIn(await textsOf(await downloaded(page)))
  await expect(page.getByRole('dialog')).toContainText('Como foi pedir este serviço')

  const [DataVersao, HoraVersao] = issued
  await page.goto(`/mirtal/AutenticaDocumentoDravon?${new URLSearchParams({ DataVersao, HoraVersao })}`)
  await page.getByLabel('Número de autenticação').fill(number)
  await check(page)
  await expect(page.getByText(/^Declaramos, .*Marina Duarte Campos/)).toBeVisible()
})

test('a draft of a declaration is offered before anything is filled in', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacaoDeclaracao')
  await page.getByLabel('Declaração de remuneração').check()
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await expect(page).toHaveURL(/TodasSolicitacoes/)
  await page.getByRole('button', { name: 'Pedir declaração' }).click()
  await expect(page.getByText('Declaração de remuneração')).toBeVisible()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Declaração de remuneração')).toBeChecked()
  await page.reload()
  await expect(page.getByLabel('Declaração de remuneração')).toBeChecked()
})
