import type { Page } from '@playwright/test'
import { expect, openTab, test } from './app.ts'

const press = (page: Pick<Page, 'getByRole'>, name: string) =>
  page.getByRole('button', { name, exact: true }).click()
const changed = 'Estes dados mudaram em outra tela ou dispositivo. Confira e salve de novo.'

test('an older tab undoes nothing that a newer one has saved', async ({ page, signIn }) => {
  const editor = '/mirtal/TelefonesCadastro'
  await signIn('Marina', '/mirtal/MeusContatosConsulta')
  const older = await openTab(page, editor)
  await older.getByLabel('Celular').fill('61977776666')

  await page.goto(editor)
  await page.getByLabel('Celular').fill('61955554444')
  await page.getByLabel('Telefone fixo').fill('6133214321')
  await press(page, 'Salvar')
  await expect(page.getByText('Telefones atualizados.')).toBeVisible()

  await press(older, 'Salvar')
  await expect(older.getByText(changed)).toBeVisible()
  await expect(older.getByLabel('Telefone fixo')).toHaveValue('(61) 3321-4321')
  await expect(older.getByLabel('Celular')).toHaveValue('(61) 97777-6666')
  await press(older, 'Salvar')
  await expect(older.getByText('Telefones atualizados.')).toBeVisible()
})

test('a vacation plan that another tab has sent is not replaced unseen', async ({ page, signIn }) => {
  const next = new Date().getFullYear() + 1
  const plan = `/mirtal/ProgramacaoFerias?Ano=${next}`
  const send = async (tab: Page, day: string) => {
    await tab.getByLabel('Início').fill(day)
    await press(tab, 'Revisar e enviar')
    await press(tab, 'Enviar')
  }
  await signIn('Marina', plan)
  const older = await openTab(page, plan)
  await expect(older.getByLabel('Início')).toBeVisible()
  await send(page, `${next}-06-01`)
  await expect(page.getByText('foi enviada e aguarda a homologação').first()).toBeVisible()
  await send(older, `${next}-08-03`)
  await expect(older.getByText('Estes dados mudaram em outra tela ou dispositivo.')).toBeVisible()
  await expect(older.getByLabel('Início')).toHaveValue(`${next}-06-01`)
})

test('what one tab has done shows in the others', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ContratosPendenteAnuencia')
  const contract = page.getByRole('link', { name: /412,60/ })
  await expect(contract).toBeVisible()
  const tab = await openTab(page, '/mirtal/ContratosPendenteAnuencia')
  await tab.getByRole('link', { name: /412,60/ }).click()
  await press(tab, 'Rejeitar')
  await press(tab.getByRole('alertdialog'), 'Rejeitar')
  await expect(tab.getByText('Contrato rejeitado.')).toBeVisible()
  await expect(contract).toBeHidden()
})
