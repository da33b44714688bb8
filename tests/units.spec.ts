import type { Page } from '@playwright/test'
import { accessible, comfort, expect, press, test } from './app.ts'

// Cecília heads two units: CGLOG, with others below it, and CODOC.
const home = '/mirtal/GerenciamentoEquipe'
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name })
async function choose(page: Page, unit: RegExp) {
  // Only an operation of this project's own tells several.
  comfort()
  await button(page, /^Equipe .*Trocar$/).click()
  await page.getByRole('dialog').getByRole('button', { name: unit }).click()
}

/** Each screen that shows a team, with something of CGLOG's on it. */
const screens: [name: string, shown: RegExp][] = [
  ['GerenciamentoEquipe', /^24/],
  ['ConsultaServidores', /^24 pessoas$/],
  ['GraficosEquipe', /24/],
  ['AcompanharFerias', /Wagner/],
  ['ProgramaDeGestao', /Simone/],
  ['SegurancaEquipe', /Ninguém da equipe/],
  ['ValidacaoEquipe', /^CGLOG: 24 pessoas$/],
  ['ValidacaoEquipeStatus', /^Equipe CGLOG$/],
  ['FichaFrequenciaLider', /^24 fichas$/],
  ['AcompanhamentoDiario', /Simone/],
  ['AreaServidor', /Simone/],
  ['AvaliacaoDeDesempenhoLiderIndex', /^24/],
  ['AvaliacaoDeDesempenhoLiderNovoInicio', /^24/],
]
for (const [network, answer] of [
  ['never answers', () => {}],
  ['fails', (route: { abort(): Promise<void> }) => route.abort()],
] as const)
  test(`no screen shows one team under the name of another while the network ${network}`, async ({
    page,
    signIn,
  }) => {
    test.slow()
    await signIn('Cecília', home)
    for (const [screen, shown] of screens) {
      await page.goto(`/mirtal/${screen}`)
      const main = page.getByRole('main')
      await expect(main.getByText(shown).first()).toBeVisible()
      await page.route('**/DataAction*', answer)
      await choose(page, /CODOC/)
      await expect(button(page, 'Equipe CODOC')).toBeVisible()
      const left = main.getByText(/CGLOG|COCON|DITRA|NUSUS|24/).or(main.getByText(shown))
      await expect(left, screen).toHaveCount(0)
      await page.unroute('**/DataAction*')
      await button(page, 'Voltar à minha unidade').click()
      await expect(button(page, 'Voltar à minha unidade')).toHaveCount(0)
      await expect(main.getByText(shown).first(), screen).toBeVisible()
    }
  })

test('what the home counts for a team is found in each unit, and done', async ({ page, signIn }) => {
  comfort()
  test.slow()
  await signIn('Cecília')
  const atHome = page.getByRole('link', { name: 'Gestão da equipe' })
  await expect(atHome).toHaveAccessibleName(/aguardando você$/)
  await atHome.click()
  const requests = page.getByRole('heading', { name: /pedidos? de férias$/ })
  const other = page.getByRole('button', { name: /^Equipe \w+, Você também chefia/ })
  async function finish() {
    await expect(requests).toBeVisible()
    while (await requests.count()) {
      const name = await requests.innerText()
      await button(page, /^Homologar as férias/)
        .first()
        .click()
      await page.getByRole('alertdialog').getByRole('button', { name: 'Homologar' }).click()
      await expect(page.getByRole('heading', { name, exact: true })).toHaveCount(0)
    }
    await button(page, /^Validação da equipe/).click()
    await press(page, 'Validar a equipe')
    await press(page, 'Sim, validar')
    await expect(page.getByText('Regular')).toBeVisible()
  }
  await finish()
  // The status leads on to the unit that still waits.
  await other.click()
  await expect(page.getByText('Pendente')).toBeVisible()
  await accessible(page)
  await page.goto(home)
  await finish()
  await page.goto('/mirtal/Home')
  await expect(page.getByRole('link', { name: /^Fichas da equipe, / })).toBeVisible()
  await expect(atHome).toHaveAccessibleName('Gestão da equipe')
})

test('an address brings its team into view, until the leader chooses another one', async ({
  page,
  signIn,
}) => {
  comfort()
  await signIn('Cecília', '/mirtal/AcompanharFerias?equipe=000140')
  await expect(button(page, /^Equipe CODOC/)).toBeVisible()
  await button(page, 'Voltar à minha unidade').click()
  await expect(button(page, /^Equipe CGLOG .*Trocar$/)).toBeVisible()
  await page.reload()
  await expect(page.getByText('Wagner').first()).toBeVisible()
})

test('a correction goes on for the team for which it was begun', async ({ page, signIn }) => {
  await signIn('Cecília', '/mirtal/ValidacaoEquipe')
  await choose(page, /CODOC/)
  await button(page, /^Excluir pessoas/).click()
  await page.getByLabel('Olga').check()
  await page.getByLabel('Justificativa para Olga').fill('Mudou de unidade.')
  await button(page, 'Voltar').last().click()
  await button(page, 'Voltar à minha unidade').click()
  await expect(page.getByText('CGLOG: 24 pessoas')).toBeVisible()
  await expect(page.getByText(/^Pessoas que saem, CODOC/)).toBeVisible()
  await press(page, 'Continuar')
  await expect(page.getByLabel('Justificativa para Olga')).toHaveValue('Mudou de unidade.')
  await expect(page.getByText('Simone')).toHaveCount(0)
  await page.goto(home)
  await expect(button(page, 'Equipe CODOC')).toBeVisible()
})

test('choices for several people and the reason of a refusal wait for their own team', async ({
  page,
  signIn,
}) => {
  await signIn('Cecília', '/mirtal/ProgramaDeGestao')
  await page.getByLabel('Simone').check()
  await page.getByLabel('Participação').selectOption('Não participa')
  await page.reload()
  await expect(page.getByLabel('Participação')).toHaveValue('N')
  await choose(page, /CODOC/)
  await expect(page.getByText('Marque uma ou mais pessoas.')).toBeVisible()
  await button(page, 'Voltar à minha unidade').click()
  await expect(page.getByText('1 pessoa marcada')).toBeVisible()

  await page.goto('/mirtal/AcompanharFerias')
  const refuse = button(page, /^Recusar as férias/).first()
  const reason = page.getByLabel('Motivo da recusa')
  await refuse.click()
  await reason.fill('Fechamento da folha.')
  await page.keyboard.press('Escape')
  await page.reload()
  await refuse.click()
  await expect(reason).toHaveValue('Fechamento da folha.')
})

test('whoever goes back to somebody of another team works for that team again', async ({ page, signIn }) => {
  await signIn('Cecília', '/mirtal/AreaServidor')
  await choose(page, /CODOC/)
  await press(page, 'Opções de Olga Nascimento Pena')
  await press(page, 'Cadastro e jornada')
  await expect(page.getByText('Chefia CODOC')).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).last().click()
  await page.getByRole('link', { name: 'Gestão da equipe' }).click()
  await button(page, 'Voltar à minha unidade').click()
  await expect(button(page, /^Equipe CGLOG .*Trocar$/)).toBeVisible()
  await page.goBack()
  await expect(page).toHaveURL('/mirtal/Home')
  await page.goBack()
  await expect(page.getByText('Olga Nascimento Pena').first()).toBeVisible()
  await expect(page.getByText('Chefia CODOC')).toBeVisible()
})

test('the units to choose from come with the network, and another can be chosen where they were not known', async ({
  page,
  context,
  signIn,
}) => {
  const units = page.getByRole('dialog')
  const fail = (route: { abort(): Promise<void> }) => route.abort()
  await page.route('**/SelecionarOrgaoEquipe/*', fail)
  await signIn('Marina', home)
  await expect(button(page, /^Equipe CGGP Trocar$/)).toBeVisible()
  await page.unroute('**/SelecionarOrgaoEquipe/*')
  await context.setOffline(true)
  await button(page, /^Equipe CGGP/).click()
  await expect(units).toBeVisible()
  await expect(units.getByText('Coordenação-Geral')).toBeHidden()
  await context.setOffline(false)
  // A browser may tell of the network a moment before it can be used: then the window is opened once more.
  const below = units.getByRole('button', { name: 'Unidades abaixo de CGGP' })
  await expect(async () => {
    if (!(await units.isVisible())) await button(page, /^Equipe CGGP/).click()
    await below.click({ timeout: 4000 }).catch(async fault => {
      await button(page, 'Fechar').last().click({ timeout: 2000 })
      throw fault
    })
  }).toPass()
  await units.getByRole('button', { name: /^COPAG/ }).click()
  await expect(button(page, /^Equipe COPAG/)).toBeVisible()
})
