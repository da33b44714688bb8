import { accessible, day, expect, loseAnswer, pdf, said, test } from './app.ts'

/** The second of a month that lies ahead, and the day so many after it. */
function second(days = 0) {
  const date = new Date()
  date.setMonth(date.getMonth() + 1, 2 + days)
  return date.toLocaleDateString('sv')
}

test('a recess that changes stays one, and the leader sees the intern away', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Rafael', '/mirtal/Estagiario')
  await page.getByRole('link', { name: 'Programar recesso' }).click()
  await page.getByRole('button', { name: 'Programar recesso' }).first().click()
  await page.getByLabel('Primeiro dia').fill(second())
  await page.getByLabel('Quantos dias?').fill('10')
  await expect(page.getByText(`Termina em ${said(second(9))}`)).toBeVisible()
  await accessible(page)
  // Whoever presses again after a lost answer has it once, and hears so.
  const unheard = page.getByText('Não foi possível falar com o serviço')
  const confirm = page.getByRole('button', { name: 'Confirmar' })
  await loseAnswer(page, 'PostEstagiarioSolicitacaoRecesso')
  await confirm.click()
  await expect(unheard).toBeVisible()
  await confirm.click()
  await expect(page.getByText('Recesso programado.')).toBeVisible()
  await page.getByRole('button', { name: 'Cancelar o recesso' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar recesso' }).click()
  // Whoever changes their mind before they press again has one, too.
  await page.getByRole('button', { name: 'Programar recesso' }).first().click()
  await page.getByLabel('Primeiro dia').fill(second())
  await page.getByLabel('Quantos dias?').fill('9')
  await loseAnswer(page, 'PostEstagiarioSolicitacaoRecesso')
  await confirm.click()
  await expect(unheard).toBeVisible()
  await page.getByLabel('Quantos dias?').fill('8')
  await confirm.click()
  await expect(page.getByText(`a ${said(second(7))}`)).toBeVisible()
  await page.getByRole('button', { name: 'Alterar o recesso' }).click()
  await page.getByLabel('Primeiro dia').fill(day(1))
  await page.getByLabel('Quantos dias?').fill('5')
  await loseAnswer(page, 'PostEstagiarioSolicitacaoRecesso')
  await confirm.click()
  await expect(unheard).toBeVisible()
  await confirm.click()
  await expect(page.getByText('Recesso alterado.')).toBeVisible()
  await expect(page.getByText(`a ${said(day(5))}`)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Alterar o recesso' })).toHaveCount(1)

  await server.post('/local/today', { date: day(3) })
  await signIn('Marina', '/mirtal/AcompanhamentoDiario')
  await expect(page.getByText(/Recesso do estágio/)).toBeVisible()
})

test('an intern asks to leave, with the same paper twice', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Rafael', '/mirtal/SolicitarDesligamento')
  for (const each of [1, 2]) {
    await page.getByRole('button', { name: 'Anexar arquivo' }).click()
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Escolher arquivo' }).click()
    await (await chooser).setFiles(pdf)
    await expect(page.getByText('Arquivo incluído com sucesso.')).toBeVisible()
    await expect(page.getByRole('button', { name: 'Remover documento.pdf' })).toHaveCount(each)
  }
  await page.reload()
  await expect(page.getByRole('button', { name: 'Remover documento.pdf' })).toHaveCount(2)
  await page.getByLabel('Motivo').selectOption('Motivos pessoais')
  await page.getByLabel('Último dia do estágio').fill(day(30))
  await accessible(page)
  await server.trouble('SolicitarDesligamentoEstagiario', {
    mode: 'refuse',
    text: 'Tente mais tarde.',
    times: 1,
  })
  const send = page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' })
  await page.getByRole('button', { name: 'Enviar' }).click()
  await send.click()
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await loseAnswer(page, 'SolicitarDesligamentoEstagiario')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await send.click()
  await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
  // A day that was changed after it had arrived doesn't count, and they hear so.
  await page.getByLabel('Último dia do estágio').fill(day(20))
  await page.getByRole('button', { name: 'Enviar' }).click()
  await send.click()
  await expect(page.getByText('sem o que você mudou depois')).toBeVisible()
  await expect(page.getByText('Você já pediu o desligamento.')).toBeVisible()

  // The second request comes back, with all that it had.
  await page.getByRole('link', { name: /Desligamento do estágio/ }).click()
  await page.getByRole('button', { name: 'Desistir' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Desistir' }).click()
  await expect(page.getByText('Cancelado').first()).toBeVisible()
  await page.goto('/mirtal/SolicitarDesligamento')
  await page.getByLabel('Motivo').selectOption('Mudança de cidade')
  await page.getByLabel('Último dia do estágio').fill(day(5))
  await page.getByLabel('Quer contar mais?').fill('Vou para o Recife.')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await send.click()
  await expect(page.getByText('Solicitação enviada')).toBeVisible()
  await server.post('/local/today', { date: day(1) })
  await page.goto('/mirtal/SolicitarDesligamento')
  await expect(page.getByText('Confira os dados da solicitação.')).toBeVisible()
  await expect(page.getByLabel('Motivo').locator(':checked')).toHaveText('Mudança de cidade')
  await expect(page.getByLabel('Último dia do estágio')).toHaveValue(day(5))
  await expect(page.getByLabel('Quer contar mais?')).toHaveValue('Vou para o Recife.')
  await page.getByRole('button', { name: 'Enviar' }).click()
  await send.click()
  await expect(page.getByText('Solicitação enviada')).toBeVisible()

  // Whoever has left is offered nothing of what only an intern does.
  await server.post('/local/today', { date: day(6) })
  await page.goto('/mirtal/SolicitarDesligamento')
  await expect(page.getByText(`O último dia foi ${said(day(5))}.`)).toBeVisible()
  await signIn('Rafael')
  await expect(page.getByRole('link', { name: 'Contracheques' })).toBeVisible()
  for (const name of ['Registrar ponto', 'Informar afastamento'])
    await expect(page.getByRole('link', { name })).toBeHidden()
  await server.post('/local/today', { date: '' })
})
