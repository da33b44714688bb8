import type { Page } from '@playwright/test'
import { patient } from './app.ts'
import { accessible, expect, test } from './modules.ts'
import { asPhone } from './phone.ts'

async function arriveAs(page: Page, put: (html: string) => Promise<void>, cpf: string) {
  await put('<div id="app"></div>')
  await page.evaluate(async cpf => (await import('/tests/openings.page.ts' as string)).arrive(cpf), cpf)
  await page.getByRole('button', { name: 'Termos' }).click()
}

test.beforeEach(({ page, server }) => patient(page, server))

test('what must be opens first, then one window for each start, whatever fails on the way', async ({
  page,
  put,
}) => {
  const buttons = page.getByRole('button')
  const arrive = () => arriveAs(page, put, '31415926590')
  await arrive()
  await expect(buttons).toHaveText(['Parabéns', 'Depois'])
  await page.getByRole('button', { name: 'Depois' }).click()
  await expect(buttons).toHaveCount(0)
  // Whoever is here for the first time meets only what welcomes them.
  await arrive()
  await page.getByRole('button', { name: 'Pesquisa' }).click()
  await expect(buttons).toHaveCount(0)
  // What was put off lets the others go first, and what was closed stays so.
  await arrive()
  await page.getByRole('button', { name: 'Vacina' }).click()
  await expect(buttons).toHaveCount(0)
  await arrive()
  await expect(buttons).toHaveText(['Parabéns', 'Depois'])

  // Whoever has begun by then is left alone.
  await arrive()
  await page.mouse.click(5, 500)
  await page.waitForTimeout(1500)
  await expect(buttons).toHaveCount(0)
})

test('somebody else on the same device has their own to see, and takes nothing back', async ({
  page,
  put,
}) => {
  const seen = page.getByRole('button', { name: 'Parabéns' })
  const arrive = () => arriveAs(page, put, '31415926590')
  await arrive()
  await seen.click()
  await arriveAs(page, put, '27182818205')
  await seen.click()
  for (const next of ['Pesquisa', 'Vacina']) {
    await arrive()
    await page.getByRole('button', { name: next }).click()
    await expect(seen).toBeHidden()
  }
})

test('whoever is new to a device meets their home, and what waits for them at the next start', async ({
  page,
}) => {
  await page.goto('/')
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: 'Paulo' }).click()
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  await page.waitForTimeout(2500)
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await page.reload()
  await expect(page).toHaveURL('/mirtal/ConvocacaoExamePeriodico')
})

test('a phone that knows its owner offers, once, to let them in by finger or face', async ({
  page,
  server,
  signIn,
}) => {
  const phone = await asPhone(page, { 'BiometricAuthNative.checkBiometry': { isAvailable: true } })
  await signIn('Letícia')
  const offer = page.getByRole('dialog', { name: 'Entrar com biometria?' })
  await expect(offer).toBeVisible()
  await accessible(page)
  const accept = offer.getByRole('button', { name: 'Ativar' })
  await server.trouble('ActionHabilitarBiometria', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await accept.click()
  await expect(page.getByText('Sem serviço')).toBeAttached()
  await expect(offer).toBeVisible()
  await accept.click()
  await expect(offer).toBeHidden()

  // The next start has the next thing.
  await page.reload()
  await page.getByRole('button', { name: 'Não participar' }).click()
  await expect(offer).toBeHidden()

  await page.getByRole('button', { name: 'Menu' }).click()
  const leaves = page.context().waitForEvent('page')
  await page.getByRole('button', { name: 'Sair' }).click()
  // The identity platform lets them go over the app, which then begins anew.
  const over = await leaves
  await Promise.all([page.waitForEvent('load'), over.waitForEvent('close')])
  const enter = page.getByRole('button', { name: 'Entrar como Letícia' })
  await expect(enter).toBeVisible()
  // Until the phone has recognised its owner, the secret stays where it is.
  const read = 'read phone.mirtal.biometria'
  expect(await phone.calls()).not.toContain(read)
  await enter.click()
  await expect(page.getByRole('heading', { name: 'Letícia' })).toBeVisible()
  const calls = await phone.calls()
  expect(calls.indexOf(read)).toBeGreaterThan(calls.indexOf('BiometricAuthNative.internalAuthenticate'))
})
