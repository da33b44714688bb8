import type { Page } from '@playwright/test'
import { accessible, comfort, day, expect, loseAnswer, next, pdf, test } from './app.ts'

const home = '/mirtal/AvaliacaoDesempenhoInicio'
const results = '/mirtal/AvaliacaoDeDesempenho'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name })
const asked = (page: Page) => page.getByRole('dialog', { name: 'Conheça suas metas' })
const cycles = (page: Page) =>
  page
    .locator('summary')
    .filter({ hasText: /^CICLO/ })
    .getByRole('heading')
const plan = (page: Page) => link(page, /^Plano de trabalho/)

test.afterEach(({ server }) => server.post('/local/today', { date: '' }))

test('what waits in any cycle leads there', async ({ page, signIn }) => {
  comfort()
  await signIn('Paulo', home)
  await expect(link(page, /^2 colegas para avaliar/)).toBeVisible()
  await accessible(page)
  await link(page, /^3 metas para ler e confirmar/).click()
  await expect(asked(page)).toBeVisible()
  await page.goto(home)
  await link(page, /^Sua autoavaliação/).click()
  await expect(page.getByRole('heading', { name: 'CICLO 13' })).toBeVisible()
})

test('a single plan of work asks to be acknowledged at once, several at the first look, and none twice', async ({
  page,
  signIn,
}) => {
  await signIn('Paulo', home)
  await plan(page).click()
  await expect(asked(page)).toBeVisible()
  await accessible(page)
  await button(page, 'Confirmar leitura').click()
  await expect(asked(page)).toBeHidden()
  const goal = page.locator('summary').first()
  await goal.click()
  await expect(button(page, 'Excluir meta').first()).toBeVisible()
  await expect(asked(page)).toBeHidden()
  await page.reload()
  await goal.click()
  await expect(asked(page)).toBeHidden()

  const name = await goal.getByRole('heading').innerText()
  await button(page, 'Excluir meta').first().click()
  await button(page, 'Excluir').last().click()
  await expect(page.getByText('Conte por que a meta deve ser excluída.')).toBeVisible()
  await page.getByLabel('Por que ela deve ser excluída?').fill('Mudou a prioridade.')
  await button(page, 'Excluir').last().click()
  await expect(page.locator('summary')).toHaveCount(2)
  // Whoever hears nothing tries again, and has one goal all the same.
  await link(page, 'Incluir meta').click()
  await page.getByLabel('O que você vai alcançar?').fill('Treinar a equipe')
  await page.getByLabel('Como saber que a meta foi alcançada?').fill('Duas oficinas.')
  await page.getByLabel('Peso').selectOption('2')
  await loseAnswer(page, 'IncluirMeta')
  await button(page, 'Incluir').click()
  await expect(page.getByText('Não foi possível falar com o serviço').first()).toBeVisible()
  await button(page, 'Incluir').click()
  await expect(page.getByText('Meta incluída')).toBeVisible()
  await expect(page.locator('summary')).toHaveCount(3)
  await link(page, 'Metas excluídas').click()
  await expect(page.getByRole('heading', { name })).toBeVisible()
  await expect(page.getByText('Mudou a prioridade.')).toBeVisible()
  await accessible(page)

  await signIn('Lúcia', home)
  await plan(page).click()
  await expect(page.getByRole('heading', { name: /Metas em/ })).toHaveCount(2)
  await expect(asked(page)).toBeHidden()
  await page.locator('summary').first().click()
  await expect(asked(page)).toBeVisible()
})

test('stars wait for their evaluation to be saved, and a factor that was left out has no grade', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Paulo', home)
  await page.getByRole('tab', { name: 'CICLO 13' }).click()
  await link(page, /^Autoavaliação/).click()
  const card = (name: string) => page.locator('details').filter({ has: page.getByRole('heading', { name }) })
  const stars = (name: string, factor: string, count: string) =>
    card(name).getByRole('radiogroup', { name: factor }).getByRole('radio', { name: count, exact: true })
  await stars('Meu trabalho', 'Trabalho em equipe', '3 estrelas').locator('..').click()
  await stars('Meu trabalho', 'Trabalho em equipe', '1 estrela').locator('..').click()
  await card('Sérgio').locator('summary').click()
  await stars('Sérgio', 'Trabalho em equipe', '5 estrelas').locator('..').click()
  await accessible(page)

  const allThere = async () => {
    await expect(stars('Meu trabalho', 'Trabalho em equipe', '1 estrela')).toBeChecked()
    await expect(stars('Sérgio', 'Trabalho em equipe', '5 estrelas')).toBeChecked()
  }
  await button(page, 'Atualizar').click()
  await allThere()
  await page.reload()
  await allThere()

  await server.trouble('ActionSalvarAvaliacao', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await card('Meu trabalho').getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('Em manutenção.')).toBeVisible()
  await card('Meu trabalho').getByRole('button', { name: 'Salvar' }).click()
  await expect(card('Meu trabalho').getByText('1 de 5')).toBeVisible()
  await expect(card('Sérgio').getByText('Não salva')).toBeVisible()
  await page.reload()
  await allThere()
  await expect(card('Meu trabalho').getByRole('radio', { checked: true })).toHaveCount(1)
  // Its button goes away with the focus, which goes on to what can be seen.
  await card('Sérgio').getByRole('button', { name: 'Salvar' }).click()
  await expect(card('Sérgio').getByText('Salva.')).toBeVisible()
  await expect(page.locator('main :focus')).toBeVisible()

  // Once the time to rate is over, what was saved shows, and nothing else.
  await stars('Sérgio', 'Trabalho em equipe', '2 estrelas').locator('..').click()
  await expect(card('Sérgio').getByText('Não salva')).toBeVisible()
  await server.post('/local/today', { date: day(95) })
  await button(page, 'Atualizar').click()
  await expect(card('Sérgio').getByText('1 de 5')).toBeVisible()
  await expect(button(page, 'Salvar')).toHaveCount(0)
})

test('each situation shows its own results, and cycles stand in the order of their days', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', results)
  await expect(cycles(page)).toHaveText(['CICLO 12', 'CICLO 11', 'CICLO 10', 'CICLO 9'])
  await accessible(page)
  await expect(page.getByText('Leitura pendente')).toHaveCount(1)
  await cycles(page).first().click()
  await button(page, 'Confirmar leitura').click()
  await expect(page.getByText('Leitura confirmada')).toBeVisible()
  await expect(page.getByText('Leitura pendente')).toHaveCount(0)
  const filter = page.getByRole('search')
  await filter.locator('summary').click()
  await filter.getByLabel('Reconsideração').selectOption('Deferida em parte')
  await expect(cycles(page)).toHaveText(['CICLO 11'])
  await filter.getByLabel('Reconsideração').selectOption('Indeferida')
  await expect(cycles(page)).toHaveText(['CICLO 10'])
  await filter.getByLabel('Ordenar por').selectOption('Mais antigos')
  await button(page, 'Limpar').click()
  await expect(cycles(page)).toHaveText(['CICLO 9', 'CICLO 10', 'CICLO 11', 'CICLO 12'])

  // Whoever comes another way finds the cycle that they come from, and not the one that they opened before.
  await cycles(page).first().click()
  await button(page, 'Ver notas').click()
  await expect(link(page, 'Pedir reconsideração')).toHaveCount(0)
  await page.goto(home)
  await page.getByRole('tab', { name: 'CICLO 12' }).click()
  await link(page, 'Meu resultado').click()
  await link(page, 'Leitura e reconsideração').click()
  await expect(page.getByRole('heading', { name: 'CICLO 12' })).toBeVisible()
  await expect(link(page, 'Pedir reconsideração')).toBeVisible()
})

test('what was contested in one cycle stays in it, and changes the result in both views', async ({
  page,
  server,
  signIn,
}) => {
  test.slow()
  await signIn('Marina', results)
  const open = async (cycle: string) => {
    await page.locator('summary').filter({ hasText: cycle }).click()
    await button(page, 'Ver notas').click()
    // The list that is being left has the same headings.
    await expect(page).toHaveURL(/AvaliacaoDetalhar/)
  }
  await open('CICLO 12')
  await link(page, 'Pedir reconsideração').click()
  await button(page, /^Contestar:/)
    .first()
    .click()
  await button(page, 'Salvar').click()
  await expect(page.getByText('Informe a nota que você propõe.')).toBeVisible()
  await expect(page.getByText('Conte por que você não concorda com a nota.')).toBeVisible()
  await accessible(page)
  const grade = page.getByLabel('Nota que você propõe')
  await page.getByLabel('Por que você não concorda?').fill('Faltaram os pedidos de dezembro.')
  await grade.fill('8,5')
  await button(page, 'Salvar').click()
  await expect(page.getByText('Proponha uma nota maior que a atual.')).toBeVisible()
  await grade.fill('85,755')
  await grade.blur()
  await expect(grade).toHaveValue('85,76')
  await page.reload()
  await expect(grade).toHaveValue('85,76')
  await button(page, 'Salvar').click()
  await expect(page.getByText('85,76')).toBeVisible()
  await accessible(page)

  await next(page).click()
  await expect(page.getByRole('heading', { name: 'Fatores da chefia' })).toBeVisible()
  const second = page.url()
  await page.goto(results)
  await open('CICLO 10')
  await expect(page.getByRole('heading', { name: 'CICLO 10' })).toBeVisible()
  await page.goBack()
  await expect(cycles(page).first()).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL(second)
  await expect(page.getByText('CICLO 12')).toBeVisible()
  await button(page, /^Contestar:/)
    .first()
    .click()
  await page.getByLabel('5 - Muito acima do esperado').check()
  await page.getByLabel('Por que você não concorda?').fill('Entreguei tudo.')
  await button(page, 'Anexar arquivo').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Escolher arquivo').click()
  await (await chooser).setFiles(pdf)
  await expect(button(page, 'documento.pdf').first()).toBeVisible()
  await page.reload()
  await expect(button(page, 'documento.pdf').first()).toBeVisible()
  await button(page, 'Salvar').click()
  await expect(page.getByText('Entreguei tudo.')).toBeVisible()
  await button(page, /^Alterar:/).click()
  await expect(button(page, 'Remover documento.pdf')).toBeVisible()
  await button(page, 'Cancelar').click()

  await next(page).click()
  await expect(button(page, 'documento.pdf')).toBeVisible()
  await button(page, 'Enviar').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Reconsideração enviada')).toBeVisible()
  await expect(page.getByText('Em análise').first()).toBeVisible()

  await server.post('/local/today', { date: day(1) })
  await button(page, 'Atualizar').click()
  await expect(link(page, 'Entrar com recurso')).toBeVisible()
  await accessible(page)
  await page.goto(results)
  await open('CICLO 12')
  const total = page.locator('.figure')
  await expect(page.getByText('85,76').first()).toBeVisible()
  const note = await total.innerText()
  await page.goto(home)
  await page.getByRole('tab', { name: 'CICLO 12' }).click()
  await link(page, 'Meu resultado').click()
  await expect(total).toHaveText(note)
  await expect(page.getByText('85,76')).toBeVisible()
  await accessible(page)
})

test('an appeal asks before it leaves the goals behind, and is decided for good', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', results)
  await page.locator('summary').filter({ hasText: 'CICLO 11' }).click()
  await button(page, 'Ver notas').click()
  await link(page, 'Ver reconsideração').click()
  await expect(page.getByText('Duas entregas passaram do prazo.')).toBeVisible()
  // Nobody is led into one whose last day is over.
  await server.post('/local/today', { date: day(365) })
  await button(page, 'Atualizar').click()
  await expect(link(page, 'Entrar com recurso')).toBeHidden()
  await server.post('/local/today', { date: '' })
  await button(page, 'Atualizar').click()
  await link(page, 'Entrar com recurso').click()
  await next(page).click()
  const leaves = page.getByRole('alertdialog', { name: 'Seguir sem contestar uma meta?' })
  await leaves.getByRole('button', { name: 'Cancelar' }).click()
  await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
  await next(page).click()
  await leaves.getByRole('button', { name: 'Seguir' }).click()
  await expect(page.getByRole('heading', { name: 'Fatores da chefia' })).toBeVisible()
  await button(page, /^Contestar:/).click()
  await page.getByLabel('5 - Muito acima do esperado').check()
  await page.getByLabel('Por que você não concorda?').fill('O prazo foi mudado.')
  await button(page, 'Salvar').click()
  await button(page, /^Alterar:/).click()
  await expect(page.getByLabel('Por que você não concorda?')).toHaveValue('O prazo foi mudado.')
  await button(page, 'Cancelar').click()
  await next(page).click()
  await button(page, 'Enviar').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Recurso enviado')).toBeVisible()
  await server.post('/local/today', { date: day(1) })
  await button(page, 'Atualizar').click()
  await expect(page.getByText('Deferido').first()).toBeVisible()
  await button(page, 'Voltar').click()
  await expect(link(page, 'Ver recurso')).toBeVisible()
})
