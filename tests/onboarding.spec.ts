import type { Page } from '@playwright/test'
import {
  accessible,
  attach,
  day,
  expect,
  loseAnswer,
  next,
  openTab,
  press,
  storeSession,
  test,
} from './app.ts'
import { asPhone } from './phone.ts'

const field = (page: Page, label: string | RegExp) =>
  page.locator('input, select, textarea').and(page.getByLabel(label))
/** The one button that opens what a step still lacks. */
const fill = (page: Page) => page.getByRole('button', { name: 'Preencher', exact: true }).last().click()
const save = (page: Page) => press(page, 'Salvar')
async function choose(page: Page, label: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: label }).click()
  await page.getByRole('option', { name: option }).first().click()
}
const stepOf = (page: Page, step: number) =>
  page.goto(page.url().replace(/mirtal\/\w+/, `mirtal/VrdaPasso${step}`))
async function openRequest(page: Page) {
  await page.getByRole('button', { name: /Ingresso no serviço público/ }).click()
  await expect(page.getByRole('heading', { name: /^Parabéns/ })).toBeVisible()
}

async function begin(page: Page) {
  await press(page, 'Começar')
  await expect(page.getByText('Tenha em mãos')).toBeVisible()
  await press(page, 'Começar')
}

test('what a candidate fills in is kept, and nothing offers to delete it', async ({ page, signIn }) => {
  await signIn('Camila')
  await openRequest(page)
  await accessible(page)
  const list = await openTab(page, '/mirtal/SolicitacoesConsulta')
  await expect(list.getByText('Aguardando Preenchimento', { exact: true })).toBeVisible()
  await begin(page)
  await page.getByRole('button', { name: 'Preencher Nacionalidade e naturalidade' }).click()
  await field(page, /^Nacionalidade$/).selectOption('Brasileiro')
  await field(page, 'Estado de nascimento').selectOption('GO')
  await choose(page, 'Cidade de nascimento', 'Goiânia')
  // Born abroad: the place of birth here goes.
  await field(page, 'Nasci no exterior').check()
  await choose(page, 'País de origem', 'Portugal')
  await field(page, 'Ano de chegada').fill('1999')
  await field(page, 'Nasci no exterior').uncheck()
  await expect(field(page, 'Estado de nascimento')).toHaveValue('')
  await field(page, 'Nasci no exterior').check()
  await expect(field(page, 'Ano de chegada')).toHaveValue('')
  await choose(page, 'País de origem', 'Portugal')
  await field(page, 'Ano de chegada').fill('1999')
  await accessible(page)
  await save(page)
  // The form shows it, too, until the server has it.
  await expect(page.getByRole('button', { name: 'Salvar' })).toBeHidden()
  await expect(page.getByText('Portugal')).toBeVisible()
  await page.reload()
  await expect(page.getByText('Portugal')).toBeVisible()

  await press(list, 'Atualizar')
  await expect(list.getByText('Em Rascunho', { exact: true })).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('button', { name: 'Assinar o termo' })).toHaveCount(0)
  await press(page, 'Ver detalhes')
  await expect(page.getByRole('heading', { name: 'Preencha seus dados' })).toBeVisible()
  await expect(page.getByRole('button', { name: /Excluir|Desistir/ })).toHaveCount(0)
})

test('what is typed waits until it is saved or cancelled', async ({ page, signIn, server }) => {
  await signIn('Camila')
  await openRequest(page)
  await stepOf(page, 2)
  const stored = (await page.locator('dd').first().textContent())!
  await page.getByRole('button', { name: 'Alterar Telefones' }).click()
  await field(page, 'Celular').fill('61987654321')
  await expect(field(page, 'Celular')).toHaveValue('(61) 98765-4321')
  await page.reload()
  await expect(field(page, 'Celular')).toHaveValue('(61) 98765-4321')

  await server.trouble('GravarRequerimentoVRDA', { mode: 'refuse', text: 'O serviço está em manutenção.' })
  await save(page)
  await expect(page.getByText('O serviço está em manutenção.')).toBeVisible()
  await expect(field(page, 'Celular')).toHaveValue('(61) 98765-4321')
  await press(page, 'Cancelar')
  await expect(page.getByText(stored)).toBeVisible()
  await expect(page.getByText('98765-4321')).toHaveCount(0)
  await page.reload()
  await expect(page.getByText(stored)).toBeVisible()

  await fill(page)
  await field(page, 'CEP').fill('7000')
  await field(page, 'CEP').blur()
  await expect(page.getByText('CEP com formato inválido')).toBeVisible()
})

test('two devices fill in one request, and lose no course and mix no document', async ({
  page,
  browser,
  baseURL,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Camila')
  await openRequest(page)
  await stepOf(page, 4)
  const context = await browser.newContext({ baseURL: baseURL! })
  const computer = await context.newPage()
  await computer.goto('/error.html')
  await storeSession(computer, server, 'Camila')
  await computer.goto(page.url())
  const devices = [page, computer]
  const courses = ['História', 'Geografia']
  for (const device of devices) {
    await device.getByRole('button', { name: /(Preencher|Alterar) Escolaridade e formação/ }).click()
    await expect(device.getByRole('button', { name: 'Incluir formação' })).toBeVisible()
  }
  for (const [at, device] of devices.entries()) {
    await press(device, 'Incluir formação')
    await field(device, 'Titulação').selectOption('Graduação')
    await field(device, /^Curso$/).fill(courses[at]!)
    await press(device, courses[at]!)
    await device.getByRole('dialog').getByRole('button', { name: 'Salvar' }).click()
    await expect(device.getByRole('heading', { name: courses[at]!, exact: true })).toBeVisible()
  }
  await expect(computer.getByRole('heading', { name: 'História', exact: true })).toBeVisible()

  for (const device of devices) {
    await stepOf(device, 3)
    await device.getByRole('button', { name: /(Preencher|Alterar) Título de eleitor/ }).click()
    await field(device, 'Zona').fill('14')
    await field(device, 'Seção').fill('22')
    await field(device, 'Estado do título').selectOption('DF')
  }
  await field(page, 'Número do título').fill('123456789012')
  await save(page)
  await expect(page.getByText('123456789012', { exact: true })).toBeVisible()
  await field(computer, 'Número do título').fill('210987654321')
  await field(computer, 'Zona').fill('15')
  await save(computer)
  await expect(computer.getByText('Estes dados mudaram em outra tela ou dispositivo.')).toBeVisible()
  await context.close()
})

test('a candidate goes all the way to the signed term', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Camila')
  await openRequest(page)
  await begin(page)
  await fill(page)
  await field(page, 'Meu registro não tem este nome').check()
  await save(page)
  await field(page, /^Grupo sanguíneo$/).selectOption('O+')
  await save(page)
  await field(page, /^Nacionalidade$/).selectOption('Brasileiro')
  await field(page, 'Estado de nascimento').selectOption('GO')
  await choose(page, 'Cidade de nascimento', 'Goiânia')
  await save(page)
  await next(page).click()

  await fill(page)
  await field(page, 'CEP').fill('70297400')
  await expect(field(page, 'Bairro')).not.toHaveValue('')
  await field(page, 'Número').fill('12a')
  await save(page)
  await expect(page.getByText('12', { exact: true })).toBeVisible()
  await next(page).click()

  await fill(page)
  await field(page, /^Documento$/).selectOption('RG')
  await field(page, 'Número do RG').fill('1.234.567-x')
  await field(page, 'Órgão emissor').fill('SSP')
  await field(page, 'Estado de emissão').selectOption('DF')
  await field(page, 'Data de emissão').fill('2011-04-19')
  await attach(page, 'RG')
  await save(page)
  await field(page, 'Não possuo PIS/PASEP').check()
  await save(page)
  await field(page, 'Número do título').fill('123456789012')
  await field(page, 'Zona').fill('14')
  await field(page, 'Seção').fill('22')
  await field(page, 'Estado do título').selectOption('DF')
  await save(page)
  // Who comes back and corrects one thing finds the documents where they were.
  await expect(page.getByText('123456789012', { exact: true })).toBeVisible()
  await page.reload()
  await page.getByRole('button', { name: 'Alterar PIS/PASEP' }).click()
  await field(page, 'Não possuo PIS/PASEP').uncheck()
  await field(page, 'Número do PIS/PASEP').fill('12345678901')
  await save(page)
  await expect(page.getByText('12345678901', { exact: true })).toBeVisible()
  await expect(page.getByRole('button', { name: /^RG/ })).toBeVisible()
  await next(page).click()

  await fill(page)
  await field(page, /^Estado civil$/).selectOption('Solteiro(a)')
  await page.getByRole('radio', { name: 'Não' }).check()
  await save(page)
  await field(page, /^Escolaridade$/).selectOption('Ensino superior completo')
  await press(page, 'Incluir formação')
  await field(page, 'Titulação').selectOption('Graduação')
  await field(page, /^Curso$/).fill('histo')
  await press(page, 'História')
  await page.getByRole('dialog').getByRole('button', { name: 'Salvar' }).click()
  await press(page, 'Confirmar')
  await expect(page.getByText('Obrigatório anexar comprovante de formação.')).toBeVisible()
  await page.reload()
  await expect(page.getByText('História', { exact: true })).toBeVisible()
  await page.getByRole('button', { name: 'Preencher Escolaridade e formação' }).click()
  await attach(page, 'Comprovante de História')
  await press(page, 'Confirmar')
  await choose(page, 'Banco', 'Banco do Planalto')
  await choose(page, 'Agência', /./)
  await field(page, 'Conta com o dígito').fill('123456')
  await attach(page, 'Comprovante da conta')
  await save(page)
  const papers = [
    'Certidão de antecedentes criminais',
    'Comprovante do ensino médio',
    'Atestado de aptidão física',
  ]
  for (const paper of papers) await attach(page, paper)
  await next(page).click()

  await fill(page)
  await field(page, 'Parda').check()
  await save(page)
  await field(page, 'DECLARAÇÃO NEGATIVA').check()
  await save(page)
  await next(page).click()

  // The review names what lacks, and leads there.
  await expect(page.getByRole('button', { name: 'Enviar' })).toBeDisabled()
  await page.getByRole('link', { name: 'Certidões e declarações' }).click()
  await attach(page, 'Declaração de imposto de renda')
  await expect(page.getByRole('button', { name: 'Excluir Declaração de imposto de renda' })).toBeVisible()
  await stepOf(page, 6)
  await press(page, 'Enviar')
  await expect(page.getByText('Falta isto para continuar.')).toBeVisible()
  await accessible(page)
  await field(page, 'Declaro que').check()
  await press(page, 'Enviar')
  await expect(page.getByText('Em Análise')).toBeVisible()
  await stepOf(page, 2)
  await expect(page.getByText('Estamos analisando')).toBeVisible()

  await server.post('/local/today', { date: day(1) })
  await page.goto('/')
  await press(page, /Ingresso no serviço público/)
  await press(page, 'Assinar o termo')
  await expect(page.getByRole('heading', { name: 'Leia antes de assinar' })).toBeVisible()
  await press(page, 'Assinar o termo')
  await press(page, 'Não assinar')
  await expect(page.getByText('O termo não foi assinado.')).toBeVisible()
  await press(page, 'Assinar o termo')
  // Back from the service ends at the term.
  await expect(page.getByText('Assinar o termo de posse?')).toBeVisible()
  await page.goBack()
  await press(page, 'Assinar o termo')
  const answered = page.waitForRequest(/code=/)
  // Whoever has signed isn't asked again because the network was gone just then.
  await page.route('**/VrdaAssinarTermo/DataActionCarregar', route => route.abort(), { times: 1 })
  await press(page, 'Assinar')
  const address = (await answered).url()
  await press(page, 'Tentar novamente')
  await expect(page.getByRole('heading', { name: 'Termo assinado' })).toBeVisible()
  await accessible(page)
  await page.goto(address)
  await expect(page.getByRole('heading', { name: 'Termo assinado' })).toBeVisible()
  await press(page, 'Ir para o início')
  await press(page, /Ingresso no serviço público/)
  await expect(page.getByRole('heading', { name: 'Você tomou posse' })).toBeVisible()
  // Whoever has signed isn't asked to do so again.
  await press(page, 'Ver o termo')
  await expect(page.getByRole('heading', { name: 'Termo assinado' })).toBeVisible()
})

test('a request that came back is corrected, and the account leads to the term', async ({
  page,
  signIn,
  server,
}) => {
  // Two agencies want him: without saying which, the menu's entry leads to both.
  await signIn('Tiago', '/mirtal/IngressoServidor')
  await page.getByRole('button', { name: /Devolvido para correção/ }).click()
  await expect(page.getByText('O comprovante militar está ilegível. Anexe uma nova cópia.')).toBeVisible()
  await press(page, 'Corrigir')
  await page.getByRole('button', { name: 'Alterar Comprovante militar' }).click()
  await attach(page, 'Comprovante militar')
  await save(page)
  await stepOf(page, 6)
  await field(page, 'Declaro que').check()
  // Sent is sent, whatever becomes of the answer.
  await loseAnswer(page, 'GravarRequerimentoVRDA')
  await press(page, 'Enviar')
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await press(page, 'Enviar')
  await expect(page.getByText('Estamos analisando')).toBeVisible()

  await server.post('/local/today', { date: day(1) })
  await page.reload()
  await press(page, 'Informar a conta')
  await press(page, 'Enviar')
  await expect(page.getByRole('combobox', { name: 'Banco' })).toBeFocused()
  await expect(page.getByText('Escolha o banco.')).toBeVisible()
  await choose(page, 'Banco', 'Banco do Planalto')
  await choose(page, 'Agência', /./)
  await field(page, 'Conta com o dígito').fill('12345x')
  await attach(page, 'Comprovante da conta')
  await accessible(page)
  await press(page, 'Enviar')
  await expect(page.getByRole('heading', { name: 'Leia antes de assinar' })).toBeVisible()
  const term = page.url()
  await page.goto(term.replace('VrdaAssinarTermo', 'VrdaEnvioDadosBancarios'))
  await expect(page.getByText('12345-X')).toBeVisible()
  await press(page, 'Mudar a conta')
  await field(page, 'Conta com o dígito').fill('54321x')
  await page.getByRole('button', { name: 'Excluir Comprovante da conta' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await attach(page, 'Comprovante da conta')
  await press(page, 'Enviar')
  await expect(page.getByRole('heading', { name: 'Leia antes de assinar' })).toBeVisible()

  // The other agency still waits for the term, signed by hand.
  await page.goto('/')
  await page.getByRole('button', { name: /Deferido Parcialmente/ }).click()
  await press(page, 'Enviar documentos')
  await attach(page, 'Termo de posse assinado')
  await choose(page, 'Banco', 'Banco Nuvem')
  await field(page, 'Agência, sem o dígito').fill('0001')
  await field(page, 'Conta com o dígito').fill('99')
  await attach(page, 'Comprovante da conta')
  await loseAnswer(page, 'GravarRequerimentoVRDA')
  await press(page, 'Enviar')
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await press(page, 'Enviar')
  await expect(page.getByText('Estamos analisando')).toBeVisible()
  await expect(page.getByText('Documentos pendentes recebidos.')).toHaveCount(1)

  // On a phone the service opens over the app, which then knows how it went.
  await asPhone(page)
  await page.goto(term)
  for (const [answer, outcome] of [
    ['Não assinar', /O termo não foi assinado/],
    ['Assinar', 'Termo assinado'],
  ] as const) {
    const opened = page.context().waitForEvent('page')
    await press(page, 'Assinar o termo')
    await press(await opened, answer)
    await expect(page.getByText(outcome)).toBeVisible()
  }
})

test('whoever withdraws says why, and the request leaves the home', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
  await signIn('Camila', '/')
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByText('Ingresso', { exact: true }).click()
  await page.getByRole('link', { name: 'Ingresso no serviço público' }).click()
  await page.getByRole('link', { name: 'Desistir da vaga' }).click()
  await press(page, 'Desistir')
  await expect(page.getByText('Falta isto para continuar.')).toBeVisible()
  const pedido = page.url()
  await field(page, 'Por que você desiste?').fill('Vou morar em outro país.')
  await accessible(page)
  await press(page, 'Desistir')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
  await expect(page.getByText('Você desistiu da vaga.')).toBeVisible()
  await expect(page.getByText('Meu currículo')).toBeVisible()
  await expect(page.getByText('Ingresso no serviço público')).toHaveCount(0)
  for (const tela of ['VrdaPasso2', 'VrdaEnvioDadosBancarios', 'VrdaDesistencia']) {
    await page.goto(pedido.replace(/mirtal\/\w+/, `mirtal/${tela}`))
    await expect(page.getByRole('heading', { name: 'Andamento' })).toBeVisible()
  }

  // Nothing asks for more, though the agency has sent its papers.
  await signIn('Tiago', '/')
  await page.getByRole('button', { name: /Deferido Parcialmente/ }).click()
  await page.getByRole('link', { name: 'Desistir da vaga' }).click()
  await field(page, 'Por que você desiste?').fill('Fico com a outra.')
  await press(page, 'Desistir')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
  await expect(page.getByText('Você desistiu da vaga.')).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByText(/^(Cancelado|Encerrado)$/)).toBeVisible()
  await expect(page.getByRole('button', { name: /Informar a conta|Assinar o termo/ })).toHaveCount(0)
})

test('the support staff see each change, also of a kind that nobody can choose', async ({ page, signIn }) => {
  const changes = ['Dados', 'Cadastro'].map(tipo => ({ id: tipo, tipo, descricao: `Alterou: ${tipo}` }))
  await page.route('**/DataActionBuscarLog', route =>
    route.fulfill({ json: { outputs: { Response: changes } } }),
  )
  await signIn('Paulo', '/mirtal/VrdaLogPessoa')
  await page.getByLabel('Dados', { exact: true }).uncheck()
  await press(page, 'Filtrar')
  await expect(page.getByText('Alterou: Cadastro')).toBeVisible()
  await expect(page.getByText('Alterou: Dados')).toBeHidden()
  await accessible(page)
})
