import type { Page } from '@playwright/test'
import { accessible, beside, day, expect, next, openTab, patient, test } from './app.ts'

const row = (page: Page, name: string | RegExp) => page.getByRole('main').getByRole('button', { name })
const question = (page: Page, name: string) => page.getByRole('group', { name })
const say = (page: Page, name: string, answer: 'Sim' | 'Não') =>
  question(page, name).getByLabel(answer, { exact: true }).check()
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

test('a convocation that was put off comes back, and who takes part gets the guides and their own questions', async ({
  page,
  server,
  signIn,
}) => {
  await patient(page, server)
  test.slow()
  await signIn('Paulo')
  await expect(heading(page, 'Você quer fazer o exame periódico?')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Continuar depois' }).click()
  await expect(page).toHaveURL('/mirtal/Home')
  // The next start has the next thing.
  await page.reload()
  await expect(page).toHaveURL('/mirtal/ValidacaoCadastral')
  await page.goto('/mirtal/Home')
  await server.post('/local/today', { date: day(2) })
  await page.clock.setFixedTime(`${day(2)}T12:00:00`)
  await page.reload()
  await expect(page).toHaveURL('/mirtal/ConvocacaoExamePeriodico')

  // Whoever leaves it without a word isn't asked again on the same day.
  await page.goto('/mirtal/Home')
  await expect(page).toHaveURL('/mirtal/ValidacaoCadastral')

  await page.goto('/mirtal/ExamePeriodico')
  await row(page, 'Responder à convocação').click()
  await page.getByRole('button', { name: 'Sim', exact: true }).click()
  await row(page, 'Baixar guias').click()
  await page.getByLabel('Estado').selectOption('Distrito Federal')
  await page.getByRole('button', { name: 'Ver guias' }).click()
  await expect(
    page.getByRole('region', { name: 'guias-exame-periodico.pdf' }).locator('canvas'),
  ).toBeVisible()
  await page.getByRole('button', { name: 'Fechar' }).click()

  await page.goto('/mirtal/MinhaSaude')
  await row(page, /^(Aceitar o termo do exame|Seguir com o exame)/).click()
  // Its list of exams doesn't tell how far he has got.
  if (process.env.REAL) await next(page).click()
  await page.getByLabel('Aceito', { exact: true }).check()
  await page.getByRole('button', { name: 'Salvar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Aceitar' }).click()
  await page.getByRole('button', { name: 'Responder ao questionário' }).click()
  await next(page).click()
  await expect(question(page, 'Você tem alguma alergia?')).toBeVisible()
  await expect(question(page, 'Você já engravidou?')).toBeHidden()
})

test('a concluded exam has its certificate, and an accepted term stays so', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ExamePeriodico')
  await expect(page.getByText('Baixar guias indisponível')).toHaveCount(1)
  await accessible(page)
  await row(page, /^Atestado de saúde ocupacional/).click()
  await expect(page.getByRole('dialog').locator('canvas')).toBeVisible()
  await page.getByRole('button', { name: 'Fechar' }).click()
  await row(page, /^Ver exames/).click()
  await next(page).click()
  await page.getByLabel('Não aceito').check()
  await page.getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('Não é possível recusar o termo após aceite.')).toBeVisible()
  await next(page).click()
  await expect(heading(page, 'Questionário')).toBeVisible()
})

test('the questionnaire keeps every answer, whichever way people go and whatever fails', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  const addresses = new Set<string>()
  page.on('framenavigated', frame => addresses.add(decodeURIComponent(frame.url())))
  await signIn('Marina', '/mirtal/MinhaSaude')
  await row(page, /^(Responder ao questionário|Seguir com o exame)/).click()
  if (process.env.REAL) {
    await next(page).click()
    await next(page).click()
    await page.getByRole('button', { name: 'Responder ao questionário' }).click()
  }
  await say(page, 'Você já trabalhou em outros lugares?', 'Sim')
  await page.getByRole('button', { name: 'Incluir emprego' }).click()
  await page.getByLabel('O que você fazia?').fill('Bibliotecária')
  const save = page.getByRole('button', { name: 'Salvar' })
  await page.getByLabel('Meses').fill('12')
  await expect(save).toBeDisabled()
  await page.getByLabel('Meses').fill('11')
  await save.click()
  await expect(row(page, 'Bibliotecária')).toBeVisible()

  await say(page, 'Você já teve alguma doença causada pelo trabalho?', 'Sim')
  await page.getByRole('button', { name: 'Incluir doença' }).click()
  await row(page, /^Doença/).click()
  const found = page.getByRole('dialog').getByRole('button', { name: /J45/ })
  for (const typed of ['asma', 'ASMA', 'J45']) {
    await page.getByRole('searchbox').fill(typed)
    await expect(found).toHaveCount(typed === 'J45' ? 0 : 1)
  }
  await page.getByRole('searchbox').fill('asma')
  await found.click()
  await page.getByRole('button', { name: 'Salvar' }).click()
  await expect(row(page, 'Asma')).toBeVisible()
  await accessible(page)

  // A slip asks before it deletes.
  await question(page, 'Você já trabalhou em outros lugares?').getByLabel('Não').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar' }).click()
  await expect(row(page, 'Bibliotecária')).toBeVisible()

  await next(page).click()
  await say(page, 'Você tem alguma alergia?', 'Sim')
  await page.getByLabel('A quê?').fill('Poeira')
  await next(page).click()
  await say(page, 'Diabetes?', 'Não')
  await page.getByLabel('Observações').fill('x'.repeat(600))
  await expect(page.getByText('Restam 0 caracteres')).toBeVisible()
  await server.trouble('GravarFormularioAnamnese', { mode: 'fail' })
  await next(page).click()
  await say(page, 'Você tem algum hobby?', 'Sim')
  await page.getByLabel('Qual hobby?').fill('Xadrez')
  await page.goBack()
  await expect(heading(page, 'Saúde da família')).toBeVisible()
  await page.goBack()
  await expect(page.getByLabel('A quê?')).toHaveValue('Poeira')
  await next(page).click()
  await expect(question(page, 'Diabetes?').getByLabel('Não')).toBeChecked()
  await next(page).click()
  await expect(page.getByLabel('Qual hobby?')).toHaveValue('Xadrez')
  await page.reload()
  await expect(page.getByLabel('Qual hobby?')).toHaveValue('Xadrez')

  await server.trouble('GravarFormularioAnamnese')
  await next(page).click()
  await say(page, 'O barulho atrapalha você?', 'Não')
  await page.getByRole('button', { name: 'Concluir' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Concluir' }).click()
  await expect(row(page, /^(Baixar as guias|Seguir com o exame)/)).toBeVisible()
  expect([...addresses].filter(address => /Poeira|Xadrez|Bibliotec|Asma/i.test(address))).toEqual([])
})

test('answers given in two tabs all count, and the end tells which parts have none', async ({
  page,
  signIn,
  browser,
  server,
}) => {
  const part = (name: string) => `/mirtal/${name}?codFormulario=5102&podeEditarAnamnese=true`
  const [work, family] = [part('Anamnese1HistoricoOcupacional'), part('Anamnese3AntecedentesFamiliares')]
  await signIn('Marina', family)
  await expect(question(page, 'Diabetes?')).toBeVisible()
  const other = await openTab(page, work)
  await say(other, 'Você já trabalhou em outros lugares?', 'Não')
  await say(page, 'Diabetes?', 'Sim')
  await next(other).click()
  await expect(heading(other, 'Sua saúde')).toBeVisible()
  await next(page).click()
  await expect(heading(page, 'Seus hábitos')).toBeVisible()
  await other.goto(family)
  await expect(question(other, 'Diabetes?').getByLabel('Sim')).toBeChecked()
  await other.goto(work)
  await expect(question(other, 'Você já trabalhou em outros lugares?').getByLabel('Não')).toBeChecked()

  // A job that another device has told of outweighs the answer that there was none.
  const jobs = 'Você já trabalhou em outros lugares?'
  await say(other, jobs, 'Sim')
  await next(other).click()
  await expect(heading(other, 'Sua saúde')).toBeVisible()
  const computer = await beside(browser, server, 'Marina', work)
  await expect(question(computer, jobs).getByLabel('Sim')).toBeChecked()
  await other.goto(work)
  await say(other, jobs, 'Não')
  await next(other).click()
  await expect(heading(other, 'Sua saúde')).toBeVisible()
  await computer.getByRole('button', { name: 'Incluir emprego' }).click()
  await computer.getByLabel('O que você fazia?').fill('Pintora')
  await computer.getByLabel('Meses').fill('2')
  await computer.getByRole('button', { name: 'Salvar' }).click()
  await expect(computer.getByText('Vale o que você incluiu')).toBeVisible()
  await computer.context().close()
  await other.goto(work)
  await expect(row(other, 'Pintora')).toBeVisible()

  await other.goto(part('Anamnese5CondicoesAtuaisTrabalho'))
  await other.getByRole('button', { name: 'Concluir' }).click()
  await expect(other.getByRole('alertdialog')).toContainText('Sua saúde, Seus hábitos, Seu trabalho hoje.')
})

test('from the examinations one comes home by way of the hub', async ({ page, signIn }) => {
  await signIn('Marina')
  await page.getByRole('button', { name: 'Menu' }).first().click()
  await page.getByRole('searchbox').fill('Perícias médicas')
  await page.getByRole('link', { name: 'Perícias médicas' }).click()
  const back = page.getByRole('button', { name: 'Voltar' })
  await back.click()
  await expect(page).toHaveURL('/mirtal/MinhaSaude')
  await back.click()
  await expect(page).toHaveURL('/mirtal/Home')
})

test('two groups of one programme are two enrolments', async ({ page, signIn }) => {
  test.slow()
  // A phone whose clock is a year ahead closes nothing.
  await page.clock.setFixedTime(`${day(366)}T12:00:00`)
  await signIn('Marina', '/mirtal/MinhaSaude')
  await row(page, 'Programas de saúde').click()
  await expect(row(page, /^Comer bem todo dia/)).toBeVisible()
  await accessible(page)
  await row(page, /^Ioga no trabalho.*Grupo da tarde/).click()
  const enrol = page.getByRole('button', { name: 'Quero me inscrever' })
  const dialog = page.getByRole('dialog')
  await enrol.click()
  await dialog.getByRole('button', { name: 'Cancelar' }).click()
  await enrol.click()
  await dialog.getByLabel('Por que você quer participar?').selectOption('Diminuir o estresse')
  await dialog.getByRole('checkbox').check()
  await accessible(page)
  await dialog.getByRole('button', { name: 'Inscrever' }).click()

  const enrolled = (group: string) => row(page, new RegExp(`^Ioga no trabalho.*${group}`))
  await expect(enrolled('Grupo da tarde')).toContainText('Confirmada')
  await page.getByRole('button', { name: /^Cancelar inscrição.*tarde/ }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancelar inscrição' }).click()
  await expect(enrolled('Grupo da tarde')).toContainText('Cancelada')
  await expect(enrolled('Grupo da manhã')).toContainText('Confirmada')
  await accessible(page)
  await page.getByRole('button', { name: /^Reativar inscrição/ }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Reativar' }).click()
  await expect(enrolled('Grupo da tarde')).toContainText('Confirmada')
})

test('whose agency has no programme finds those of the others', async ({ page, signIn }) => {
  await signIn('Lúcia', '/mirtal/PromocaoSaudeT2')
  await expect(page.getByText('Nenhum programa neste órgão')).toBeVisible()
  await page.getByRole('button', { name: 'Ver todos os programas' }).click()
  await expect(row(page, /^Ioga no trabalho/)).toHaveCount(2)
  await row(page, /^Mente tranquila/).click()
  await expect(heading(page, 'Mente tranquila')).toBeVisible()
  await page.goBack()
  await expect(row(page, /^Ioga no trabalho/)).toHaveCount(2)
})
