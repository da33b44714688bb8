import type { Page } from '@playwright/test'
import { accessible, expect, loseAnswer, storeSession, test } from './app.ts'

const salvar = (page: Page) => page.getByRole('button', { name: 'Salvar' }).click()
const said = (page: Page, text: string) => expect(page.getByText(text)).toBeVisible()

test('a servant reads each section of their registration, and tries again where one fails', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  await said(page, '(61) 93141-5926')
  await expect(page.getByRole('button', { name: /CEP 71.900-100/ })).toBeVisible()
  await accessible(page)

  await server.trouble('DocumentacaoConsulta/DataActionCarregar', {
    mode: 'refuse',
    text: 'Cadastro fechado.',
    times: 1,
  })
  await page.getByRole('link', { name: /^Documentos/ }).click()
  await expect(page.getByRole('alert')).toContainText('Cadastro fechado.')
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByRole('heading', { name: 'PIS/PASEP' })).toBeVisible()
  await accessible(page)

  await page.goto('/mirtal/OutrosDadosPessoaisConsulta')
  await expect(page.getByText('17/03/1984')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: /^Informações profissionais/ }).click()
  await expect(page.getByText('Gestora de pessoas e pesquisadora')).toBeVisible()
})

test('a pensioner sees their own documents, which have no PIS/PASEP', async ({ page, signIn }) => {
  await signIn('Helena', '/mirtal/DocumentacaoConsulta')
  await expect(page.getByText('Título de eleitor')).toBeVisible()
  await expect(page.getByText('PIS/PASEP')).toBeHidden()
  await expect(page.getByText('Não informado')).toBeHidden()
})

test('each editor saves its own fields, whatever another tab has changed', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  const tab = await page.context().newPage()
  await tab.goto('/error.html')
  await storeSession(tab, server, 'Marina')
  await tab.goto('/mirtal/EnderecoResidencialCadastro')
  await expect(tab.getByLabel('Número')).toHaveValue('314')

  await page.getByRole('button', { name: /Celular/ }).click()
  const celular = page.getByLabel('Celular')
  await celular.fill('61 9 8765')
  await salvar(page)
  await said(page, 'Um celular tem DDD e 9 números, e começa com 9.')
  await accessible(page)
  await celular.fill('61987654321')

  // What is typed waits through a reload, and isn't left without a word.
  await page.reload()
  await expect(celular).toHaveValue('(61) 98765-4321')
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await page.getByRole('button', { name: 'Ficar' }).click()
  await server.trouble('GravarTelefones', { mode: 'refuse', text: 'Cadastro fechado.', times: 1 })
  await salvar(page)
  await said(page, 'Cadastro fechado.')
  await salvar(page)
  await said(page, 'Telefones atualizados.')

  await tab.getByLabel('Número').fill('12')
  await salvar(tab)
  await expect(tab.getByRole('alertdialog')).toContainText('Avenida das Araucárias, 12, Apartamento 203')
  await tab.getByRole('alertdialog').getByRole('button', { name: 'Salvar' }).click()
  await said(tab, 'Endereço atualizado.')
  await said(tab, '(61) 98765-4321')
  await said(tab, 'Avenida das Araucárias, 12, Apartamento 203')
})

test('everybody with a link keeps their phone; who has none is told so', async ({ page, signIn }) => {
  test.slow()
  for (const name of ['Antônio', 'Rafael', 'Helena']) {
    await signIn(name, '/mirtal/TelefonesCadastro')
    await expect(page.getByLabel('Celular')).toHaveValue(/^\(61\) 9/)
    await page.getByLabel('Telefone fixo').fill('6133214321')
    await salvar(page)
    await said(page, '(61) 3321-4321')
  }
  await signIn('Letícia', '/mirtal/TelefonesCadastro')
  await said(page, 'Este serviço é para quem tem vínculo com o serviço público.')
  const closed = async () => {
    await expect(page.getByRole('heading', { name: 'Você não tem acesso a este serviço' })).toBeVisible()
    await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeHidden()
  }
  await closed()
  await expect(page.getByLabel('Celular')).toBeHidden()
  // Lists that are put together from several replies say the same.
  for (const screen of ['ListarPericias', 'ContrachequeDetalheV2', 'FichaFinanceiraAnualConsulta']) {
    await page.goto(`/mirtal/${screen}`)
    await closed()
  }
})

test('who goes back while it saves ends where they came from, with what was saved', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  await page.getByRole('button', { name: /Celular/ }).click()
  await page.getByLabel('Celular').fill('61977776666')
  await server.trouble('GravarTelefones', { mode: 'wait', ms: 1500, times: 1 })
  await salvar(page)
  await page.goBack()
  await said(page, '(61) 97777-6666')
  await expect(page).toHaveURL('/mirtal/MeusDadosPessoais')
})

test('what is typed while it saves is kept, and still to be saved', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/TelefonesCadastro')
  let arrive = () => {}
  const arrival = new Promise<void>(resolve => {
    arrive = resolve
  })
  await page.route('**/ActionGravarTelefones', route => arrival.then(() => route.continue()), { times: 1 })
  const sending = page.waitForRequest(/ActionGravarTelefones/)
  const mobile = page.getByLabel('Celular')
  await mobile.fill('61955554444')
  await page.getByRole('button', { name: 'Salvar' }).click()
  await sending
  await mobile.fill('61955554445')
  arrive()
  await expect(page.getByText('Telefones atualizados.')).toBeVisible()
  await page.reload()
  await expect(mobile).toHaveValue('(61) 95555-4445')
})

test('documents take only what they can hold', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/DocumentacaoCadastro')
  await page.getByLabel('Número', { exact: true }).fill('12.345-X')
  await expect(page.getByLabel('Número', { exact: true })).toHaveValue('12345X')
  const expedicao = page.getByLabel('Data de emissão').first()
  for (const [typed, answer] of [
    ['31022010', 'Esta data não existe.'],
    ['0102', 'Esta data não existe.'],
    ['01012090', 'A data não pode ser futura.'],
    ['01011960', 'A data é anterior ao seu nascimento.'],
  ] as const) {
    await expedicao.fill(typed)
    await salvar(page)
    await said(page, answer)
  }
  await accessible(page)
  await expedicao.fill('28022010')
  await salvar(page)
  await said(page, 'Documentos atualizados.')
  await page.goto('/mirtal/DocumentacaoConsulta')
  await said(page, '12345X')
  await said(page, '28/02/2010')
})

test('another nationality has its own questions, and forgets the answers of the former one', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/OutrosDadosPessoaisCadastro')
  await expect(page.getByLabel('Cidade em que nasceu')).toHaveText('Brasília')
  await page.getByLabel('Nacionalidade').selectOption('Estrangeira')
  await page.getByLabel('Ano de chegada ao Brasil').fill('2001')
  await page.getByLabel('País de origem').click()
  await page.getByLabel('Buscar em País de origem').fill('Portu')
  await page.getByRole('option', { name: 'Portugal' }).click()
  await accessible(page)
  await page.getByLabel('Nacionalidade').selectOption('Brasileira por naturalização')
  await expect(page.getByLabel('Ano de chegada ao Brasil')).toHaveValue('')
  await expect(page.getByLabel('País de origem')).toHaveText('Selecione')
  await page.getByLabel('Nacionalidade').selectOption('Brasileira')
  await expect(page.getByLabel('Estado em que nasceu')).toHaveValue('')
  await expect(page.getByLabel('Cidade em que nasceu')).toBeDisabled()
  await salvar(page)
  await said(page, 'Escolha o estado em que você nasceu.')
})

test('differences from the tax authority come first, and its data can be taken over', async ({
  page,
  signIn,
}) => {
  await signIn('Helena', '/mirtal/DadosPessoaisReceitaCadastro')
  await said(page, 'Tereza Rocha')
  await accessible(page)
  await page.getByRole('button', { name: 'Atualizar cadastro' }).click()
  await page.goto('/mirtal/DadosPessoaisReceitaCadastro')
  await said(page, 'Tudo confere')
  await said(page, 'Marlene Rocha')
})

test('the app greets by the social name, and keeps no disability that somebody denies', {
  tag: '@real',
}, async ({ page, signIn }) => {
  await signIn('Rafael', '/mirtal/TermoDeUso')
  await page.getByRole('button', { name: 'Concordo' }).click()
  await said(page, 'Dados gravados com sucesso!')
  await page.goto('/mirtal/NomeSocialCadastro')
  await page.getByLabel('Nome social').fill('Rafaela Nogueira Lopes')
  await salvar(page)
  await said(page, 'Nome social atualizado.')
  await page.goto('/mirtal/Home')
  await expect(page.getByRole('heading', { name: 'Rafaela Nogueira' })).toBeVisible()

  await page.goto('/mirtal/DeficienciaCadastro')
  await page.getByLabel('Sim').click()
  await salvar(page)
  await said(page, 'Escolha o tipo de deficiência.')
  await accessible(page)
  await page.getByLabel('Tipo de deficiência').selectOption('Visual')
  await salvar(page)
  await said(page, 'Dados de deficiência atualizados.')
  await page.goto('/mirtal/DeficienciaCadastro')
  await expect(page.getByLabel('Tipo de deficiência')).toHaveValue('00003')
  await page.getByLabel('Não').click()
  await salvar(page)
  await page.goto('/mirtal/DeficienciaCadastro')
  await expect(page.getByLabel('Não')).toBeChecked()
})

test('former servants confirm their contacts and go on, and no address leads them out of the app', async ({
  page,
  signIn,
}) => {
  await signIn('João', '/mirtal/MeusContatosExServidor?NomeTela=SolicitacoesConsulta')
  await page.getByRole('button', { name: /Celular/ }).click()
  await page.getByLabel('Celular').fill('61987654321')
  await salvar(page)
  await said(page, '(61) 98765-4321')
  await accessible(page)
  await page.getByRole('button', { name: 'Estão certos, continuar' }).click()
  await expect(page).toHaveURL(/SolicitacoesConsulta$/)

  for (const elsewhere of ['../x', '/exemplo.com', '']) {
    await page.goto(`/mirtal/MeusContatosExServidor?NomeTela=${elsewhere}`)
    await page.getByRole('button', { name: 'Estão certos, continuar' }).click()
    await expect(page).toHaveURL(/HomeExServidor$/)
  }
})

const pixels = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAIAAAABCAYAAAD0In+KAAAAD0lEQVR42mP8z8DwHwAFAAH/iZk9HQAAAABJRU5ErkJggg==',
  'base64',
)
test('a new photo shows in the menu at once, and after a reload without a network', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/MeuPerfil')
  await accessible(page)
  const choose = async () => {
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: /(Incluir|Trocar) foto/ }).click()
    await (await chooser).setFiles({ name: 'eu.png', mimeType: 'image/png', buffer: pixels })
  }
  const photo = page.getByRole('main').locator('img[src^=data]')
  await choose()
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(photo).toBeHidden()
  // The same file again.
  await choose()
  await page.getByRole('application').press('ArrowLeft')
  await server.trouble('GravarFotoPerfil', { mode: 'refuse', text: 'A foto não foi aceita.', times: 1 })
  await page.getByRole('button', { name: 'Usar esta foto' }).click()
  await said(page, 'A foto não foi aceita.')
  await expect(photo).toBeHidden()
  await choose()
  // Without an answer, the square that was chosen waits for the next press.
  await loseAnswer(page, 'GravarFotoPerfil')
  await page.getByRole('button', { name: 'Usar esta foto' }).click()
  await said(page, 'Não foi possível falar com o serviço.')
  await page.getByRole('button', { name: 'Usar esta foto' }).click()
  await expect(photo).toBeVisible()

  await page.goto('/mirtal/MeusDadosPessoais')
  await page.route('**/screenservices/**', route => route.abort())
  await page.getByRole('button', { name: 'Menu' }).click()
  const profile = page.getByRole('dialog').getByRole('link', { name: 'Meu perfil' }).first()
  await expect(profile.locator('img')).toBeVisible()
  await profile.click()
  await expect(page).toHaveURL(/MeuPerfil$/)
})

test('who goes back from what is not saved is asked, and Back takes the question away', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByLabel('Buscar serviço').fill('dados pessoais')
  await page.getByRole('dialog').getByText('Dados pessoais', { exact: true }).first().click()
  await page.getByRole('button', { name: /Celular/ }).click()
  await page.getByLabel('Celular').fill('61977776666')
  const question = page.getByRole('alertdialog', { name: 'Sair sem salvar?' })
  await page.goBack()
  await expect(question).toBeVisible()
  // The question is there before the history is as it was.
  await expect(page).toHaveURL('/mirtal/TelefonesCadastro')
  await page.goBack()
  await expect(question).toBeHidden()
  await expect(page).toHaveURL('/mirtal/TelefonesCadastro')
  await expect(page.getByLabel('Celular')).toHaveValue('(61) 97777-6666')
  // A second step back, while the first is being taken back, leads nowhere else.
  await page.evaluate(() => {
    history.go = steps => {
      delete (history as Partial<History>).go
      history.back()
      history.go(steps)
    }
    history.back()
  })
  // Where the browser tells of it, it answers the question as any other step back.
  await page.waitForTimeout(1000)
  await expect(page).toHaveURL('/mirtal/TelefonesCadastro')
  await page.keyboard.press('Escape')
  await expect(question).toBeHidden()
  await page.goBack()
  await question.getByRole('button', { name: 'Sair' }).click()
  await expect(page).toHaveURL('/mirtal/MeusDadosPessoais')
  await expect(page.getByRole('button', { name: /Celular/ })).not.toContainText('97777')
})
