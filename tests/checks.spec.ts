/*
 * Runs the app's checks inside a real page, for sample people whom the server signs in. The
 * session's variables are copied into the page's own `client` module, which the check then works
 * with. What comes back is a plain value: the answer, `done`, or the name of the error thrown, so
 * one table can compare them all.
 */
import type { Page } from '@playwright/test'
import type { Server } from './app.ts'
import { expect, test } from './modules.ts'

/** What a check answers for a sample person, or the name of the fault with which it ends. */
async function ask(page: Page, server: Server, name: string, file: string, check: string) {
  const { client } = await server.post('/local/session', { name })
  return page.evaluate(
    async ([variables, file, check]) => {
      const { client } = await import('/src/app/client.ts' as string)
      Object.assign(client, variables)
      const module = await import(`/src/app/checks/${file}.ts`)
      // Only some modules have this step, and it has to end before the check starts.
      await module.siteProperties?.()
      try {
        return (await module[check]()) ?? 'done'
      } catch (fault) {
        return (fault as Error).name
      }
    },
    [client, file, check] as const,
  )
}

test('a court order ends the commitment of whom it names, and loans are closed to interns', async ({
  page,
  put,
  server,
}) => {
  for (const [name, file, check, answer] of [
    ['Sérgio', 'site', 'ImpedimentoJudicial', 'mirtal.OrdemJudicial'],
    ['Marina', 'site', 'ImpedimentoJudicial', 'done'],
    ['Marina', 'site', 'Bloqueio_Consignacao', 'done'],
    ['Rafael', 'site', 'Bloqueio_Consignacao', 'ServerFault'],
  ] as const) {
    await put('')
    // The people share one page, so what the session storage kept for one would reach the check of
    // the next.
    await page.evaluate(() => sessionStorage.clear())
    expect(await ask(page, server, name, file, check), `${check} ${name}`).toBe(answer)
  }
})

test('a link that takes part in the attendance pilot still does without a network', async ({
  page,
  context,
  put,
  server,
}) => {
  await put('')
  expect(await ask(page, server, 'Marina', 'checks', 'VerificaPilotoFrequencia')).toBe(true)
  await context.setOffline(true)
  // `ask` has already loaded this module in the same page, so the import needs no network. A
  // reload in between would break that.
  expect(
    await page.evaluate(async () =>
      (await import('/src/app/checks/checks.ts' as string)).VerificaPilotoFrequencia(),
    ),
  ).toBe(true)
})
