import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { accessible, comfort, expect, test, withoutCopies } from './app.ts'
import { withCamera } from './face.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const receipt = (page: Page) => page.getByRole('button', { name: /^Baixar o comprovante/ })
const label = async (page: Page) => {
  await button(page, 'Menu').click()
  await page.getByRole('dialog').getByRole('searchbox').fill('prova de vida')
  return page.getByRole('link', { name: 'Prova de vida' })
}
const status = '/mirtal/ProvaVidaConsulta'

test('a photo proves life: label, mark and receipt change together', async ({ page, signIn, server }) => {
  test.slow()
  const camera = await withCamera(page)
  await page.clock.setFixedTime('2027-01-08T12:00')
  await server.post('/local/reset', { date: '2027-01-08' })
  await signIn('Antônio', '/mirtal/TodosAutoServico')
  await button(page, 'Menu').click()
  await expect(
    page.getByRole('group').filter({ hasText: 'Aposentadoria' }).getByText('Pendente').first(),
  ).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(await label(page)).toContainText('Pendente')
  await page.getByRole('link', { name: 'Prova de vida' }).click()
  await expect(page.getByText('31/01/2027')).toBeVisible()
  await expect(receipt(page)).toHaveCount(0)
  await accessible(page)

  await button(page, 'Fazer a prova de vida').click()
  await expect(page.getByText('Você não precisa ir ao banco.')).toBeVisible()
  await accessible(page)
  await server.trouble('ValidarBiometriaFacial', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await button(page, 'Tirar a foto').click()
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await button(page, 'Tentar novamente').click()
  await button(page, 'Tirar a foto').click()
  await expect(page.getByRole('heading', { name: 'Prova de vida feita' })).toBeVisible()
  expect([await camera.running(), await camera.photos()]).toEqual([0, 0])
  await button(page, 'Ver o comprovante').click()

  await expect(page.getByText('01/01/2028')).toBeVisible()
  await accessible(page)
  const downloading = page.waitForEvent('download')
  await receipt(page).click()
  const file = await downloading
  expect(file.suggestedFilename()).toBe('comprovante-prova-vida-14142135651.pdf')
  expect(
    readFileSync(await file.path())
      .subarray(0, 5)
      .toString(),
  ).toBe('%PDF-')
  await expect(await label(page)).toHaveText('Prova de vida')
  await page.goto('/mirtal/TodosAutoServico')
  await expect(page.getByText('Prova de vida', { exact: true })).toBeVisible()
  await expect(page.getByText('Prova de vida pendente')).toHaveCount(0)
  // A photo is no longer asked for.
  await page.goto('/mirtal/BiometriaFacialDicas')
  await expect(page.getByRole('heading', { name: 'Sua prova de vida está em dia' })).toBeVisible()
})

test('home and services tell of a proof of life that waits', async ({ page, signIn, server }) => {
  comfort()
  await server.post('/local/reset', { date: '2027-01-08' })
  await signIn('Antônio')
  await expect(page.getByRole('link', { name: 'Prova de vida, 1 aguardando você' })).toBeVisible()
  await page.goto('/mirtal/TodosAutoServico')
  await expect(page.getByText('Prova de vida pendente').first()).toBeAttached()
})

test('who must wait learns until when, and whose face fails what else they can do', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  const year = new Date().getFullYear()
  await server.post('/local/today', { date: `${year}-06-10` })
  await signIn('Helena', status)
  await expect(page.getByText(`01/09/${year}`)).toBeVisible()
  await expect(button(page, 'Fazer a prova de vida')).toHaveCount(0)
  await button(page, 'Como funciona').click()
  await expect(page.getByRole('link', { name: /Perguntas e respostas/ })).toBeVisible()
  await accessible(page)

  await server.post('/local/today', { date: `${year}-09-02` })
  await withCamera(page, 'NotFoundError')
  await page.goto(status)
  await button(page, 'Fazer a prova de vida').click()
  await button(page, 'Tirar a foto').click()
  await button(page, 'O que mais posso fazer').click()
  await expect(page.getByText('Em outro celular')).toBeVisible()
  await accessible(page)

  for (const [state, title] of [
    ['blocked', 'O seu reconhecimento facial está bloqueado'],
    ['unknown', 'Ainda não temos uma foto sua para comparar'],
  ]) {
    await server.post('/local/face', { name: 'Helena', state })
    await page.goto('/mirtal/BiometriaFacialDicas')
    await expect(page.getByRole('heading', { name: title })).toBeVisible()
  }
  await button(page, 'Voltar à prova de vida').click()
  await expect(page.getByRole('heading', { name: 'Faça a sua prova de vida' })).toBeVisible()
})

for (const [label, trouble] of Object.entries(withoutCopies))
  test(`a photo proves life with ${label}`, async ({ page, signIn, server }) => {
    await page.addInitScript(trouble)
    await withCamera(page)
    await server.post('/local/reset', { date: '2027-01-08' })
    await signIn('Antônio', '/mirtal/BiometriaFacialDicas')
    await button(page, 'Tirar a foto').click()
    await expect(page.getByRole('heading', { name: 'Prova de vida feita' })).toBeVisible()
  })
