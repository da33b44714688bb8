import { globSync } from 'node:fs'
import type { Page } from '@playwright/test'
import {
  attach,
  day,
  expect,
  loseAnswer,
  next,
  press,
  type Server,
  said,
  send,
  test,
  withoutCopies,
} from './app.ts'

// The app's real server lies elsewhere, and has less than the local one, which answers here as that one does.

async function enter(page: Page, server: Server, name: string) {
  await server.post('/local/real', { on: true })
  await page.goto('/mirtal/Login')
  await press(page, 'Entrar com pravex')
  await press(page, new RegExp(name))
  await expect(page).toHaveURL(/Home/)
}

test('whoever has two links changes them, finds their services and requests, and goes on with a draft', async ({
  page,
  server,
}) => {
  await enter(page, server, 'Marina')
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('UFP 2098341', { exact: true })).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 0 })
  await expect(page.getByText('MAP 1234567', { exact: true })).toBeVisible()

  await press(page, 'Menu')
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await menu.getByLabel('Buscar serviço').fill('gestão da equipe')
  await menu.getByRole('link', { name: /^Gestão da equipe/ }).click()
  await expect(page).toHaveURL('/mirtal/GerenciamentoEquipe')

  await page.goto('/mirtal/InformarAfastamento')
  await press(page, 'Continuar')
  await expect(page.getByLabel('Motivo do afastamento')).not.toHaveValue('')
})

test('whoever has two links changes them also where the device keeps no copies', async ({ page, server }) => {
  await page.addInitScript(withoutCopies['no database'])
  await enter(page, server, 'Marina')
  await page.reload()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('UFP 2098341', { exact: true })).toBeVisible()
})

test('what was sent without an answer is there once, and is nobody else’s change', async ({
  page,
  server,
}) => {
  await enter(page, server, 'Marina')
  await page.goto('/mirtal/BancoTalentos')
  await page.getByRole('tab', { name: 'Formação' }).click()
  await press(page, 'Incluir curso')
  await page.getByLabel('Nome do curso').fill('Orçamento para todos')
  await page.getByRole('combobox', { name: 'Instituição' }).click()
  await page.getByRole('option', { name: 'Escola de Contas' }).click()
  const lost = page.getByText('Não foi possível falar com o serviço.')
  await loseAnswer(page, 'PostCapacitacao')
  await press(page, 'Salvar')
  await expect(lost).toBeVisible()
  await page.getByLabel('Horas (opcional)').fill('20')
  await press(page, 'Salvar')
  const remove = page.getByRole('button', { name: 'Remover Orçamento para todos' })
  await expect(remove).toHaveCount(1)
  await expect(page.getByText('20 horas')).toBeVisible()

  await loseAnswer(page, 'DeleteCapacitacao')
  for (const hears of [lost, page.getByRole('heading', { name: 'Cursos', exact: true })]) {
    await remove.click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Remover' }).click()
    await expect(hears).toBeVisible()
  }
  await expect(remove).toBeHidden()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('a candidate fills in what the public service asks of them', async ({ page, server }) => {
  await enter(page, server, 'Camila')
  await press(page, /Ingresso no serviço público/)
  await press(page, 'Começar')
  await expect(page.getByText('Tenha em mãos')).toBeVisible()
  await press(page, 'Começar')
  await press(page, 'Preencher Nacionalidade e naturalidade')
  await page.getByLabel('Nacionalidade', { exact: true }).selectOption('Brasileiro')
  await page.getByLabel('Nasci no exterior').check()
  await page.getByRole('combobox', { name: 'País de origem' }).click()
  await page.getByRole('option', { name: 'Portugal' }).click()
  await page.getByLabel('Ano de chegada').fill('1999')
  await press(page, 'Salvar')
  await page.reload()
  await expect(page.getByText('Portugal')).toBeVisible()
})

test('a candidate corrects what came back, and signs the term', async ({ page, server }) => {
  const choose = async (name: string, option: string | RegExp) => {
    await page.getByRole('combobox', { name }).click()
    await page.getByRole('option', { name: option }).first().click()
  }
  await enter(page, server, 'Tiago')
  await press(page, /Devolvido para correção/)
  await press(page, 'Corrigir')
  await page.getByRole('link', { name: 'Etapa 3' }).click()
  await press(page, 'Alterar Comprovante militar')
  await attach(page, 'Comprovante militar')
  await press(page, 'Salvar')
  await page.getByRole('link', { name: 'Etapa 6' }).click()
  await page.getByLabel(/Declaro que/).check()
  await press(page, 'Enviar')
  await expect(page.getByText('Estamos analisando')).toBeVisible()

  await server.post('/local/today', { date: day(1) })
  await page.reload()
  await press(page, 'Informar a conta')
  await choose('Banco', 'Banco do Planalto')
  await choose('Agência', /./)
  await page.getByLabel('Conta com o dígito').fill('12345x')
  await attach(page, 'Comprovante da conta')
  await press(page, 'Enviar')
  await expect(page.getByRole('heading', { name: 'Leia antes de assinar' })).toBeVisible()
  await press(page, 'Assinar o termo')
  await press(page, 'Assinar')
  await expect(page.getByRole('heading', { name: 'Termo assinado' })).toBeVisible()
})

test('what was begun or came back goes on from its detail', async ({ page, server }) => {
  await enter(page, server, 'Marina')
  for (const [request, way, step] of [
    ['Alistamento eleitoral', 'Continuar', 'Motivo do afastamento'],
    ['Cadastro de dependente', 'Corrigir', 'CPF do dependente'],
  ] as const) {
    await page.goto('/mirtal/SolicitacoesConsulta')
    await page.getByRole('link', { name: new RegExp(`^${request}`) }).click()
    await expect(page.getByRole('heading', { name: request })).toBeVisible()
    await page.getByRole('link', { name: way }).click()
    await expect(page.getByLabel(step, { exact: true })).not.toHaveValue('')
  }
})

test('a request goes on and is sent whole where its detail tells nothing of what was filled in', async ({
  page,
  server,
}) => {
  const detail = '**/SolicitacaoDetalhe/DataActionCarregar'
  await page.route(detail, async route => {
    const response = await route.fetch()
    const told = JSON.parse(await response.text(), (name, value) =>
      name === 'metadadoRestDTO' ? undefined : value,
    )
    await route.fulfill({ response, json: told })
  })
  await enter(page, server, 'Paulo')
  await page.goto('/mirtal/InformarAfastamentoP1')
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Dia da doação').fill(day(-1))
  await next(page).click()
  await attach(page, 'Comprovante de doação')
  await next(page).click()
  await expect(page.getByText(said(day(-1)))).toBeVisible()
  await page.reload()
  await expect(page.getByText(said(day(-1)))).toBeVisible()
  await page.goto('/mirtal/InformarAfastamento')
  await press(page, 'Continuar')
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-1))
  await next(page).click()
  await next(page).click()
  await send(page)
  await page.unroute(detail)
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText(said(day(-1)))).toBeVisible()
})

test('a decision is to be confirmed on a new device as long as it is recent', async ({ page, server }) => {
  await enter(page, server, 'Rafael')
  const confirm = page.getByRole('button', { name: 'Confirmar leitura' })
  const open = async () => {
    await page.goto('/mirtal/SolicitacoesConsulta')
    await page.getByRole('link', { name: /Declaração de vínculo.*Deferido/ }).click()
    await expect(page.getByRole('heading', { name: 'Andamento' })).toBeVisible()
  }
  await open()
  await expect(confirm).toBeVisible()
  await server.post('/local/today', { date: day(60) })
  await open()
  await expect(confirm).toBeHidden()
})

const screens = globSync('src/areas/**/*.*.vue')
  .filter(file => !file.includes('/blocks/') && !file.includes('/sign-in/'))
  .sort()
/** For whom screens are that aren't for somebody at work. */
const others: Record<string, RegExp> = {
  João: /ExServidor/,
  Helena: /Pensionista|DadosBeneficiario/,
  Antônio: /Aposentado|ProvaVida/,
  Rafael: /Estagi/,
  Camila: /VRDA|UsuarioExterno/,
  Paulo: /console/,
}
const forWork = screens.filter(file => !Object.values(others).some(own => own.test(file)))
/** Most are for her: she opens them in several pages at a time. */
const PAGES = 6
const parts = Array.from({ length: PAGES }, (_, part) => forWork.filter((_, at) => at % PAGES === part))

/** Runs in the page: opens a screen as the app itself does, and tells where that ends, and what went wrong there. */
async function visit(screen: string) {
  history.pushState({}, '', `/mirtal/${screen}`)
  dispatchEvent(new PopStateEvent('popstate', { state: {} }))
  const start = Date.now()
  // Some parts load only once they are opened or scrolled to: nothing waits for them for long.
  for (let still = 0; still < 4 && Date.now() - start < 2000; ) {
    await new Promise(resolve => setTimeout(resolve, 25))
    const isLoading = document.querySelector('body.coming, main .skeleton') || !document.querySelector('h1')
    still = isLoading ? 0 : still + 1
  }
  // This browser has no camera, whatever the server answers.
  const alerts = [...document.querySelectorAll('[role=alert]')].filter(
    alert => alert.checkVisibility() && !alert.textContent!.includes('Sem câmera'),
  )
  return {
    at: location.pathname.split('/').at(-1),
    wrong: alerts.map(({ textContent }) => textContent!.replace(/\s+/g, ' ').trim()).join(),
  }
}

for (const [name, files] of [
  ...parts.map(files => ['Marina', files] as const),
  ...Object.entries(others).map(([name, own]) => [name, screens.filter(file => own.test(file))] as const),
])
  test(`${name} opens ${files.length} screens, from ${files[0]!.split('.').at(-2)} on`, async ({
    page,
    server,
  }) => {
    test.slow()
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await enter(page, server, name)
    const closed: { screen: string; at?: string; wrong: string }[] = []
    for (const file of files) {
      const screen = file.split('.').at(-2)!
      const { at, wrong } = await page.evaluate(visit, screen)
      if (wrong || at !== screen) closed.push({ screen, at, wrong })
    }
    // Steps and details need what leads to them. What the local server opens by the address alone must open here, too.
    await server.post('/local/real', { on: false })
    await page.goto('/')
    await page.waitForLoadState('networkidle')
    const found: typeof closed = []
    for (const one of closed) {
      const { at, wrong } = await page.evaluate(visit, one.screen)
      if (wrong || at !== one.screen) continue
      // Some lead on by themselves, as soon as they have looked for a camera.
      const leadsOn = () =>
        page.waitForURL(`**/${one.at}*`, { timeout: 5000 }).then(
          () => true,
          () => false,
        )
      if (one.at === at || !(await leadsOn())) found.push(one)
    }
    expect(found).toEqual([])
  })
