import type { Page } from '@playwright/test'
import { accessible, attach, day, expect, next, pdf, said, send, test } from './app.ts'

const start = '/mirtal/LicencaGestanteAdotantePaternidade'
/** Marina's youngest child was born on that day. */
const born = day(-5)
/** The last day of her leave at the university, which has granted it. */
const LAST = 114
const file = (text: string) => ({ ...pdf, name: `${text}.pdf`, buffer: Buffer.from(`%PDF-1.7 ${text}`) })
/** Attaches a file where one of several types may stand. */
async function attachAs(page: Page, place: string, type: string) {
  await page.getByRole('button', { name: `Anexar ${place}` }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: type }).click()
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles(file(type))
}
/** The university has granted Marina's leave; the other agency can't change it. */
async function underUniversity(page: Page) {
  await expect(page.getByRole('button', { name: /Nasceu uma criança/ })).toBeVisible()
  await expect(page.getByRole('button', { name: /hospital|internação/ })).toHaveCount(0)
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
}
const fact = (page: Page, name: string) => page.locator('dl > *', { hasText: name })

test('a mother asks for leave, and for what her child shall have from now on', { tag: '@real' }, async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', start)
  await expect(page.getByRole('heading', { name: 'O que aconteceu?' })).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: /Nasceu uma criança/ }).click()
  await page.getByLabel('Data do nascimento').fill('2016-11-20')
  await expect(page.getByText('Informe uma data a partir de')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('Data do nascimento').fill(born)
  await expect(next(page)).toBeEnabled()
  await page.getByLabel('Cadastrar a criança como dependente').check()
  await expect(page.getByLabel('Data do nascimento')).toBeHidden()
  const { taxpayers } = await (await fetch(`${server.url}/local`)).json()
  const alice = taxpayers.find(({ name }: { name: string }) => name.startsWith('Alice'))
  await page.getByLabel('CPF da criança').fill(alice.cpf)
  await expect(page.getByLabel('Nome da mãe')).toHaveValue('Marina Duarte Campos')

  const plan = page.getByRole('switch', { name: 'Assistência à saúde' })
  const dialog = page.getByRole('alertdialog')
  await plan.click()
  await accessible(page)
  await page.keyboard.press('Escape')
  await expect(dialog).toBeHidden()
  await expect(plan).not.toBeChecked()
  await plan.click()
  await dialog.getByRole('button', { name: 'Pedir' }).click()
  await expect(plan).toBeChecked()
  await accessible(page)
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await attachAs(page, 'Comprovante de nascimento', 'Aviso de Nascimento')
  await expect(page.getByText('Aviso de Nascimento.pdf')).toBeVisible()
  await attach(page, 'Termo de adesão', file('Termo'))
  await accessible(page)
  // What belongs to a child who is no longer named goes with it.
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
  await expect(page.getByText('Termo.pdf')).toBeVisible()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await plan.uncheck()
  await next(page).click()
  await next(page).click()
  await expect(page.getByText('Aviso de Nascimento.pdf')).toBeVisible()
  await expect(page.getByText('Termo.pdf')).toBeHidden()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await plan.click()
  await dialog.getByRole('button', { name: 'Pedir' }).click()
  await next(page).click()
  await attach(page, 'Termo de adesão', file('Termo'))
  await next(page).click()
  await expect(page.getByRole('listitem').filter({ hasText: 'Alice Campos Ribeiro' })).toBeVisible()
  await accessible(page)
  await server.trouble('ActionEnviarRequerimento', { mode: 'refuse', text: 'Fora do ar.', times: 1 })
  await page.getByRole('button', { name: 'Enviar', exact: true }).click()
  await dialog.getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Fora do ar.')).toBeVisible()
  await send(page)
  await accessible(page)
  await page.getByRole('link', { name: 'Não', exact: true }).click()

  const underAnalysis = (name: string) => page.getByRole('link', { name: new RegExp(`${name}.*Em Análise`) })
  await expect(underAnalysis('Licença-maternidade')).toBeVisible()
  await expect(underAnalysis('Inclusão no plano de saúde, Alice')).toHaveCount(1)
  await page.goto('/mirtal/ConsultaAfastamentos')
  await expect(underAnalysis('Licença-maternidade')).toBeVisible()
  await server.post('/local/today', { date: day(9) })
  await page.goto('/mirtal/ConsultaAfastamentos')
  // The first year shows only where it is another one.
  const period = new RegExp(`^${said(born).slice(0, 5)}\\S* a ${said(day(LAST))}`)
  await expect(page.getByRole('button', { name: period })).toBeVisible()
  await page.goto('/mirtal/MeusDependentesConsulta')
  await expect(page.getByRole('button', { name: /Alice Campos Ribeiro/ })).toBeVisible()
  await server.post('/local/today', { date: '' })
})

test('each of two babies has a certificate of their own', async ({ page, signIn, server }) => {
  await signIn('Marina', start)
  await page.getByRole('button', { name: /Nasceu uma criança/ }).click()
  await page.getByLabel('Data do nascimento').fill(born)
  await page.getByLabel('Cadastrar a criança como dependente').check()
  const { taxpayers } = await (await fetch(`${server.url}/local`)).json()
  const cpfOf = (name: string) => taxpayers.find((each: { name: string }) => each.name.startsWith(name)).cpf
  await page.getByLabel('CPF da criança').fill(cpfOf('Alice'))
  await page.getByRole('button', { name: 'Incluir outra criança' }).click()
  const second = page.getByLabel('CPF da criança').last()
  await second.fill(cpfOf('Paulo'))
  await expect(page.getByText('Esta pessoa nasceu antes do nascimento informado.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await second.fill(cpfOf('Otávio'))
  // A slip takes nothing away that was said of them.
  await page.getByText('O nascimento', { exact: true }).click()
  const register = page.getByLabel('Cadastrar a criança como dependente')
  await register.uncheck()
  await expect(second).toBeHidden()
  await register.check()
  await expect(second).toHaveValue(/^489/)
  await next(page).click()

  const place = (name: string) => page.getByRole('region', { name: `Comprovante de nascimento de ${name}` })
  await attachAs(page, 'Comprovante de nascimento de Otávio', 'Certidão de Nascimento')
  await expect(place('Otávio')).toContainText('Certidão de Nascimento.pdf')
  await expect(place('Alice')).toContainText('Obrigatório')
  await expect(next(page)).toBeDisabled()
})

test('who has lost the child is asked nothing about dependants', async ({ page, signIn }) => {
  await signIn('Paulo', start)
  await expect(page.getByText('Encerrar a licença-maternidade')).toBeHidden()
  await page.getByRole('button', { name: /Nasceu uma criança/ }).click()
  await page.getByLabel('Data do nascimento').fill(day(-12))
  await page.getByLabel('A criança faleceu').check()
  await expect(page.getByText('dependente')).toBeHidden()
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('Data do falecimento').fill(day(-11))
  await accessible(page)
  await next(page).click()
  await attachAs(page, 'Comprovante de nascimento', 'Certidão de óbito')
  await next(page).click()
  await expect(fact(page, 'Falecimento')).toContainText(said(day(-11)))
  await send(page)
  await expect(page.getByRole('link', { name: 'Acompanhar solicitação' })).toBeVisible()
  await expect(page.getByText('dependente')).toBeHidden()
})

test('a leave is closed after a stay in hospital, also by a request that was left half-way', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', start)
  await underUniversity(page)
  await page.getByRole('button', { name: /Encerrar a licença-maternidade/ }).click()
  const [birth, first, last] = [
    'Data do nascimento',
    'Primeiro dia no hospital',
    'Último dia no hospital',
  ].map(label => page.getByLabel(label))
  await expect(birth!).toHaveValue(born)
  await birth!.fill(day(59))
  await first!.fill(day(50))
  await last!.fill(day(58))
  await expect(page.getByText('O último dia não pode ser anterior ao nascimento.')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await accessible(page)
  await first!.fill(day(61))
  await last!.fill(day(LAST + 1))
  await expect(page.getByText('Informe uma data até')).toBeVisible()
  await expect(next(page)).toBeDisabled()
  await last!.fill(day(63))
  // Whoever closes it now would lose these.
  await expect(page.getByText('Você ainda pode pedir 5 dias a mais de licença')).toBeVisible()
  await page.getByRole('button', { name: 'Pedir mais dias' }).click()
  await expect(page.getByRole('heading', { name: 'Prorrogar licença' })).toBeVisible()
  await expect(last!).toHaveValue(day(63))
  await page.goBack()
  await expect(page.getByRole('heading', { name: 'Encerrar licença' })).toBeVisible()
  await next(page).click()
  await expect(page.getByRole('button', { name: 'Anexar Declaração de internação' })).toBeVisible()

  await page.getByRole('link', { name: 'Solicitações' }).click()
  await page.getByRole('link', { name: /Encerramento de licença-maternidade/ }).click()
  // Who can't wait for it changes nothing.
  await server.trouble('SolicitacaoDetalhe/DataActionCarregar', { mode: 'wait', ms: 1500, times: 1 })
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByRole('heading', { name: 'Internação' })).toBeVisible()
  await page.mouse.click(5, 400)
  await expect(last!).toHaveValue(day(63))
  await next(page).click()
  await attach(page, 'Declaração de internação')
  await next(page).click()
  await send(page, 'Declarar e enviar')
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(fact(page, 'Dias desde o nascimento')).toContainText('5')
  await expect(fact(page, 'Licença nº')).toContainText(/\d{5}/)

  // Until it is decided, the leave can't be changed once more.
  const underWay = /O encerramento desta licença está em análise: solicitação nº \d+\./
  await page.goto(start)
  await expect(page.getByRole('link', { name: underWay })).toBeVisible()
  await expect(page.getByRole('button', { name: /Encerrar a licença-maternidade/ })).toBeHidden()
  await page.goto('/mirtal/LicencaGestanteProrrogacaoPasso1')
  await expect(page.locator('main').getByText(underWay)).toBeVisible()
  await expect(first!).toBeHidden()
  await expect(next(page)).toBeDisabled()
  await accessible(page)
})

test('who would lose days by closing a leave asks for them instead', async ({ page, signIn }) => {
  await signIn('Marina', start)
  await underUniversity(page)
  await page.getByRole('button', { name: /Encerrar a licença-maternidade/ }).click()
  await page.getByLabel('Primeiro dia no hospital').fill(day(-6))
  await page.getByLabel('Último dia no hospital').fill(day(-1))
  await page.getByRole('button', { name: 'Pedir mais dias' }).click()
  await expect(page.getByRole('heading', { name: 'Prorrogar licença' })).toBeVisible()
  await expect(page.getByText('5 dias desde o nascimento')).toBeVisible()
  await next(page).click()
  for (const document of ['Declaração de internação', 'Certidão de nascimento'])
    await attach(page, document, file(document))
  await next(page).click()
  await expect(fact(page, 'Dias desde o nascimento')).toContainText('5')
  await send(page, 'Declarar e enviar')
})

test('a leave lasts longer for the days in hospital, and documents stay when they can’t be read', {
  tag: '@real',
}, async ({ page, signIn, server }) => {
  test.slow()
  await signIn('Marina', start)
  await underUniversity(page)
  await page.getByRole('button', { name: /Ganhar mais dias/ }).click()
  await page.getByLabel('Primeiro dia no hospital').fill(day(-6))
  await page.getByLabel('Último dia no hospital').fill(day(-1))
  await next(page).click()
  const documents = ['Declaração de internação', 'Certidão de nascimento']
  for (const document of documents) {
    await expect(next(page)).toBeDisabled()
    await attach(page, document, file(document))
    await expect(page.getByText(`${document}.pdf`)).toBeVisible()
  }
  // A server may send no more than the documents: the rest is there still.
  await page.route('**/DataActiongetAnexos', async route => {
    const { outputs } = await (await route.fetch()).json()
    await route.fulfill({ json: { outputs: { ...outputs, RequerimentoRascunho: null, Estado: '' } } })
  })
  await server.trouble('DataActiongetAnexos', { mode: 'refuse', text: 'Anexos fora do ar.', times: 1 })
  await page.reload()
  await expect(page.getByText('Anexos fora do ar.')).toBeVisible()
  for (const document of documents) await expect(page.getByText(`${document}.pdf`)).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByText('Anexos fora do ar.')).toBeHidden()
  await next(page).click()
  await send(page, 'Declarar e enviar')

  await server.post('/local/today', { date: day(9) })
  await page.goto(start)
  await page.getByRole('button', { name: /Encerrar a licença-maternidade/ }).click()
  await expect(page.getByText(`que vai até ${said(day(LAST + 5))}`)).toBeVisible()
  await page.getByLabel('Primeiro dia no hospital').fill(day(-6))
  await page.getByLabel('Último dia no hospital').fill(day(-1))
  await expect(page.getByText('5 dias desde o nascimento')).toBeVisible()
  await expect(page.getByText('Você ainda pode pedir')).toBeHidden()
  await server.post('/local/today', { date: '' })
})

test('a plan of three courses keeps what belongs to each when the first one goes', async ({
  page,
  signIn,
}) => {
  test.slow()
  const year = new Date().getFullYear() + 1
  await signIn('Paulo', '/mirtal/LicencaCapacitacaoInicio')
  await accessible(page)
  await page.getByRole('button', { name: 'Pedir licença' }).click()
  await page.getByLabel('Primeiro dia da licença').fill('2020-04-01')
  await expect(page.getByText('Informe uma data a partir de')).toBeVisible()
  await page.getByLabel('Primeiro dia da licença').fill(`${year}-04-01`)
  await page.getByLabel('Último dia da licença').fill(`${year}-06-30`)
  await expect(page.getByText('A licença dura até 90 dias.')).toBeVisible()
  await page.getByLabel('Último dia da licença').fill(`${year}-06-29`)
  await page.getByLabel('Como isto ajuda no seu trabalho?').fill('Quero analisar melhor os dados.')
  await accessible(page)
  await next(page).click()

  const fee = page.getByLabel('Mensalidade')
  const town = page.getByLabel('Cidade')
  const save = page.getByRole('button', { name: 'Salvar' })
  async function course(name: string, state: string, city: string, amount: string) {
    await page.getByRole('button', { name: 'Incluir curso' }).click()
    await page.getByLabel('Nome do curso').fill(name)
    await page.getByLabel('A distância').check()
    await page.getByLabel('Instituição', { exact: true }).fill('Escola Nacional')
    await page.getByLabel('Pública').check()
    await page.getByLabel('Estado').selectOption(state)
    await town.selectOption(city)
    await page.getByLabel('Primeiro dia').fill(`${year}-04-01`)
    await page.getByLabel('Último dia').fill(`${year}-05-31`)
    await page.getByLabel('Carga horária, em horas').pressSequentially('37,5')
    await fee.pressSequentially(amount)
  }
  await course('Estatística', 'São Paulo', 'Campinas', '123456')
  await expect(fee).toHaveValue('1.234,56')
  await accessible(page)
  // What has no day in common with the leave can't be what the leave is for.
  await page.getByLabel('Último dia').fill(`${year}-03-31`)
  await page.getByLabel('Primeiro dia').fill(`${year}-03-01`)
  await expect(page.getByText(`fora da licença, que vai de 01/04/${year} a 29/06/${year}`)).toBeVisible()
  await expect(save).toBeDisabled()
  await page.getByLabel('Último dia').fill(`${year}-05-31`)
  await expect(save).toBeEnabled()
  // Another state has other towns.
  await page.getByLabel('Estado').selectOption('Bahia')
  await expect(town).toHaveValue('')
  await expect(save).toBeDisabled()
  await expect(page.getByText('Para continuar, escolha: Cidade.')).toBeVisible()
  await page.getByLabel('Estado').selectOption('São Paulo')
  await town.selectOption('Campinas')
  const declaration = page.getByRole('switch', { name: /horário é compatível/ })
  await declaration.click()
  await page.keyboard.press('Escape')
  await expect(declaration).not.toBeChecked()
  await save.click()

  await course('Redação oficial', 'Bahia', 'Salvador', '0,07')
  await expect(fee).toHaveValue('7')
  await fee.blur()
  await expect(fee).toHaveValue('0,07')
  await page.reload()
  await expect(fee).toHaveValue('0,07')
  await expect(town).toHaveValue('Salvador')
  await save.click()
  await course('Inglês', 'Paraná', 'Curitiba', '')
  // A slip leads back: what was typed is still there.
  await page.goBack()
  await page.getByRole('button', { name: 'Incluir curso' }).click()
  await expect(town).toHaveValue('Curitiba')
  await save.click()
  await accessible(page)

  // Who goes back has changed nothing.
  await page.getByRole('button', { name: /^Inglês/ }).click()
  await page.getByLabel('Nome do curso').fill('Francês')
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await page.getByRole('button', { name: 'Excluir Estatística' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByRole('button', { name: /^Estatística/ })).toBeHidden()
  await page.reload()
  await page.getByRole('button', { name: /^Redação oficial/ }).click()
  await expect(town).toHaveValue('Salvador')
  await expect(fee).toHaveValue('0,07')
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()

  await page.getByRole('button', { name: 'Incluir atividade voluntária' }).click()
  await page.getByLabel('Atividade', { exact: true }).fill('Aulas de reforço')
  await page.getByLabel('Objetivo').fill('Ajudar na escola')
  await page.getByLabel('O que você fará').fill('Ensinar matemática')
  await page.getByLabel('Instituição').fill('Escola do bairro')
  await page.getByLabel('Estado').selectOption('Bahia')
  await town.selectOption('Salvador')
  await page.getByLabel('Primeiro dia').fill(`${year}-06-01`)
  await page.getByLabel('Último dia').fill(`${year}-06-10`)
  await page.getByLabel('Carga horária, em horas').fill('20')
  await accessible(page)
  await save.click()
  await next(page).click()

  for (const document of [
    'Programa dos cursos',
    'Comprovante de inscrição',
    'Termo de adesão ao voluntariado',
  ])
    await attach(page, document, file(document))
  await next(page).click()
  await send(page)
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  const part = (name: string) =>
    page.locator('section', { has: page.getByRole('heading', { name, exact: true }) })
  await expect(part('Curso 1').last()).toContainText(/Redação oficial.*Salvador.*37,5.*0,07/s)
  await expect(part('Curso 2').last()).toContainText(/Inglês.*Curitiba/s)
  await expect(part('Curso 2').last()).not.toContainText('Mensalidade')
  await expect(page.getByText('Estatística')).toBeHidden()
  await accessible(page)

  // Nobody is away twice on the same days. The real server says so to whoever sends it.
  if (process.env.REAL) return
  await page.goto('/mirtal/LicencaCapacitacaoPasso1')
  await page.getByLabel('Primeiro dia da licença').fill(`${year}-06-29`)
  await page.getByLabel('Último dia da licença').fill(`${year}-07-10`)
  await expect(page.getByText(/Você já pediu licença para estes dias: solicitação nº \d+/)).toBeVisible()
})

test('a dependant’s registration that came back is corrected', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/CorrecaoCDEPEpasso1')
  // Without a request, it begins where those that came back are.
  await page.getByRole('button', { name: 'Corrigir' }).click()
  const cpf = page.getByLabel('CPF do dependente')
  await expect(page.getByLabel('Nome', { exact: true })).toHaveValue('Bento Alves Ribeiro')
  await expect(next(page)).toBeEnabled()
  await accessible(page)
  const right = await cpf.inputValue()
  await cpf.fill('111.111.111-11')
  await expect(page.getByText('Não encontramos ninguém')).toBeVisible()
  await expect(page.locator('main').getByText('Bento')).toBeHidden()
  await expect(page.getByLabel('Data de nascimento')).toBeHidden()
  await expect(next(page)).toBeDisabled()
  await cpf.fill(right)
  await page.getByLabel('Parentesco com você').selectOption('Menor sob guarda ou tutela')
  const benefit = page.getByRole('checkbox', { name: 'Imposto de renda' }).first()
  await benefit.check()
  await next(page).click()
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(benefit).toBeChecked()
  await next(page).click()
  await expect(page.getByText('Certidão de nascimento.pdf')).toBeVisible()
  // It came back, and is no draft, also where this step's load doesn't say so.
  await expect(page.getByText('Salvo como rascunho')).toBeHidden()
  await accessible(page)
  await next(page).click()
  const opened = page.waitForRequest(/GetDocumento/)
  await page.getByRole('button', { name: /^Anexo: \d+/ }).click()
  await opened
  await expect(fact(page, 'Parentesco')).toContainText('Menor sob guarda ou tutela')
  await expect(fact(page, 'Benefícios')).toContainText('Imposto de renda (MAP 1234567)')
  await accessible(page)
  await send(page)
})
