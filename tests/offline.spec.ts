import { cpSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { basename, join } from 'node:path'
import type { Page } from '@playwright/test'
import { accessible, expect, startServer, test } from './app.ts'

test.use({ serviceWorkers: 'allow' })
const kept = () => navigator.serviceWorker.ready.then(worker => worker.active?.state === 'activated')
const isNew = (page: Page) => page.locator('meta[name=novo]').count()

/** The built app, in which a journey makes another version. */
function copyOfApp() {
  const dist = mkdtempSync(join(tmpdir(), 'dist-'))
  // What is edited must not come from its compressed copy.
  cpSync('dist', dist, { recursive: true, filter: file => !/\.(br|gz)$/.test(file) })
  const edit = (file: string, from: string, to: string) =>
    writeFileSync(join(dist, file), readFileSync(join(dist, file), 'utf8').replace(from, to))
  return { dist, edit }
}

test('after one visit the app opens without a network, and a new version takes its place at the next screen', async ({
  page,
  context,
}) => {
  const { dist, edit } = copyOfApp()
  const fileOf = (name: RegExp) => `assets/${readdirSync(join(dist, 'assets')).find(file => name.test(file))}`
  const worker = 'pwaServiceWorker.js'
  // Large files, of which the person uses one.
  for (const name of ['usado', 'outro']) writeFileSync(join(dist, `assets/${name}.js`), 'export default 1')
  edit(worker, 'LARGE = [', 'LARGE = ["/assets/usado.js","/assets/outro.js",')
  const server = await startServer({ DIST: dist })
  try {
    // One file fails at first, as some always do on a bad network.
    const late = join(dist, fileOf(/^pacote-.*-1\.json$/))
    renameSync(late, `${late}.late`)
    const failure = context.waitForEvent('response', reply => reply.url().endsWith(basename(late)))
    await page.goto(`${server.url}/mirtal/NaoExiste`)
    expect((await failure).status()).toBe(404)
    renameSync(`${late}.late`, late)
    await expect.poll(() => page.evaluate(kept)).toBe(true)

    const load = (name: string) =>
      page.evaluate(
        file =>
          import(file).then(
            () => true,
            () => false,
          ),
        `/assets/${name}.js`,
      )
    await page.reload()
    expect(await load('usado')).toBe(true)
    // The browser's own copies are no promise.
    await (await context.newCDPSession(page)).send('Network.clearBrowserCache')

    await context.setOffline(true)
    await page.reload()
    expect([await load('usado'), await load('outro')]).toEqual([true, false])
    const logo = () =>
      fetch('/mirtal/img/AppLogo.svg').then(
        ({ ok }) => ok,
        () => false,
      )
    expect(await page.evaluate(logo)).toBe(true)
    await page.goto(`${server.url}/mirtal/Manutencao`)
    await expect(page.getByRole('heading', { name: 'Estamos em manutenção' })).toBeVisible()
    await context.setOffline(false)

    // The new version has no such file any more.
    const gone = `/${fileOf(/AtualizarApp.*\.js$/)}`
    rmSync(join(dist, gone))
    edit('index.html', '<title>', '<meta name="novo"><title>')
    for (const pack of readdirSync(join(dist, 'assets')).filter(file => /^pacote-/.test(file))) {
      edit(`assets/${pack}`, `"${gone}":`, '"/assets/outra.js":')
      renameSync(join(dist, 'assets', pack), join(dist, 'assets', pack.replace('pacote-', 'pacote-novo-')))
      edit(worker, pack, pack.replace('pacote-', 'pacote-novo-'))
    }
    edit(worker, "VERSION = '", "VERSION = 'novo-")
    await page.evaluate(async () => {
      const changed = new Promise(resolve =>
        navigator.serviceWorker.addEventListener('controllerchange', resolve),
      )
      await (await navigator.serviceWorker.ready).update()
      await changed
    })

    // Whoever is in the middle of something goes on with what they have.
    expect(await isNew(page)).toBe(0)
    expect(await page.evaluate(file => import(file).then(() => 'there'), gone)).toBe('there')
    await page.getByRole('button', { name: 'Ir para o início' }).click()
    await expect(page).toHaveURL(/Login/)
    await expect.poll(() => isNew(page)).toBe(1)
    await page.goBack()
    await expect(page.getByRole('heading', { name: 'Tela não encontrada.' })).toBeVisible()
  } finally {
    server.stop()
  }
})

test('a newer version opens as soon as the network brings it, and the one before stays until it is whole', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('Marina')
  await expect.poll(() => page.evaluate(kept)).toBe(true)
  await page.route('**/FeriasServidor/DataActionCarregar', route =>
    route.fulfill({ status: 409, json: { name: 'IncompatibleProducer', message: '' } }),
  )
  let body = ''
  await context.route(
    url => ['/', '/mirtal/FeriasServidor'].includes(url.pathname),
    route => (body ? route.fulfill({ contentType: 'text/html', body }) : route.abort()),
  )
  await page.goto('/mirtal/FeriasServidor')
  await expect(page.getByText('O Mirtal tem uma versão nova.')).toBeVisible()
  body = '<title>Outra</title><script src="/assets/start-outra.js"></script>'
  await page.reload()
  await expect(page).toHaveTitle('Outra')
  await page.reload()
  await expect(page).toHaveTitle('Outra')
  body = ''
  await page.reload()
  await expect(page).toHaveTitle(/Mirtal/)
})

test('what has come of a change is read before a newer version opens', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  await page.getByText('Avenida das Araucárias').click()
  await page.getByLabel('Número').fill('77')
  const isOld = () => page.evaluate(() => 'isOld' in window)
  await page.evaluate(() => {
    Object.assign(window, { isOld: true })
    // The first worker replaces nothing.
    for (const _ of 'ab') navigator.serviceWorker.dispatchEvent(new Event('controllerchange'))
  })
  await page.getByRole('button', { name: 'Salvar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Salvar' }).click()
  await expect(page).toHaveURL('/mirtal/MeusDadosPessoais')
  await expect(page.getByText('Endereço atualizado.')).toBeVisible()
  expect(await isOld()).toBe(true)
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page).toHaveURL('/mirtal/Home')
  await expect.poll(isOld).toBe(false)
})

test('a first file that a bad network loses is asked for again', async ({ page }) => {
  for (const [file, times] of [
    ['start-*.js', 2],
    ['start-*.css', 1],
    ['rolldown-*.js', 1],
  ] as const) {
    await page.route(`**/assets/${file}`, route => route.abort('connectionreset'), { times })
    await page.goto('/mirtal/Login')
    await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
    await expect(page.getByRole('main')).toHaveCSS('display', 'grid')
  }
})

test('a device that is nearly full keeps no copy, nor a part of one', async ({ page, server }) => {
  const device = await page.context().newCDPSession(page)
  await device.send('Storage.overrideQuotaForOrigin', { origin: server.url, quotaSize: 6_000_000 })
  await page.goto('/mirtal/Login')
  await expect.poll(() => page.evaluate(kept)).toBe(true)
  expect(await page.evaluate(() => caches.keys())).toEqual([])
  await page.reload()
  await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
})

test('on a nearly full device a new version takes the place of the one before, and opens offline', async ({
  page,
  context,
}) => {
  const { dist, edit } = copyOfApp()
  const server = await startServer({ DIST: dist })
  try {
    await page.goto(`${server.url}/mirtal/Login`)
    await expect.poll(() => page.evaluate(kept)).toBe(true)
    const { usage } = await page.evaluate(() => navigator.storage.estimate())
    const device = await context.newCDPSession(page)
    await device.send('Storage.overrideQuotaForOrigin', { origin: server.url, quotaSize: usage! + 5_500_000 })
    edit('index.html', '<title>', '<meta name="novo"><title>')
    edit('pwaServiceWorker.js', "VERSION = '", "VERSION = 'novo-")
    await page.evaluate(async () => {
      const changed = new Promise(resolve =>
        navigator.serviceWorker.addEventListener('controllerchange', resolve),
      )
      await (await navigator.serviceWorker.ready).update()
      await changed
    })
    await context.setOffline(true)
    await page.reload()
    await expect(page.getByRole('button', { name: 'Entrar com pravex' })).toBeVisible()
    expect(await isNew(page)).toBe(1)
  } finally {
    server.stop()
  }
})

test('whoever waits for a network that never answers is told, and can try again', async ({
  page,
  server,
  signIn,
}) => {
  await page.clock.install()
  await server.trouble('Mensagens/DataActionCarregar', { mode: 'wait', ms: 50_000, times: 1 })
  await signIn('Marina', '/mirtal/Mensagens')
  await expect(page.getByText('Carregando')).toBeAttached()
  await page.clock.runFor(11_000)
  await expect(page.getByText('Está demorando.')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByText('Informe de rendimentos: confira')).toBeVisible()
  await expect(page.getByText('Está demorando.')).toBeHidden()
})
