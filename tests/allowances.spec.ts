import type { Page } from '@playwright/test'
import { accessible, attach, day, expect, next, openTab, pdf, said, test } from './app.ts'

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
async function useLink(page: Page, name: string, index: number) {
  await page.getByLabel('Trocar de vínculo').selectOption({ index })
  await expect(page.getByText(name, { exact: true })).toBeVisible()
}
const fact = (page: Page, label: string) => page.locator('.row', { hasText: label }).locator('.value')

test('fares add up to what is asked for, and each link has rides of its own', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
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
  await useLink(page, 'UFP 2098341', 1)
  await page.getByRole('button', { name: 'Pedir auxílio-transporte' }).click()
  await next(page).click()
  await expect(page.getByLabel('Tarifa')).toHaveValue('')
  await expect(page.getByText('0.110')).toBeHidden()

  await page.goto('/mirtal/SolicitarAuxilio')
  await useLink(page, 'MAP 1234567', 0)
  await page.getByRole('button', { name: 'Continuar' }).click()
  const resumed = page.getByText('Você continua de onde parou.')
  await expect(resumed).toBeVisible()
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 4')).toBeVisible()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(page.getByText('Etapa 1 de 4')).toBeVisible()
  await expect(page.getByText('Onde você mora')).toBeVisible()
  await expect(resumed).toBeHidden()
  for (const step of [2, 3, 4]) {
    await next(page).click()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await page.getByRole('button', { name: 'Concordo e envio' }).click()
  await expect(page.getByRole('link', { name: 'Acompanhar solicitação' })).toBeVisible()
  // Nobody goes through the steps of what is sent once more.
  await page.goBack()
  await expect(page.getByText('A sua solicitação está logo abaixo.')).toBeVisible()
  await page
    .getByRole('main')
    .getByRole('link', { name: /Auxílio-transporte/ })
    .click()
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
  await page.getByLabel('Linha').fill('A')
  await page.reload()
  await expect(page.getByLabel('Linha')).toHaveValue('A')
  await addRide(page, 'A', '5620')
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await another(page)
  await addRide(page, 'B', '7190', 'Trem')
  await another(page)
  await addRide(page, 'C', '7190')
  await expect(page.getByText('Salvo como rascunho')).toBeVisible()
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

  await page.goto('/mirtal/AuxilioIda')
  await another(page)
  await page.getByLabel('Linha').fill('Z')
  await page.getByRole('button', { name: 'Excluir Ônibus · A' }).click()
  await expect(page.getByText('R$ 56,20')).toBeHidden()
  await expect(page.getByLabel('Linha')).toHaveValue('Z')
  await page.goto('/mirtal/SolicitarAuxilio')
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByRole('button', { name: 'Pedir auxílio-transporte' })).toBeVisible()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Pedir auxílio-transporte' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Continuar' })).toBeHidden()
  await page.getByRole('button', { name: 'Pedir auxílio-transporte' }).click()
  await next(page).click()
  await expect(page.getByLabel('Linha')).toHaveValue('')
})

test('rides from two tabs are all there', async ({ page, signIn }) => {
  const ride = (on: Page, line: string) => on.getByRole('button', { name: `Excluir Ônibus · ${line}` })
  await signIn('Marina', '/mirtal/AuxilioEndereco')
  await next(page).click()
  await addRide(page, 'A', '500')
  const tab = await openTab(page, '/mirtal/AuxilioIda')
  await another(tab)
  await tab.getByLabel('Linha').fill('C')
  await another(page)
  await addRide(page, 'B', '500')
  await expect(ride(tab, 'B')).toBeVisible()
  await addRide(tab, 'C', '500')
  await expect(ride(page, 'C')).toBeVisible()
  await page.reload()
  for (const line of ['A', 'B', 'C']) await expect(ride(page, line)).toBeVisible()

  // Whoever deletes it in one tab has it anew from the other, which asks the server no more than before.
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await tab.goto('/mirtal/SolicitarAuxilio')
  await tab.getByRole('button', { name: 'Excluir rascunho' }).click()
  await tab.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(tab.getByText('Rascunho excluído.')).toBeVisible()
  let loads = 0
  page.on('request', request => {
    if (request.url().endsWith('AuxilioVolta/DataActionGetDados')) loads++
  })
  await page.getByRole('button', { name: 'Sim, o mesmo caminho' }).click()
  await next(page).click()
  await expect(page.getByText('Etapa 4 de 4')).toBeVisible()
  await expect(fact(page, 'Por dia')).toHaveText('R$ 30,00')
  expect(loads).toBeLessThan(5)
})

test('a new place of work leaves the request with its switch, and the home address is corrected on the way', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/AuxilioEndereco')
  const elsewhere = page.getByRole('switch', { name: 'Trabalho em outro endereço' })
  await elsewhere.check()
  await page.getByRole('button', { name: 'Salvar endereço' }).click()
  await expect(page.getByText('Informe os 8 números do CEP.')).toBeVisible()
  // Each screen asks the server at its own address.
  const asked = page.waitForRequest('**/AuxilioTransporte/AuxilioEndereco/ActiongetCep')
  await page.getByLabel('CEP').fill('70297400')
  await asked
  await expect(page.getByText('Informe os 8 números do CEP.')).toBeHidden()
  await expect(page.getByLabel('Rua', { exact: true })).toHaveValue('SQS 114')
  await page.reload()
  await expect(page.getByLabel('Rua', { exact: true })).toHaveValue('SQS 114')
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
  // A ride that is filled in goes along without a press of its own.
  await page.getByLabel('Transporte').selectOption('Metrô')
  await page.getByLabel('Linha').fill('Verde')
  await page.getByLabel('Tarifa').pressSequentially('550')
  await next(page).click()
  const sameWay = page.getByRole('button', { name: 'Sim, o mesmo caminho' })
  await expect(sameWay).toBeVisible()
  await next(page).click({ force: true })
  await expect(sameWay).toBeFocused()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await another(page)
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(elsewhere).not.toBeChecked()
  await expect(page.getByText('SQS 114')).toBeHidden()
})

test('who is on loan reads where to ask for the transport allowance, and no intern is offered it', async ({
  page,
  signIn,
}) => {
  await signIn('Lúcia', '/mirtal/SolicitarAuxilio')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  // Where the start doesn't know it, the first step does.
  if (process.env.REAL) await page.getByRole('button', { name: 'Pedir auxílio-transporte' }).click()
  const reason = page.getByText('vem pelo vínculo de onde você foi cedido')
  await expect(reason).toBeVisible()
  await accessible(page)
  await page.reload()
  await expect(reason).toBeVisible()

  await signIn('Rafael', '/mirtal/TodasSolicitacoes')
  await expect(page.getByRole('button', { name: /Dados bancários/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /Auxílio-transporte/ })).toBeHidden()
})

test('the choices for a relocation outlast a change of account on the way, and it takes both documents', async ({
  page,
  signIn,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/AjudaCusto')
  await page.getByRole('button', { name: 'Pedir ajuda de custo' }).click()
  await page.getByRole('button', { name: /^Remuneração/ }).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Remuneração do cargo efetivo' }).click()
  await page.getByRole('button', { name: /^Recebimento/ }).click()
  await page.getByRole('button', { name: 'Antes da mudança' }).click()
  await page.getByRole('button', { name: 'Trocar conta' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Trocar conta' }).click()

  await page.getByLabel('Banco').click()
  await page.getByRole('option', { name: /Banco Nuvem/ }).click()
  await page.getByLabel('Agência, sem o dígito').fill('0001')
  await page.getByLabel('Conta com o dígito').fill('12345')
  await next(page).click()
  await attach(page, 'Comprovante da conta do pagamento')
  await next(page).click()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('button', { name: 'Voltar para onde eu estava' }).click()

  await expect(page.getByRole('button', { name: /Remuneração do cargo efetivo/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /Antes da mudança/ })).toBeVisible()
  await expect(page.getByText('A troca da conta está em análise.')).toBeVisible()
  await accessible(page)
  await next(page).click()
  await page.getByLabel('CEP').fill('70297400')
  await expect(page.getByLabel('Rua', { exact: true })).toHaveValue('SQS 114')
  await expect(page.getByLabel('Celular')).not.toHaveValue('')
  await accessible(page)
  await next(page).click()
  await page.getByRole('button', { name: /Davi/ }).click()
  await page.getByRole('button', { name: /Imediatamente/ }).click()
  await accessible(page)
  await next(page).click()
  await attach(page, 'Comprovante de residência')
  await expect(page.getByRole('button', { name: 'Ver Comprovante de residência' })).toBeVisible()
  await next(page).click({ force: true })
  await expect(page.getByText('É necessário informar todos os documentos.')).toBeVisible()
  await attach(page, 'Portaria de nomeação ou remoção', { ...pdf, name: 'portaria.pdf' })
  await next(page).click()
  for (const told of [
    'Remuneração do cargo efetivo',
    'Antes da mudança',
    '(61) 93141-5926',
    'SQS 114',
    'Davi Campos Ribeiro',
  ])
    await expect(page.getByText(told)).toBeVisible()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
})

test('what the administration has prepared for a relocation comes before a new request', async ({
  page,
  signIn,
}) => {
  await signIn('Lúcia', '/mirtal/AjudaCusto')
  await page.getByRole('link', { name: /Ajuda de custo.*Aguardando Preenchimento/ }).click()
  await expect(page.getByText('A gestão de pessoas preparou esta solicitação para você.')).toBeVisible()
})

test('the meal allowance ends on a day that can be, and begins anew after it', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/AuxilioAlimentacao')
  await expect(page.getByText(/^R\$\s1\.\d{3},00$/)).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Deixar de receber' }).click()
  const last = page.getByLabel('Último dia')
  const end = page.getByRole('button', { name: 'Encerrar' })
  await last.fill('2008-12-31')
  const first = (await last.getAttribute('min'))!
  await expect(page.getByText(`Informe uma data a partir de ${said(first)}.`)).toBeVisible()
  await expect(end).toBeDisabled()
  await last.fill(day(20))
  await end.click()
  await accessible(page)
  await page.getByRole('alertdialog').getByRole('button', { name: 'Deixar de receber' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()

  await page.goto('/mirtal/AuxilioAlimentacao')
  await expect(page.getByText('Em Análise')).toBeVisible()
  await server.post('/local/today', { date: day(21) })
  await page.reload()
  await expect(page.getByText(said(day(20)))).toBeVisible()
  await expect(page.getByRole('button', { name: 'Receber outra vez' })).toBeVisible()
})

test('who gives up the meal allowance for a later day still receives it until then', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/AuxilioAlimentacao')
  await page.getByRole('button', { name: 'Deixar de receber' }).click()
  await page.getByLabel('Último dia').fill(day(180))
  await page.getByRole('button', { name: 'Encerrar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Deixar de receber' }).click()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  for (const [date, told] of [
    [day(30), 'Você recebe por mês'],
    [day(215), 'Você receberia por mês'],
  ] as const) {
    await server.post('/local/today', { date })
    await page.goto('/mirtal/AuxilioAlimentacao')
    await expect(page.getByText(said(day(180)))).toBeVisible()
    await expect(page.getByText(told)).toBeVisible()
  }
})
