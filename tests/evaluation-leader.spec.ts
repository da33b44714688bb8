import type { Page } from '@playwright/test'
import { accessible, day, expect, loseAnswer, next, test } from './app.ts'

const home = '/mirtal/AvaliacaoDeDesempenhoLiderIndex'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
const link = (page: Page, name: string | RegExp) => page.getByRole('link', { name })
const dialog = (page: Page) => page.getByRole('alertdialog')
const people = (page: Page) => page.getByRole('heading', { level: 3 })
/** In this cycle goals are agreed on by now. */
async function manage(page: Page) {
  await button(page, /^Ciclos/).click()
  await link(page, /^Gerenciar ciclo/).click()
}
/** The cycle in which people are rated by now. */
async function rate(page: Page, name: RegExp) {
  await button(page, /^Ciclos/).click()
  await page.getByRole('tab', { name: 'CICLO 13' }).click()
  await link(page, /^Notas da equipe/).click()
  await link(page, name).click()
}

test.afterEach(({ server }) => server.post('/local/today', { date: '' }))

test('goals are copied to whoever has none, who is asked once to acknowledge them', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', home)
  await expect(button(page, /^Reconsiderações/)).toBeVisible()
  await accessible(page)
  await manage(page)
  await expect(page.getByText('1 de 2 com metas')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Mostrar').selectOption('Sem meta cadastrada')
  await expect(people(page)).toHaveText(['Sérgio Albuquerque Melo'])
  await link(page, /^Cadastrar metas/).click()
  await accessible(page)
  await link(page, 'Copiar metas').click()
  await page.getByLabel('Nome').fill('paulo')
  await button(page, 'Buscar').click()
  await expect(page.getByRole('heading', { name: 'Metas de Paulo' })).toBeVisible()
  await button(page, 'Copiar metas').click()
  await expect(page.getByText('Selecionar ao menos uma meta!')).toBeVisible()
  const goals = page.getByRole('checkbox')
  await goals.nth(1).check()
  await goals.nth(2).check()
  await accessible(page)
  await button(page, 'Copiar metas').click()
  // Whoever hears nothing tries again, and copies them once all the same.
  await loseAnswer(page, 'CopiarMetas')
  await dialog(page).getByRole('button', { name: 'Copiar' }).click()
  await expect(page.getByText('Não foi possível falar com o serviço').first()).toBeVisible()
  await dialog(page).getByRole('button', { name: 'Copiar' }).click()
  await expect(page.getByText('2 de 2 com metas')).toBeVisible()
  await expect(page.getByLabel('Mostrar')).toHaveValue('TODOS')
  await expect(people(page)).toHaveCount(2)

  await signIn('Sérgio', '/mirtal/AvaliacaoDesempenhoInicio')
  await link(page, /^Plano de trabalho/).click()
  await button(page, 'Confirmar leitura').click()
  await expect(page.getByText('Leitura confirmada')).toBeVisible()
  await page.reload()
  await expect(page.locator('summary')).toHaveCount(2)
  await expect(page.getByRole('dialog', { name: 'Conheça suas metas' })).toBeHidden()
})

test('a goal is saved by itself, and the stars and the other goals wait', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', home)
  await rate(page, /^Paulo/)
  const tab = (name: string) => page.getByRole('tab', { name }).click()
  const reached = page.getByLabel('Quanto foi alcançado?')
  const stars = page
    .getByRole('radiogroup', { name: 'Trabalho em equipe' })
    .getByRole('radio', { name: '3 estrelas' })
  await expect(reached).toHaveCount(3)
  await accessible(page)
  await tab('Fatores')
  await stars.locator('..').click()
  await accessible(page)
  await tab('Metas')
  await reached.nth(1).fill('0')
  await reached.nth(0).fill('75,5')
  await reached.nth(2).fill('101')
  await server.trouble('ActionSalvarMeta', { mode: 'refuse', text: 'Em manutenção.', times: 1 })
  await button(page, /^Salvar meta/)
    .first()
    .click()
  await expect(page.getByText('Em manutenção.')).toBeVisible()
  await button(page, /^Salvar meta/)
    .first()
    .click()
  await expect(page.getByText('Meta avaliada')).toBeVisible()
  // A note that can't be holds up the whole, also from the other tab, and no other goal.
  await tab('Fatores')
  await button(page, 'Salvar avaliação').click()
  await expect(reached.nth(2)).toBeFocused()
  await reached.nth(2).fill('')
  await expect(button(page, /^Salvar meta/)).toHaveCount(1)
  const allThere = async () => {
    await expect(reached.nth(0)).toHaveValue('75,50')
    await expect(reached.nth(1)).toHaveValue('0,00')
    await expect(reached.nth(2)).toHaveValue('')
    await tab('Fatores')
    await expect(stars).toBeChecked()
    await tab('Metas')
  }
  await allThere()
  await page.reload()
  await allThere()
  await button(page, 'Salvar avaliação').click()
  await expect(page.getByText('Avaliação salva')).toBeVisible()
  await page.reload()
  await allThere()
  // Nothing is left to save, and nobody is asked for a note.
  await expect(button(page, 'Salvar avaliação')).toHaveCount(0)
  await tab('Fatores')
  await page.reload()
  await expect(page.getByRole('tab', { name: 'Fatores' })).toHaveAttribute('aria-selected', 'true')

  await server.post('/local/today', { date: day(90) })
  await signIn('Paulo', '/mirtal/AvaliacaoDesempenhoInicio')
  await page.getByRole('tab', { name: 'CICLO 13' }).click()
  await link(page, 'Meu resultado').click()
  await expect(page.getByText('75,50')).toBeVisible()
  await expect(page.getByText('0,00', { exact: true })).toBeVisible()
  await expect(page.getByText('Sem nota')).toHaveCount(1)
  await link(page, 'Leitura e reconsideração').click()
  // The screen before has a tab of the same name.
  await expect(page).toHaveURL(/AvaliacaoDetalhar/)
  await page.getByRole('tab', { name: 'Fatores' }).click()
  await link(page, 'Avaliações parciais de Cumprimento das normas').click()
  await expect(page.getByText('Sem nota')).toHaveCount(3)
  await expect(page.getByText('Abaixo do esperado')).toHaveCount(0)
})

test('a request is answered note by note, and the servant sees what has changed', async ({
  page,
  signIn,
}) => {
  test.slow()
  const results = '/mirtal/AvaliacaoDeDesempenho'
  await signIn('Paulo', results)
  await page.locator('summary').filter({ hasText: 'CICLO 12' }).click()
  await button(page, 'Ver notas').click()
  await link(page, 'Pedir reconsideração').click()
  const contest = async (propose: () => Promise<void>) => {
    await button(page, /^Contestar:/)
      .first()
      .click()
    await propose()
    await page.getByLabel('Por que você não concorda?').fill('Faltou contar.')
    await button(page, 'Salvar').click()
    await next(page).click()
  }
  await contest(() => page.getByLabel('Nota que você propõe').fill('97,5'))
  // The step before has buttons of the same name.
  await expect(page.getByRole('heading', { name: 'Fatores da chefia' })).toBeVisible()
  await contest(() => page.getByLabel('5 - Muito acima do esperado').check())
  await button(page, 'Enviar').click()
  await dialog(page).getByRole('button', { name: 'Enviar' }).click()
  await expect(page.getByText('Reconsideração enviada')).toBeVisible()

  await signIn('Marina', '/mirtal/AvaliacaoDeDesempenhoLider')
  const requests = page.getByRole('link', { name: /CICLO \d+ · \d/ })
  await expect(requests.first()).toContainText('Paulo Henrique Lima')
  await accessible(page)
  await page.locator('summary').click()
  await expect(page.getByLabel('Ordenar por')).toHaveValue('1')
  await requests.first().click()
  await expect(next(page)).toBeVisible()
  await accessible(page)
  await button(page, /^Analisar/).click()
  await expect(page.getByText('97,50')).toBeVisible()
  await button(page, 'Deferir').last().click()
  await page.getByLabel('Nova nota').fill('96')
  await page.getByLabel('Explique a sua decisão').fill('Sim.')
  await accessible(page)
  await button(page, 'Cancelar').click()
  await button(page, 'Deferir').last().click()
  await expect(page.getByLabel('Nova nota')).toHaveValue('')
  await expect(page.getByLabel('Explique a sua decisão')).toHaveValue('')
  await page.getByLabel('Explique a sua decisão').fill('As entregas contam.')
  await button(page, 'Salvar').click()
  await expect(page.getByText('Informe a nova nota.')).toBeVisible()
  await page.getByLabel('Nova nota').fill('96,5')
  await button(page, 'Salvar').click()
  await expect(page.getByText('As entregas contam.')).toBeVisible()
  await button(page, /^Alterar análise/).click()
  await expect(page.getByLabel('Nova nota')).toHaveValue('96,50')
  await expect(page.getByLabel('Explique a sua decisão')).toHaveValue('As entregas contam.')
  await page.goBack()

  await next(page).click()
  await expect(page.getByRole('heading', { name: 'Fatores da chefia' })).toBeVisible()
  await expect(page.getByText('Analise todos os fatores antes de avançar.')).toBeVisible()
  await button(page, /^Analisar/).click()
  await button(page, 'Indeferir').click()
  await page.getByLabel('Explique a sua decisão').fill('Houve atrasos.')
  await button(page, 'Salvar').click()
  await expect(page.getByText('Houve atrasos.')).toBeVisible()
  await next(page).click()
  await button(page, 'Concluir').click()
  await dialog(page).getByRole('button', { name: 'Concluir' }).click()
  await expect(page.getByText('Análise concluída')).toBeVisible()
  await expect(page.getByText('Houve atrasos.')).toBeVisible()
  await expect(page.getByText('Deferida em parte')).toBeVisible()

  await signIn('Paulo', results)
  await page.locator('summary').filter({ hasText: 'CICLO 12' }).click()
  await button(page, 'Ver notas').click()
  await expect(page.getByText('96,50').first()).toBeVisible()
  await link(page, 'Ver reconsideração').click()
  await expect(page.getByText('Houve atrasos.')).toBeVisible()
  await expect(link(page, 'Entrar com recurso')).toBeVisible()
})

test('people of several pages are taken into a cycle, and one is taken out again', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', home)
  await manage(page)
  await link(page, 'Incluir servidor volante').click()
  const all = page.getByRole('checkbox')
  await expect(page.getByText('Página 1 de 3')).toBeVisible()
  await accessible(page)
  await page.getByLabel('Adriana Farias Leal').check()
  await button(page, 'Próxima página').click()
  await expect(page.getByText('Página 2 de 3')).toBeVisible()
  await button(page, 'Próxima página').click()
  await page.getByLabel('Wagner Torres Pacheco').check()
  await expect(page.getByText('2 marcados')).toBeVisible()
  await button(page, 'Incluir no ciclo').click()
  await expect(dialog(page)).toContainText('Adriana Farias Leal')
  await dialog(page).getByRole('button', { name: 'Incluir' }).click()
  await expect(people(page)).toHaveCount(4)
  await button(page, /^Remover Adriana/).click()
  await expect(dialog(page)).toContainText('Adriana Farias Leal')
  await accessible(page)
  await dialog(page).getByRole('button', { name: 'Remover' }).click()
  await expect(people(page)).toHaveCount(3)

  await link(page, 'Incluir servidor volante').click()
  await button(page, 'Próxima página').click()
  await expect(page.getByText('Página 2 de 3')).toBeVisible()
  await button(page, 'Próxima página').click()
  await expect(page.getByText('Página 3 de 3')).toBeVisible()
  await page.locator('summary').click()
  await page.getByLabel('Nome').fill('adriana')
  await button(page, 'Filtrar').last().click()
  await expect(page.getByLabel('Adriana Farias Leal')).toBeVisible()
  await expect(all).toHaveCount(2)
})

test('peers come and go, ceded servants are rated in factors alone, and whoever leads nobody lands at home', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', home)
  await manage(page)
  await page.getByLabel('Mostrar').selectOption('Sem meta cadastrada')
  await link(page, /^Pares/).click()
  const removable = button(page, /^Remover/)
  await expect(removable).toHaveCount(2)
  await page.getByLabel('Buscar por nome ou unidade').fill('cecilia')
  await page.getByLabel('Cecília Barros Azevedo').check()
  await button(page, 'Indicar').click()
  await expect(removable).toHaveCount(3)
  // The list above it has grown, but the bar at the bottom doesn't cover the button.
  await expect(button(page, 'Indicar')).toBeFocused()
  const under = async () =>
    (await button(page, 'Indicar').boundingBox())!.y + 48 - (await page.locator('.bottom').boundingBox())!.y
  await expect.poll(under).toBeLessThan(0)
  await accessible(page)
  await button(page, 'Remover Cecília').click()
  await dialog(page).getByRole('button', { name: 'Remover' }).click()
  await expect(removable).toHaveCount(2)
  // The window closes after its row has gone: who uses the keyboard goes on there all the same.
  await expect(removable.first()).toBeFocused()
  await button(page, 'Voltar').click()
  await expect(page.getByLabel('Mostrar')).toHaveValue('SEM_META')

  await page.goto(home)
  await button(page, /^Servidores cedidos/).click()
  await link(page, /^Natália/).click()
  await expect(page.getByRole('radiogroup')).toHaveCount(5)
  await expect(page.getByRole('tab')).toHaveCount(0)
  await button(page, 'Salvar avaliação').click()
  await expect(page.getByText('Dê ao menos uma nota antes de salvar.')).toBeVisible()

  await page.goto(home)
  await button(page, /^Resultados/).click()
  await link(page, /^Paulo/).click()
  await button(page, 'Ver detalhes').click()
  await accessible(page)

  await page.goto('/mirtal/InformarAfastamento')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await page.goto(home)
  await expect(page.getByText('Com este vínculo, você não chefia uma equipe.')).toBeVisible()
  await signIn('Paulo', home)
  await expect(page.getByText('Esta área é para quem chefia uma equipe.')).toBeVisible()
  await expect(page).toHaveURL(/\/mirtal\/Home/)
})

test('whoever comes back to the cycles finds the one that they came from', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/AvaliacaoDeDesempenhoLiderNovoInicio')
  const cycle = (name: string) => page.getByRole('tab', { name })
  await cycle('CICLO 12').click()
  await link(page, /^Gerenciar ciclo/).click()
  await expect(page.getByRole('heading', { name: 'CICLO 12' })).toBeVisible()
  await page.goBack()
  await expect(cycle('CICLO 12')).toHaveAttribute('aria-selected', 'true')
  // What waits in another cycle leads there and back.
  await link(page, /para avaliar CICLO 13/).click()
  await expect(page.getByRole('heading', { name: 'Notas da equipe' })).toBeVisible()
  await button(page, 'Voltar').click()
  await expect(cycle('CICLO 13')).toHaveAttribute('aria-selected', 'true')
})
