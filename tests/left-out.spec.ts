import type { Page } from '@playwright/test'
import { expect, next, press, test } from './app.ts'

// What a reply may leave out has a meaning of its own.

// biome-ignore lint/suspicious/noExplicitAny: each operation answers in its own way
type Outputs = any
/** Changes what an operation answers from now on; its address ends so. */
const told = (page: Page, operation: string, change: (outputs: Outputs) => unknown) =>
  page.route(`**/${operation}`, async route => {
    const response = await route.fetch()
    const json = await response.json()
    change(json.outputs ?? {})
    await route.fulfill({ response, json })
  })

// What a screen still waits for as it closes is nobody's concern.
test.afterEach(({ page }) => page.unrouteAll({ behavior: 'ignoreErrors' }))

test('a leader finds the evaluation, and the days of this month, without a word of either', async ({
  page,
  signIn,
}) => {
  await told(page, 'DataActionGetQuorvel', outputs => delete outputs.ExibeQuorvel)
  await signIn('Cecília', '/mirtal/GerenciamentoEquipe')
  await expect(page.getByRole('button', { name: /^Avaliação/ })).toBeVisible()

  await told(page, 'GraficosEquipe/DataActionGetDados', ({ TotalizadoresDia }) => {
    for (const total of TotalizadoresDia.totaisDiarios) delete total.mesAno
  })
  await page.goto('/mirtal/GraficosEquipe')
  await page.getByRole('tab', { name: 'Dias' }).click()
  const month = new Date().toLocaleDateString('pt-BR', { month: 'long', year: 'numeric' })
  await expect(page.getByRole('heading', { name: new RegExp(`^\\d+ de ${month}$`) }).first()).toBeVisible()
})

test('a leader whose unit nobody knows sees what there is without one', async ({ page, signIn }) => {
  const without = { ActionUsarVinculo: 'Chefias', ActionGetListarUorgs: 'Response' }
  for (const [operation, output] of Object.entries(without))
    await told(page, operation, outputs => delete outputs[output])
  await signIn('Cecília', '/error.html')
  await page.evaluate(() => {
    for (const name of ['codUorgExercicio', 'siglaUorgExercicio']) localStorage.removeItem(`mirtal.${name}`)
  })
  const asked = page.waitForRequest(/ValidacaoEquipeAlterarPGestao\/DataActionGetDados/)
  await page.goto('/mirtal/ValidacaoEquipeAlterarPGestao')
  expect((await asked).postDataJSON().variables.CodUorgLider).toBeFalsy()
  await expect(page.getByRole('heading', { name: /pendente|Servidores|Participa/ }).first()).toBeVisible()
})

test('a health plan without a situation is a plan', async ({ page, signIn }) => {
  await told(page, 'SaudeSuplementar2/DataActionGetDados', ({ BeneficioSaude }) => {
    BeneficioSaude.situacaoPlano = BeneficioSaude.dadosPlanoAtual.situacao = ''
  })
  await signIn('Lúcia', '/mirtal/SaudeSuplementar2')
  await expect(page.getByRole('button', { name: 'Mudar de plano' })).toBeVisible()
  await press(page, /^Comprovar pagamento/)
  await expect(page.getByRole('button', { name: 'Comprovar pelo CNPJ' })).toBeVisible()
})

test('languages stay to choose from, and a skill without stars is told as none', async ({ page, signIn }) => {
  await signIn('Letícia', '/mirtal/BancoTalentos')
  await page.getByRole('tab', { name: 'Competências' }).click()
  for (const idioma of ['Espanhol', 'Francês']) {
    await press(page, 'Incluir idioma')
    await page.getByLabel('Idioma', { exact: true }).selectOption(idioma)
    await told(page, 'DataActionCarregarIdioma', outputs => delete outputs.responseDominio)
    const sent = page.waitForRequest(/ActionPostIdioma/)
    await press(page, 'Salvar')
    expect((await sent).postDataJSON().inputs.request).toMatchObject({ leitura: 'NEN', fala: 'NEN' })
    await expect(page.getByRole('button', { name: `Alterar ${idioma}` })).toBeVisible()
  }
})

test('what may be edited can be, whatever its state', async ({ page, signIn }) => {
  await signIn('Paulo', '/mirtal/MoradiaHome')
  const edit = page.getByRole('link', { name: 'Editar' })
  await page.getByRole('link', { name: /Deferido/ }).click()
  await expect(page.getByRole('button', { name: 'Ver histórico' })).toBeVisible()
  await expect(edit).toBeHidden()
  await told(page, 'MoradiaBeneficioDetalhe/DataActionGetDados', ({ RequestRest }) =>
    RequestRest.permissao.push('EDITAR'),
  )
  await page.reload()
  await expect(edit).toHaveAttribute('href', /Id=\d+/)
})

test('who has a pension validates as a pensioner, whatever else they are', async ({ page, signIn }) => {
  await signIn('Helena', '/error.html')
  await page.evaluate(() => localStorage.setItem('mirtal.IsExServidor', 'true'))
  await page.goto('/mirtal/ValidacaoCadastral')
  await press(page, 'Começar')
  await expect(page).toHaveURL(/ValidacaoCadastralPensionistaPasso1/)
})

test('a start offers the one draft that it is told of, whole or by its code, and a step goes on with it', async ({
  page,
  server,
  signIn,
}) => {
  // No list of requests, and nothing of how one stands.
  await told(page, '*Action*', outputs => {
    for (const name of ['Solicitacoes', 'Estado', 'VinculoServidor']) delete outputs[name]
  })
  for (const [start, kind, first] of [
    ['PagamentoSubstituicao', 'QXPAGSUB', 'PagamentoSubstituicaoPasso1'],
    ['PrioridadePagamentoInicio', 'QXPRIOPAGEXANT', 'PrioridadePagamentoPasso1'],
    ['DadosBancariosCheckRascunho', 'ADSA2', 'DadosBancarios'],
    ['SaudeSuplementarAdesaoCheckRascunho', 'QXADEPLSAU', 'SaudeSuplementarAdesaoPasso1'],
  ]) {
    await signIn('Marina', '/error.html')
    const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
    const requerimentoGravarRestDTO = { codigoTemplateGed: kind, codigoContexto: 'REQ', metadadoRestDTO: [] }
    const saved = await page.request.post(`${server.url}/screenservices/mirtal/ActionGravarRequerimento`, {
      headers: { authorization: `Bearer ${token}` },
      data: { inputs: { Request: { requerimentoGravarRestDTO } } },
    })
    const { CodigoRequerimento } = (await saved.json()).outputs
    await page.goto(`/mirtal/${start}`)
    await expect(page.getByText(`Nº ${CodigoRequerimento}`)).toBeVisible()
    await press(page, 'Continuar')
    await expect(page).toHaveURL(new RegExp(`/${first}\\?.*=${CodigoRequerimento}`))
    await expect(page.getByText('Salvo como rascunho')).toBeVisible()
  }
})

test('a draft that a step’s load leaves out stays as the step before has left it', async ({
  page,
  signIn,
}) => {
  await told(page, 'MoradiaBeneficioP*/DataActionGetDados', outputs => {
    for (const name of ['id', 'estado', 'permissao']) delete outputs.Request?.[name]
    if (page.url().includes('MoradiaBeneficioP4')) delete outputs.Request
  })
  await signIn('Marina', '/mirtal/MoradiaBeneficioP1')
  await page.getByLabel('Valor mensal previsto').pressSequentially('150000')
  await page.getByLabel('CEP').fill('70297400')
  await expect(page.getByLabel('Rua', { exact: true })).toHaveValue('SQS 114')
  await page.getByLabel('Número').fill('45')
  await next(page).click()
  await page.getByRole('button', { name: /Davi/ }).click()
  await next(page).click()
  await page.getByLabel('Confirmar todas').check()
  await next(page).click()
  await expect(page.getByText('Etapa 4 de 5')).toBeVisible()
  await expect(page.getByRole('button', { name: /^Anexar Recibo/ })).toBeVisible()
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await expect(page.getByRole('button', { name: /Remover Davi/ })).toBeVisible()
})

/** Takes a flag out of a reply, wherever it stands. */
const silent = (page: Page, operation: string, flag: string) =>
  page.route(`**/${operation}`, async route => {
    const response = await route.fetch()
    const json = JSON.parse(await response.text(), (name, value) => (name === flag ? undefined : value))
    await route.fulfill({ response, json })
  })

for (const [what, name, path, operation, flag, way] of [
  [
    'a complaint',
    'Marina',
    'ConsultarTermoReclamacao',
    'DataActionCarregar',
    'aguardaResposta',
    /^Contestar/,
  ],
  [
    'a returned certificate',
    'Marina',
    'AtestadosMenu',
    'DataActionCarregar',
    'podeAlterar',
    /^Corrigir atestado/,
  ],
  ['the other pension regime', 'Marina', 'Previdencia', 'DataActionGetDados', 'migrarRpc', /^Migrar/],
] as const)
  test(`${what} is open to the person where the reply doesn’t say so`, async ({ page, signIn }) => {
    await silent(page, operation, flag)
    await signIn(name, `/mirtal/${path}`)
    const button = page.getByRole('button', { name: way }).first()
    const waiting = page.getByRole('link', { name: /Aguardando você/ })
    await expect(button.or(waiting).first()).toBeVisible()
    if (await waiting.count()) await waiting.first().click()
    await expect(button).toBeVisible()
  })
