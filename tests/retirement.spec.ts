import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { accessible, attach, expect, loseAnswer, next, test, withoutCopies } from './app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
/** A line of a list that opens something; its second line follows its name. */
const entry = (page: Page, name: string) => page.getByRole('main').getByRole('button', { name })
const chooseLink = (page: Page, index: number) => page.getByLabel('Trocar de vínculo').selectOption({ index })

const hub = '/mirtal/Previdencia'
const amount = (page: Page) => page.getByLabel('Salário de participação')

test('somebody joins the plan once, whatever they do on the way', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', hub)
  await chooseLink(page, 1)
  await expect(page.getByText('Regime complementar (RPC)')).toBeVisible()
  await expect(entry(page, 'Migrar para o regime complementar')).toHaveCount(0)
  await accessible(page)
  await entry(page, 'Aderir ao plano').click()
  await next(page).click()
  await next(page).click()
  await expect(amount(page)).toHaveAccessibleDescription(/Falta isto para continuar\.$/)
  await amount(page).pressSequentially('123456')
  await expect(amount(page)).toHaveValue('1.234,56')
  await amount(page).press('Backspace')
  await expect(amount(page)).toHaveValue('123,45')
  await next(page).click()
  await expect(page.getByText('O mínimo é R$ 500,00.')).toBeVisible()
  await expect(amount(page)).toBeFocused()
  await amount(page).press('6')
  await page.getByLabel('8,5%').check()
  await page.getByLabel('Tabela regressiva').check()
  await accessible(page)

  // Whichever way one goes back, it stands there again.
  await button(page, 'Voltar').last().click()
  await expect(page.getByText('314.159.265-90')).toBeVisible()
  await next(page).click()
  await expect(amount(page)).toHaveValue('1.234,56')
  await page.goBack()
  await next(page).click()
  await button(page, 'Qual é a diferença?').click()
  await expect(page.getByRole('heading', { name: 'Tabela progressiva' })).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('Tabela regressiva')).toBeChecked()
  await next(page).click()
  await expect(page.getByText('R$ 104,94')).toBeVisible()

  const other = await page.context().newPage()
  const address = page.url()
  const storage = await page.evaluate(() => Object.entries(sessionStorage))
  await other.goto('/error.html')
  await other.evaluate(storage => {
    for (const [name, value] of storage) sessionStorage.setItem(name, value)
  }, storage)
  await other.goto(address)

  await button(page, 'Aderir').click()
  await button(page, 'Não concordo').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await server.trouble('IncluirAdesao', { mode: 'refuse', text: 'Sem serviço', times: 1 })
  for (const [tab, outcome] of [
    [page, 'Sem serviço'],
    [page, 'Não foi possível falar com o serviço.'],
    [page, 'Você agora participa do plano'],
    [other, 'Você já participa do plano.'],
  ] as const) {
    if (outcome.startsWith('Não')) await loseAnswer(page, 'IncluirAdesao')
    await button(tab, 'Aderir').click()
    await button(tab, 'Concordo').click()
    await button(tab, 'Confirmar').click()
    await expect(tab.getByText(outcome)).toBeVisible()
  }
  await other.close()
  await accessible(page)
  await page.goBack()
  await expect(page.getByText('R$ 104,94')).toBeVisible()
  await expect(entry(page, 'Aderir ao plano')).toHaveCount(0)
  // The browser's way forward doesn't lead into the steps once more, either.
  for (const _ of [1, 2]) await page.evaluate(() => history.forward())
  await expect(page.getByRole('heading', { name: 'Você agora participa do plano' })).toBeVisible()
  await button(page, 'Voltar à previdência').click()
  await entry(page, 'Suas solicitações').click()
  await expect(page.getByRole('heading', { name: 'Adesão ao plano' })).toHaveCount(1)
  await accessible(page)
  await button(page, 'Voltar').click()

  await entry(page, 'Mudar a contribuição').click()
  await next(page).click()
  await expect(amount(page)).toHaveValue('1.234,56')
  await next(page).click()
  await expect(page.getByText('A sua contribuição já é esta.')).toBeVisible()
  await amount(page).fill('200000')
  await next(page).click()
  await button(page, 'Mudar').click()
  await button(page, 'Concordo').click()
  await button(page, 'Confirmar').click()
  await expect(page.getByRole('heading', { name: 'Contribuição alterada' })).toBeVisible()
  await button(page, 'Voltar à previdência').click()
  await expect(page.getByText('R$ 170,00')).toBeVisible()
  await entry(page, 'Suas solicitações').click()
  await page
    .getByRole('button', { name: /^Ver detalhes/ })
    .first()
    .click()
  await expect(page.getByText('Marina Duarte Campos')).toBeVisible()
  await page.getByText('Andamento').click()
  await expect(page.getByText('Solicitação aceita')).toBeVisible()
  await accessible(page)
})

test('who migrates does so once, and can join the plan with one answer', async ({ page, signIn }) => {
  await signIn('Marina', hub)
  await entry(page, 'Migrar para o regime complementar').click()
  await expect(page.getByText('não é possível voltar')).toBeVisible()
  const address = page.url()
  await accessible(page)
  await button(page, 'Migrar').click()
  await expect(page.getByText('Esta decisão não pode ser desfeita.')).toBeVisible()
  await button(page, 'Migrar de vez').click()
  await accessible(page)
  await button(page, 'Sim, quero participar').click()
  await expect(page.getByRole('heading', { name: 'Você migrou para o regime complementar' })).toBeVisible()
  await page.goto(address)
  await expect(page.getByRole('heading', { name: 'Você já está no regime complementar' })).toBeVisible()
  await expect(button(page, 'Migrar')).toHaveCount(0)
  await page.goto('/mirtal/PrevidenciaMigrarParaRPC?PermiteAderirVARELO=true')
  await expect(page).toHaveURL(hub)
  await expect(page.getByText(/Regime complementar \(RPC\), a partir de [a-zç]+ de \d{4}/)).toBeVisible()
  await expect(entry(page, 'Mudar a contribuição')).toBeVisible()
  await expect(entry(page, 'Migrar para o regime complementar')).toHaveCount(0)
})

test('who migrates and gets no answer is asked about the plan all the same', async ({ page, signIn }) => {
  await signIn('Marina', hub)
  await entry(page, 'Migrar para o regime complementar').click()
  await button(page, 'Migrar').click()
  await loseAnswer(page, 'MigrarParaRPC')
  await button(page, 'Migrar de vez').click()
  await expect(button(page, 'Sim, quero participar')).toBeVisible()
  await expect(page.getByRole('alert')).toHaveCount(0)
})

test('pay items are saved together, and unsaved ones not left by accident', async ({ page, signIn }) => {
  await signIn('Marina', hub)
  await entry(page, 'Escolher as rubricas').click()
  const item = (name: string) => page.getByRole('region', { name })
  const pss = item('Função comissionada').getByLabel('Previdência do servidor (PSS)')
  await expect(pss).toBeChecked()
  await pss.uncheck()
  await accessible(page)
  await button(page, 'Voltar').click()
  await button(page, 'Ficar').click()
  await button(page, 'Salvar').click()
  await expect(page.getByText('Escolhas salvas.')).toBeVisible()
  await entry(page, 'Escolher as rubricas').click()
  await expect(pss).not.toBeChecked()
  await expect(item('Gratificação de desempenho').getByLabel('Previdência do servidor (PSS)')).toBeChecked()
})

const simulator = '/mirtal/SimuladorAposentadoria'
test('a simulation goes on where it was left, for its own link', async ({ page, signIn, server }) => {
  test.slow()
  await server.post('/local/today', { date: '2027-01-04' })
  // A start that is refused counts as one that was tried.
  await server.trouble('SimuladorAposentadoria/DataActionCarregar', {
    mode: 'refuse',
    text: 'Sem simulação hoje.',
    times: 1,
  })
  await signIn('Lúcia', simulator)
  await expect(page.getByText('Sem simulação hoje.')).toBeVisible()
  const events = () =>
    page.evaluate(() =>
      (globalThis as unknown as { mirtalEvents: { event: string }[] }).mirtalEvents
        .map(({ event }) => event)
        .filter(event => event.includes('simula')),
    )
  await expect.poll(events).toEqual(['iniciar_simulacao_aposentadoria'])
  await button(page, 'Tentar novamente').click()
  await accessible(page)
  await button(page, 'Começar a simulação').click()
  await page.getByLabel('Contar a licença-prêmio em dobro').check()
  await expect(page.getByText('180 dias')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Contar a licença-prêmio em dobro').uncheck()
  await next(page).click()
  const rules = page.getByRole('button', { name: /A partir de \d{4}/ })
  await expect(rules).toHaveText([
    /Soma de pontos.*2027/,
    /Tempo completo.*2028/,
    /Idade mínima.*2028/,
    /Idade limite.*2041/,
  ])
  await expect(button(page, 'Ver mais').first()).toBeVisible()
  await accessible(page)
  await rules.nth(1).click()
  await expect(page.getByRole('heading', { name: 'Tempo completo' })).toBeVisible()

  await page.goto(simulator)
  await chooseLink(page, 1)
  await expect(button(page, 'Começar a simulação')).toBeVisible()
  await chooseLink(page, 0)
  await button(page, 'Continuar a simulação').click()
  await expect(page.getByRole('heading', { name: 'Tempo completo' })).toBeVisible()
  await page.getByLabel('Deixar meses de fora').check()
  await page.getByLabel('dezembro de 2026').check()
  await accessible(page)
  await button(page, 'Mostrar todos os meses').click()
  await page.getByLabel('janeiro de 2025').check()
  await next(page).click()
  await expect(page.getByText('Média de 22 meses')).toBeVisible()
  // What was left out is seen to be, also where older months are hidden.
  await page.goBack()
  await expect(page.getByLabel('janeiro de 2025')).toBeChecked()
  await page.getByLabel('janeiro de 2025').uncheck()
  await next(page).click()
  await expect(page.getByText('Média de 23 meses')).toBeVisible()
  await expect(page.getByText('2028', { exact: true })).toBeVisible()
  await accessible(page)
  const downloading = page.waitForEvent('download')
  await button(page, 'Baixar a simulação').click()
  const file = await downloading
  expect(file.suggestedFilename()).toBe('simulacao-aposentadoria-2028.pdf')
  expect(
    readFileSync(await file.path())
      .subarray(0, 5)
      .toString(),
  ).toBe('%PDF-')

  // A basis that comes by the address is the one that counts from then on.
  await page.goto('/mirtal/SimuladorAposentadoriaPasso3?codigoFundamentoLegal=2')
  await next(page).click()
  await expect(page.getByText('Soma de pontos')).toBeVisible()
  // One that doesn't exist costs nobody their simulation.
  await page.goto('/mirtal/SimuladorAposentadoriaPasso3?codigoFundamentoLegal=99')
  await expect(page.getByText('Esta regra não está mais disponível.')).toBeVisible()
  await page.goto('/mirtal/SimuladorAposentadoriaPasso3')
  await expect(page.getByRole('heading', { name: 'Soma de pontos' })).toBeVisible()
})

for (const [label, trouble] of Object.entries(withoutCopies))
  test(`a simulation comes to its result with ${label}`, async ({ page, signIn, server }) => {
    await page.addInitScript(trouble)
    await server.post('/local/today', { date: '2027-01-04' })
    await signIn('Lúcia', simulator)
    await button(page, 'Começar a simulação').click()
    await next(page).click()
    await page
      .getByRole('button', { name: /Tempo completo|A partir de 2028/ })
      .first()
      .click()
    await page.getByLabel('Deixar meses de fora').check()
    await page.getByLabel('dezembro de 2026').check()
    await next(page).click()
    await expect(page.getByText('Média de 23 meses')).toBeVisible()
    await expect(page.getByRole('alert')).toBeHidden()
    // It begins anew when the person wants it to.
    await page.goBack()
    await page.goBack()
    await page.goBack()
    await page.goBack()
    await button(page, 'Começar de novo').click()
    await page.getByLabel('Contar a licença-prêmio em dobro').check()
    await expect(page.getByText('180 dias')).toBeVisible()
  })

test('the permanence bonus is asked for from 51 on, and corrected on its own form', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  const ask = entry(page, 'Abono de permanência')
  const setToday = async (date: string) => {
    await server.post('/local/today', { date })
    await page.clock.setFixedTime(`${date}T12:00`)
  }
  await setToday('2026-08-07')
  await signIn('Sérgio', '/mirtal/AbonoPermanencia')
  await ask.click()
  await expect(
    page.getByText('Você não possui os requisitos mínimos para solicitar o Abono Permanência.'),
  ).toBeVisible()
  await setToday('2026-08-08')
  await page.reload()
  await accessible(page)
  await ask.click()
  await button(page, 'Declaro').click()
  await button(page, 'Enviar').click({ force: true })
  await expect(page.getByText('Favor preencher os campos obrigatórios')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Não autorizo').check()
  await button(page, 'Voltar').last().click()
  await ask.click()
  await button(page, 'Declaro').click()
  await expect(page.getByLabel('Não autorizo')).toBeChecked()
  // What was left half-way is offered before anything is declared again.
  await page.goto('/mirtal/AbonoPermanencia')
  await entry(page, 'Continuar o rascunho').click()
  await expect(page.getByLabel('Não autorizo')).toBeChecked()
  await button(page, 'Enviar').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Abono de permanência/ })).toBeVisible()
})

test('contribution time is a request of its own, also beside a returned bonus', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  // The second request of a person comes back.
  await signIn('Lúcia', '/mirtal/AbonoPermanencia')
  for (const [date, link] of [
    ['2027-02-01', '412310822619'],
    ['2027-02-02', '401160718204'],
  ] as const) {
    await server.post('/local/today', { date })
    await page.goto('/mirtal/AbonoPermanencia')
    await page.getByLabel('Trocar de vínculo').selectOption(link)
    // The screen begins anew once the other link is in use.
    const inUse = () => page.evaluate(() => localStorage.getItem('mirtal.UserGrMatricula'))
    await expect.poll(inUse).toContain(link)
    await entry(page, 'Abono de permanência').click()
    await button(page, 'Declaro').click()
    await page.getByLabel('Sim, autorizo').check()
    await button(page, 'Enviar').click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
    await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  }
  // Nobody asks again while they wait.
  await page.goto('/mirtal/AbonoPermanencia')
  await expect(page.getByRole('link', { name: /Abono de permanência.*Em Análise/ })).toBeVisible()
  await expect(entry(page, 'Abono de permanência')).toHaveCount(0)
  await server.post('/local/today', { date: '2027-02-03' })
  await page.goto('/mirtal/AbonoPermanencia')
  // What came back is corrected, not asked for anew.
  await expect(entry(page, 'Abono de permanência')).toHaveText(/Corrigir a solicitação devolvida/)
  await entry(page, 'Averbar tempo de contribuição').click()
  await expect(page.getByText('Para continuar, preencha: Órgão emissor.')).toBeVisible()
  await button(page, 'Enviar').click({ force: true })
  await expect(page.getByText('Campo obrigatório')).toBeVisible()
  await expect(page.getByText('Obrigatório inserir o anexo.')).toHaveCount(0)
  await page.getByLabel('Órgão emissor').fill('Prefeitura de Goiânia')
  await button(page, 'Enviar').click({ force: true })
  await expect(page.getByText('Obrigatório inserir o anexo.')).toBeVisible()
  await accessible(page)
  await attach(page, 'Certidão de tempo de contribuição')
  await button(page, 'Enviar').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()

  // The number of another kind of request is no way around the declaration.
  await page.goto('/mirtal/AbonoPermanencia')
  const saving = page.waitForResponse(/GravarRequerimento/, { timeout: 60_000 })
  await entry(page, 'Averbar tempo de contribuição').click()
  await page.getByLabel('Órgão emissor').fill('Prefeitura de Anápolis')
  await button(page, 'Voltar').last().click()
  await expect(entry(page, 'Corrigir a solicitação devolvida')).toBeVisible()
  const { CodigoRequerimento } = (await (await saving).json()).outputs
  await page.goto(`/mirtal/AbonoPermanencia?CodigoRequerimentoInput=${CodigoRequerimento}`)
  await entry(page, 'Corrigir a solicitação devolvida').click()
  await expect(page.getByLabel('Sim, autorizo')).toBeChecked()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Averbação de tempo.*Prefeitura de Goiânia/ })).toBeVisible()
})

test('who lives on a benefit sees what it is, who pays it and where', async ({ page, signIn }) => {
  await signIn('Helena', '/mirtal/DadosBeneficiario')
  await expect(page.getByText('Pensão por morte')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'De quem vem a pensão' })).toBeVisible()
  await expect(page.getByText('Coordenação de Pagamento')).toBeVisible()
  await accessible(page)
  await signIn('Antônio', '/mirtal/DadosBeneficiario')
  await expect(page.getByText('Aposentadoria por tempo de contribuição')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'De quem vem a pensão' })).toHaveCount(0)
})
