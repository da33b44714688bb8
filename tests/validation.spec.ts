import type { Page } from '@playwright/test'
import { accessible, beside, day, expect, loseAnswer, patient, press, test } from './app.ts'

const at = (page: Page, step: number) => expect(page.getByText(`Etapa ${step} de`)).toBeVisible()
/** Says yes to a step, also where the tax authority has other data. */
async function confirm(page: Page, step: number) {
  await at(page, step)
  await page.getByRole('button', { name: /^(Está certo|Continuar)$/ }).click()
}
async function declare(page: Page) {
  await press(page, 'Concluir')
  await press(page, 'Declarar e concluir')
}
const concluded = (page: Page) =>
  expect(page.getByRole('heading', { name: 'Validação concluída' })).toBeVisible()
/** Nobody has told yet whether they live in a stable union. */
async function answerUnion(page: Page) {
  await press(page, 'Concluir')
  await press(page, 'Responder')
  await expect(page.getByRole('button', { name: /^Estado civil/ })).toBeFocused()
  await page.getByLabel('Não', { exact: true }).check()
  await press(page, 'Salvar correção')
}
const chooseLink = async (page: Page, index: number, link: string) => {
  await page.getByLabel('Trocar de vínculo').selectOption({ index })
  await expect(page.getByText(link, { exact: true })).toBeVisible()
}

test('whoever left off goes on there, looks back when they like, and is kept where the server says no', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Paulo', '/mirtal/ValidacaoCadastral')
  await expect(page.getByText('Você parou aqui')).toBeVisible()
  await accessible(page)
  await press(page, 'Continuar')
  await at(page, 2)
  await expect(page.getByText('Na Receita Federal, o nome da mãe é Lourdes Lima.')).toBeVisible()
  await server.trouble('AtualizarControleValidacaoServidor', { mode: 'refuse', text: 'Ainda não.', times: 1 })
  await press(page, 'Continuar')
  await accessible(page)
  await press(page, 'Avançar assim')
  await expect(page.getByText('Ainda não.')).toBeVisible()
  await at(page, 2)
  await press(page, 'Corrigir onde você nasceu')
  await expect(page.getByRole('heading', { name: 'Nacionalidade e nascimento' })).toBeVisible()
  await press(page, 'Voltar')
  await press(page, 'Continuar')
  await press(page, 'Avançar assim')

  await at(page, 3)
  await accessible(page)
  await press(page, 'Corrigir telefones')
  await page.getByLabel('Celular').fill('61987651234')
  await press(page, 'Salvar')
  await at(page, 3)
  await expect(page.getByText('(61) 98765-1234')).toBeVisible()

  await page.getByRole('main').getByRole('button', { name: 'Voltar' }).click()
  await at(page, 2)
  await page.reload()
  await at(page, 2)
  await page.goto('/mirtal/ValidacaoCadastralPasso5')
  await at(page, 3)
  // The browser's own step back looks at the former step, too.
  await page.goBack()
  await at(page, 2)

  await signIn('Paulo', '/mirtal/ValidacaoCadastralPasso1')
  await at(page, 3)
})

test('each kind of user has a wizard of their own, and is done with it once', async ({ page, signIn }) => {
  test.slow()
  for (const [name, steps] of [
    ['Antônio', 4],
    ['Rafael', 4],
    ['Helena', 5],
  ] as const) {
    await signIn(name, '/mirtal/ValidacaoCadastral')
    await press(page, 'Começar')
    for (let step = 1; step < steps; step++) {
      await confirm(page, step)
      if (name === 'Helena' && step === 2) await press(page, 'Avançar assim')
    }
    await at(page, steps)
    await expect(page.getByRole('button', { name: 'Concluir' })).toBeVisible()
    await accessible(page)
    if (name === 'Helena') await answerUnion(page)
    if (name === 'Antônio') {
      await press(page, 'Concluir')
      await press(page, 'Declarar')
      await page.getByLabel('Não').check()
      await press(page, 'Salvar')
    }
    await declare(page)
    await concluded(page)
    await page.goto('/mirtal/ValidacaoCadastralSituacao')
    await expect(page.getByText('Regular')).toBeVisible()
    await expect(page.getByText('Validar agora')).toBeHidden()
    await page.goto('/mirtal/ValidacaoCadastral')
    await expect(page).toHaveURL('/mirtal/Home')
  }
  await page.goto('/mirtal/ValidacaoCadastralSituacao')
  await accessible(page)
})

test('a validation concluded on another device is concluded here, too, and leaves no second correction', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  const left = await beside(browser, server, 'Helena', '/mirtal/ValidacaoCadastralPensionistaPasso1')
  await at(left, 1)
  await signIn('Helena', '/mirtal/ValidacaoCadastral')
  await press(page, 'Começar')
  for (const step of [1, 2, 3, 4]) {
    await confirm(page, step)
    if (step === 2) await press(page, 'Avançar assim')
  }
  await answerUnion(page)
  const other = await beside(browser, server, 'Helena', '/mirtal/ValidacaoCadastralPensionistaPasso5')
  await answerUnion(other)
  await declare(other)
  await concluded(other)

  await declare(page)
  await expect(page.getByText('Uma correção sua já está em análise.')).toBeVisible()
  await declare(page)
  await concluded(page)
  await confirm(left, 1)
  await expect(left.getByText('já está concluída')).toBeVisible()
  await expect(left).toHaveURL('/mirtal/Home')
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Correção de dados/ })).toHaveCount(1)
})

test('a pensioner declares their race or colour', async ({ page, signIn }) => {
  await signIn('Helena', '/mirtal/ValidacaoCadastralAutodeclaracaoPensionista')
  await page.getByLabel('Raça ou cor').selectOption('Parda')
  await accessible(page)
  await press(page, 'Salvar')
  await expect(page.getByText('Sua declaração está no seu cadastro.')).toBeVisible()
})

test('a conclusion that fails loses nothing and sends nothing twice, and the next link is offered', {
  tag: '@real',
}, async ({ page, signIn, server }) => {
  test.slow()
  await signIn('Marina', '/mirtal/ValidacaoCadastral')
  await press(page, 'Começar')
  for (const step of [1, 2, 3, 4]) await confirm(page, step)
  await at(page, 5)
  // Each link has its own step, also for whoever comes back to it.
  await chooseLink(page, 1, 'UFP 2098341')
  await at(page, 1)
  await chooseLink(page, 0, 'MAP 1234567')
  await at(page, 5)
  await press(page, 'Concluir')
  await expect(page.getByText('Confirme o auxílio, ou atualize-o.')).toBeVisible()
  await page.getByLabel('O meu auxílio-transporte está certo').check()
  await answerUnion(page)
  await server.trouble('EnviarRequerimento', { mode: 'refuse', text: 'Tente daqui a pouco.', times: 1 })
  await declare(page)
  await expect(page.getByText('Tente daqui a pouco.')).toBeVisible()
  await loseAnswer(page, 'EnviarRequerimento')
  await declare(page)
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await server.trouble('AtualizarControleValidacaoServidor', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await declare(page)
  await expect(page.getByText('Sem serviço')).toBeVisible()
  // The correction has gone: what is typed from now on would be lost.
  await expect(page.getByText(/A sua correção nº \d+ está em análise/)).toBeVisible()
  await expect(page.getByRole('button', { name: /^Estado civil/ })).toHaveCount(0)
  await declare(page)
  await concluded(page)
  await accessible(page)
  await expect(page.getByRole('button', { name: 'Validar a minha equipe' })).toBeVisible()
  await page.getByRole('button', { name: 'Validar também o vínculo UFP 2098341' }).click()
  await expect(page.getByText('UFP 2098341', { exact: true })).toBeVisible()
  await press(page, 'Começar')
  await at(page, 1)
  // The first link has nothing left to validate.
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 0 })
  await expect(page).toHaveURL('/mirtal/Home')
  // What was answered under it isn't asked again under the other one.
  await chooseLink(page, 1, 'UFP 2098341')
  await page.goto('/mirtal/ValidacaoCadastral')
  await press(page, 'Começar')
  for (const step of [1, 2, 3, 4]) await confirm(page, step)
  await page.getByLabel('O meu auxílio-transporte está certo').check()
  await declare(page)
  await concluded(page)
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Correção de dados.*Nº/ })).toHaveCount(1)
})

test('who is on loan updates the benefit where they come from, once that link is in use', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Lúcia', '/mirtal/Home')
  await chooseLink(page, 1, 'FEN 0822619')
  await page.goto('/mirtal/ValidacaoCadastral')
  await press(page, 'Continuar')
  await at(page, 5)
  await press(page, 'Atualizar auxílio-transporte')
  // The real server isn't asked for a link: nothing can keep it from coming into use.
  if (!process.env.REAL) {
    await server.trouble('UsarVinculo', { mode: 'fail', text: 'Sem serviço', times: 1 })
    await press(page, 'Continuar')
    await expect(page.getByText('Sem serviço')).toBeVisible()
    await at(page, 5)
    await expect(page.getByText('FEN 0822619', { exact: true })).toBeVisible()
    await press(page, 'Atualizar auxílio-transporte')
  }
  await press(page, 'Continuar')
  await expect(page).toHaveURL('/mirtal/SolicitarAuxilio')
  await expect(page.getByText('IPC 0718204', { exact: true })).toBeVisible()
})

test('a service that waits for the registration opens once the registration is right', async ({
  page,
  signIn,
}) => {
  await signIn('Lúcia', '/mirtal/SolicitacoesConsulta')
  const authentication = async () => {
    await press(page, 'Menu')
    await page.getByLabel('Buscar serviço').fill('autenticação')
    await page.getByRole('dialog').getByText('Autenticação de documentos').click()
  }
  const wrong = page.getByText('Título de eleitor não informado ou inválido')
  await authentication()
  await expect(wrong).toBeVisible()
  await accessible(page)
  await page.goBack()
  await expect(page).toHaveURL('/mirtal/SolicitacoesConsulta')
  await authentication()
  await press(page, 'Corrigir agora')
  await expect(page.getByLabel('Data de emissão')).toBeVisible()
  await expect(page.getByLabel('Número do PIS/PASEP')).toBeHidden()
  await press(page, 'Salvar')
  await expect(page.getByText('Informe a data de emissão.')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Data de emissão').fill('03051984')
  await press(page, 'Salvar')
  await expect(page.getByRole('heading', { name: 'Nenhuma pendência' })).toBeVisible()
  await authentication()
  await expect(page.getByRole('link', { name: 'Contracheque' })).toBeVisible()
})

test('what lacks is found from one place, and leads to where it is corrected', async ({ page, signIn }) => {
  await signIn('Sérgio', '/mirtal/InconsistenciasCadastrais')
  await accessible(page)
  await page.getByRole('link', { name: /Tarvek/ }).click()
  await expect(page.getByText('Número do PIS/PASEP não encontrado')).toBeVisible()
  await accessible(page)
  await page.goBack()
  await page.getByRole('link', { name: /PIS\/PASEP pendente/ }).click()
  await press(page, 'Informar PIS/PASEP')
  await page.getByLabel('Número do PIS/PASEP').fill('13316624790')
  await press(page, 'Salvar')
  await expect(page.getByText('Nada pendente')).toBeVisible()
  await page.goBack()
  await expect(page.getByText('Nada a corrigir')).toBeVisible()
})

test('put off, the validation is left alone for the day, and opens again on the next', {
  tag: '@real',
}, async ({ page, server, signIn }) => {
  await patient(page, server)
  await signIn('Antônio')
  await expect(page).toHaveURL('/mirtal/ValidacaoCadastral')
  await press(page, 'Depois')
  await press(page, 'Deixar para depois')
  await expect(page).toHaveURL('/mirtal/Home')
  await page.reload({ waitUntil: 'networkidle' })
  await page.waitForTimeout(1500)
  await expect(page).toHaveURL('/mirtal/Home')

  await server.post('/local/today', { date: day(2) })
  await page.reload()
  await expect(page).toHaveURL('/mirtal/ValidacaoCadastral')
  await press(page, 'Começar')
  await press(page, 'Continuar depois e sair')
  await press(page, 'Sair')
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
})
