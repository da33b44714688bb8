import type { Locator, Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'

const rows = (page: Page) => page.getByRole('link', { name: /Nº \d+/ })
/** One of the samples, whatever others the person has. */
const row = (page: Page, kind: string, state: string) =>
  rows(page).filter({ hasText: kind }).filter({ hasText: state })
const numberIn = async (text: Locator) => Number(/\d+/.exec(await text.innerText()))

test('the list is searched, keeps what it found until the next search, and counts what waits', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  const draft = row(page, 'Alistamento', 'Em Rascunho')
  await expect(draft).toBeVisible()
  const all = await rows(page).count()
  const waiting = page.getByRole('link', { name: /^Aguardando você/ })
  const waited = await numberIn(waiting)
  await accessible(page)
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  const drafts = page.getByLabel('Situação').getByRole('option', { name: /^Em Rascunho/ })
  await expect(drafts).toBeAttached()
  const found = Number(/\d+/.exec((await drafts.textContent())!))
  await page.getByLabel('Situação').selectOption((await drafts.textContent())!)
  const search = page.getByRole('button', { name: 'Filtrar' })
  await search.click()
  await expect(rows(page)).toHaveCount(found)
  await draft.click()
  await expect(page.getByRole('button', { name: 'Excluir rascunho' })).toBeVisible()
  await page.goBack()
  await expect(draft).toBeVisible()
  await expect(rows(page)).toHaveCount(found)
  await page.getByRole('button', { name: 'Limpar' }).click()
  await expect(page.getByLabel('Situação')).toHaveValue('')
  await expect(rows(page)).toHaveCount(found)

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
  await expect(rows(page)).toHaveCount(all)
  await expect(page.getByLabel('Número')).toHaveValue('')

  await draft.click()
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(rows(page)).toHaveCount(all - 1)
  await expect.poll(() => numberIn(waiting)).toBe(waited - 1)
})

test('an onboarding request is counted and searched like all others', async ({ page, signIn }) => {
  await signIn('Camila', '/mirtal/SolicitacoesConsulta')
  const onboarding = page.getByRole('heading', { name: 'Ingresso no serviço público' })
  await expect(onboarding).toBeVisible()
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await expect(page.getByLabel('Situação').getByRole('option')).toHaveText(['Todas', /\(1\)$/])
  await page.getByLabel('Número').fill('999999')
  await page.getByRole('button', { name: 'Filtrar' }).click()
  await expect(page.getByText('Nada encontrado')).toBeVisible()
  await expect(onboarding).toBeHidden()
})

test('a dispatch shows its text and link, runs nothing, and its request is corrected', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await row(page, 'Doação de sangue', 'Devolvido').click()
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
  await expect(page.getByLabel('Dia da doação')).not.toHaveValue('')
  await expect(page.getByText('Falta a assinatura no comprovante.')).toBeVisible()
})

test('a prepared request opens in its wizard', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await row(page, 'Júri', 'Aguardando Preenchimento').click()
  await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
  await expect(page.getByLabel('Último dia')).not.toHaveValue('')
})

test('who learns of a decision may rate the service, and then the app', async ({ page, signIn }) => {
  await signIn('Rafael', '/mirtal/SolicitacoesConsulta')
  await row(page, 'Declaração de vínculo', 'Deferido').click()
  await page.getByRole('button', { name: 'Confirmar leitura' }).click()
  const popup = page.getByRole('dialog')
  await expect(popup.getByRole('button', { name: 'Enviar avaliação' })).toBeDisabled()
  await popup.getByRole('button', { name: '4, Bom' }).click()
  await accessible(page)
  await popup.getByRole('button', { name: 'Enviar avaliação' }).click()
  // It takes no other note by now.
  await popup.getByRole('button', { name: '1, Muito ruim' }).dispatchEvent('click')
  await popup.getByRole('button', { name: 'Confirmar nota 4' }).click()
  await expect(popup).toContainText('Sua avaliação foi enviada')
  await popup.getByRole('button', { name: 'Fechar' }).last().click()
  await expect(popup).toContainText('Você está gostando do aplicativo?')
  await popup.getByRole('button', { name: 'Sim' }).click()
  await expect(popup.getByRole('link', { name: 'Avaliar' })).toHaveAttribute('target', '_blank')
  await popup.getByRole('button', { name: 'Lembrar mais tarde' }).click()
  await expect(popup).toBeHidden()
  await expect(page.getByRole('button', { name: 'Confirmar leitura' })).toBeHidden()
})

test('services that can be requested are found by a word', async ({ page, signIn }) => {
  await signIn('Beatriz', '/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('heading', { name: 'Nenhuma solicitação' })).toBeVisible()
  await page.getByRole('link', { name: 'Fazer nova solicitação' }).click()
  await page.getByLabel('O que você precisa?').fill('doacao')
  await accessible(page)
  await page.getByRole('button', { name: /Doação de sangue/ }).click()
  await expect(page.getByLabel('Motivo do afastamento')).toHaveValue('QXLIDOASAN')
  await expect(page.getByLabel('Dia da doação')).toBeVisible()
})
