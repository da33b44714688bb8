import { accessible, attach, expect, next, pdf, test } from './app.ts'

test.beforeEach(({ server }) => server.post('/local/reset', { date: '2027-01-04' }))

test('a death is told with its certificate, and left half-way it goes on', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('João', '/mirtal/ComunicacaoFalecimento')
  await accessible(page)
  await page.getByRole('button', { name: 'Comunicar falecimento' }).click()
  const field = page.getByLabel('CPF do servidor que faleceu')
  await field.fill(await server.cpfOf('João'))
  await next(page).click()
  await expect(page.getByText('Informe o CPF de quem faleceu')).toBeVisible()
  await accessible(page)
  await field.fill(await server.cpfOf('Antônio'))
  await next(page).click()

  await expect(page.getByText('Antônio Carlos Siqueira')).toBeVisible()
  await page.getByLabel('CPF da pessoa').fill(await server.cpfOf('Dalva'))
  await page.getByRole('button', { name: 'Verificar' }).click()
  await expect(page.getByText('Consta como dependente: Cônjuge.')).toBeVisible()
  await page.getByLabel('Data do falecimento').fill('2026-01-05')
  await page.getByLabel('Cartório').fill('1º Ofício')
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Cartório')).toHaveValue('1º Ofício')
  await page.getByLabel('Número da certidão').fill('123')
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await attach(page, 'Certidão de Óbito')
  await next(page).click()
  await expect(page.getByText('05/01/2026')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()

  // Nobody gives these data twice.
  await page.getByRole('button', { name: 'Pedir auxílio-funeral' }).click()
  await page.getByRole('button', { name: 'Estão certos, continuar' }).click()
  await expect(page.getByText('Antônio Carlos Siqueira')).toBeVisible()
  await next(page).click()
  await expect(page.getByLabel('Data do falecimento')).toHaveValue('2026-01-05')
  await expect(page.getByText('quem pede consta')).toBeHidden()
  await page.getByLabel('CPF de quem pagou o funeral').fill(await server.cpfOf('Dalva'))
  await expect(page.getByText('quem pede consta como cônjuge')).toBeVisible()
  await expect(page.getByLabel('Relação com o servidor')).toHaveValue('Cônjuge')
  // Another servant died on another day.
  await page.getByLabel('CPF do servidor').fill('52019483750')
  await expect(page.getByLabel('Data do falecimento')).toHaveValue('2026-12-11')
  await expect(page.getByLabel('Relação com o servidor')).toHaveValue('')
})

test('who lived with a servant without being married proves it by three documents, and none is lost', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Letícia', '/mirtal/AuxilioFuneral')
  await accessible(page)
  await page.getByRole('button', { name: 'Pedir auxílio-funeral' }).click()
  const field = page.getByLabel('CPF do servidor')
  const check = page.getByRole('button', { name: 'Verificar' })
  for (const [cpf, reason] of [
    [await server.cpfOf('Antônio'), 'Ninguém comunicou este falecimento'],
    ['53184027635', 'já foi pago'],
  ] as const) {
    await field.fill(cpf)
    await check.click()
    await expect(page.getByText(reason)).toBeVisible()
    await accessible(page)
    await page.getByRole('button', { name: 'Fechar' }).click()
  }
  // A refused number leaves no draft behind.
  await page.goto('/mirtal/AuxilioFuneral')
  await expect(page.getByRole('button', { name: 'Pedir auxílio-funeral' })).toBeVisible()
  await expect(page.getByText('rascunho')).toBeHidden()
  await page.getByRole('button', { name: 'Pedir auxílio-funeral' }).click()
  await field.fill('52019483750')
  await check.click()
  // Over a slow network the saved request comes last, and takes away nothing of what the step has filled in.
  await server.trouble('SolicitacaoDetalhe/DataActionCarregar', { mode: 'wait', ms: 800, times: 1 })
  await next(page).click()
  await expect(page.getByLabel('E-mail')).toHaveValue(/@/)

  // Another number than the one that was checked doesn't pass.
  await field.fill('53184027635')
  await expect(page.getByText('já foi pago')).toBeVisible()
  await field.fill('52019483750')
  await expect(page.getByText('Ricardo Gonçalves Prado')).toBeVisible()
  await page.getByLabel('Vínculo').selectOption({ label: 'INA · Especialista em Recursos Hídricos' })
  await page.getByLabel('Relação com o servidor').selectOption('Companheiro(a)')
  await page.getByLabel('Banco').click()
  await page.getByRole('option', { name: /Banco Nuvem/ }).click()
  await page.getByLabel('Agência, sem o dígito').fill('12.345')
  await expect(page.getByLabel('Agência')).toHaveValue('1234')
  await page.getByLabel('Conta com o dígito').fill('1.234-5')
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('1234-5')
  await page.getByLabel('Tipo de conta').selectOption('Conta de pagamento')
  await accessible(page)
  await next(page).click()

  await page.getByRole('button', { name: 'Escolher documentos' }).click()
  const select = page.getByRole('button', { name: 'Selecionar' })
  await page.getByLabel('Escritura de união estável').check()
  await page.getByLabel('Extrato de conta conjunta').check()
  await expect(select).toBeDisabled()
  await page.getByLabel('Comprovantes do mesmo endereço').check()
  await accessible(page)
  await select.click()
  await accessible(page)
  const documents = page.getByRole('button', { name: /^Anexar/ })
  await expect(documents).toHaveCount(6)
  for (let left = 6; left; left--) {
    const name = (await documents.first().getAttribute('aria-label'))!.replace('Anexar ', '')
    await attach(page, name, { ...pdf, name: `${left}.pdf` })
    await expect(page.getByRole('button', { name: `Ver ${name}` })).toBeVisible()
  }
  await next(page).click()
  await expect(page.getByText('Banco Nuvem')).toBeVisible()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(page.getByRole('button', { name: /^Ver/ })).toHaveCount(6)
  await next(page).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('button', { name: 'Concordo e envio' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
})

test('who asks for the funeral allowance first goes on to tell of the death without typing the CPF again', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Letícia', '/mirtal/AuxilioFuneralPasso1')
  await page.getByLabel('CPF do servidor').fill(await server.cpfOf('Antônio'))
  await next(page).click()
  await page.getByRole('link', { name: 'Comunicar falecimento' }).click()
  await page.getByRole('button', { name: 'Comunicar falecimento' }).click()
  await expect(page.getByLabel('CPF do servidor que faleceu')).toHaveValue('141.421.356-51')
  await next(page).click()
  await expect(page.getByText('Antônio Carlos Siqueira')).toBeVisible()
})
