import { accessible, expect, test } from './modules.ts'

test('what opens by itself at a home comes one at a time, whatever fails on the way', async ({
  page,
  put,
}) => {
  // The phone recognises its owner at the second try.
  const contentType = 'text/javascript'
  const body = `let tries = 0
    export async function HabilitarBiometriaV2() { if (!tries++) throw new Error('Sem serviço') }`
  await page.route('**/src/app/biometrics.ts', route => route.fulfill({ contentType, body }))
  await put('<div id="app"></div>')
  await page.evaluate(async () => (await import('/tests/openings.page.ts' as string)).arrive())

  await expect(page.getByRole('button')).toHaveText(['Termos'])
  await page.getByRole('button', { name: 'Termos' }).click()
  const offer = page.getByRole('dialog', { name: 'Entrar com biometria?' })
  const accept = offer.getByRole('button', { name: 'Ativar' })
  await expect(offer).toBeVisible()
  await accessible(page)
  await accept.click()
  await expect(accept).toBeEnabled()
  await expect(offer).toBeVisible()
  await accept.click()
  await expect(offer).toBeHidden()
  await page.getByRole('button', { name: 'Parabéns' }).click()
  await expect(page.getByRole('button')).toHaveCount(0)
})
