import { statSync } from 'node:fs'
import { chromium, type Locator } from '@playwright/test'
import { browser as executable } from '../playwright.config.ts'
import { startServer, storeSession } from './app.ts'
import { ahead, moveClock } from './clock.ts'
import { buildWithCopies } from './copies.ts'

/** What people load, and how long they wait on a slow phone, once the app has twenty further areas. */
const { dist, remove } = buildWithCopies('absence', 20)
const server = await startServer({ DIST: dist })
const { url } = server
process.on('exit', () => {
  server.stop()
  remove()
})
const browser = await chromium.launch({ executablePath: executable })
const context = await browser.newContext({
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  serviceWorkers: 'block',
})
await context.addInitScript(moveClock, ahead)
const page = await context.newPage()
const slow = await context.newCDPSession(page)
await slow.send('Emulation.setCPUThrottlingRate', { rate: 4 })

const loaded = new Set<string>()
page.on('request', request => loaded.add(new URL(request.url()).pathname))
const kilobytes = (paths: Iterable<string>) =>
  [...paths]
    .filter(path => /^\/assets\/.*\.(js|css)$/.test(path))
    .reduce((sum, path) => sum + statSync(`${dist}${path}.br`).size, 0) / 1024
const report = (what: string, value: number, unit: string, most: number) => {
  const isWithin = value <= most
  if (!isWithin) process.exitCode = 1
  console.log(
    `${isWithin ? '✓' : '✗'} ${what}: ${value.toFixed(unit === 'KB' ? 1 : 0)} ${unit} (at most ${most})`,
  )
}

const firstLoad = async (what: string, path: string, ready: string) => {
  const start = performance.now()
  await page.goto(url + path)
  await page.locator(ready).first().waitFor()
  const time = performance.now() - start
  // What is asked for once the screen shows holds nobody up.
  const needed = await page.evaluate(() => {
    const [shown] = performance.getEntriesByName('first-contentful-paint')
    const files = performance.getEntriesByType('resource').filter(file => file.startTime < shown!.startTime)
    return files.map(file => new URL(file.name).pathname)
  })
  report(`${what}, JavaScript and CSS`, kilobytes(needed), 'KB', 64)
  report(`${what}, until it can be used`, time, 'ms', 1000)
}

await firstLoad('Sign-in', '/mirtal/Login', 'main button')
await storeSession(page, server, 'Marina')
await firstLoad('Home', '/mirtal/Home', 'main h2')

const vacation = page.getByRole('link', { name: 'Férias' })
await vacation.waitFor()
await page.waitForTimeout(1000)
loaded.clear()
await vacation.click()
await page.getByRole('heading', { name: 'Férias' }).waitFor()
await page.waitForTimeout(1000)
report('"Férias" after it, JavaScript and CSS', kilobytes(loaded), 'KB', 26)

/** Whoever opens one from a message or a link has only the home so far, with what comes after it. */
loaded.clear()
await page.goto(`${url}/mirtal/Home`)
await vacation.waitFor()
await page.waitForTimeout(2000)
const known = new Set(loaded)
await page.goto(`${url}/mirtal/Mensagens`)
await page.locator('main .row').first().click()
await page.waitForURL(/MensagemDetalhe/)
for (const [what, address, most] of [
  // Eleven of them keep its text harmless.
  ['A message', page.url(), 18],
  ['"Afastamentos"', `${url}/mirtal/ConsultaAfastamentos`, 10],
  ["A wizard's first step", `${url}/mirtal/InformarAfastamentoP1`, 10],
  // With what it says of each kind of request that this person has.
  ['"Solicitações"', `${url}/mirtal/SolicitacoesConsulta`, 14],
] as const) {
  loaded.clear()
  await page.goto(address)
  await page.locator('main .card:not(.loading)').first().waitFor()
  await page.waitForTimeout(2000)
  report(
    `${what} after the home, JavaScript and CSS`,
    kilobytes([...loaded].filter(path => !known.has(path))),
    'KB',
    most,
  )
}

/** What the device has shows without waiting for the server. */
async function fromTheTap(what: string, control: Locator, ready: string, comeBack: () => Promise<unknown>) {
  const times: number[] = []
  for (let time = 0; time < 6; time++) {
    await control.waitFor()
    await page.waitForTimeout(1000)
    times.push(
      await control.evaluate(async (control, ready) => {
        const start = performance.now()
        ;(control as HTMLElement).click()
        while (!document.querySelector(ready)) await new Promise(requestAnimationFrame)
        return performance.now() - start
      }, ready),
    )
    await page.waitForTimeout(1000)
    // Who has seen a few is asked how they like it.
    await page.keyboard.press('Escape')
    await comeBack()
  }
  report(`${what}, from the tap`, times.slice(1).sort((a, b) => a - b)[2]!, 'ms', 100)
}
await page.goto(`${url}/mirtal/ContrachequeLista`)
const month = page.getByRole('button', { name: 'Dezembro' }).first()
await fromTheTap('A stored payslip', month, 'details dl', () => page.goBack())
await page.goto(`${url}/mirtal/Home`)
await vacation.click()
const back = page.getByRole('button', { name: 'Voltar' })
await fromTheTap('Back to the home', back, 'main .hero', () => vacation.click())

await browser.close()
process.exit()
