import type { Page } from '@playwright/test'
import { comfort, expect, next, storeSession, test } from './app.ts'

const [MAP, UFP] = ['MAP 1234567', 'UFP 2098341']
const choice = (page: Page) => page.getByLabel('Trocar de vínculo')
const inUse = (page: Page, link: string) => page.getByText(link, { exact: true }).first()
const reason = (page: Page) => page.getByLabel('Motivo do afastamento')

/** The identity platform asks who it is, unless it knows the person already. */
async function signIn(page: Page, name?: string) {
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  if (name) await page.getByRole('button', { name }).click()
}
async function entrar(page: Page, name = 'Marina') {
  await page.goto('/mirtal/Home')
  await signIn(page, name)
  await expect(page.getByRole('heading', { name })).toBeVisible()
}
async function anotherTab(page: Page) {
  const tab = await page.context().newPage()
  await tab.goto('/mirtal/Home')
  await signIn(tab)
  await expect(inUse(tab, MAP)).toBeVisible()
  return tab
}
async function sair(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sair' }).click()
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
}
const firstDay = (page: Page) => page.getByLabel('Primeiro dia')
async function begin(page: Page, day: string) {
  await page.goto('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Informar novo afastamento' }).click()
  await reason(page).selectOption('Falecimento de familiar')
  await page.getByLabel('Quem faleceu').selectOption('Mãe ou pai')
  await firstDay(page).fill(day)
}

test.beforeEach(({ server }) => server.post('/local/reset', { date: '2027-01-04' }))

test('a page that the browser kept shows nobody else what it held', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Doação.*Devolvido/ }).click()
  const remark = page.getByText('O comprovante está sem assinatura.')
  await expect(remark).toBeVisible()
  // Test browsers keep no pages; this is what a page hears when it is left and found again.
  const hears = (type: string) =>
    page.evaluate(type => void dispatchEvent(new PageTransitionEvent(type, { persisted: true })), type)
  await hears('pagehide')
  await expect(remark).toBeHidden()
  await hears('pageshow')
  await expect(remark).toBeVisible()

  await hears('pagehide')
  await storeSession(page, server, 'Paulo')
  await hears('pageshow')
  await expect(page.getByText('Solicitação não encontrada.').first()).toBeVisible()
  await expect(remark).toBeHidden()
})

test('what a tab works on is its own: its link, and the form in hand', async ({ page }) => {
  await entrar(page)
  const tab = await anotherTab(page)

  await begin(tab, '2026-12-08')
  await page.goto('/mirtal/InformarAfastamentoP1')
  await expect(reason(page)).toHaveValue('')
  await begin(page, '2026-12-01')
  await page.reload()
  await expect(firstDay(page)).toHaveValue('2026-12-01')
  await tab.reload()
  await expect(firstDay(tab)).toHaveValue('2026-12-08')

  await tab.goto('/mirtal/Home')
  await choice(tab).selectOption({ index: 1 })
  await expect(inUse(tab, UFP)).toBeVisible()
  const saved = page.waitForRequest(/GravarRequerimento/)
  await next(page).click()
  expect((await saved).postDataJSON().inputs.GrMatricula).toBe('170001234567')
  await expect(page.getByText('Etapa 2')).toBeVisible()
  await page.goto('/mirtal/Home')
  await expect(inUse(page, MAP)).toBeVisible()
})

test('the link changes in one step, or not at all', async ({ page, server }) => {
  comfort()
  const shown = (link: string, vacation: string) =>
    Promise.all([expect(inUse(page, link)).toBeVisible(), expect(page.getByText(vacation)).toBeVisible()])
  const vacation = () => page.getByRole('link', { name: 'Férias' }).click()
  const interrupted = 'foram interrompidas por necessidade do serviço'
  await entrar(page)
  await vacation()
  await shown(MAP, interrupted)

  await server.trouble('UsarVinculo', { mode: 'fail', ms: 2000, text: 'Sem serviço', times: 1 })
  const failed = page.waitForResponse(/UsarVinculo/)
  await choice(page).selectOption({ index: 1 })
  await shown(MAP, interrupted)
  // What is opened meanwhile is still the old link's, and stays so.
  const asked = page.waitForRequest(/GetAutoatendimentoes/)
  await page.getByRole('link', { name: 'Início' }).click()
  expect((await asked).postDataJSON().variables.UserGrMatricula).toBe('170001234567')
  await vacation()
  await failed
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await shown(MAP, interrupted)

  await page.getByRole('button', { name: 'Ver detalhes' }).first().click()
  await expect(page.getByRole('heading', { name: /^Férias de \d/ })).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).click()
  await choice(page).selectOption({ index: 1 })
  await expect(inUse(page, UFP)).toBeVisible()
  // What one link's screen handed on is not there for the other.
  await page.goBack()
  await expect(page.getByText('Nenhum ano escolhido')).toBeVisible()
  await page.goBack()
  await shown(UFP, 'Sua chefia recusou a mudança')
})

test('what is filled in stays with its link, and no other can be chosen over it', async ({
  page,
  server,
}) => {
  await page.setViewportSize({ width: 1280, height: 720 })
  await entrar(page)
  await server.trouble('GravarRequerimento', { mode: 'fail' })
  await begin(page, '2026-12-01')
  const address = page.url()
  await page.getByRole('button', { name: 'Menu' }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await expect(menu.getByText(MAP)).toBeVisible()
  await expect(menu.getByLabel('Trocar de vínculo')).toBeHidden()
  for (const [index, link, type] of [
    [1, UFP, ''],
    [0, MAP, 'LIFAL'],
  ] as const) {
    await page.goto('/mirtal/Home')
    await choice(page).selectOption({ index })
    await expect(inUse(page, link)).toBeVisible()
    await page.goto(address)
    await expect(reason(page)).toHaveValue(type)
  }
})

test('a draft goes on under its own link, whichever is in use', async ({ page, server }) => {
  comfort()
  await entrar(page)
  await choice(page).selectOption({ index: 1 })
  await expect(inUse(page, UFP)).toBeVisible()
  await page.getByRole('link', { name: /Em Rascunho/ }).click()
  await server.trouble('UsarVinculo', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await expect(firstDay(page)).toBeHidden()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(firstDay(page)).not.toHaveValue('')
  await expect(page.getByRole('status').filter({ hasText: `é do vínculo ${MAP}` })).toBeVisible()
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await expect(page.getByRole('dialog').getByText(MAP)).toBeVisible()
})

test('whoever signs in while little works has their link all the same', async ({ page, server }) => {
  await server.trouble('UsarVinculo', { mode: 'fail', text: 'Sem serviço' })
  await entrar(page)
  await expect(inUse(page, MAP)).toBeVisible()
  await page.reload()
  await expect(inUse(page, MAP)).toBeVisible()
  await expect(page.getByRole('link', { name: 'Ver meu contracheque' })).toBeVisible()
  const again = page.waitForResponse(/UsarVinculo/)
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await again
})

test('leaving forgets the person also where the database of the device cannot be opened', async ({
  page,
}) => {
  await entrar(page)
  await expect(inUse(page, MAP)).toBeVisible()
  await page.goto('/error.html')
  await page.evaluate(async () => {
    const { promise, resolve } = Promise.withResolvers<void>()
    const opening = indexedDB.open('mirtal', 2)
    opening.onsuccess = () => {
      opening.result.close()
      resolve()
    }
    await promise
  })
  await page.goto('/mirtal/Home')
  await expect(inUse(page, MAP)).toBeVisible()
  await sair(page)
  const versions = await page.evaluate(async () =>
    (await indexedDB.databases()).map(({ version }) => version),
  )
  expect(versions).not.toContain(2)
})

test('whose session ended by itself goes on where they were, in every tab, with all they had', async ({
  page,
  server,
}) => {
  await entrar(page)
  const tab = await anotherTab(page)
  await begin(tab, '2026-12-08')
  await page.getByRole('link', { name: 'Férias' }).click()
  await page.getByRole('button', { name: 'Ver detalhes' }).first().click()
  const year = page.getByRole('heading', { name: /^Férias de \d/ })
  await expect(year).toBeVisible()
  const address = page.url()

  await server.post('/local/reset')
  await page.getByRole('link', { name: 'Solicitações' }).click()
  const ended = 'Sua sessão terminou. Entre novamente.'
  await expect(page.getByText(ended)).toBeVisible()
  await expect(tab.getByText(ended)).toBeVisible()
  await signIn(page, 'Marina')
  await expect(page).toHaveURL('/mirtal/SolicitacoesConsulta')
  await page.goto(address)
  await expect(year).toBeVisible()
  await signIn(tab)
  await expect(firstDay(tab)).toHaveValue('2026-12-08')
})

test('a tab that slept while its person left and came back ends no session but its own', async ({ page }) => {
  await entrar(page)
  const tab = await anotherTab(page)
  await tab.goto('about:blank')
  await sair(page)
  await entrar(page)
  await tab.goto('/mirtal/SolicitacoesConsulta')
  await expect(tab).toHaveURL('/mirtal/Login')
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await expect(page.getByRole('link', { name: /Doação.*Devolvido/ })).toBeVisible()
})
