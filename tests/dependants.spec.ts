import type { Page } from '@playwright/test'
import { accessible, attach, comfort, day, expect, next, pdf, said, send, test } from './app.ts'

const file = (text: string) => ({ ...pdf, name: `${text}.pdf`, buffer: Buffer.from(`%PDF-1.7 ${text}`) })

/** Fills in the first step for somebody, up to Next. */
async function register(page: Page, cpf: string, kinship: string) {
  await page.getByRole('button', { name: 'Cadastrar dependente' }).click()
  await page.getByLabel('CPF do dependente').fill(cpf)
  await page.getByLabel('Nacionalidade').selectOption('Brasileira')
  await page.getByLabel('Parentesco com você').selectOption(kinship)
}
async function proveKinship(page: Page) {
  await page.getByRole('button', { name: 'Anexar Comprovante de parentesco' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Certidão de nascimento' }).click()
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(pdf)
  await expect(next(page)).toBeEnabled()
}

test('a child is registered, and the next day stands among the dependants', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  const alice = await server.cpfOf('Alice')
  await signIn('Marina', '/mirtal/MeusDependentesConsulta')
  await expect(page.getByRole('button', { name: /Davi Campos Ribeiro/ })).toBeVisible()
  await accessible(page)
  await register(page, await server.cpfOf('Clara'), 'Filho(a)')
  await expect(page.getByText('Esta pessoa já é sua dependente')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('CPF do dependente').fill(alice)
  await expect(page.getByLabel('Nome', { exact: true })).toHaveValue('Alice Campos Ribeiro')
  await expect(next(page)).toBeEnabled()

  await page.getByLabel('Depende de você por estudo, deficiência ou outro motivo').check()
  await expect(next(page)).toBeDisabled()
  const condition = page.getByLabel('Condição', { exact: true })
  await condition.selectOption('Pessoa com deficiência')
  await expect(next(page)).toBeEnabled()
  await page.getByLabel('Parentesco com você').selectOption('Enteado(a)')
  await expect(condition).toHaveValue('')
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('Parentesco com você').selectOption('Filho(a)')
  await accessible(page)
  await page.getByLabel('Depende de você por estudo, deficiência ou outro motivo').uncheck()
  await next(page).click()

  const benefits = page.locator('section', {
    has: page.getByRole('heading', { name: 'No vínculo MAP 1234567' }),
  })
  await benefits.getByRole('checkbox', { name: 'Imposto de renda' }).check()
  await benefits.getByRole('checkbox', { name: 'Assistência pré-escolar' }).check()
  await expect(page.getByRole('checkbox', { name: 'Pensão' })).toHaveCount(0)
  await page.reload()
  await expect(benefits.getByRole('checkbox', { name: 'Imposto de renda' })).toBeChecked()
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(2)
  await accessible(page)
  // What is for small children only isn't offered to others.
  const another = async (cpf: string) => {
    await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
    await page.getByLabel('CPF do dependente').fill(cpf)
    await next(page).click()
    await expect(benefits.getByRole('checkbox', { name: 'Imposto de renda' })).toBeChecked()
  }
  await another(await server.cpfOf('Letícia'))
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(1)
  await another(alice)
  await benefits.getByRole('checkbox', { name: 'Assistência pré-escolar' }).check()
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await proveKinship(page)
  await page.getByRole('button', { name: 'Excluir Comprovante de parentesco' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(next(page)).toBeDisabled()
  await proveKinship(page)
  await next(page).click()
  await expect(
    page.getByText('Imposto de renda (MAP 1234567), Assistência pré-escolar (MAP 1234567)'),
  ).toBeVisible()
  await accessible(page)
  await send(page)

  await page.goto('/mirtal/MeusDependentesConsulta')
  await expect(page.getByRole('heading', { name: 'Alice Campos Ribeiro' })).toBeVisible()
  await server.post('/local/today', { date: day(60) })
  await page.reload()
  await page.getByRole('button', { name: /Alice Campos Ribeiro/ }).click()
  await expect(page.getByText('Assistência pré-escolar')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Voltar' }).first().click()
  await register(page, alice, 'Filho(a)')
  await expect(page.getByText('Esta pessoa já é sua dependente')).toBeVisible()
})

test('the certificate of one dependant does not go along with another', async ({ page, signIn, server }) => {
  const goBack = () => page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  const cpf = page.getByLabel('CPF do dependente')
  await signIn('Marina', '/mirtal/MeusDependentesConsulta')
  await register(page, await server.cpfOf('Alice'), 'Filho(a)')
  await expect(page.getByLabel('Nome', { exact: true })).toHaveValue('Alice Campos Ribeiro')
  for (const step of [2, 3]) {
    await next(page).click()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await proveKinship(page)
  for (const step of [2, 1]) {
    await goBack()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await cpf.fill(await server.cpfOf('Otávio'))
  await expect(
    page.getByText('O documento da outra pessoa saiu da solicitação. Anexe o desta.'),
  ).toBeVisible()
  for (const step of [2, 3]) {
    await next(page).click()
    await expect(page.getByText(`Etapa ${step} de 4`)).toBeVisible()
  }
  await expect(page.getByRole('button', { name: 'Anexar Comprovante de parentesco' })).toBeVisible()
  await expect(next(page)).toBeDisabled()
})

test('a registration that came back is corrected, and another is given up with a reason', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/CadastroDependenteInicio')
  await accessible(page)
  for (const [name, kinship] of [
    ['Alice', 'Filho(a)'],
    ['Otávio', 'Enteado(a)'],
  ]) {
    await page.goto('/mirtal/CadastroDependenteInicio')
    await register(page, await server.cpfOf(name!), kinship!)
    await next(page).click()
    await next(page).click()
    await proveKinship(page)
    await next(page).click()
    await send(page)
  }
  await server.post('/local/today', { date: day(60) })
  await page.goto('/mirtal/CadastroDependenteInicio')
  const returned = page.locator('section', { has: page.getByRole('heading', { name: 'Otávio' }) }).last()
  await returned.getByRole('button', { name: 'Corrigir' }).click()
  await expect(page.getByLabel('Nome', { exact: true })).toHaveValue('Otávio Barros Lima')
  await expect(page.getByText('Anexe uma nova cópia do documento.')).toBeVisible()
  await next(page).click()
  await next(page).click()
  await send(page)

  await page.goto('/mirtal/MeusDependentesConsulta')
  await page.getByRole('button', { name: 'Desistir do cadastro de Otávio' }).click()
  const dialog = page.getByRole('dialog')
  await dialog.getByLabel('Motivo').fill(' ')
  await dialog.getByRole('button', { name: 'Desistir' }).click()
  await expect(dialog.getByText('Por favor, informar o motivo da exclusão!')).toBeVisible()
  await dialog.getByLabel('Motivo').fill('Ele mora com o pai.')
  await accessible(page)
  await dialog.getByRole('button', { name: 'Desistir' }).click()
  await expect(page.getByRole('heading', { name: 'Otávio Barros Lima' })).toBeHidden()
  await register(page, await server.cpfOf('Otávio'), 'Enteado(a)')
  await expect(next(page)).toBeEnabled()
})

test('the enrolment of two dependants is proven with documents of their own', async ({ page, signIn }) => {
  test.slow()
  await signIn('Marina', '/mirtal/ComprovacaoDeMatriculaP1')
  const purpose = page.getByLabel('Finalidade')
  await purpose.fill('a'.repeat(81))
  await expect(page.getByText('A Finalidade deve ter no máximo 80 caracteres.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await purpose.fill('b'.repeat(80))
  await expect(page.getByText('80 caracteres', { exact: true })).toBeVisible()
  await accessible(page)
  await next(page).click()

  const [clara, davi] = ['Clara Campos Ribeiro', 'Davi Campos Ribeiro'].map(name => page.getByLabel(name))
  await expect(next(page)).toBeDisabled()
  await clara!.check()
  await davi!.check()
  await attach(page, 'Matrícula de Clara', file('matrícula da Clara'))
  await attach(page, 'Dependência econômica de Clara', file('dependência da Clara'))
  await expect(page.getByText('dependência da Clara.pdf')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await attach(page, 'Matrícula de Davi', file('matrícula do Davi'))
  await expect(page.getByText('matrícula do Davi.pdf')).toBeVisible()
  await accessible(page)
  await davi!.uncheck()
  await expect(next(page)).toBeEnabled()
  await next(page).click()

  await page.getByLabel(/Declaro/).check()
  await accessible(page)
  await next(page).click()
  await expect(page.getByText('b'.repeat(80))).toBeVisible()
  await expect(page.getByText('matrícula do Davi.pdf')).toBeHidden()
  await accessible(page)
  for (const document of ['matrícula da Clara.pdf', 'dependência da Clara.pdf']) {
    const opened = page.waitForRequest(/GetDocumento/)
    await page.getByRole('button', { name: document }).click()
    await opened
  }
  await send(page)
})

test('a father asks for the birth allowance for up to five children, and goes on where he left', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Paulo', '/mirtal/AuxilioNatalidadePaiP0')
  await accessible(page)
  await page.getByRole('button', { name: 'Pedir auxílio-natalidade' }).click()
  const cpf = page.getByLabel('CPF da mãe')
  await cpf.fill('161.803.398-05')
  await expect(page.getByText('Letícia Prado Gonçalves').first()).toBeVisible()
  await expect(next(page)).toBeEnabled()
  await cpf.press('End')
  await cpf.press('Backspace')
  await expect(page.locator('main').getByText('Letícia Prado Gonçalves')).toBeHidden()
  await expect(next(page)).toBeDisabled()
  await cpf.press('5')
  await accessible(page)
  await next(page).click()

  const children = page.getByLabel('O que a certidão registra')
  const add = page.getByRole('button', { name: 'Incluir outra criança' })
  const child = async (number: number, kind: string, date: string) => {
    if (number > 1) await add.click()
    await children.selectOption(kind)
    await page.getByLabel(/^Data do/).fill(date)
    await attach(page, 'Certidão da criança', file(`certidão ${number}`))
    await expect(page.getByText(`certidão ${number}.pdf`)).toBeVisible()
  }
  await expect(next(page)).toBeDisabled()
  await server.trouble('ActionAnexarDocumento', { mode: 'refuse', text: 'Arquivo recusado.', times: 1 })
  await children.selectOption('Nascimento')
  await page.getByLabel('Data do nascimento').fill(day(-29))
  await attach(page, 'Certidão da criança')
  await expect(page.getByText('Arquivo recusado.')).toBeVisible()
  await accessible(page)
  // The app dies once the certificate has arrived, before it knows: the same one is attached again, and stands there once.
  await page.route(/ActionAnexarDocumento/, route => void route.fetch().then(() => page.reload()), {
    times: 1,
  })
  const dead = page.waitForEvent('load')
  await attach(page, 'Certidão da criança', file('certidão 1'))
  await dead
  await child(1, 'Nascimento', day(-29))
  await child(2, 'Natimorto', day(-28))
  // No child goes while its certificate is on the way, which would then belong to nobody.
  await server.trouble('ActionAnexarDocumento', { mode: 'wait', ms: 1500, times: 1 })
  const third = child(3, 'Nascimento', day(-29))
  await expect(page.getByText('Enviando…')).toBeVisible()
  const remove = page.getByRole('button', { name: 'Remover criança 3' })
  await expect(remove).toBeDisabled()
  await third
  await remove.click()
  await expect(page.getByText('certidão 3.pdf')).toBeHidden()
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await page.getByRole('link', { name: /Auxílio-natalidade/ }).click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByText('Letícia Prado Gonçalves').first()).toBeVisible()
  await next(page).click()
  await expect(page.getByText(`Nascimento em ${said(day(-29))}`)).toBeVisible()
  await expect(page.getByText(`Natimorto em ${said(day(-28))}`)).toBeVisible()
  await expect(page.getByText('certidão 2.pdf')).toBeVisible()

  for (const number of [3, 4, 5]) await child(number, 'Nascimento', day(-29))
  await expect(add).toBeDisabled()
  for (const number of [5, 4, 3])
    await page.getByRole('button', { name: `Remover criança ${number}` }).click()
  await expect(page.getByText('certidão 3.pdf')).toBeHidden()
  await next(page).click()
  await expect(page.getByRole('button', { name: /^Certidão/ })).toHaveCount(2)
  await accessible(page)
  await send(page)
})

test('who looks for a child finds what there is for children', async ({ page, signIn }) => {
  comfort()
  await signIn('Paulo', '/mirtal/TodasSolicitacoes')
  await page.getByLabel('O que você precisa?').fill('filho')
  for (const name of ['Cadastrar dependente', 'Auxílio-natalidade'])
    await expect(page.getByRole('button', { name })).toBeVisible()
  // None of his may study yet.
  await expect(page.getByRole('button', { name: 'Comprovar matrícula escolar' })).toBeHidden()
  // The menu's words lead here, too.
  await page.getByLabel('O que você precisa?').fill('bebê')
  await expect(page.getByRole('button', { name: 'Cadastrar dependente' })).toBeHidden()
  await expect(page.getByRole('button', { name: 'Auxílio-natalidade' })).toBeVisible()
})
