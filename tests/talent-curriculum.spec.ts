import type { Page } from '@playwright/test'
import { accessible, expect, leaveFlagAtNo, loseAnswer, openTab, press, test } from './app.ts'
import { textsOf } from './papers.ts'

const CURRICULUM = '/mirtal/BancoTalentos'
const tab = (page: Page, name: string) => page.getByRole('tab', { name }).click()
const save = (page: Page) => page.getByRole('button', { name: 'Salvar' }).click()
/** Chooses a month in its window. */
async function choose(page: Page, field: string, year: string, month: string) {
  await page.getByRole('combobox', { name: field }).click()
  const window = page.getByRole('dialog', { name: field })
  await window.getByLabel('Ano').selectOption(year)
  await window.getByRole('button', { name: month }).click()
}

test('stars for a language last, and can be taken back', async ({ page, signIn }) => {
  await signIn('Letícia', CURRICULUM)
  await tab(page, 'Competências')
  await press(page, 'Incluir idioma')
  await page.getByLabel('Idioma', { exact: true }).selectOption('Espanhol')
  const reading = page.getByRole('radiogroup', { name: 'Leitura em Espanhol' })
  await reading.getByLabel('2 estrelas').locator('..').click()
  await accessible(page)
  await save(page)
  await expect(page.getByText('Leitura: intermediário', { exact: true })).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Idiomas' })).toBeFocused()

  // The same tab is open, with what the server has.
  await page.reload()
  await press(page, 'Alterar Espanhol')
  await expect(reading.getByLabel('2 estrelas')).toBeChecked()
  await reading.getByLabel('Nada').locator('..').click()
  await save(page)
  await expect(page.getByRole('heading', { name: 'Idiomas' })).toBeFocused()
  await expect(page.getByText('Leitura: intermediário', { exact: true })).toBeHidden()
  await page.reload()
  await press(page, 'Alterar Espanhol')
  await expect(reading.getByLabel('Nada')).toBeChecked()
})

test('what is missing is one tap away, and once it is there home and paper tell it, too', async ({
  page,
  signIn,
}) => {
  await signIn('Letícia', '/')
  await expect(page.getByRole('link', { name: /Meu currículo, Inclua sua formação/ })).toBeVisible()
  await page.getByRole('link', { name: /Meu currículo/ }).click()
  await page.getByRole('button', { name: 'Inclua sua formação' }).click()
  await expect(page.getByRole('heading', { name: 'Formação acadêmica' })).toBeFocused()
  await press(page, 'Incluir formação')
  await save(page)
  await expect(page.getByLabel('Nível')).toBeFocused()
  await accessible(page)
  await page.getByLabel('Nível').selectOption('Graduação')
  await page.getByLabel('Curso', { exact: true }).pressSequentially('serviço')
  await page.getByRole('option', { name: 'Serviço Social' }).click()
  await page.getByRole('combobox', { name: 'Instituição' }).click()
  await page.getByRole('option', { name: 'Universidade Federal do Litoral' }).click()
  await page.getByLabel('Situação').selectOption('Concluída')
  await page.getByLabel('Ano de início').selectOption('2014')
  await page.getByLabel('Ano de conclusão').selectOption('2018')
  await save(page)
  await expect(page.getByText('Completo')).toBeVisible()

  await press(page, 'Baixar PDF')
  const download = page.waitForEvent('download')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Baixar PDF' }).click()
  const texts = (await textsOf(await download)).join('\n')
  for (const text of [
    'Graduação em Serviço Social',
    'Coordenadora de projetos',
    'Inglês',
    'Gestão de projetos',
  ])
    expect(texts).toContain(text)
  await press(page, 'Voltar')
  await expect(page.getByRole('link', { name: /Meu currículo, Graduação em Serviço Social/ })).toBeVisible()
})

test('experiences come from the history or are written, and a current job has no end', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', CURRICULUM)
  await page.getByRole('button', { name: 'Conte sua experiência' }).click()
  await press(page, 'Importar do meu histórico')
  const history = page.getByRole('dialog', { name: 'Importar do meu histórico' })
  for (const post of ['Coordenadora de Cadastro', 'Analista de Políticas Públicas', 'Professora'])
    await history.getByLabel(post).check()
  await history.getByLabel('Professora').uncheck()
  await accessible(page)
  await history.getByRole('button', { name: 'Importar 2 experiências' }).click()
  await expect(history.getByText('2 experiências no seu currículo')).toBeVisible()
  await history.getByRole('button', { name: 'Fechar' }).last().click()
  await expect(page.getByRole('heading', { name: 'Experiência profissional' })).toBeFocused()
  await expect(page.getByText('Completo')).toBeVisible()

  await press(page, 'Incluir experiência')
  await page.getByLabel('Onde?').fill('Casa Aberta')
  await page.getByLabel('O que você fazia?').fill('Voluntária')
  await choose(page, 'Início', '2019', 'Mar')
  await choose(page, 'Fim', '2021', 'Jun')
  await page.getByLabel('É meu trabalho atual').check()
  await page.getByLabel('Atividades').fill('Cuidei da cozinha.')
  await save(page)
  await page.reload()
  await expect(page.getByText('Casa Aberta · desde março de 2019')).toBeVisible()
  await expect(page.getByText('Cuidei da cozinha.')).toBeVisible()

  await press(page, 'Incluir experiência')
  await page.getByLabel('Foi no serviço público federal').check()
  for (const [field, option] of [
    ['Órgão', 'Instituto Nacional de Águas'],
    ['Cargo ou função', 'Agente Administrativo'],
  ] as const) {
    await page.getByRole('combobox', { name: field }).click()
    await page.getByRole('option', { name: option }).click()
  }
  await choose(page, 'Início', '2001', 'Jan')
  await choose(page, 'Fim', '2002', 'Jan')
  await save(page)
  await expect(page.getByText(/Águas · janeiro de 2001/)).toBeVisible()
})

test('half a course waits through other tabs, a refusal and a reload', async ({ page, server, signIn }) => {
  await signIn('Marina', CURRICULUM)
  await tab(page, 'Formação')
  await press(page, 'Incluir curso')
  const name = page.getByLabel('Nome do curso')
  await name.fill('Orçamento para todos')
  await tab(page, 'Sobre mim')
  await expect(name).toBeHidden()
  await tab(page, 'Formação')
  await expect(name).toHaveValue('Orçamento para todos')

  await page.getByRole('combobox', { name: 'Instituição' }).click()
  await page.getByRole('option', { name: 'Escola de Contas' }).click()
  await server.trouble('PostCapacitacao', {
    mode: 'refuse',
    text: 'O banco de talentos está cheio.',
    times: 1,
  })
  await save(page)
  await expect(page.getByRole('alert')).toContainText('O banco de talentos está cheio.')
  await expect(name).toHaveValue('Orçamento para todos')
  // It arrives though its answer gets lost: saved once more after a reload, it is there once.
  await loseAnswer(page, 'PostCapacitacao')
  await save(page)
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await page.reload()
  await expect(name).toHaveValue('Orçamento para todos')
  await save(page)
  const change = page.getByRole('button', { name: 'Alterar Orçamento para todos' })
  await change.click()

  // Removed in another tab while it is being changed, it can be saved all the same.
  const other = await openTab(page, CURRICULUM)
  await tab(other, 'Formação')
  await press(other, 'Remover Orçamento para todos')
  await other.getByRole('alertdialog').getByRole('button', { name: 'Remover' }).click()
  await expect(other.getByRole('heading', { name: 'Cursos', exact: true })).toBeFocused()
  await expect(page.getByRole('heading', { name: 'Incluir curso' })).toBeVisible()
  await save(page)
  await expect(change).toBeVisible()
})

test('until when a certificate holds waits with the rest of it', async ({ page, signIn }) => {
  await signIn('Marina', CURRICULUM)
  await tab(page, 'Formação')
  await press(page, 'Incluir certificação')
  await page.getByLabel('Nome da certificação').fill('Gestão de projetos')
  const forEver = page.getByLabel('Não expira')
  await forEver.uncheck()
  await page.reload()
  await expect(forEver).not.toBeChecked()
  await page.getByRole('combobox', { name: 'Quem certificou' }).click()
  await page.getByRole('option', { name: 'Escola de Contas' }).click()
  await save(page)
  await expect(page.getByText('Informe até quando vale.')).toBeVisible()
  await page.getByLabel('Válido até').fill('2031-05-20')
  // It arrives, though nobody hears of it: what is saved once more after a reload is there once.
  await loseAnswer(page, 'PostCertificacao')
  await save(page)
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await page.reload()
  await expect(page.getByLabel('Válido até')).toHaveValue('2031-05-20')
  await save(page)
  await expect(page.getByLabel('Válido até')).toBeHidden()
  await expect(page.getByText('Escola de Contas · Até 20/05/2031')).toHaveCount(1)
})

test('nothing typed is lost to a save that is under way, or to another entry', async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina', CURRICULUM)
  await tab(page, 'Formação')
  await press(page, 'Incluir curso')
  const name = page.getByLabel('Nome do curso')
  await name.fill('Orçamento')
  await page.getByRole('combobox', { name: 'Instituição' }).click()
  await page.getByRole('option', { name: 'Escola de Contas' }).click()
  await server.trouble('PostCapacitacao', { mode: 'wait', ms: 1500, times: 1 })
  const underWay = page.waitForRequest(/PostCapacitacao/)
  await save(page)
  await underWay
  await name.fill('Orçamento para todos')
  // What was sent is an entry by now, which goes on here.
  await expect(page.getByRole('heading', { name: 'Alterar curso' })).toBeVisible()
  await press(page, 'Alterar Liderança de equipes')
  await expect(page.getByText('Salve ou cancele antes')).toBeVisible()
  await expect(name).toHaveValue('Orçamento para todos')
  await save(page)
  await expect(page.getByRole('button', { name: 'Alterar Orçamento para todos' })).toBeVisible()
  await expect(page.getByRole('button', { name: /^Alterar Orçamento/ })).toHaveCount(1)
})

test('a contact that was only confirmed follows the registered one', async ({ page, signIn }) => {
  await signIn('João', CURRICULUM)
  await press(page, 'Criar meu currículo')
  await press(page, 'Alterar o contato')
  await page.getByLabel('Cidade').fill('Goiânia/GO')
  await save(page)
  await expect(page.getByText('Goiânia/GO')).toBeVisible()
  await page.goto('/mirtal/TelefonesCadastro')
  await page.getByLabel('Celular').fill('61977776666')
  await save(page)
  await expect(page.getByText('Telefones atualizados.')).toBeVisible()
  await page.goto(CURRICULUM)
  await expect(page.getByText('(61) 97777-6666')).toBeVisible()
  await expect(page.getByText('Goiânia/GO')).toBeVisible()
})

test('a refused list says why and holds up no other; after a fault they come with the next visit', async ({
  page,
  server,
  signIn,
}) => {
  const refused = { mode: 'refuse', text: 'Volte em um minuto.', times: 1 } as const
  await server.trouble('CarregarConhecimentoTecnico', refused)
  await server.trouble('CarregarFormacoesAcademicas', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await leaveFlagAtNo(page, 'CarregarIdioma')
  await signIn('Marina', CURRICULUM)
  await tab(page, 'Competências')
  await expect(page.getByText('Volte em um minuto.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Alterar Inglês' })).toBeVisible()
  await press(page, 'Tentar novamente')
  await expect(page.getByRole('button', { name: 'Remover Estatística aplicada' })).toBeVisible()

  await tab(page, 'Formação')
  await expect(page.getByText('Esta aba não carregou por inteiro')).toBeVisible()
  await tab(page, 'Competências')
  await tab(page, 'Formação')
  await expect(page.getByRole('button', { name: 'Alterar Mestrado em Estatística' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Alterar Liderança de equipes' })).toBeVisible()
})

test('the tab that was opened is there though the session isn’t renewed', async ({
  page,
  server,
  signIn,
}) => {
  await server.trouble('RenovarToken', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await signIn('Marina', CURRICULUM)
  const renewal = page.waitForResponse(/RenovarToken/)
  await tab(page, 'Formação')
  await renewal
  await expect(page.getByRole('button', { name: 'Alterar Liderança de equipes' })).toBeVisible()
  await expect(page.getByText('Sem serviço')).toBeHidden()
})

test('an interest is found while typing, or among all that match the newest text', async ({
  page,
  signIn,
}) => {
  await signIn('Letícia', CURRICULUM)
  await press(page, 'Incluir interesse')
  const area = page.getByLabel('Área de atuação')
  await area.click()
  await area.pressSequentially('ouvid')
  await page.getByRole('option', { name: 'Ouvidoria' }).click()
  await expect(page.getByRole('button', { name: 'Remover Ouvidoria' })).toBeVisible()

  await area.fill('compras')
  await area.press('Enter')
  await expect(page.getByRole('button', { name: 'Licitações e compras públicas' })).toBeVisible()
  await area.fill('riscos')
  await expect(page.getByRole('button', { name: 'Licitações e compras públicas' })).toBeHidden()
  await page.getByRole('button', { name: 'Gestão de riscos' }).click()
  await press(page, 'Remover Ouvidoria')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Remover' }).click()
  await expect(page.getByRole('heading', { name: 'Interesses' })).toBeFocused()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Remover Gestão de riscos' })).toBeVisible()
  await expect(page.getByRole('button', { name: 'Remover Ouvidoria' })).toBeHidden()
})

test('whoever has no curriculum is offered one; deleting it leads back', async ({ page, signIn }) => {
  await signIn('João', '/mirtal/Oportunidades')
  await page.getByRole('button', { name: /Meu currículo/ }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Agora não' }).click()
  await page.getByRole('button', { name: /Meu currículo/ }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Criar currículo' }).click()
  await expect(page.getByText('A preencher')).toBeVisible()
  await press(page, 'Escrever sobre mim')
  await page.getByLabel('Quem é você no trabalho?').fill('Ninguém precisa saber.')
  await press(page, 'Excluir currículo')
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page).toHaveURL('/mirtal/Oportunidades')
  // Having none is no fault, though the server may refuse then.
  const outputs = { sucesso: false, mensagemErro: 'Currículo não encontrado.' }
  await page.route('**/ActionGetCurriculo', route => route.fulfill({ json: { outputs } }), { times: 1 })
  await page.goto(CURRICULUM)
  await expect(page.getByText('Você ainda não tem um currículo')).toBeVisible()
  await expect(page.getByText('Currículo não encontrado.')).toBeHidden()
  await press(page, 'Criar meu currículo')
  await expect(page.getByRole('button', { name: 'Escrever sobre mim' })).toBeVisible()
})
