import type { Page } from '@playwright/test'
import { accessible, expect, openTab, test } from './app.ts'
import { withCamera } from './face.ts'

async function ask(page: Page, email: string) {
  await page.getByLabel('Novo e-mail', { exact: true }).fill(email)
  await page.getByLabel('Repita o novo e-mail').fill(email)
  await page.getByRole('button', { name: 'Continuar' }).click()
}
const pending = (page: Page) => page.getByRole('button', { name: /Troca a confirmar/ })

test('a new e-mail waits for a face, and the change ends where it was begun', async ({ page, signIn }) => {
  test.slow()
  await withCamera(page)
  await signIn('João', '/mirtal/MeusContatosExServidor?NomeTela=SolicitacoesConsulta')
  const old = page.getByRole('button', { name: /^joao.moreira@exemplo.com/ })
  await old.click()
  await page.getByLabel('Novo e-mail', { exact: true }).fill('joao@exemplo')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Informe o e-mail completo')).toBeVisible()
  await expect(page.getByText('Os dois e-mails estão diferentes.')).toBeVisible()
  await accessible(page)
  const form = page.url()
  await ask(page, 'joao@antigo.exemplo.com')
  await expect(page.getByText('joao@antigo.exemplo.com')).toBeVisible()
  // Nobody confirms another address than the one that they see.
  const tab = await openTab(page, form)
  await ask(tab, 'joao@novo.exemplo.com')
  await expect(tab.getByText('joao@novo.exemplo.com')).toBeVisible()
  await tab.close()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Estes dados mudaram em outra tela ou dispositivo.')).toBeVisible()
  await expect(page.getByText('joao@novo.exemplo.com', { exact: true })).toBeVisible()
  expect(page.url()).not.toContain('exemplo.com')
  await accessible(page)
  await page.getByRole('button', { name: 'Continuar' }).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Agora não' }).click()

  await expect(old).toContainText('novo: joao@novo.exemplo.com')
  await expect(page).toHaveURL(/NomeTela=SolicitacoesConsulta/)
  await accessible(page)
  await pending(page).click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await page.getByRole('button', { name: 'Tirar a foto' }).click()
  await expect(page.getByRole('heading', { name: 'E-mail confirmado' })).toBeVisible()
  // Nobody goes through what is done once more.
  await page.goBack()

  await expect(page.getByRole('button', { name: /^joao@novo.exemplo.com/ })).toBeVisible()
  await expect(pending(page)).toBeHidden()
  await page.getByRole('button', { name: 'Estão certos, continuar' }).click()
  await expect(page).toHaveURL(/SolicitacoesConsulta$/)
})

test('only the address that was asked for changes, and a pensioner keeps a new one for some days', async ({
  page,
  signIn,
}) => {
  test.slow()
  await withCamera(page)
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  await page.getByRole('button', { name: /E-mail institucional/ }).click()
  await ask(page, 'marina@exemplo.gov.br')
  await page.getByRole('button', { name: 'Agora não' }).click()
  await expect(pending(page)).toHaveCount(1)
  await expect(pending(page)).toContainText('E-mail institucional · novo: marina@exemplo.gov.br')

  await signIn('Helena', '/mirtal/MeusContatosConsulta')
  await page.getByRole('button', { name: /E-mail pessoal/ }).click()
  await ask(page, 'helena@novo.exemplo.com')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await page.getByRole('button', { name: 'Tirar a foto' }).click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await page.getByRole('button', { name: /^helena@novo.exemplo.com/ }).click()
  await expect(page.getByText('Por segurança, você pode trocar de novo em')).toBeVisible()
  await expect(page.getByLabel('Novo e-mail', { exact: true })).toBeHidden()
})
