import { spawn } from 'node:child_process'
import AxeBuilder from '@axe-core/playwright'
import { type Browser, type BrowserContext, test as base, expect, type Page } from '@playwright/test'
import { versionOf } from '../src/runtime/version.ts'
import { ahead, moveClock } from './clock.ts'

export { expect }

interface Trouble {
  mode: 'refuse' | 'fail' | 'wait'
  text?: string
  ms?: number
  times?: number
}
export interface Server {
  url: string
  // biome-ignore lint/suspicious/noExplicitAny: what comes back depends on the path
  post(path: string, body?: object): Promise<any>
  /** The CPF of a sample person, or of somebody around them. */
  cpfOf(name: string): Promise<string>
  /** Makes an operation refuse, fail or wait; without a trouble it answers well again. */
  trouble(operation: string, trouble?: Trouble): Promise<void>
}
interface Journey {
  /** Each journey begins with fresh data. */
  fresh: undefined
  /** Opens an address with a sample person's session, as if they had signed in before. */
  signIn(name: string, path?: string): Promise<void>
}

/** A server with fresh sample data, which ends by `stop`. */
export async function startServer(env: Record<string, string> = {}): Promise<Server & { stop(): void }> {
  const child = spawn('node', ['--import=./tests/clock.ts', 'server/main.ts'], {
    env: { ...process.env, PORT: '0', DATA: ':memory:', ...env },
    stdio: ['ignore', 'pipe', 'inherit'],
  })
  const url = await new Promise<string>((resolve, reject) => {
    child.stdout.on('data', text => resolve(String(text).trim()))
    child.on('exit', code => reject(new Error(`The server ended with ${code}`)))
  })
  const post: Server['post'] = async (path, body = {}) =>
    (await fetch(`${url}${path}`, { method: 'POST', body: JSON.stringify(body) })).json()
  return {
    url,
    post,
    async cpfOf(name) {
      const { taxpayers } = await (await fetch(`${url}/local`)).json()
      return taxpayers.find((person: { name: string }) => person.name.startsWith(name)).cpf
    },
    trouble: (operation, trouble) => post('/local/trouble', { operation, ...trouble }),
    stop: () => void child.kill(),
  }
}

/** Whoever has begun to use a home by the time it is there isn't disturbed by windows. */
const begins = (context: BrowserContext) =>
  context.addInitScript(() =>
    setInterval(() => 'isPatient' in window || dispatchEvent(new Event('wheel')), 200),
  )
/** Has somebody wait for what opens at a home by itself. */
export async function patient(page: Page, server: Server) {
  await page.addInitScript(() => Object.assign(window, { isPatient: true }))
  // The greeting of a special day would come first.
  if (/(03-08|10-28)$/.test(day(0))) await server.post('/local/today', { date: day(1) })
}

/** Leaves in the tab what it holds after a person has signed in who was here before, and nothing else. */
export async function storeSession(page: Page, server: Server, name: string) {
  const { client } = await server.post('/local/session', { name })
  const known = [{ of: versionOf(client.UserCPF).slice(0, 3) }]
  await page.evaluate(
    async ([client, known]) => {
      for (const storage of [localStorage, sessionStorage]) storage.clear()
      await new Promise(resolve => {
        indexedDB.deleteDatabase('mirtal').onsuccess = resolve
      })
      for (const [name, value] of Object.entries(client))
        if (name === 'TokenJWT') sessionStorage.setItem(`mirtal.${name}`, String(value))
        else if (value) localStorage.setItem(`mirtal.${name}`, JSON.stringify(value))
      localStorage.setItem('mirtal.aberturas', JSON.stringify(known))
    },
    [client, known],
  )
}

/** Somebody on a device of their own, or on a second one. */
export async function beside(browser: Browser, server: Server, name: string, path: string) {
  const context = await browser.newContext({ baseURL: server.url, locale: 'pt-BR' })
  await begins(context)
  const page = await context.newPage()
  await page.goto('/error.html')
  await storeSession(page, server, name)
  await page.goto(path)
  return page
}

/** Opens an address in another tab of the same browser, where the person is signed in, too. */
export async function openTab(page: Page, path: string) {
  const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
  const tab = await page.context().newPage()
  await tab.addInitScript(token => sessionStorage.setItem('mirtal.TokenJWT', token!), token)
  await tab.goto(path)
  return tab
}

/** All that the browser keeps. */
export const kept = (page: Page) =>
  page.evaluate(async () => {
    const { promise, resolve } = Promise.withResolvers<IDBDatabase>()
    const opening = indexedDB.open('mirtal')
    opening.onsuccess = () => resolve(opening.result)
    const stores = ['person', 'device']
    const reading = (await promise).transaction(stores)
    const rows = stores.map(store => reading.objectStore(store).getAll())
    await new Promise(resolve => {
      reading.oncomplete = resolve
    })
    return JSON.stringify([
      rows.map(({ result }) => result),
      Object.entries(localStorage),
      Object.entries(sessionStorage),
    ])
  })

/** What becomes of the device's database: a full device takes nothing more, and some browsers have none. */
export const withoutCopies = {
  'a full device': () => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('Full', 'QuotaExceededError')
    }
  },
  'no database': () => {
    indexedDB.open = () => {
      throw new DOMException('None', 'InvalidStateError')
    }
  },
}

/** The date so many days from today, as date fields and the server take it. */
export function day(days: number) {
  const date = new Date()
  date.setDate(date.getDate() + days)
  return date.toLocaleDateString('sv')
}
/** A date as people read it. */
export const said = (date: string) => date.split('-').reverse().join('/')

/** Each worker has a server of its own. */
export const test = base.extend<Journey, { server: Server }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the pattern
    async ({}, use) => {
      const server = await startServer()
      await use(server)
      server.stop()
    },
    { scope: 'worker' },
  ],
  /** Every device has the time of the journeys. */
  browser: [
    async ({ browser }, use) => {
      const open = browser.newContext.bind(browser)
      browser.newContext = async options => {
        const context = await open(options)
        await context.addInitScript(moveClock, ahead)
        return context
      }
      await use(browser)
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server.url),
  context: async ({ context }, use) => {
    await begins(context)
    await use(context)
  },
  fresh: [
    async ({ server }, use) => {
      await server.post('/local/reset')
      await use(undefined)
    },
    { auto: true },
  ],

  signIn: async ({ page, server }, use) => {
    await use(async (name, path = '/') => {
      await page.goto('/error.html')
      await storeSession(page, server, name)
      await page.goto(path)
    })
  },
})

/** Begins a journey of what the app can do without: the real server has nothing for it. */
export const comfort = () => test.skip(Boolean(process.env.REAL), 'Only the local server has it')

/** A text is the button's whole name, a pattern some of it. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).click()

/** The next call of an operation reaches the server, whose answer gets lost. */
export const loseAnswer = (page: Page, operation: string) =>
  page.route(
    `**/*Action${operation}`,
    async route => {
      await route.fetch()
      await route.abort()
    },
    { times: 1 },
  )

/** Some loads bring good data beside a flag that was left at no. */
export const leaveFlagAtNo = (page: Page, load: string) =>
  page.route(`**/DataAction${load}`, async route => {
    const response = await route.fetch()
    const { outputs } = await response.json()
    await route.fulfill({ response, json: { outputs: { ...outputs, Sucesso: false, sucesso: false } } })
  })

/** The button that leads a wizard on. */
export const next = (page: Page) => page.getByRole('button', { name: 'Avançar' })
/** Sends a request from the last step of its wizard. */
export async function send(page: Page, confirm = 'Enviar') {
  await press(page, 'Enviar')
  await page.getByRole('alertdialog').getByRole('button', { name: confirm }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
}

export const pdf = { name: 'documento.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.7') }
/** Attaches a file at a wizard's place for this document. */
export async function attach(page: Page, document: string, file = pdf) {
  await page.getByRole('button', { name: `Anexar ${document}` }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(file)
}

/** The screen as it stands breaks no rule of accessibility that a machine can check. */
export async function accessible(page: Page) {
  const rules = ['wcag2a', 'wcag2aa', 'wcag21aa', 'wcag22aa']
  // What the bars half cover would count as too small to hit, and what is fading in as too faint.
  const content =
    '.top, .bottom { position: static !important } * { animation: none !important; transition: none !important }'
  const still = await page.addStyleTag({ content })
  const { violations } = await new AxeBuilder({ page }).withTags(rules).analyze()
  await still.evaluate((style: HTMLStyleElement) => style.remove())
  expect(violations.map(({ id, nodes }) => `${id}: ${nodes.map(node => node.html).join(' ')}`)).toEqual([])
}
