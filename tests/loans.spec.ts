/*
 * Goes through payroll loans and other deductions as several people: margins, contracts to accept
 * or reject, authorisations, and complaints from registration to contest. A reset to one fixed day
 * precedes each test, because amounts and months are expected literally and some tests change
 * them. Within a test the steps build on each other: what is accepted or cancelled on one screen
 * is looked for on the next. Failures are arranged just before the press that should meet them,
 * through server.trouble, loseAnswer, a route or the network switched off.
 */
import type { Page } from '@playwright/test'
import { accessible, expect, kept, loseAnswer, press, test } from './app.ts'
import { textsOf } from './papers.ts'

const follow = (page: Page, name: string | RegExp) => page.getByRole('link', { name }).click()
/**
 * Only an open dialog matches, so confirm() can't press a button of the same name on the page
 * behind it, and a count of zero means that nothing is being asked.
 */
const dialog = (page: Page) => page.locator('dialog[open]')
const confirm = (page: Page, name: string) => dialog(page).getByRole('button', { name }).click()
const figure = (page: Page) => page.locator('.figure')
const OTHER_LINK = { index: 1 }

// One test brings the margin down from R$ 2.783,61 to R$ 2.371,01 while others expect the first
// amount, so none may start from what another left behind.
test.beforeEach(({ server }) => server.post('/local/reset', { date: '2027-01-04' }))

test.describe('with the worker that keeps the app on the device', () => {
  // The setting holds for this describe block alone; the tests outside it keep whatever the
  // configuration says.
  test.use({ serviceWorkers: 'allow' })
  test('the margins are there after a reload without a network', async ({ page, context, signIn }) => {
    await signIn('Marina', '/mirtal/Consignacoes')
    await expect(figure(page)).toHaveText('R$ 2.783,61')
    // Without an active worker nobody could answer the reload once the network is off. The void
    // drops the registration, which is of no use outside the page.
    await page.evaluate(async () => void (await navigator.serviceWorker.ready))
    await context.setOffline(true)
    await page.reload()
    await expect(figure(page)).toHaveText('R$ 2.783,61')
    // Asking for fresh figures has to fail here, which shows that the amount above came from the
    // device and not from a connection that was still open.
    await press(page, 'Atualizar')
    await expect(page.getByText('Seu dispositivo está sem conexão de internet')).toBeVisible()
  })
})

test('the margins of a link stay its own, with a network and without', async ({ page, context, signIn }) => {
  await signIn('Marina', '/mirtal/Consignacoes')
  await expect(figure(page)).toHaveText('R$ 2.783,61')
  await expect(page.getByText('R$ 951,10 em uso de R$ 3.734,71')).toBeVisible()
  await accessible(page)

  // Another link has no copy yet, and nobody asks for it.
  const links = page.getByLabel('Trocar de vínculo')
  await links.selectOption(OTHER_LINK)
  await expect(page.getByRole('button', { name: 'Carregar margens' })).toBeVisible()
  await expect(figure(page)).toBeHidden()
  await press(page, 'Carregar margens')
  await expect(figure(page)).toBeVisible()
  // The amount of the second link isn't fixed here. It only has to differ, so that the first
  // link's figure can't pass for it.
  await expect(figure(page)).not.toHaveText('R$ 2.783,61')
  await links.selectOption({ index: 0 })
  await expect(figure(page)).toHaveText('R$ 2.783,61')

  await press(page, 'Próximo')
  await expect(page.getByText('R$ 12.449,03').first()).toBeVisible()
  // The wait starts before the press, or a quick download could be over before anybody listens.
  // The same order returns below for the file chooser.
  const download = page.waitForEvent('download')
  await press(page, 'Baixar PDF')
  // The PDF is asked for from the view with R$ 12.449,03, yet it must also contain the margin that
  // stood on the view before.
  expect(await textsOf(await download)).toContain('R$ 2.783,61')

  await context.setOffline(true)
  await links.selectOption(OTHER_LINK)
  await expect(page.getByText('Seu dispositivo está sem conexão de internet').first()).toBeVisible()
  // The second link was loaded on the first view only, so here it has nothing to show without a
  // network. The first link's amount must not stay under its name.
  await expect(page.getByText('R$ 12.449,03')).toHaveCount(0)
  await links.selectOption({ index: 0 })
  // Back under the first link, the earlier view must still come from its own copy, with the
  // network off all the while.
  await press(page, 'Anterior')
  await expect(figure(page)).toHaveText('R$ 2.783,61')
})

test('while loans are closed, no contract shows', async ({ page, server, signIn }) => {
  // No times is given, so the block lasts until the same name is passed without a mode. After that
  // "Tentar novamente" gets the contracts.
  await server.trouble('Bloqueio_Consignacao', { mode: 'fail', text: 'A folha está fechada.' })
  await signIn('Marina', '/mirtal/ExtratoConsulta')
  await expect(page.getByRole('main').getByText('A folha está fechada.')).toBeVisible()
  await expect(page.getByRole('main').getByRole('link', { name: /R\$/ })).toHaveCount(0)
  await server.trouble('Bloqueio_Consignacao')
  await press(page, 'Tentar novamente')
  await expect(page.getByRole('main').getByRole('link', { name: /R\$/ }).first()).toBeVisible()
})

test('a contract that is accepted takes from the margin, and shows in the statement', async ({
  page,
  context,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/Consignacoes')
  await expect(figure(page)).toHaveText('R$ 2.783,61')
  await follow(page, 'Empréstimo Consignado')
  await expect(page.getByRole('link', { name: /Contratos a aceitar/ })).toContainText('2')
  await accessible(page)
  await follow(page, /Contratos a aceitar/)
  await accessible(page)
  await follow(page, '60 parcelas de R$ 412,60')
  // Finds the value by the label in its row, so it doesn't depend on the order of the rows.
  const first = page.locator('dl > div', { hasText: 'Primeiro Desconto' }).locator('.value > span')
  await expect(first).toHaveCSS('font-weight', '700')
  // The date is written day first and the day isn't needed: "05/03/2027" would give month "03" and
  // year "2027". Both stay strings and are used further down for the statement.
  const [, month, year] = (await first.innerText()).split('/')
  await accessible(page)

  // Refused once only: the first confirmation shows the reason and leaves the contract where it
  // was, so that the same two presses succeed the second time.
  await server.trouble('AceitarContrato', { mode: 'refuse', text: 'A folha está fechada.', times: 1 })
  await press(page, 'Aceitar')
  await expect(dialog(page)).toContainText('60 parcelas de R$ 412,60')
  await expect(dialog(page)).toContainText('Banco Serra Azul')
  await confirm(page, 'Aceitar')
  await expect(page.getByText('A folha está fechada.')).toBeVisible()
  await press(page, 'Aceitar')
  await confirm(page, 'Aceitar')
  await expect(page.getByText('Contrato aceito.')).toBeVisible()
  await expect(page.getByText('60 parcelas de R$ 412,60')).toBeHidden()

  // What the device kept of the margins is no longer true.
  await context.setOffline(true)
  // Accepting leads to the list of contracts, so two steps back pass the loans menu and reach the
  // margins.
  await page.goBack()
  await page.goBack()
  await expect(page.getByText('Seu dispositivo está sem conexão de internet').first()).toBeVisible()
  // The old amount must not come back from the device, even though nothing newer can be fetched.
  await expect(figure(page)).toBeHidden()
  await context.setOffline(false)
  // 2.783,61 less the instalment of 412,60 is 2.371,01. Nothing is pressed in between: the screen
  // has to load by itself when the network returns.
  await expect(figure(page)).toHaveText('R$ 2.371,01')
  await follow(page, 'Empréstimo Consignado')
  await follow(page, 'Extrato dos empréstimos')
  await follow(page, /Banco Serra Azul/)
  await expect(page.getByText('0 de 60 parcelas pagas')).toBeVisible()
  // Matches texts such as "Mar 2027" and nothing longer, and only in the year of the first
  // discount, so months of later years don't count.
  const months = page.getByText(new RegExp(`^[A-Z][a-z]{2} ${year}$`))
  const names = ['Jan', 'Fev', 'Mar', 'Abr', 'Mai', 'Jun', 'Jul', 'Ago', 'Set', 'Out', 'Nov', 'Dez']
  // The month counts from one and the array from zero: "03" becomes index 2, "Mar".
  await expect(months.first()).toHaveText(`${names[Number(month) - 1]} ${year}`)
  await press(page, 'Mais recentes primeiro')
  // Sixty instalments run past the end of the first year, so in reverse order the first match
  // within that year is December, whichever month the loan began in.
  await expect(months.first()).toHaveText(`Dez ${year}`)
  await accessible(page)
  await expect(page.getByText('Descontada', { exact: true })).toHaveCount(0)
  // Its month has been paid by the next one.
  const date = new Date(Date.UTC(Number(year), Number(month), 10)).toISOString().slice(0, 10)
  // Date.UTC counts months from zero, so passing the month unchanged lands on the tenth of the
  // next one: "03" of 2027 gives 2027-04-10, and "12" rolls over into January. Working in UTC
  // keeps the local time zone from shifting the day.
  await server.post('/local/today', { date })
  await press(page, 'Atualizar')
  await expect(page.getByText('1 de 60 parcelas pagas')).toBeVisible()
  // There was no such mark before the day was moved, so exactly one shows that just the first
  // instalment counts as paid.
  await expect(page.getByText('Descontada', { exact: true })).toHaveCount(1)
})

test('who goes back while a contract is being accepted hears of it, and finds it gone', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/ContratosPendenteAnuencia')
  const contract = page.getByRole('link', { name: /412,60/ })
  await contract.click()
  await press(page, 'Aceitar')
  // Two seconds leave room to go back while the acceptance is still on its way. The dialog is
  // already open by now, so the delay falls on the confirmation.
  await server.trouble('AceitarContrato', { mode: 'wait', ms: 2000, times: 1 })
  await confirm(page, 'Aceitar')
  await page.goBack()
  // The list is reached before the answer, so the contract still stands in it. It may go only once
  // the acceptance is known, and without a reload.
  await expect(contract).toBeVisible()
  await expect(page.getByText('Contrato aceito.')).toBeVisible()
  await expect(contract).toBeHidden()
  await expect(page.getByRole('link', { name: /296,35/ })).toBeVisible()
})

test('what arrived without an answer is done once, and told when it is sent again', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
  const lost = page.getByText('Não foi possível falar com o serviço.')
  await signIn('Marina', '/mirtal/ContratosPendenteAnuencia')
  await follow(page, /412,60/)
  // The acceptance gets through and only its answer is lost, so the person sees a failure although
  // the contract is accepted. Repeating it must end in the ordinary success and not in an error
  // about a contract already dealt with.
  await loseAnswer(page, 'AceitarContrato')
  await press(page, 'Aceitar')
  await confirm(page, 'Aceitar')
  await expect(lost).toBeVisible()
  await press(page, 'Aceitar')
  await confirm(page, 'Aceitar')
  await expect(page.getByText('Contrato aceito.')).toBeVisible()
  await expect(page).toHaveURL('/mirtal/ContratosPendenteAnuencia')

  // Of two opposite answers, only the second has arrived.
  await follow(page, /296,35/)
  // This rejection is cut off in the browser and never reaches the service, while the acceptance
  // after it does. With times: 1 the later rejection passes.
  await page.route('**/ActionRejeitarContrato', route => route.abort(), { times: 1 })
  await loseAnswer(page, 'AceitarContrato')
  for (const answer of ['Rejeitar', 'Aceitar']) {
    await press(page, answer)
    await confirm(page, answer)
    await expect(lost).toBeVisible()
    // The message is closed so that in the next round it can only be a new one.
    await press(page, 'Fechar mensagem')
  }
  await press(page, 'Rejeitar')
  await confirm(page, 'Rejeitar')
  await expect(page).toHaveURL('/mirtal/ContratosPendenteAnuencia')
  await expect(page.getByText('Contrato rejeitado.')).toBeHidden()
  // Unlike the repeated acceptance above, the opposite answer can't count as done: the person is
  // told which answer stands.
  await expect(page.getByText('Você já aceitou este contrato.')).toBeVisible()

  await page.goto('/mirtal/AutorizacaoConsignatarioCancelamento')
  const lender = page.getByRole('button', { name: /Banco Serra Azul/ })
  await lender.click()
  // The cancellation has taken effect although the lender is still listed, so a second attempt is
  // possible and must report success.
  await loseAnswer(page, 'CancelarAutorizacaoConsignatario')
  await confirm(page, 'Cancelar autorização')
  await expect(lost).toBeVisible()
  await lender.click()
  await confirm(page, 'Cancelar autorização')
  await expect(dialog(page).getByText('Autorização cancelada')).toBeVisible()
  await page.reload()
  // Another lender has to be listed first, as the absence checked next would also hold while the
  // list is empty.
  await expect(page.getByRole('button', { name: /Banco do Planalto/ })).toBeVisible()
  await expect(lender).toBeHidden()

  await page.goto('/mirtal/RedigirTermoReclamacaoInicio?isSearch=true')
  await page.getByRole('button', { name: /Banco do Planalto/ }).click()
  await page.getByLabel('Cobrança depois da quitação').check()
  await page.getByLabel('Justificativa').fill('Já paguei tudo.')
  // Here a repeat could do real harm, by writing a second term. The second press must instead lead
  // on to the step where the code is entered.
  await loseAnswer(page, 'RegistrarTermo')
  await press(page, 'Registrar termo')
  await confirm(page, 'Registrar')
  await expect(lost).toBeVisible()
  await press(page, 'Registrar termo')
  await confirm(page, 'Registrar')
  await expect(page).toHaveURL(/RedigirTermoReclamacaoInformarCodigo/)
  await page.goto('/mirtal/ConsultarTermoReclamacao')
  // The locator must match exactly one link, or the assertion fails, so a term written twice would
  // show up here.
  await expect(page.getByRole('link', { name: /Banco do Planalto/ })).toContainText('Falta informar o código')
})

test('nothing is authorised under the link that the person is leaving', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/AutorizarDescontoFolhaCadastro')
  await page.getByLabel('Entidade').click()
  await dialog(page).getByText('Clube do Servidor').click()
  // The change of link is held up for a second and a half, and "Autorizar" is pressed within that
  // time, while the entity chosen under the old link may still be on the screen.
  await server.trouble('UsarVinculo', { mode: 'wait', ms: 1500, times: 1 })
  await page.getByLabel('Trocar de vínculo').selectOption(OTHER_LINK)
  await press(page, 'Autorizar')
  // The choice belonged to the former link and has to fall back to empty. Waiting for that also
  // lets the change finish before the missing dialog is checked.
  await expect(page.getByLabel('Entidade')).toContainText('Selecione')
  await expect(dialog(page)).toHaveCount(0)
})

test('a court order forbids to accept, not to reject', async ({ page, signIn }) => {
  await signIn('Sérgio', '/mirtal/ContratosPendenteAnuencia')
  await follow(page, /48 parcelas/)
  await press(page, 'Aceitar')
  const refusal =
    'Não é possível realizar esta operação. No caso de dúvidas, entre em contato com sua unidade de gestão de pessoas.'
  await expect(page.getByText(refusal)).toBeVisible()
  // The refusal comes at the first press, before any question is asked. "Rejeitar" on the same
  // screen still opens its dialog and goes through.
  await expect(dialog(page)).toHaveCount(0)
  await press(page, 'Rejeitar')
  await confirm(page, 'Rejeitar')
  await expect(page.getByText('Nenhum contrato a aceitar')).toBeVisible()
})

test('loans are closed to interns', async ({ page, server, signIn }) => {
  await signIn('Rafael')
  // Rafael is led to the terms of use after signing in and has to pass them before the loan
  // screens can be tried.
  await expect(page).toHaveURL('/mirtal/TermoDeUso')
  await press(page, 'Concordo')
  await press(page, 'Ir para o início')
  for (const screen of ['ExtratoConsulta', 'ContratosPendenteAnuencia', 'ConsultarTermoReclamacao']) {
    await page.goto(`${server.url}/mirtal/${screen}`)
    await expect(page.getByText('As consignações não estão disponíveis para o seu vínculo.')).toBeVisible()
  }
})

test('a lender is authorised with consent only, and its authorisation ends when it is cancelled', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/TermoDeUso')
  // Agreeing to the rest while leaving out the consent for loans gives a person who can use the
  // app, but who must be asked again before authorising a lender.
  await page.getByLabel('Concordo com os termos para consignações').uncheck()
  await press(page, 'Concordo')
  await press(page, 'Ir para o início')
  await expect(page).toHaveURL('/mirtal/Home')
  // The menu is there, whatever becomes of what it counts.
  await server.trouble('ContratosPendenteAnuencia/DataActionCarregar', {
    mode: 'refuse',
    text: 'Fora do ar.',
    times: 1,
  })
  await page.goto('/mirtal/EmprestimoConsignado')
  await press(page, /Autorizar instituição/)
  // Declining leads back to the menu and settles nothing: the same entry asks again, and only
  // agreement opens the form.
  await press(page, 'Discordo')
  await expect(page).toHaveURL('/mirtal/EmprestimoConsignado')
  await press(page, /Autorizar instituição/)
  await press(page, 'Concordo')
  await press(page, 'Continuar')
  await expect(page).toHaveURL('/mirtal/AutorizarConsignatarioCadastro')

  // The form is sent empty on purpose, to see both missing fields named at once.
  await press(page, 'Autorizar')
  await expect(page.getByText('Escolha o tipo.')).toBeVisible()
  await expect(page.getByText('Escolha a instituição.')).toBeVisible()
  await page.getByLabel('Tipo de consignação').selectOption('Portabilidade')
  await page.getByLabel('Instituição').click()
  await dialog(page).getByText('Financeira Ipê').click()
  await press(page, 'Autorizar')
  // Portability concerns an existing loan, so with this type the form also demands a contract,
  // even when type and institution are filled in.
  await expect(page.getByText('Obrigatório selecionar um contrato.')).toBeVisible()
  await page.getByLabel(/Banco do Planalto: faltam/).check()
  await accessible(page)
  await press(page, 'Autorizar')
  await confirm(page, 'Confirmar')
  // The address is shown masked, so the pattern of asterisks is compared literally.
  await expect(page.getByText('ma****.c*****@e******.g**.b*')).toBeVisible()
  await accessible(page)
  await confirm(page, 'Concluir')
  await expect(page).toHaveURL('/mirtal/EmprestimoConsignado')

  await follow(page, 'Cancelar autorização')
  await accessible(page)
  const row = page.getByRole('button', { name: /Financeira Ipê/ })
  await row.click()
  // Leaving the dialog must cancel nothing, which the next click on the same row proves.
  await confirm(page, 'Voltar')
  await row.click()
  await confirm(page, 'Cancelar autorização')
  await confirm(page, 'Concluir')
  await expect(row).toBeHidden()
  // The other authorisation must survive. It serves again below, where it may not appear among the
  // cancelled ones.
  await expect(page.getByText('Banco do Planalto')).toBeVisible()
  await page.goto('/mirtal/AutorizacaoConsignatarioConsulta')
  await page.getByRole('tab', { name: 'Canceladas' }).click()
  await expect(page.getByText('Financeira Ipê')).toBeVisible()
  await expect(page.getByText('Banco do Planalto')).toBeHidden()
})

test('another deduction is authorised, cancelled and re-established', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/OutrosDescontosFolha')
  await accessible(page)
  await press(page, /Autorizar desconto/)
  await page.getByLabel('Entidade').click()
  await dialog(page).getByText('Clube do Servidor').click()
  await press(page, 'Autorizar')
  await confirm(page, 'Confirmar')
  await confirm(page, 'Concluir')
  await follow(page, 'Cancelar autorização')
  const club = page.getByRole('button', { name: /Clube do Servidor/ })
  await club.click()
  await accessible(page)
  await press(page, 'Cancelar autorização')
  await confirm(page, 'Cancelar autorização')
  await confirm(page, 'Concluir')
  await expect(page).toHaveURL('/mirtal/AutorizacaoDescontoFolhaCancelamento')
  // Waiting for an entry that stays proves that the list has loaded, so the absence of the club
  // means something. The list for re-establishing is checked in the same way with another entity.
  await expect(page.getByText('Vida Plena Saúde')).toBeVisible()
  await expect(club).toBeHidden()
  await press(page, 'Voltar')
  await follow(page, 'Restabelecer autorização')
  await club.click()
  await press(page, 'Restabelecer autorização')
  await confirm(page, 'Restabelecer')
  await confirm(page, 'Concluir')
  await expect(page.getByText('Seguradora Aroeira')).toBeVisible()
  await expect(club).toBeHidden()

  await page.goto('/mirtal/ExtratoDescontoFolha')
  await press(page, /Vida Plena Saúde/)
  await expect(page.getByText('Descontado todo mês')).toBeVisible()
  // The reload starts the page anew, so the detail has to be found again without coming through
  // the list.
  await page.reload()
  await expect(page.getByText('Descontado todo mês')).toBeVisible()
})

test('a complaint is registered, confirmed by the code in the inbox, and not written twice', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/RedigirTermoReclamacaoInicio')
  // Typed key by key, because the second digit is what moves the focus to the year. The year is
  // then typed on the keyboard into whatever has the focus.
  await page.getByLabel('Mês').pressSequentially('03')
  await expect(page.getByLabel('Ano')).toBeFocused()
  await page.keyboard.type('2026')
  await press(page, 'Filtrar')
  const loan = page.getByRole('button', { name: /Banco do Planalto/ })
  await expect(loan).toBeVisible()
  await expect(page.getByRole('button', { name: /Banco Litoral/ })).toBeHidden()
  await accessible(page)
  // What one month brought doesn't stand under another.
  await page.getByLabel('Ano').fill('2016')
  // The result goes as soon as the year is altered, before anything new is asked for.
  await expect(loan).toBeHidden()
  await server.trouble('BuscarConsignacoes', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await press(page, 'Filtrar')
  await expect(page.getByRole('main').getByText('Em manutenção.')).toBeVisible()
  // A refused search must not bring back what an earlier one had found.
  await expect(loan).toBeHidden()
  await page.getByLabel('Ano').fill('2026')
  await press(page, 'Filtrar')
  await loan.click()

  await page.getByLabel('Desconto diferente do que foi contratado').check()
  await page.getByLabel('Justificativa').fill('A parcela subiu em março.')
  await accessible(page)
  // Nothing has been sent yet, so the text can only return from what the device kept.
  await page.reload()
  await expect(page.getByLabel('Justificativa')).toHaveValue('A parcela subiu em março.')
  await page.getByRole('tab', { name: /Anexos/ }).click()
  await attachFile(page, 'extrato.pdf')
  await attachFile(page, 'errado.pdf')
  await press(page, 'Remover errado.pdf')
  await expect(page.getByText('Removido', { exact: true })).toBeVisible()
  // Each change is written on the device, which takes a moment.
  await expect.poll(() => kept(page)).toMatch(/"errado.pdf","FileContent":""/)
  // The removed file keeps its name in the draft with an empty content, which is what the check
  // above waits for. Reloading sooner could bring the file back, and the tab must then count one
  // attachment, not two.
  await page.reload()
  await page.getByRole('tab', { name: 'Anexos (1)' }).click()
  await press(page, 'Registrar termo')
  // Refused after the dialog has opened and before it is confirmed. The draft has to outlive the
  // refusal, since the next attempt fills in nothing again.
  await server.trouble('RegistrarTermo', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await confirm(page, 'Registrar')
  await expect(page.getByText('Tente mais tarde.')).toBeVisible()
  await press(page, 'Registrar termo')
  await confirm(page, 'Registrar')
  await expect(page.getByRole('heading', { name: 'Confirmar termo' })).toBeVisible()
  await accessible(page)

  await follow(page, 'Ver o código nas mensagens')
  const subject = await page.getByText(/^Código \w{8} para o termo/).innerText()
  // The first group is the code of eight characters and the second the number of the term, as far
  // as the next space. The text was found by the same beginning, hence the assertion that there is
  // a match.
  const [, code, number] = /Código (\w{8}) para o termo (\S+)/.exec(subject)!
  await page.goto('/mirtal/ConsultarTermoReclamacao')
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await page.getByLabel('Número do termo').click()
  // Only the digits are typed. The field has to put the separators in by itself and end up with
  // the number exactly as the message wrote it.
  await page.getByLabel('Número do termo').pressSequentially(number!.replace(/\D/g, ''))
  await expect(page.getByLabel('Número do termo')).toHaveValue(number!)
  await follow(page, number!)
  const field = page.getByLabel('Código de validação')
  // Seven of the eight characters are not enough to enable the button.
  await field.fill(code!.slice(0, 7))
  await expect(page.getByRole('button', { name: 'Confirmar' })).toBeDisabled()
  // This one has the full length, so it is sent, here with Enter, and has to be refused for what
  // it says. The term stays open for the right code.
  await field.fill('AAAAAAAA')
  await field.press('Enter')
  await expect(page.getByText('Este não é o código do termo.')).toBeVisible()
  await field.fill(code!)
  await press(page, 'Confirmar')
  await expect(page.getByRole('link', { name: number! })).toContainText('Com a instituição')
  await follow(page, number!)
  await page.getByRole('tab', { name: 'Reclamação' }).click()
  await expect(page.getByText('extrato.pdf')).toBeVisible()
  await expect(page.getByText('errado.pdf')).toBeHidden()

  await page.goto('/mirtal/RedigirTermoReclamacaoInicio')
  await press(page, 'Filtrar')
  await page.getByRole('button', { name: /Vida Plena Saúde/ }).click()
  // A draft belongs to one deduction: the text written about the loan must not turn up under
  // another.
  await expect(page.getByLabel('Justificativa')).toHaveValue('')
  await page.goBack()
  await loan.click()
  // For the loan itself there is a running term by now, so its number is given instead of a new
  // form.
  await expect(page.getByText(`em andamento para esta consignação: ${number}`)).toBeVisible()
})

/**
 * Attaches a small PDF made in memory, so no file is needed on disk, and returns only when its
 * name is listed. Callers may therefore remove it at once.
 */
async function attachFile(page: Page, name: string) {
  await press(page, 'Anexar arquivo')
  const chooser = page.waitForEvent('filechooser')
  await press(page, /Escolher arquivo/)
  await (await chooser).setFiles({ name, mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.7') })
  await expect(page.getByText(name, { exact: true })).toBeVisible()
}

test('a term that waits for an answer is contested once', async ({ page, server, signIn }) => {
  await signIn('Marina', '/mirtal/ConsultarTermoReclamacao')
  await accessible(page)
  const rows = page.getByRole('link', { name: /Banco Litoral/ })
  await expect(rows.first()).toContainText('Aguardando você')
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await page.getByLabel('Ordenar por').selectOption('Menos Recentes')
  // The same locator now gives another row, because it is looked up anew each time: oldest first
  // puts a closed term on top.
  await expect(rows.first()).toContainText('Encerrado')
  await rows.first().click()
  await expect(page.getByText('O valor cobrado a mais foi devolvido')).toBeVisible()
  // A closed term still shows its answer but can't be contested any more.
  await expect(page.getByRole('button', { name: 'Contestar' })).toBeHidden()
  await page.goBack()
  await follow(page, /Aguardando você/)
  await page.getByRole('radio', { name: 'Sim' }).check()
  await accessible(page)
  await press(page, 'Contestar')
  await expect(page.getByText('é falsa', { exact: true })).toBeVisible()
  await page.getByLabel('Justificativa').fill('Não assinei a proposta do seguro.')
  await accessible(page)
  // Fails once with the justification already written. The next press sends it without filling it
  // in again, so the text has to be still there.
  await server.trouble('ResponderTermo', { mode: 'fail', text: 'O serviço caiu.', times: 1 })
  await press(page, 'Enviar')
  await expect(page.getByText('O serviço caiu.')).toBeVisible()
  // Who leaves while it is on its way hears of it all the same, and finds nothing to send again.
  await server.trouble('ResponderTermo', { mode: 'wait', ms: 1500, times: 1 })
  await press(page, 'Enviar')
  await page.goBack()
  await expect(page.getByText('Contestação enviada.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Contestar' })).toBeHidden()
  await page.goForward()
  await expect(page.getByText('Nada a fazer neste termo')).toBeVisible()
  await page.goBack()
  // The draft of the contest has to leave the device once it was sent, even though the person had
  // left the screen by then. Otherwise it could be offered for sending again.
  expect(
    await page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('resposta'))),
  ).toEqual([])
  await page.goBack()
  await expect(page.getByText('Aguardando você')).toBeHidden()
  await follow(page, /Em análise/)
  await expect(page.getByText('Não assinei a proposta do seguro.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Contestar' })).toBeHidden()
})
