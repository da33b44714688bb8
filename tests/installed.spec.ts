import { execFileSync } from 'node:child_process'
import { existsSync, globSync, readFileSync } from 'node:fs'
import { extname } from 'node:path'
import type { BrowserContext, Page } from '@playwright/test'
import { browser as executablePath } from '../playwright.config.ts'
import { accessible, test as base, expect, next, patient, storeSession } from './app.ts'
import { asPhone } from './phone.ts'

interface Installed {
  /** Opens an address of the app with a sample person's session. */
  signInHere(name: string, path?: string): Promise<void>
}
const test = base.extend<Installed>({
  signInHere: async ({ page, server }, use) => {
    await use(async (name, path = '/') => {
      await page.goto('/error.html')
      await storeSession(page, server, name)
      await page.goto(path)
    })
  },
})

/**
 * The app as a phone has it: its files lie at an address of their own, the server is elsewhere, and outside pages open over
 * the app. All journeys share one build, which names the server.
 */
test.describe.configure({ mode: 'default' })
const APP = 'https://localhost'
const BUILT = 'dist/phone'
test.use({
  baseURL: APP,
  // To a browser, a server on this machine is one that strange pages must not reach; to the phone's view it is any other.
  launchOptions: { executablePath, args: ['--disable-features=LocalNetworkAccessChecks'] },
})

const run = (command: string, args: string[], env = {}) =>
  execFileSync(command, args, { env: { ...process.env, ...env }, encoding: 'utf8', stdio: 'pipe' })
test.beforeAll(({ server }) => {
  run('npx', ['vite', 'build', '--mode', 'phone', '--logLevel', 'error'], {
    // However it is written.
    VITE_SERVER: `${server.url}/`,
    VITE_ANDROID_NOTICES: 'sim',
  })
})

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
}
test.beforeEach(({ context }) =>
  context.route(`${APP}/**`, route => {
    const { pathname } = new URL(route.request().url())
    const file = extname(pathname) ? pathname : '/index.html'
    if (!existsSync(BUILT + file)) return route.fulfill({ status: 404 })
    return route.fulfill({ body: readFileSync(BUILT + file), contentType: TYPES[extname(file)] })
  }),
)

const overApp = (context: BrowserContext) => context.waitForEvent('page', { timeout: 15_000 })
/** Signs in as people do, at the page over the app. */
async function signInOverApp(page: Page, name: string) {
  const opens = overApp(page.context())
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  const over = await opens
  await over.getByRole('button', { name }).click()
  await expect(page.getByRole('heading', { name })).toBeVisible()
  await expect.poll(() => over.isClosed()).toBe(true)
}

const leave = async (page: Page) => {
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('button', { name: 'Sair', exact: true }).click()
}
/** The phone ends the app, which starts again as it does from its icon. */
async function startAgain(page: Page) {
  const context = page.context()
  await page.close()
  const again = await context.newPage()
  const phone = await asPhone(again)
  await again.goto('/')
  return { again, phone }
}

for (const platform of ['android', 'ios'] as const)
  test(`on ${platform} people sign in, read without the server, leave and come back`, async ({
    page,
    context,
    server,
  }) => {
    test.slow()
    await asPhone(page, {}, platform)
    await page.goto('/')
    await signInOverApp(page, 'Marina')
    await page.goto('/mirtal/ContrachequeLista')
    await page.getByRole('button', { name: 'Novembro' }).first().click()
    const total = page.locator('.figure')
    await expect(total).toHaveText(/R\$\s\d/)
    const paid = await total.innerText()

    // What shows is kept a moment later.
    await page.waitForTimeout(1000)
    const away = `${server.url}/**`
    await context.route(away, route => route.abort())
    await page.goto('/mirtal/ContrachequeLista')
    await page.getByRole('button', { name: 'Novembro' }).first().click()
    await expect(total).toHaveText(paid)
    await context.unroute(away)

    await page.goto('/mirtal/FeriasServidor')
    const opens = overApp(context)
    await leave(page)
    const over = await opens
    await expect.poll(() => over.isClosed()).toBe(true)
    await signInOverApp(page, 'Paulo')

    // Her session ends by itself, and the platform knows her by the time she comes back.
    await page.goto('/mirtal/FeriasServidor')
    await expect(page.getByRole('heading', { name: 'Férias', exact: true })).toBeVisible()
    const closes = overApp(context)
    await page.goto('about:blank')
    await server.post('/local/reset')
    await page.goto('/mirtal/Home')
    const ended = await closes
    await expect.poll(() => ended.isClosed()).toBe(true)
    await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
    await expect(page.getByText('Sua sessão terminou. Entre novamente.')).toBeVisible()
    const cpf = await server.cpfOf('Marina')
    await context.request.post(`${server.url}/pravex/authorize`, { form: { cpf }, maxRedirects: 0 })
    await page.getByRole('button', { name: 'Entrar com pravex' }).click()
    await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  })

test('an outside page ends the sign-in only at an address of ours, and only with its own answer', async ({
  page,
  context,
  server,
}) => {
  await asPhone(page, {}, 'ios')
  await page.goto('/')
  const opens = overApp(context)
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  const over = await opens
  await over.waitForURL(/state=/)
  const state = new URL(over.url()).searchParams.get('state')
  // Neither the platform's own pages nor those of others, whatever their address says.
  await over.goto(`${server.url}/pravex/senha?code=stolen&state=${state}`)
  await over
    .goto(`${server.url.replace('localhost', '127.0.0.1')}/mirtal/Login?code=stolen&state=${state}`)
    .catch(() => {})
  await over.waitForTimeout(500)
  expect(over.isClosed()).toBe(false)
  await over.goto(`${server.url}/mirtal/Login?code=stolen&state=000000`).catch(() => {})
  await expect.poll(() => over.isClosed()).toBe(true)
  await expect(page).toHaveURL('/mirtal/Login')
  await signInOverApp(page, 'Marina')
})

test('an app that is too old for the server leads to its store', async ({ page, signInHere }) => {
  const info = { version: '0.9.0', build: '1', id: 'br.gov.mirtal' }
  const phone = await asPhone(page, { 'App.getInfo': info })
  await page.route('**/FeriasServidor/**', route =>
    route.continue({ headers: { ...route.request().headers(), 'x-version': 'older' } }),
  )
  await signInHere('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'Atualize o aplicativo' })).toBeVisible()
  await expect(page.getByText('Versão nova: 1.0.0. A sua: 0.9.0')).toBeVisible()
  await accessible(page)
  // Back would lead to what asked for the newer version.
  await phone.happen('App.backButton')
  expect(await phone.calls()).toContain('App.minimizeApp')
  const { again } = await startAgain(page)
  await again.goto('/mirtal/AtualizarApp')
  await expect(again.getByRole('heading', { name: 'Seu aplicativo está atualizado' })).toBeVisible()
})

test('a phone that lacks a newer web view is told which app to update, and others start again', async ({
  page,
  context,
}) => {
  const session = await context.newCDPSession(page)
  const openIn = async (userAgent: string) => {
    await session.send('Emulation.setUserAgentOverride', { userAgent })
    await page.goto('/navegador-antigo.html')
  }
  await openIn('Mozilla/5.0 (Linux; Android 9; wv) Chrome/74.0.3729.157 Mobile Safari/537.36')
  await expect(page.getByText('atualize o Chrome')).toBeVisible()
  await openIn('Mozilla/5.0 (Linux; Android 11; wv) Chrome/83.0.4103.106 Mobile Safari/537.36')
  await expect(page.getByText('atualize o Android System WebView')).toBeVisible()
  await openIn('Mozilla/5.0 (iPhone; CPU iPhone OS 17_2 like Mac OS X) AppleWebKit/605.1.15 Mobile/15E148')
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
})

test('an app that the phone has ended starts where the person was', async ({ page, signInHere }) => {
  test.slow()
  await asPhone(page)
  await signInHere('Marina', '/mirtal/AuxilioEndereco')
  await next(page).click()
  await page.getByLabel('Transporte').selectOption('Ônibus')
  await page.getByLabel('Linha').fill('0.110')
  await page.getByLabel('Tarifa').pressSequentially('750')
  await page.getByRole('button', { name: 'Incluir', exact: true }).click()
  const ride = 'Excluir Ônibus · 0.110'
  await expect(page.getByRole('button', { name: ride })).toBeVisible()
  await page.getByRole('button', { name: 'Incluir outra condução' }).click()
  await page.getByLabel('Linha').fill('0.111')
  // As long as a camera needs to open.
  await page.waitForTimeout(1000)
  const { again, phone } = await startAgain(page)
  await expect(again.getByText('Etapa 2 de 4')).toBeVisible()
  await expect(again.getByRole('button', { name: ride })).toBeVisible()
  await expect(again.getByLabel('Linha')).toHaveValue('0.111')
  await phone.happen('App.backButton')
  await expect(again.getByText('Etapa 1 de 4')).toBeVisible()
})

test('whoever was leaving when the phone ended the app is out once it starts again', async ({
  page,
  context,
}) => {
  await asPhone(page)
  await page.goto('/')
  await signInOverApp(page, 'Marina')
  // The identity platform does not hear of it yet.
  await context.route('**/pravex/logout*', () => {})
  const opens = overApp(context)
  await leave(page)
  const over = await opens
  await page.close()
  await over.close()
  await context.unroute('**/pravex/logout*')
  const told = context.waitForEvent('response', reply => reply.url().includes('/pravex/logout'))
  const { again } = await startAgain(page)
  await told
  await expect.poll(() => context.pages().length).toBe(1)
  await signInOverApp(again, 'Paulo')
})

test('notices come to whoever wants them, until they sign out', async ({
  page,
  server,
  signInHere,
  context,
}) => {
  await patient(page, server)
  const phone = await asPhone(page, {
    'PushNotifications.checkPermissions': { receive: 'prompt' },
    'PushNotifications.requestPermissions': { receive: 'granted' },
  })
  await signInHere('Letícia')
  const offer = page.getByRole('dialog', { name: 'Quer receber avisos?' })
  await expect(offer).toBeVisible()
  await accessible(page)
  expect(await phone.calls()).not.toContain('PushNotifications.requestPermissions')
  const told = page.waitForRequest(/RegistrarAvisos/)
  await offer.getByRole('button', { name: 'Receber avisos' }).click()
  // The phone may take long to say under which name it gets them.
  await expect(offer).toBeHidden()
  await phone.happen('PushNotifications.registration', { value: 'telefone-1' })
  expect((await told).postData()).toContain('telefone-1')
  const toldAgain = page.waitForRequest(/RegistrarAvisos/)
  await phone.happen('PushNotifications.registration', { value: 'telefone-2' })
  expect((await toldAgain).postData()).toContain('telefone-2')

  const gone: string[] = []
  page.on('console', message => gone.push(message.text()))
  const opens = overApp(context)
  await page.evaluate(() => {
    const { phone } = window as never as { phone: { calls: string[] } }
    addEventListener('pagehide', () => localStorage.setItem('calls', phone.calls.join()))
  })
  await leave(page)
  await opens
  const calls = await page.evaluate(() => localStorage.getItem('calls'))
  expect(calls).toContain('PushNotifications.unregister')
  // Nor does the document that was shown last stay, nor a photo of one.
  expect(calls).toContain('remove aberto')
  expect(calls).toContain('remove Pictures')
})

test('what no viewer of the phone opens can be saved or shared', async ({ page, signInHere }) => {
  const phone = await asPhone(page)
  await page.addInitScript(() => {
    const { Capacitor } = window as never as {
      Capacitor: { nativePromise(service: string, method: string, options: object): Promise<unknown> }
    }
    const usual = Capacitor.nativePromise
    Capacitor.nativePromise = async (service, ...call) => {
      if (service === 'FileViewer') throw new Error('There is no app to open this type of file.')
      return usual(service, ...call)
    }
  })
  await signInHere('Marina', '/mirtal/ContrachequeLista')
  await page.getByRole('button', { name: 'Novembro' }).first().click()
  await page.getByRole('button', { name: /PDF/ }).first().click()
  await expect.poll(phone.calls).toContain('Share.share')
})

test('text is as large as the owner of an iPhone wants it', async ({ page }) => {
  // Only an iPhone knows the font by which it tells.
  await page.route('**/text-size-*.js', route => {
    const script = readFileSync(BUILT + new URL(route.request().url()).pathname, 'utf8')
    const body = script.replace('-apple-system-body', '34px sans-serif')
    return route.fulfill({ body, contentType: TYPES['.js'] })
  })
  await asPhone(page, {}, 'ios')
  await page.goto('/')
  await expect(page.locator('html')).toHaveCSS('font-size', '32px')
})

test("the phone's own buttons are dark where the page reaches under them", async ({ page, context }) => {
  const phone = await asPhone(page)
  await page.goto('/')
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
  expect(await phone.calls()).not.toContain('SystemBars.setStyle')
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setSafeAreaInsetsOverride' as never, { insets: { bottom: 48 } } as never)
  await expect.poll(phone.calls).toContain('SystemBars.setStyle')
})

test('on its side, no notch covers a button', async ({ page, context, signInHere }) => {
  await page.setViewportSize({ width: 844, height: 390 })
  const session = await context.newCDPSession(page)
  const insets = { left: 47, right: 47, bottom: 21 }
  await session.send('Emulation.setSafeAreaInsetsOverride' as never, { insets } as never)
  await asPhone(page, {}, 'ios')
  const covered = () =>
    page.evaluate(() => {
      /** What shows of it: a row that scrolls sideways cuts off its ends. */
      const shown = (element: Element) => {
        let { left, right } = element.getBoundingClientRect()
        for (let around = element.parentElement; around; around = around.parentElement) {
          if (getComputedStyle(around).overflowX === 'visible') continue
          const frame = around.getBoundingClientRect()
          left = Math.max(left, frame.left)
          right = Math.min(right, frame.right)
        }
        return { left, right, name: element.outerHTML.slice(0, 90) }
      }
      return [...document.querySelectorAll('a, button, input, select, summary')]
        .filter(element => element.checkVisibility())
        .map(shown)
        .filter(({ left, right }) => left < right && (left < 47 || right > innerWidth - 47))
        .map(({ name }) => name)
    })
  await page.goto('/')
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
  expect(await covered()).toEqual([])
  for (const [screen, heading] of [
    ['Home', 'Marina'],
    ['FeriasServidor', 'Férias'],
    ['ContrachequeLista', 'Contracheque'],
  ] as const) {
    await signInHere('Marina', `/mirtal/${screen}`)
    await expect(page.getByRole('heading', { name: heading }).first()).toBeVisible()
    await expect.poll(covered, screen).toEqual([])
  }
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  // It slides in.
  const search = page.getByRole('dialog').getByLabel('Buscar serviço')
  await expect.poll(async () => (await search.boundingBox())!.x).toBeGreaterThanOrEqual(47)
})

test('the phone projects name the plugins that the app has', () => {
  const files = [
    'android/capacitor.settings.gradle',
    'android/app/capacitor.build.gradle',
    'ios/App/CapApp-SPM/Package.swift',
  ]
  const kept = () => files.map(file => readFileSync(file, 'utf8'))
  const before = kept()
  run('npx', ['cap', 'sync'], { CAPACITOR_TELEMETRY: '0' })
  expect(kept()).toEqual(before)
  expect(existsSync('android/app/src/main/assets/public/index.html')).toBe(true)
  expect(globSync('android/**/*.gz')).toEqual([])
})
