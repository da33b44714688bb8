import type { Page } from '@playwright/test'
import { accessible, attach, day, expect, next, pdf, send, test } from './app.ts'

const another = (name: string) => ({ ...pdf, name, buffer: Buffer.from(`%PDF-1.7 ${name}`) })
const step = (page: Page, number: number, of = 5) =>
  expect(page.getByText(`Etapa ${number} de ${of}`)).toBeVisible()
const row = (page: Page, label: string) => page.locator('.row', { hasText: label })
async function goOn(page: Page, to: number, of = 5) {
  await next(page).click()
  await step(page, to, of)
}

test('who joins a private plan finds the operator by its number, and the plan on the next payslip', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Sérgio', '/mirtal/TodasSolicitacoes')
  await page.getByRole('button', { name: /^Plano de saúde/ }).click()
  await page.getByRole('button', { name: 'Entrar em um plano' }).click()
  await expect(page.getByLabel('Modalidade').getByRole('option')).toHaveText([
    'Selecione uma modalidade',
    'Plano Particular (Ressarcimento)',
    'Convênio ou Contrato',
  ])
  await page.getByLabel('Modalidade').selectOption('Plano Particular (Ressarcimento)')
  const ans = page.getByLabel('Número da operadora na ANS')
  const cnpj = page.getByLabel(/^CNPJ/)
  await cnpj.pressSequentially('12345678901234')
  await expect(cnpj).toHaveValue('12.345.678/9012-34')
  await expect(ans).toHaveValue('12345-6')
  await ans.fill('')
  await expect(cnpj).toHaveValue('')
  await ans.pressSequentially('12a345b6')
  await expect(ans).toHaveValue('12345-6')
  await expect(page.getByText('Horizonte Assistência Médica')).toBeVisible()
  await page
    .getByLabel('Plano', { exact: true })
    .selectOption('482.330/19-2 - Horizonte Nacional - Quarto Individual')
  await accessible(page)

  // What another operator would hide isn't sent.
  await page.getByLabel('A instituição não é registrada na ANS').check()
  await expect(cnpj).toHaveValue('')
  await page.getByLabel('A instituição não é registrada na ANS').uncheck()
  await expect(next(page)).toBeDisabled()
  await ans.pressSequentially('123456')
  await page
    .getByLabel('Plano', { exact: true })
    .selectOption('482.330/19-2 - Horizonte Nacional - Quarto Individual')
  await goOn(page, 2)
  await goOn(page, 3)
  const fee = page.getByLabel('Sua mensalidade')
  await fee.pressSequentially('5')
  await expect(fee).toHaveValue('0,05')
  await fee.fill('')
  await fee.pressSequentially('123456')
  await expect(fee).toHaveValue('1.234,56')
  await accessible(page)
  await goOn(page, 4)
  await attach(page, 'Comprovante do plano de saúde', another('cartao.pdf'))
  await page.getByRole('button', { name: 'Incluir documento: Comprovante do plano de saúde' }).click()
  await attach(page, 'Comprovante do plano de saúde 2', another('boleto.pdf'))
  await expect(page.getByText('boleto.pdf')).toBeVisible()
  await page.reload()
  await expect(page.getByText('cartao.pdf')).toBeVisible()
  await expect(page.getByText('boleto.pdf')).toBeVisible()
  await goOn(page, 5)
  await expect(row(page, 'Volta para você')).toContainText('R$ 518,52')
  await accessible(page)
  await send(page)

  await server.post('/local/today', { date: day(1) })
  await page.goto('/mirtal/SaudeSuplementar2')
  await expect(page.getByRole('heading', { name: 'Horizonte Assistência Médica' })).toBeVisible()
  await expect(row(page, 'Desconto por mês')).toContainText('R$ 1.234,56')
  await accessible(page)
  await page.goto('/mirtal/ContrachequeDetalhe')
  await page.getByRole('tab').filter({ hasNotText: '13º' }).last().click()
  await expect(page.getByText('Esta é uma prévia')).toBeVisible()
  await expect(page.locator('dl > div', { hasText: /^Plano de saúde/ })).toContainText('1.234,56')
})

test('a change begins with what holds today, and a refused step files nobody twice', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/SaudeSuplementar2')
  await page.getByRole('button', { name: /Mudar de plano/ }).click()
  await expect(page.getByRole('heading', { name: 'Mudar de plano' })).toBeVisible()
  await expect(page.getByText('Vida Plena Saúde')).toBeVisible()
  await page.getByLabel('Modalidade').selectOption('Convênio ou Contrato')
  await goOn(page, 2)
  for (const child of ['Clara', 'Davi']) await expect(page.getByLabel(new RegExp(child))).toBeChecked()
  await server.trouble('GravarRequerimento', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await next(page).click()
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await goOn(page, 3)
  const fee = page.getByLabel('Sua mensalidade')
  await fee.fill('')
  await fee.pressSequentially('5')
  await expect(fee).toHaveValue('5')
  await fee.blur()
  await expect(fee).toHaveValue('0,05')
  await goOn(page, 4)
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Comprovante do plano de saúde')
  await expect(next(page)).toBeEnabled()
  await page.getByRole('button', { name: /Excluir/ }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Comprovante do plano de saúde')

  await expect(next(page)).toBeEnabled()
  await page.goBack()
  await expect(page).toHaveURL(/SaudeSuplementarConvenioPasso3/)
  await expect(fee).toHaveValue('0,05')
  await page.goBack()
  await expect(page).toHaveURL(/SaudeSuplementarConvenioPasso2/)
  await expect(page.getByLabel(/Clara/)).toBeChecked()
  for (const number of [3, 4, 5]) await goOn(page, number)
  for (const child of ['Clara', 'Davi'])
    await expect(page.getByText(`${child} Campos Ribeiro`)).toHaveCount(1)
  await expect(row(page, 'Pedido')).toContainText('Alteração')
  // What was changed since it began would come back without a word.
  await expect(page.locator('section', { hasText: 'O que muda no seu plano' })).toContainText(
    /Sua mensalidade\s*De R\$\s198,10 para R\$\s0,05/,
  )
})

test('each plan has one way to be proved, and a suspended one pays again', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Lúcia', '/mirtal/SaudeSuplementar2')
  await page.getByRole('button', { name: /Comprovar pagamento/ }).click()
  await expect(page.getByRole('button', { name: 'Comprovar pelo CNPJ' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Regularizar o plano' })).toBeHidden()
  await accessible(page)
  await page.goto('/mirtal/SaudeSuplementar2')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('Suspenso')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: /^Comprovar pagamento/ }).click()
  await expect(page.getByRole('button', { name: 'Comprovar pelo CNPJ' })).toBeHidden()
  await page.getByRole('button', { name: 'Regularizar o plano' }).click()
  await goOn(page, 2, 3)
  await attach(page, 'Declaração de quitação')
  await goOn(page, 3, 3)
  await send(page)
  await server.post('/local/today', { date: day(1) })
  await page.goto('/mirtal/SaudeSuplementar2')
  await expect(page.getByText('Ativo', { exact: true })).toBeVisible()
  await expect(page.getByText('Suspenso')).toBeHidden()
})

test('a year is proved once, and a suspended plan is left by a form of its own', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  const year = String(new Date().getFullYear() - 1)
  await signIn('Marina', '/mirtal/SaudeSuplementar2')
  await page.getByRole('button', { name: `Comprovar pagamento, Falta o ano de ${year}` }).click()
  await page.getByRole('button', { name: 'Comprovar pagamento' }).click()
  await expect(page.getByLabel('Que ano você pagou?').getByRole('option')).toHaveText([year])
  await goOn(page, 2, 3)
  await attach(page, 'Declaração de quitação')
  await goOn(page, 3, 3)
  await expect(row(page, 'Ano pago')).toContainText(year)
  await send(page)
  await server.post('/local/today', { date: day(1) })

  await signIn('Lúcia', '/mirtal/SaudeSuplementar2')
  await page.getByRole('button', { name: /Sair do plano/ }).click()
  await expect(page.getByText('Caixa de Assistência do Patrimônio')).toBeVisible()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('O plano deste vínculo pede outro formulário.')).toBeVisible()
  await page.getByRole('button', { name: 'Voltar' }).last().click()
  await page.getByRole('button', { name: /Sair do plano/ }).click()
  await goOn(page, 2, 3)
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Declaração de quitação')
  await goOn(page, 3, 3)
  await accessible(page)
  await send(page)
  await page.goto('/mirtal/SaudeSuplementar2')
  await expect(page.getByText('A sua solicitação sobre o plano está em análise.')).toBeVisible()
  await expect(page.getByRole('button', { name: /Mudar/ })).toBeHidden()
  await server.post('/local/today', { date: day(2) })
  await page.reload()
  // From the 20th on, this month's payroll still deducts it.
  await expect(page.getByText(/^Você não tem um plano de saúde|^Até /)).toBeVisible()
})

test('the older form keeps what was left, and asks for a term only where the plan is another', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Helena', '/mirtal/TodasSolicitacoes')
  await page.getByRole('button', { name: /^Plano de saúde/ }).click()
  await expect(page).toHaveURL(/SaudeSuplementar$/)
  await page.getByRole('button', { name: /Mudar o plano/ }).click()
  await page.getByLabel('A partir de').selectOption({ index: 1 })
  const month = await page.getByLabel('A partir de').inputValue()
  await accessible(page)
  await goOn(page, 2, 4)
  await expect(
    page.getByText('Não é necessário incluir o termo de migração, pois não houve alteração do plano.'),
  ).toBeVisible()

  await page.goto('/mirtal/SaudeSuplementarAlteracaoCheckRascunho')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Você continua de onde parou.')).toBeVisible()
  await expect(page.getByLabel('A partir de')).toHaveValue(month)
  await page.getByLabel('Plano contratado').fill('Completo Nacional')
  await goOn(page, 2, 4)
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Termo de migração')
  await goOn(page, 3, 4)
  await accessible(page)

  // A month that has passed is chosen no more, whoever left it there.
  await server.post('/local/today', { date: day(70) })
  await page.goto('/mirtal/SaudeSuplementarAlteracaoCheckRascunho')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Para continuar, escolha: A partir de.')).toBeVisible()
  await page.getByLabel('A partir de').selectOption({ index: 1 })
  await goOn(page, 2, 4)
})
