import type { Page } from '@playwright/test'
import { accessible, comfort, expect, kept, test, withoutCopies } from './app.ts'
import { asPhone } from './phone.ts'

const LOGIN = '/mirtal/Login'
const choosePerson = (page: Page, name: string) => page.getByRole('button', { name }).click()
async function entrar(page: Page, name: string) {
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await choosePerson(page, name)
}
async function sair(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sair' }).click()
  await expect(page).toHaveURL(LOGIN)
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
}
test('whoever has no session signs in, and everybody lands on the home of their kind', async ({
  page,
  signIn,
}) => {
  await page.goto('/')
  await expect(page).toHaveURL(LOGIN)
  await accessible(page)
  await entrar(page, 'João')
  await expect(page).toHaveURL('/mirtal/HomeExServidor')
  await expect(page.getByRole('heading', { name: 'João' })).toBeVisible()
  for (const [person, home] of [
    ['Marina', '/mirtal/Home'],
    ['Letícia', '/mirtal/HomeUsuarioExterno'],
  ] as const) {
    await signIn(person, '/')
    await expect(page).toHaveURL(home)
  }
})

test('signing in leads to the address that was wanted, in a new tab without asking again', async ({
  page,
  context,
}) => {
  const wanted = '/mirtal/Home?ExibirOrientacaoFinalTourHome=true'
  await page.goto(wanted)
  await expect(page).toHaveURL(LOGIN)
  // It waits in this tab alone: in another one somebody else may come.
  const other = await context.newPage()
  await other.goto(LOGIN)
  expect(
    await other.evaluate(() => Object.values({ ...localStorage, ...sessionStorage }).join()),
  ).not.toContain(wanted)
  await other.close()
  await entrar(page, 'Marina')
  await expect(page).toHaveURL(wanted)
  const tab = await context.newPage()
  await tab.goto('/mirtal/Home')
  await tab.getByRole('button', { name: 'Entrar com pravex' }).click()
  await expect(tab).toHaveURL('/mirtal/Home')
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
})

test('a code that this tab did not ask for signs nobody in', async ({ page }) => {
  await page.goto('/pravex/authorize?redirect_uri=/mirtal/Login&state=000000')
  await accessible(page)
  await choosePerson(page, 'Marina')
  await expect(page.getByText('Não foi possível confirmar sua entrada. Tente novamente.')).toBeVisible()
  await expect(page).toHaveURL(LOGIN)
  await page.goto('/mirtal/Home')
  await expect(page).toHaveURL(LOGIN)
})

const trustLevel = (page: Page) => page.getByRole('dialog', { name: 'Falta uma etapa na sua conta' })

test('whoever does not want to raise their trust level leaves, and others can sign in', async ({ page }) => {
  await page.goto(LOGIN)
  await entrar(page, 'Beatriz')
  await expect(trustLevel(page)).toBeVisible()
  await accessible(page)
  await trustLevel(page).getByRole('button', { name: 'Agora não' }).click()
  await entrar(page, 'Paulo')
  await expect(page).toHaveURL('/mirtal/Home')
})

test('whoever raises their trust level signs in after that', async ({ page }) => {
  await page.addInitScript(
    `addEventListener('pagehide', () => localStorage.setItem('events', JSON.stringify(globalThis.mirtalEvents)))`,
  )
  await page.goto(LOGIN)
  await entrar(page, 'Beatriz')
  await trustLevel(page).getByRole('button', { name: 'Aumentar o nível' }).click()
  await expect(page).toHaveURL('/pravex/confiabilidade')
  expect(await page.evaluate(() => localStorage.getItem('events'))).toContain('redirecionado_falta_selo')
  await page.getByRole('button', { name: 'Aumentar o nível' }).click()
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await expect(page.getByRole('heading', { name: 'Beatriz' })).toBeVisible()
})

test('after signing out nothing of the person is left, in no tab and for nobody', async ({
  page,
  context,
}) => {
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  await expect(page.getByRole('main').getByText('MAP 1234567', { exact: true })).toBeVisible()
  await page.evaluate(() => localStorage.setItem('mirtal.JsonRequerimento', '"rascunho de Marina"'))
  const tab = await context.newPage()
  await tab.goto('/mirtal/Home')
  await tab.getByRole('button', { name: 'Entrar com pravex' }).click()
  await expect(tab.getByRole('main').getByText('MAP 1234567', { exact: true })).toBeVisible()
  const withoutSession = await context.newPage()
  await withoutSession.goto(LOGIN)
  expect(await kept(page)).toMatch(/Marina.*1234567|1234567.*Marina/)

  await page.goto('/mirtal/Mensagens?GoToPesquisas=true')
  await sair(page)
  expect(await kept(page)).not.toMatch(/Marina|1234567/)
  await expect(tab).toHaveURL(LOGIN)
  for (const other of [tab, withoutSession]) expect(await kept(other)).not.toMatch(/Marina|1234567/)
  await page.goBack()
  await expect(page).toHaveURL(LOGIN)
  await entrar(page, 'Paulo')
  await expect(page.getByRole('heading', { name: 'Paulo' })).toBeVisible()
  expect(await kept(page)).not.toMatch(/Marina|1234567/)
})

test('whoever only closes the window leaves nothing either, once no tab has their session', async ({
  page,
  context,
}) => {
  const pay = page.getByText('Valor líquido')
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  await page.getByRole('link', { name: 'Ver meu contracheque' }).click()
  await expect(pay).toBeVisible()
  const other = await context.newPage()
  await other.goto('/mirtal/Home')
  await expect(other).toHaveURL(LOGIN)
  // By then it would have forgotten them.
  await other.waitForTimeout(4000)
  await page.reload()
  await expect(pay).toBeVisible()
  expect(await kept(other)).toMatch(/Vencimento/)

  await page.close()
  await other.reload()
  await expect.poll(() => kept(other)).not.toMatch(/Marina|1234567|Vencimento/)
})

test('a page that a phone ended out of sight may come back with its session for some hours', async ({
  page,
  context,
}) => {
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  await page.evaluate(() => {
    Object.defineProperty(document, 'hidden', { value: true })
    document.dispatchEvent(new Event('visibilitychange'))
  })
  await page.goto('chrome://crash').catch(() => {})
  const other = await context.newPage()
  await other.goto(LOGIN)
  await other.waitForTimeout(4000)
  expect(await kept(other)).toContain('Marina')
  await other.addInitScript(() => {
    const tomorrow = Date.now() + 24 * 60 * 60_000
    Date.now = () => tomorrow
  })
  await other.reload()
  await expect.poll(() => kept(other)).not.toContain('Marina')
})

test('a reply that was on its way when the person signed out is not kept', async ({ page }) => {
  await page.goto(LOGIN)
  await entrar(page, 'Camila')
  await expect(page.getByText('Ingresso no serviço público')).toBeVisible()
  // The reply comes after the device has forgotten the person, while the identity platform still thinks.
  const { promise: forgotten, resolve: forget } = Promise.withResolvers<void>()
  const { promise: arrived, resolve: arrive } = Promise.withResolvers<void>()
  await page.route('**/IngressoServidorCard/*', async route => {
    const response = await route.fetch()
    await forgotten
    await route.fulfill({ response })
    arrive()
  })
  await page.route('**/pravex/logout', async route => {
    forget()
    await arrived
    await new Promise(resolve => setTimeout(resolve, 300))
    await route.continue()
  })
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await sair(page)
  expect(await kept(page)).not.toContain('Ingresso')
})

test('whoever leaves without a network is not let in again at the next tap', async ({ page, context }) => {
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  await page.getByRole('button', { name: 'Menu' }).click()
  await expect(page.getByRole('button', { name: 'Sair' })).toBeVisible()
  await context.setOffline(true)
  await page.getByRole('button', { name: 'Sair' }).click()
  await expect(page).toHaveURL(LOGIN)
  expect(await kept(page)).not.toMatch(/Marina|1234567/)
  await context.setOffline(false)
  await entrar(page, 'Paulo')
  await expect(page.getByRole('heading', { name: 'Paulo' })).toBeVisible()
})

test('a session that ends on the server ends the app at the next call', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByText('Vínculo MAP 1234567')).toBeVisible()
  // A home would ask the server again by itself.
  await server.post('/local/reset')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page).toHaveURL(LOGIN)
  await expect(page.getByText('Sua sessão terminou. Entre novamente.')).toBeVisible()
  expect(await kept(page)).not.toContain('Marina')
})

test('the link chosen last is there again at the next sign-in, and a failed change keeps the old one', async ({
  page,
  server,
}) => {
  comfort()
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  const links = page.getByRole('main').getByLabel('Trocar de vínculo')
  await links.selectOption({ index: 1 })
  await expect(page.getByRole('main').getByText('UFP 2098341', { exact: true })).toBeVisible()
  await sair(page)
  // It isn't this device that remembers.
  expect(await kept(page)).not.toMatch(RegExp(`2098341|${await server.cpfOf('Marina')}`))
  // Signing in doesn't fail with what it can do without.
  await server.trouble('UsarVinculo', { mode: 'fail', times: 1 })
  await entrar(page, 'Marina')
  await expect(page.getByRole('main').getByText('UFP 2098341', { exact: true })).toBeVisible()

  await server.trouble('UsarVinculo', { mode: 'fail', text: 'Sem serviço' })
  await links.selectOption({ index: 0 })
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await expect(page.getByRole('main').getByText('UFP 2098341', { exact: true })).toBeVisible()
  await server.trouble('UsarVinculo')
})

test('a browser that keeps no data lets people in all the same', async ({ page }) => {
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => {
      throw new DOMException('The operation is insecure.', 'SecurityError')
    }
  })
  await page.goto(LOGIN)
  await entrar(page, 'Marina')
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
})

test('on a phone nothing of the person is left either, once the identity platform has let them go', async ({
  page,
  context,
}) => {
  await asPhone(page, {}, 'ios')
  await page.goto(LOGIN)
  const opens = context.waitForEvent('page')
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await choosePerson(await opens, 'Marina')
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()

  const leaves = context.waitForEvent('page')
  await sair(page)
  const over = await leaves
  await expect.poll(() => over.isClosed()).toBe(true)
  // The app begins anew by then, which may cut a first look short.
  await expect(async () => expect(await kept(page)).not.toMatch(/Marina|1234567/)).toPass()
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
})

for (const [label, trouble] of Object.entries(withoutCopies))
  test(`whoever signs out of a phone with ${label} can sign in again`, async ({ page, context }) => {
    await asPhone(page, {}, 'ios')
    await page.addInitScript(trouble)
    await page.goto(LOGIN)
    const signIn = async (name: string) => {
      const opens = context.waitForEvent('page')
      await page.getByRole('button', { name: 'Entrar com pravex' }).click()
      await choosePerson(await opens, name)
      await expect(page.getByRole('heading', { name })).toBeVisible()
    }
    await signIn('Marina')
    const leaves = context.waitForEvent('page')
    await sair(page)
    const over = await leaves
    await expect.poll(() => over.isClosed()).toBe(true)
    await signIn('Antônio')
  })

test('whoever cannot sign in finds help', async ({ page }) => {
  await page.goto(LOGIN)
  await page.getByRole('link', { name: 'Preciso de ajuda' }).click()
  await accessible(page)
  await page.getByLabel('O que aconteceu?').selectOption('Esqueci minha senha')
  await expect(page.getByRole('link', { name: 'Criar nova senha' })).toBeVisible()
  await page.getByRole('button', { name: 'Pedir ajuda' }).click()
  await expect(page.getByText('Informe seu nome e o que aconteceu.')).toBeVisible()
  await page.getByLabel('Nome').fill('Marina Duarte')
  await page.getByLabel('E-mail').fill('marina@exemplo.gov.br')
  await page.getByRole('button', { name: 'Pedir ajuda' }).click()
  await expect(page.getByRole('heading', { name: 'Pedido enviado' })).toBeVisible()
})

test('only somebody else’s CPF ends the session, however the server writes it', async ({
  page,
  server,
  signIn,
}) => {
  const dotted = (await server.cpfOf('Marina')).replace(/(\d{3})(\d{3})(\d{3})/, '$1.$2.$3-')
  let CPF = ''
  await page.route('**/ActionConsultarCpf', route => route.fulfill({ json: { outputs: { CPF } } }))
  for (CPF of ['', dotted]) {
    const told = page.waitForResponse('**/ActionConsultarCpf')
    await signIn('Marina')
    await told
    await page.waitForTimeout(500)
    await expect(page).toHaveURL('/mirtal/Home')
  }
  CPF = '111.444.777-35'
  await page.reload()
  await expect(page).toHaveURL(LOGIN)
})
