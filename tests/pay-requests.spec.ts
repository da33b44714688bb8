import type { Page } from '@playwright/test'
import { accessible, attach, comfort, expect, next, pdf, send, test } from './app.ts'

/** Chooses from a list that opens in a window of its own. */
async function choose(page: Page, field: string, option: string | RegExp) {
  await page.getByRole('combobox', { name: field, exact: true }).click()
  await page.getByRole('option', { name: option }).click()
}

test('a new bank account shows once it is granted, and what was left goes on', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/Home')
  await page.getByRole('link', { name: 'Dados bancários', exact: true }).click()
  await expect(page.getByText('901 – Banco do Planalto')).toBeVisible()
  // Who adds the other account instead isn't asked for a new one here.
  await page.getByRole('button', { name: 'Incluir: Outros recebimentos' }).click()
  await expect(page.getByRole('button', { name: 'Manter a conta atual' })).toBeHidden()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await expect(page.getByText('Escolha a conta que você quer mudar.')).toBeVisible()
  await page.getByRole('button', { name: 'Trocar: Conta do pagamento' }).click()
  await choose(page, 'Banco', /Horizonte/)
  await choose(page, 'Agência', /Asa Sul/)
  await page.getByLabel('Conta com o dígito').fill('12345x')
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('12345-X')
  await accessible(page)

  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('link', { name: 'Dados bancários', exact: true }).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('12345-X')
  await next(page).click()
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Comprovante da conta do pagamento')
  await expect(next(page)).toBeEnabled()
  // The proof of one account proves no other.
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByLabel('Conta com o dígito').fill('54😀321x')
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('54321-X')
  await expect(page.getByText('Na próxima etapa, anexe o desta.')).toBeVisible()
  await next(page).click()
  await expect(page.getByText('Anexe o da nova.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  const proof = { ...pdf, name: 'nova.pdf', buffer: Buffer.from('%PDF-1.7 nova') }
  await attach(page, 'Comprovante da conta do pagamento', proof)
  await next(page).click()
  await expect(page.getByText('nova.pdf')).toBeVisible()
  await expect(page.getByText(pdf.name)).toBeHidden()
  await expect(page.getByText('904 – Banco Horizonte')).toBeVisible()
  await accessible(page)
  await send(page)
  // Back leads over all steps to where it began.
  await page.goBack()
  await expect(page).toHaveURL(/Home$/)

  await server.post('/local/today', { date: '2030-01-07' })
  await page.getByRole('link', { name: 'Dados bancários', exact: true }).click()
  await expect(page.getByText('54321-X')).toBeVisible()
})

test('an account that the administration asks for is filled into its own request', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await server.trouble('GetBanco', { mode: 'refuse', text: 'Sem serviço agora.', times: 1 })
  await signIn('Antônio', '/mirtal/DadosBancariosCheckRascunho')
  await expect(page.getByRole('heading', { name: 'Aguardando você' })).toBeVisible()
  await page.getByRole('link', { name: /dados bancários.*Aguardando/is }).click()
  await expect(page.getByText('A gestão de pessoas preparou esta solicitação para você.')).toBeVisible()
  await page.getByRole('combobox', { name: 'Banco' }).click()
  await expect(page.getByText('A lista ainda não carregou.')).toBeVisible()
  await page.keyboard.press('Escape')
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await choose(page, 'Banco', /Horizonte/)
  await choose(page, 'Agência', /Asa Sul/)
  await page.getByLabel('Conta com o dígito').fill('123456')
  await page.reload()
  await expect(page.getByLabel('Conta com o dígito')).toHaveValue('12345-6')
  await next(page).click()
  await attach(page, 'Comprovante da conta do pagamento')
  await next(page).click()
  await send(page)
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await expect(page.getByRole('link', { name: /dados bancários.*Em Análise/is })).toBeVisible()
  await expect(page.getByText('Aguardando Preenchimento')).toBeHidden()
  // Nobody sends the same change twice for want of an answer.
  await page.goto('/mirtal/DadosBancarios')
  await expect(page.getByText(/A sua alteração nº \d+ está em análise/)).toBeVisible()
})

/** Begins a substitution and leads to its periods. */
async function beginSubstitution(page: Page, holder: string) {
  await page.getByRole('button', { name: 'Pedir pagamento' }).click()
  await page.getByLabel('Cargo em comissão').selectOption('CCE 1.13')
  await page.getByLabel('Denominação do cargo').fill('Coordenador de Pagamento')
  await page.getByRole('radio', { name: 'Remuneração integral' }).check()
  await page.getByLabel('CPF do titular').fill(holder)
  await expect(page.getByText('Paulo Henrique Lima').first()).toBeVisible()
}
const period = (page: Page, number: number) =>
  page.locator('section', { has: page.getByRole('heading', { name: `Período ${number}`, exact: true }) })
async function fillPeriod(page: Page, number: number, from: string, to: string, reason: string) {
  await period(page, number).getByLabel('Primeiro dia').fill(from)
  await period(page, number).getByLabel('Último dia').fill(to)
  await period(page, number).getByLabel('Por que o titular não estava').selectOption(reason)
}

test('each period of a substitution keeps its own reason, and no day is paid twice', {
  tag: '@real',
}, async ({ page, signIn, server }) => {
  test.slow()
  await server.post('/local/today', { date: '2027-01-04' })
  await signIn('Marina', '/mirtal/PagamentoSubstituicao')
  await accessible(page)
  await beginSubstitution(page, await server.cpfOf('Paulo'))
  await page.getByLabel('Matrícula do titular').fill('1567832')
  // A vacant post has no holder, also when the switch goes back.
  await page.getByRole('switch', { name: 'O cargo está vago' }).click()
  await page.getByRole('switch', { name: 'O cargo está vago' }).click()
  await expect(page.getByLabel('CPF do titular')).toHaveValue('')
  await expect(page.getByLabel('Matrícula do titular')).toHaveValue('')
  await expect(next(page)).toBeDisabled()
  await page.getByRole('switch', { name: 'O cargo está vago' }).click()
  await accessible(page)
  await next(page).click()

  await fillPeriod(page, 1, '2026-10-05', '2026-10-09', 'Férias')
  await page.getByRole('button', { name: 'Incluir período' }).click()
  await fillPeriod(page, 2, '2026-10-09', '2026-11-13', 'Outro motivo')
  await period(page, 2).getByLabel('Qual motivo').fill('Missão no exterior')
  await expect(page.getByText('Há dias que já estão no período 1.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await period(page, 2).getByLabel('Primeiro dia').fill('2026-11-09')
  await page.getByRole('button', { name: 'Incluir período' }).click()
  await fillPeriod(page, 3, '2026-12-07', '2026-12-11', 'Viagem a serviço')
  await accessible(page)
  await page.getByRole('button', { name: 'Remover período 1' }).click()
  await page.reload()
  await expect(period(page, 3)).toBeHidden()
  await expect(period(page, 1).getByLabel('Qual motivo')).toHaveValue('Missão no exterior')
  await expect(period(page, 2).getByLabel('Primeiro dia')).toHaveValue('2026-12-07')
  await next(page).click()
  // Who stood in during a vacation has only the designation.
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Portaria de designação como substituto')
  await expect(next(page)).toBeEnabled()
  // Another form has taken the one slot on the device.
  await page.evaluate(() => sessionStorage.removeItem('mirtal.JsonRequerimento'))
  await page.reload()
  await expect(page.getByText(pdf.name)).toBeVisible()
  await next(page).click()

  const periods = async () => {
    await expect(page.locator('section:has(> h2:text-is("Período 1")) dl')).toHaveText(
      /09\/11\/2026.*13\/11\/2026.*Missão no exterior/s,
    )
    await expect(page.locator('section:has(> h2:text-is("Período 2")) dl')).toHaveText(
      /07\/12\/2026.*11\/12\/2026.*a serviço\s*$/s,
    )
  }
  await periods()
  await accessible(page)
  await send(page)
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText('Em Análise')).toBeVisible()
  await periods()
  // What is sent is not gone through once more.
  await page.goBack()
  await expect(page.getByRole('button', { name: 'Pedir pagamento' })).toBeVisible()
  await expect(page.getByRole('link', { name: /substituição.*Em Análise/is })).toBeVisible()
})

test('a former servant confirms the contacts before a substitution begins', async ({ page, signIn }) => {
  await signIn('João', '/mirtal/PagamentoSubstituicao')
  await page.getByRole('button', { name: 'Pedir pagamento' }).click()
  await expect(page).toHaveURL(/MeusContatosExServidor\?NomeTela=PagamentoSubstituicaoPasso1/)
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByText('Que cargo você ocupou?')).toBeVisible()
})

test('the way to the bank account leaves a substitution where it was', async ({ page, signIn, server }) => {
  test.slow()
  await server.post('/local/today', { date: '2027-01-04' })
  await signIn('Marina', '/mirtal/PagamentoSubstituicao')
  await beginSubstitution(page, await server.cpfOf('Paulo'))
  await next(page).click()
  await fillPeriod(page, 1, '2026-10-05', '2026-10-09', 'Férias')

  await page.goto('/mirtal/DadosBancarios')
  await choose(page, 'Banco', /Nuvem/)
  await page.getByLabel('Agência, sem o dígito').fill('0001')
  await page.getByLabel('Conta com o dígito').fill('998877')
  await page.getByRole('button', { name: 'Incluir: Outros recebimentos' }).click()
  const other = page.locator('section', { has: page.getByRole('heading', { name: 'Outros recebimentos' }) })
  await other.getByRole('combobox', { name: 'Banco' }).click()
  await page.getByRole('option', { name: /Litoral/ }).click()
  await other.getByRole('combobox', { name: 'Agência' }).click()
  await page.getByRole('option', { name: /Recife/ }).click()
  await other.getByLabel('Conta com o dígito').fill('43210')
  await other.getByLabel('Tipo de conta').selectOption('Conta-corrente')
  await next(page).click()
  await attach(page, 'Comprovante da conta do pagamento')
  await attach(page, 'Comprovante da conta para outros recebimentos', { ...pdf, name: 'segunda.pdf' })
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await expect(page.getByRole('button', { name: 'Incluir: Outros recebimentos' })).toBeVisible()
  await next(page).click()
  await next(page).click()
  await expect(page.getByText('948 – Banco Nuvem')).toBeVisible()
  await expect(page.getByText(pdf.name)).toHaveCount(1)
  await expect(page.getByText('segunda.pdf')).toBeHidden()
  await send(page)

  await page.getByRole('button', { name: 'Voltar para onde eu estava' }).click()
  await expect(page.getByText('Etapa 2 de 4')).toBeVisible()
  await expect(period(page, 1).getByLabel('Último dia')).toHaveValue('2026-10-09')
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
})

test('a priority is proven by a report on record or by a new one, never by both', async ({
  page,
  signIn,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/PrioridadePagamentoInicio')
  await page.getByRole('button', { name: 'Pedir prioridade' }).click()
  await page.getByRole('radio', { name: 'Deficiência' }).check()
  await next(page).click()
  await expect(next(page)).toBeDisabled()
  const onRecord = page.getByRole('checkbox', { name: /Laudo de \d{4}/ }).first()
  const anew = page.getByRole('checkbox', { name: 'Enviar um novo laudo' })
  await onRecord.check()
  await expect(next(page)).toBeEnabled()
  await anew.check()
  await expect(onRecord).not.toBeChecked()
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Laudo médico')
  await expect(next(page)).toBeEnabled()
  await accessible(page)
  // What was attached would be sent: it goes only with the person's consent.
  await anew.click()
  await page.getByRole('button', { name: 'Cancelar' }).click()
  await expect(anew).toBeChecked()
  await onRecord.click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(onRecord).toBeChecked()
  await expect(anew).not.toBeChecked()

  await page.getByRole('link', { name: 'Solicitações' }).click()
  await page.getByRole('link', { name: /Prioridade de pagamento/ }).click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByRole('radio', { name: 'Deficiência' })).toBeChecked()
  await next(page).click()
  await expect(onRecord).toBeChecked()
  await next(page).click()
  await expect(page.getByText('Laudo já apresentado')).toBeVisible()
  await expect(page.getByText(pdf.name)).toBeHidden()
  await send(page)
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText('Em Análise')).toBeVisible()
  await page.goto('/mirtal/PrioridadePagamentoInicio')
  await expect(page.getByText(/A sua solicitação nº \d+ está em análise/)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Pedir prioridade' })).toHaveCount(0)
})

test('extra income takes one to five files, or a single one where the payroll does', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await server.post('/local/today', { date: '2027-01-04' })
  await page.clock.setFixedTime(new Date('2027-01-04T12:00:00'))
  await signIn('Marina', '/mirtal/RendaExtraBelmar')
  await expect(page.getByLabel('Mês')).toHaveValue('Dezembro')
  await expect(page.getByLabel('Ano')).toHaveValue('2026')
  await page.getByRole('button', { name: 'Enviar' }).click({ force: true })
  await expect(page.getByRole('status')).toContainText('Obrigatório inserir o anexo.')
  for (const number of [1, 2, 3, 4, 5]) {
    if (number > 1) await page.getByRole('button', { name: 'Incluir documento' }).click()
    const file = { ...pdf, name: `recibo${number}.pdf`, buffer: Buffer.from(`%PDF-1.7 ${number}`) }
    const place = number > 1 ? `Comprovante ${number}` : 'Comprovante'
    await attach(page, place, file)
    await expect(page.getByRole('button', { name: `Ver ${place}: recibo${number}.pdf` })).toBeVisible()
  }
  await accessible(page)
  await page.getByRole('button', { name: 'Incluir documento' }).click()
  await expect(page.getByText('Máximo de 5 anexos já atingido!')).toBeVisible()
  // What is left moves up, and is seen to be there.
  await page.getByRole('button', { name: 'Excluir Comprovante 2' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByRole('button', { name: 'Ver Comprovante 2: recibo3.pdf' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Ver Comprovante 4: recibo5.pdf' })).toBeVisible()
  await send(page)

  await signIn('Beatriz', '/mirtal/RendaExtraBelmar1Anexo')
  await attach(page, 'Comprovante da renda')
  await expect(page.getByText(pdf.name)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Incluir documento' })).toBeHidden()
})

test('whichever form of extra income one comes to, the payroll’s own opens', async ({ page, signIn }) => {
  comfort()
  await signIn('Marina', '/mirtal/RendaExtraBelmar1Anexo')
  await expect(page).toHaveURL(/RendaExtraBelmar(\?|$)/)
  await signIn('Beatriz', '/mirtal/TodosAutoServico')
  await expect(page.getByRole('button', { name: 'Renda extra' })).toHaveCount(1)
  await page.goto('/mirtal/TodasSolicitacoes')
  await page.getByRole('button', { name: 'Renda extra' }).click()
  await attach(page, 'Comprovante da renda')
  await expect(page.getByText(pdf.name)).toBeVisible()
  await expect(page.getByRole('button', { name: 'Incluir documento' })).toBeHidden()
  // Whichever form the way back names, the draft opens in the person's own.
  await page.goto('/mirtal/RendaExtraBelmar')
  await expect(page).toHaveURL(/1Anexo/)
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page).toHaveURL(/1Anexo/)
  await expect(page.getByText(pdf.name)).toBeVisible()
})

test('an additional that was left half-way is offered again, and a refusal loses nothing', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AdicionaisOcupacionais')
  await expect(page.getByText('Para continuar, responda: O que você quer pedir?')).toBeVisible()
  await page.getByRole('radio', { name: 'Manutenção - Lactante' }).check()
  await page.getByLabel('Adicional', { exact: true }).selectOption('Periculosidade')
  await accessible(page)
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByRole('heading', { name: 'Serviços' })).toBeVisible()
  await page.goto('/mirtal/AdicionaisOcupacionais')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Adicional', { exact: true })).toHaveValue('Periculosidade')

  await server.trouble('EnviarRequerimento', { mode: 'refuse', text: 'A folha está fechada.', times: 1 })
  const button = page.getByRole('button', { name: 'Enviar', exact: true })
  await button.click()
  const question = page.getByRole('alertdialog')
  await expect(question).toContainText('Manter o adicional na amamentação?')
  await question.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('A folha está fechada.')).toBeVisible()
  await expect(page.getByLabel('Adicional', { exact: true })).toHaveValue('Periculosidade')
  await page.getByRole('radio', { name: 'Concessão' }).check()
  await button.click()
  await expect(question).toContainText('A gestão de pessoas avalia o seu local de trabalho')
  await question.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText('Concessão')).toBeVisible()
  // The same isn't asked for again before it is decided, another additional is.
  await page.goto('/mirtal/AdicionaisOcupacionais')
  await page.getByRole('radio', { name: 'Alteração' }).check()
  await page.getByLabel('Adicional', { exact: true }).selectOption('Periculosidade')
  await button.click()
  await question.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText(/^Você já pediu isto. A solicitação nº \d+ está em análise/)).toBeVisible()
  await page.getByLabel('Adicional', { exact: true }).selectOption('Insalubridade')
  await button.click()
  await question.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText(/^Você não recebe um adicional neste vínculo/)).toBeVisible()
})
