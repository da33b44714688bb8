import type { Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'

const rows = (page: Page) => page.getByRole('link', { name: /Nº \d+/ })
const waiting = (page: Page, count: number) =>
  page.getByRole('link', { name: new RegExp(`^${count} solicitaç.* aguarda`) })

test('the list is searched, keeps what it found until the next search, and counts what waits', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await expect(rows(page)).toHaveCount(8)
  await accessible(page)
  await page.getByText('Pesquisar').first().click()
  await page.getByLabel('Situação').selectOption('Em Rascunho (1)')
  const search = page.getByRole('button', { name: 'Pesquisar' })
  await search.click()
  await expect(rows(page)).toHaveCount(1)
  await page.getByRole('button', { name: 'Limpar' }).click()
  await expect(page.getByLabel('Situação')).toHaveValue('')
  await expect(rows(page)).toHaveCount(1)

  // The retry after a failure starts from a clean search.
  await page.getByLabel('Número').fill('999')
  await server.trouble('SolicitacoesConsulta/DataActionCarregar', {
    mode: 'refuse',
    text: 'Sem serviço.',
    times: 1,
  })
  await search.click()
  await expect(page.getByText('Sem serviço.')).toBeVisible()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(rows(page)).toHaveCount(8)
  await expect(page.getByLabel('Número')).toHaveValue('')

  await expect(waiting(page, 3)).toBeVisible()
  await page.getByRole('link', { name: /Em Rascunho/ }).click()
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(rows(page)).toHaveCount(7)
  await expect(waiting(page, 2)).toBeVisible()
  await server.post('/local/reset')
})

test('a dispatch shows its text and link, runs nothing, and its request is corrected', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Devolvido/ }).click()
  await expect(page.getByText('O comprovante está sem assinatura.')).toBeVisible()
  await expect(page).toHaveTitle(/^Solicitação/)
  await expect(page.locator('main script, main img')).toHaveCount(0)
  await accessible(page)
  const outside = page.waitForEvent('popup')
  await page.getByRole('link', { name: 'modelo do comprovante' }).click()
  await (await outside).close()
  await expect(page).toHaveURL(/SolicitacaoDetalhe/)
  // Nobody meets the way out before the way on.
  await expect(page.locator('main .button').last()).toHaveText('Desistir')
  await expect(page.getByRole('button', { name: /^Comprovante de doação.*\.pdf/ })).toBeVisible()
  await page.getByRole('link', { name: 'Corrigir' }).click()
  await expect(page.getByLabel('Motivo do afastamento')).toHaveValue('QXLIDOASAN')
  await expect(page.getByLabel('Primeiro dia')).not.toHaveValue('')
  await expect(page.getByText('Falta a assinatura no comprovante.')).toBeVisible()
})

test('a prepared request opens in its wizard', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Aguardando Preenchimento/ }).click()
  await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
  await expect(page.getByLabel('Data fim')).not.toHaveValue('')
})

test('who learns of a decision may rate the service, and then the app', async ({ page, signIn }) => {
  await signIn('Rafael', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Declaração/ }).click()
  await page.getByRole('button', { name: 'Dar ciência' }).click()
  const popup = page.getByRole('dialog')
  await expect(popup.getByRole('button', { name: 'Enviar avaliação' })).toBeDisabled()
  await popup.getByRole('button', { name: '4, Bom' }).click()
  await accessible(page)
  await popup.getByRole('button', { name: 'Enviar avaliação' }).click()
  await popup.getByRole('button', { name: '1, Muito ruim' }).click({ force: true })
  await popup.getByRole('button', { name: 'Confirmar nota 4' }).click()
  await expect(popup).toContainText('Sua avaliação foi enviada')
  await popup.getByRole('button', { name: 'Fechar' }).last().click()
  await expect(popup).toContainText('Você está gostando do aplicativo?')
  await popup.getByRole('button', { name: 'Sim' }).click()
  await expect(popup.getByRole('link', { name: 'Avaliar' })).toHaveAttribute('target', '_blank')
  await popup.getByRole('button', { name: 'Lembrar mais tarde' }).click()
  await expect(popup).toBeHidden()
  await expect(page.getByRole('button', { name: 'Dar ciência' })).toBeHidden()
})

test('services that can be requested are found by a word', async ({ page, signIn }) => {
  await signIn('Beatriz', '/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('heading', { name: 'Nenhuma solicitação' })).toBeVisible()
  await page.getByRole('link', { name: 'Fazer nova solicitação' }).click()
  await page.getByLabel('O que você precisa?').fill('doacao')
  await accessible(page)
  await page.getByRole('button', { name: /Doação de sangue/ }).click()
  await expect(page.getByLabel('Motivo do afastamento')).toHaveValue('QXLIDOASAN')
  await expect(page.getByLabel('Primeiro dia')).toBeVisible()
})
