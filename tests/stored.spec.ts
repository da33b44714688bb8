import type { Page } from '@playwright/test'
import { expect, test } from './modules.ts'

const MAP = 'MAP 1234567 · Analista de Políticas Públicas'
const UFP = 'UFP 2098341 · Professora do Magistério Superior'
const choose = (page: Page, link: string) =>
  page.getByLabel('Trocar de vínculo').selectOption({ label: link })
const SLOW = 'VinculoDadosFuncionais/DataActionCarregar'

test('each link shows its own data, however late replies come, and keeps them without a network', async ({
  page,
  context,
  server,
  show,
}) => {
  const shown = page.locator('output')

  await server.trouble(SLOW, { mode: 'wait', ms: 1500, times: 1 })
  await show('/tests/samples/StoredData.vue', {})
  await choose(page, UFP)
  await expect(shown).toHaveText('CPG-EST')
  await choose(page, MAP)
  await expect(shown).toHaveText('CGGP')

  // The reply for one link arrives while the stored copy of the other shows.
  await server.trouble(SLOW, { mode: 'wait', ms: 1500, times: 1 })
  const late = page.waitForResponse(response => response.url().includes(SLOW))
  await page.getByRole('button', { name: 'Atualizar' }).click()
  await choose(page, UFP)
  await expect(shown).toHaveText('CPG-EST')
  await late
  await expect(shown).toHaveText('CPG-EST')

  await context.setOffline(true)
  await choose(page, MAP)
  await expect(shown).toHaveText('CGGP')
  await choose(page, UFP)
  await expect(shown).toHaveText('CPG-EST')
})

test('without a copy and a network a screen says so, and loads by itself when the network is back', async ({
  page,
  context,
  show,
}) => {
  await show('/tests/samples/StoredData.vue', {})
  await expect(page.getByText('CGGP', { exact: true })).toBeVisible()
  await expect(page.getByLabel('Trocar de vínculo')).toBeVisible()
  await context.setOffline(true)
  await choose(page, UFP)
  await expect(page.getByRole('alert')).toContainText('Seu dispositivo está sem conexão de internet')
  await expect(page.getByText('CGGP', { exact: true })).toBeHidden()
  await context.setOffline(false)
  await expect(page.getByText('CPG-EST')).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
})
