import { once } from 'node:events'
import { createServer, type ServerResponse } from 'node:http'
import type { AddressInfo } from 'node:net'
import type { Page } from '@playwright/test'
import { expect, test } from './modules.ts'

type Steps = typeof import('./server-calls.page.ts')
const run = <K extends keyof Steps>(page: Page, step: K, ...inputs: Parameters<Steps[K]>) =>
  page.evaluate(
    async ([step, inputs]) => (await import('/tests/server-calls.page.ts' as string))[step](...inputs),
    [step, inputs] as const,
  )

const FIELDS = JSON.stringify([{ fieldName: 'cep', message: 'não existe' }])
/** The server's replies, by the year that was asked for. Some leave it to the text to tell whether they refuse. */
const replies: Record<string, { status?: number; wait?: number; json?: object; body?: string }> = {
  2025: { wait: 400, json: { outputs: { Nome: '2025', Sucesso: true } } },
  2026: { json: { outputs: { Nome: '2026' } } },
  falha: { status: 500, json: { name: 'ServerFault', message: 'Sem serviço' } },
  recusa: { json: { outputs: { Sucesso: false, MensagemErro: 'Não pode' } } },
  linhas: {
    json: {
      outputs: {
        MensagemErro: 'TRATARERROMIRTAL\r\nErro\r\nT-9\r\nO prazo acabou.\r\nproducao\r\nFalse',
      },
    },
  },
  campos: { json: { outputs: { MensagemErro: FIELDS } } },
  portal: { body: '<title>Wi-Fi</title>' },
  intermediario: { status: 502, json: {} },
}
test.beforeEach(async ({ page, put }) => {
  await put('')
  await page.route('**/screenservices/**', async route => {
    const { wait = 0, ...reply } = replies[route.request().postDataJSON().inputs.Ano]!
    await new Promise(resolve => setTimeout(resolve, wait))
    await route.fulfill(reply).catch(() => {})
  })
})

test('a slow reply never replaces the newer one, and whoever waited for it goes on', async ({ page }) => {
  expect(await run(page, 'chooseAnotherYearWhileOneLoads')).toEqual({ shown: '2026', after: ['2026'] })
})

test('a load that failed or was refused keeps what was there and says why', async ({ page }) => {
  expect(await run(page, 'loadThrice', ['2026', 'falha', 'recusa', 'linhas'])).toEqual([
    ['done', '2026', '', ''],
    ['failed', '2026', 'Sem serviço', 'Sem serviço'],
    ['failed', '2026', 'Não pode', 'Não pode'],
    ['failed', '2026', 'O prazo acabou.', 'O prazo acabou.'],
  ])
})

test('only the server itself can lack what the app does without', async ({ page }) => {
  const unanswered = 'Não foi possível falar com o serviço. Tente novamente em instantes.'
  expect(await run(page, 'askForExtra', 'falha')).toBe('sem ele')
  expect(await run(page, 'askForExtra', 'portal')).toBe(unanswered)
  expect(await run(page, 'askForExtra', 'intermediario')).toBe(unanswered)
})

test('a reply is waited for as long as more of it comes', async ({ page }) => {
  const server = createServer().listen(0)
  const { port } = server.address() as AddressInfo
  await page.context().grantPermissions(['local-network-access'])
  await page.route('**/screenservices/**', route => route.continue({ url: `http://localhost:${port}/` }))
  await page.clock.install()
  const [late, whole] = ['O serviço não respondeu a tempo.', 'Inteiro']
  for (const [seconds, outcome] of [
    [50, whole],
    [70, late],
  ] as const) {
    const told = run(page, 'askSlowly')
    const [, reply]: [unknown, ServerResponse] = (await once(server, 'request')) as never
    reply.setHeader('content-type', 'application/json')
    reply.write('{"outputs":')
    for (const piece of ['{"Nome":', '"Inteiro"}']) {
      // What has come by now is there before the time goes on.
      await page.waitForTimeout(300)
      await page.clock.runFor(seconds * 1000)
      reply.write(piece)
    }
    reply.end('}')
    expect(await told).toBe(outcome)
  }
  server.close()
})

test('a refusal shows at its own place, but never a list of fields as the server wrote it', async ({
  page,
}) => {
  expect(await run(page, 'showRefusal', 'recusa')).toEqual(['Não pode', ''])
  expect(await run(page, 'showRefusal', 'campos')).toEqual(['', FIELDS])
})

test('an action runs once at a time, and its busy flag ends with it, also after a fault', async ({
  page,
}) => {
  expect(await run(page, 'tapTwice')).toEqual([1, true, false, ['rejected', 'rejected']])
})
