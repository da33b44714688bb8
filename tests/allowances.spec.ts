import type { Page } from '@playwright/test'
import { accessible, expect, next, test } from './app.ts'

/** Fills in one ride as people see it on their way. */
async function addRide(page: Page, line: string, digits: string, means = 'Ônibus') {
  await page.getByLabel('Transporte').selectOption(means)
  await page.getByLabel('Linha').fill(line)
  await page.getByLabel('Tarifa').fill('')
  await page.getByLabel('Tarifa').pressSequentially(digits)
  await page.getByRole('button', { name: 'Incluir', exact: true }).click()
  await expect(page.getByRole('button', { name: `Excluir ${means} · ${line}` })).toBeVisible()
}
const another = (page: Page) => page.getByRole('button', { name: /incluir (outra|uma) condução/i }).click()
const fact = (page: Page, label: string) => page.locator('.row', { hasText: label }).locator('dd')

test('fares add up to what is asked for, and each link has rides of its own', async ({ page, signIn }) => {
  test.slow()
  await signIn('Marina', '/mirtal/SolicitarAuxilio')
  await accessible(page)
  await page.getByRole('button', { name: 'Pedir auxílio-transporte' }).click()
  await accessible(page)
  await next(page).click()
  await page.getByLabel('Tarifa').pressSequentially('750')
  await expect(page.getByLabel('Tarifa')).toHaveValue('7,50')
  await accessible(page)
  await addRide(page, '0.110', '750')
  await next(page).click()
  await page.getByRole('button', { name: 'Sim, o mesmo caminho' }).click()
  await expect(page.getByRole('button', { name: 'Excluir Ônibus · 0.110' })).toBeVisible()
  await next(page).click()
  await next(page)
    .or(page.getByRole('button', { name: 'Enviar', exact: true }))
    .click()
  await expect(page.getByText('Favor informar a quantidade de dias por mês.')).toBeVisible()
  await page.getByLabel(/dias por mês/).selectOption('10')
  await expect(fact(page, 'Por dia')).toHaveText('R$ 15,00')
  await expect(fact(page, 'Por mês')).toHaveText('R$ 150,00')
  await expect(fact(page, 'Desconto estimado')).toContainText('R$ 100,00')
  await accessible(page)

  await page.goto('/mirtal/SolicitarAuxilio')
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await page.getByRole('button', { name: 'Pedir auxílio-transporte' }).click()
  await next(page).click()
  await expect(page.getByLabel('Tarifa')).toHaveValue('')
  await expect(page.getByText('0.110')).toBeHidden()

  await page.goto('/mirtal/SolicitarAuxilio')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 0 })
  await page.getByRole('button', { name: 'Continuar' }).click()
  for (const step of [2, 3, 4]) {
    await next(page).click()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await page.getByRole('button', { name: 'Concordo e envio' }).click()
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText('R$ 7,50')).toHaveCount(2)
  await accessible(page)
})

test('a refused load of the rides loses none of them, limits are kept, and a discarded draft is gone', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AuxilioEndereco')
  await next(page).click()
  await addRide(page, 'A', '5620')
  await next(page).click()
  await another(page)
  await addRide(page, 'B', '7190', 'Trem')
  await another(page)
  await addRide(page, 'C', '7190')
  await server.trouble('DataActionGetDados', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await page.reload()
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByRole('button', { name: /^Excluir/ })).toHaveCount(2)
  await next(page).click()
  await page.getByLabel(/dias por mês/).selectOption('22')
  await expect(fact(page, 'Por mês')).toHaveText('R$ 4.400,00')
  const send = page.getByRole('button', { name: 'Enviar', exact: true })
  await send.click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar' }).click()

  await page.getByText('Volta', { exact: true }).click()
  await page.getByRole('button', { name: 'Alterar a volta' }).click()
  await page.getByRole('button', { name: 'Alterar Trem · B' }).click()
  await page.getByLabel('Tarifa').fill('')
  await page.getByLabel('Tarifa').pressSequentially('94380')
  await page.getByRole('button', { name: 'Alterar', exact: true }).click()
  await next(page).click()
  await send.click()
  await expect(
    page.getByText('Valor total do custo diário (ida e volta) deve ser menor que R$ 1.000'),
  ).toBeVisible()

  await page.goto('/mirtal/SolicitarAuxilio')
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByRole('button', { name: 'Pedir auxílio-transporte' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Pedir auxílio-transporte' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeHidden()
})

test('a new place of work leaves the request with its switch, and the home address is corrected on the way', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/AuxilioEndereco')
  const elsewhere = page.getByRole('switch', { name: 'Trabalho em outro endereço' })
  await elsewhere.check()
  await page.getByLabel('CEP').fill('70297400')
  await expect(page.getByLabel('Logradouro', { exact: true })).toHaveValue('SQS 114')
  await page.reload()
  await expect(page.getByLabel('Logradouro', { exact: true })).toHaveValue('SQS 114')
  await page.getByRole('button', { name: 'Salvar endereço' }).click()
  await expect(page.getByText('Dados salvos com sucesso.')).toBeVisible()
  await page.getByRole('button', { name: 'Corrigir endereço' }).click()
  await page.getByLabel('Número').fill('77')
  await page.getByRole('button', { name: 'Salvar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText(/Avenida das Araucárias, 77/)).toBeVisible()
  await expect(elsewhere).toBeChecked()
  await elsewhere.uncheck()
  await next(page).click()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(elsewhere).not.toBeChecked()
  await expect(page.getByText('SQS 114')).toBeHidden()
})

test('an intern reads why the transport allowance is not theirs to ask for', async ({ page, signIn }) => {
  await signIn('Rafael', '/mirtal/SolicitarAuxilio')
  await expect(page.getByText('já vem com a bolsa de estágio')).toBeVisible()
  await accessible(page)
  await page.reload()
  await expect(page.getByText('já vem com a bolsa de estágio')).toBeVisible()
})
