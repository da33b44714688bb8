import type { Page } from '@playwright/test'
import { accessible, expect, press, test } from './app.ts'

const terms = (page: Page) => page.getByRole('heading', { name: 'Termos de uso', exact: true })

test('the terms open until a newcomer agrees, and the consents are theirs to give', { tag: '@real' }, async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Rafael')
  await expect(page).toHaveURL('/mirtal/TermoDeUso')
  await expect(page.getByText('O que é o Mirtal')).toBeVisible()
  await accessible(page)
  await press(page, 'Discordo')
  const refused = page.getByRole('dialog', { name: 'Termos não aceitos' })
  await expect(refused).toBeVisible()
  await accessible(page)
  await refused.getByRole('button', { name: 'Sair' }).click()
  await expect(page.getByRole('heading', { name: 'Termos não aceitos' })).toBeHidden()

  await signIn('Rafael')
  await expect(page).toHaveURL('/mirtal/TermoDeUso')
  // Interns have no loans to agree to.
  await expect(page.getByLabel('Quero usar o chat de atendimento')).toBeVisible()
  await expect(page.getByText('consignações')).toBeHidden()
  await press(page, 'Concordo')
  await expect(page.getByText('Dados gravados com sucesso!')).toBeVisible()
  await press(page, 'Ir para o início')
  await expect(page).toHaveURL('/mirtal/Home')

  // Nobody has agreed to the chat yet.
  const chat = page.getByRole('button', { name: 'Conversar com o atendimento virtual' })
  await page.reload()
  await chat.click()
  await expect(
    page.getByText('Para utilizar o Chat, você deve concordar com os termos de uso para o Chatbot do Mirtal'),
  ).toBeVisible()
  await expect(page.getByRole('button', { name: 'Discordo' })).toBeHidden()
  await accessible(page)
  await server.trouble('CriaAtualizaTermoUso', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await press(page, 'Concordo')
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await press(page, 'Concordo')
  const conversation = page.waitForEvent('popup')
  await press(page, 'Abrir o chat')
  await expect(await conversation).toHaveURL(/\/local\/chat/)
  await expect(page).toHaveURL('/mirtal/Home')

  await page.goto('/mirtal/TermoDeUsoHistorico')
  const newest = page.locator('section', { has: page.getByRole('heading', { name: 'Versão 4' }) })
  await expect(newest.getByText('Chat: sim · Consignações: não')).toBeVisible()
  await expect(newest.getByText('Você não concordou')).toBeVisible()
  await accessible(page)
  const file = page.waitForEvent('download')
  await newest.getByRole('button', { name: 'Termos para consignações' }).click()
  expect((await file).suggestedFilename()).toBe('termo_consignacao_v4.pdf')
})

test('new terms open for whoever agreed to the last ones, and stay until they agree', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  await page.route('**/TermoDeUso/DataActionGetDados', async route => {
    const response = await route.fetch()
    const body = (await response.text()).replace(
      '"IsAceitouTermoUsoOutput":true',
      '"IsAceitouTermoUsoOutput":false',
    )
    await route.fulfill({ response, body })
  })
  await page.reload()
  await expect(page).toHaveURL('/mirtal/TermoDeUso')
  const asked = page.waitForResponse(/VerificaBloqueio|GetDados/)
  await page.getByRole('link', { name: 'Início' }).click()
  await asked
  await expect(terms(page)).toBeVisible()
  await expect(page).toHaveURL('/mirtal/TermoDeUso')
  await page.unrouteAll({ behavior: 'ignoreErrors' })
})

test('a former servant chats without a question, and can take their agreement back', async ({
  page,
  signIn,
}) => {
  await signIn('João')
  const conversation = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Conversar com o atendimento virtual' }).click()
  await conversation

  await page.goto('/mirtal/TermoDeUsoExServidor')
  await press(page, 'Discordo')
  await press(page, 'Cancelar')
  await expect(page.getByText('Você já concordou com esta versão.')).toBeVisible()
  await press(page, 'Discordo')
  await press(page, 'Retirar aceite')
  await press(page, 'Voltar aos termos')
  await accessible(page)
  await page.getByRole('link', { name: 'Histórico dos termos' }).click()
  await expect(page.getByText(/Você (não )?concordou/)).toHaveText(['Você não concordou', 'Você concordou'])

  await page.goto('/mirtal/HomeExServidor')
  await expect(page).toHaveURL('/mirtal/TermoDeUsoExServidor')
  await press(page, 'Concordo')
  await press(page, 'Ir para o início')
  await expect(page).toHaveURL('/mirtal/HomeExServidor')
  await page.reload({ waitUntil: 'networkidle' })
  await expect(page).toHaveURL('/mirtal/HomeExServidor')
  await expect(terms(page)).toBeHidden()
})
