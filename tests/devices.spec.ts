import type { Page } from '@playwright/test'
import { beside, day, expect, loseAnswer, next, press, said, test } from './app.ts'

const CHANGED = 'Estes dados mudaram em outra tela ou dispositivo.'
const confirm = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click()

interface Case {
  /** The day on which the sample data begin, and today. */
  days?: [string, string]
  who: string
  path: string
  /** What the older device has under way before the newer one begins. */
  begin: (older: Page) => Promise<unknown>
  /** What the newer one saves meanwhile. */
  change: (newer: Page) => Promise<unknown>
  /** The older one goes on: it is told what changed, or that it has. */
  save: (older: Page) => Promise<unknown>
  told: string
  /** What then holds on both. */
  holds: (older: Page, newer: Page) => Promise<unknown>
}

/** From the pension's own screen to the last step, with another choice. */
async function contribute(page: Page, way: string, choice: string) {
  await page.getByRole('main').getByRole('button', { name: way }).click()
  await next(page).click()
  const amount = page.getByLabel('Salário de participação')
  if (!(await amount.inputValue())) {
    await amount.pressSequentially('200000')
    await page.getByLabel('Tabela regressiva').check()
  }
  await page.getByLabel(choice).check()
  await next(page).click()
}
async function agree(page: Page, button: string) {
  await press(page, button)
  await press(page, 'Concordo')
  await confirm(page, 'Confirmar')
}
/** A returned certificate, up to the last step. */
async function correct(page: Page, registration: string) {
  await page
    .getByRole('button', { name: /^Corrigir atestado/ })
    .first()
    .click()
  await expect(page.getByText('Número de registro no conselho')).toBeVisible()
  await next(page).click()
  if (registration) await page.getByLabel('Número de registro').fill(registration)
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 4')).toBeVisible()
  await next(page).click()
  await expect(page.getByText('Etapa 4 de 4')).toBeVisible()
}
async function send(page: Page) {
  await press(page, 'Enviar')
  await confirm(page, 'Enviar')
}
async function write(page: Page, message: string) {
  await page.getByRole('button', { name: /^Quarta, 3/ }).click()
  await press(page, 'Escrever à chefia')
  await page.getByLabel('Mensagem à chefia').fill(message)
}
/** Stars for one factor of somebody who is led. */
async function rate(page: Page, stars: string) {
  await press(page, /^Ciclos/)
  await page.getByRole('tab', { name: 'CICLO 13' }).click()
  await page.getByRole('link', { name: /^Notas da equipe/ }).click()
  await page.getByRole('link', { name: /^Paulo/ }).click()
  await page.getByRole('tab', { name: 'Fatores' }).click()
  await given(page, stars).click({ force: true })
}
const given = (page: Page, stars: string) =>
  page.getByRole('radiogroup', { name: 'Trabalho em equipe' }).getByRole('radio', { name: stars })

const greeting = (page: Page) => page.getByLabel('Que nome aparece')
const summary = (page: Page) => page.getByLabel('Quem é você no trabalho?')
const text = (about: string) => `${about} ${'Trabalho com pessoas e gosto de aprender. '.repeat(4)}`.trim()
const recess = (page: Page, start: number) =>
  page.getByRole('button', { name: `Alterar o recesso de ${said(day(start))}` })
async function schedule(page: Page, start: number) {
  await page.getByRole('button', { name: 'Programar recesso' }).first().click()
  await page.getByLabel('Primeiro dia').fill(day(start))
  await page.getByLabel('Quantos dias?').fill('5')
  await press(page, 'Confirmar')
  await expect(recess(page, start)).toBeVisible()
}

const cases: Record<string, Case> = {
  'a text that both have written': {
    who: 'Marina',
    path: '/mirtal/BancoTalentos',
    async begin(older) {
      await press(older, 'Alterar o texto')
      await summary(older).fill(text('Escrevo relatórios.'))
    },
    async change(newer) {
      await press(newer, 'Alterar o texto')
      await summary(newer).fill(text('Dou aulas.'))
      await press(newer, 'Salvar')
      await expect(summary(newer)).toBeHidden()
    },
    save: older => press(older, 'Salvar'),
    told: 'Salvo agora: Dou aulas.',
    async holds(older) {
      await expect(summary(older)).toHaveValue(text('Escrevo relatórios.'))
      await press(older, 'Salvar')
      await expect(summary(older)).toBeHidden()
      await expect(older.getByText('Escrevo relatórios.')).toBeVisible()
    },
  },
  'a recess in the place of another one': {
    who: 'Rafael',
    path: '/mirtal/ConsultarRecesso',
    async begin(older) {
      await schedule(older, 30)
      await recess(older, 30).click()
      await older.getByLabel('Primeiro dia').fill(day(60))
    },
    async change(newer) {
      // An earlier one takes the first place of the list.
      await schedule(newer, 10)
    },
    async save(older) {
      await press(older, 'Atualizar')
      await expect(older.getByText(`a ${said(day(14))}`)).toBeVisible()
      await press(older, 'Confirmar')
    },
    told: 'Recesso alterado.',
    async holds(older) {
      for (const [start, count] of [
        [10, 1],
        [30, 0],
        [60, 1],
      ] as const)
        await expect(recess(older, start)).toHaveCount(count)
    },
  },
  'a recess that has gone': {
    who: 'Rafael',
    path: '/mirtal/ConsultarRecesso',
    async begin(older) {
      await schedule(older, 30)
      await recess(older, 30).click()
      await older.getByLabel('Primeiro dia').fill(day(60))
    },
    async change(newer) {
      await press(newer, `Cancelar o recesso de ${said(day(30))}`)
      await confirm(newer, 'Cancelar recesso')
      await expect(newer.getByText('Recesso cancelado.')).toBeVisible()
    },
    save: older => press(older, 'Confirmar'),
    told: CHANGED,
    holds: older => expect(older.getByText('Nenhum recesso neste período.').first()).toBeVisible(),
  },
  'what a pension takes': {
    who: 'Paulo',
    path: '/mirtal/Previdencia',
    async begin(older) {
      await contribute(older, 'Aderir ao plano', '8%')
      await agree(older, 'Aderir')
      await press(older, 'Voltar à previdência')
      await contribute(older, 'Mudar a contribuição', 'Tabela progressiva')
    },
    async change(newer) {
      await contribute(newer, 'Mudar a contribuição', '8,5%')
      await agree(newer, 'Mudar')
      await expect(newer.getByText('Contribuição alterada')).toBeVisible()
    },
    save: older => agree(older, 'Mudar'),
    told: CHANGED,
    async holds(older) {
      await expect(older.getByText('8,5%')).toBeVisible()
      await agree(older, 'Mudar')
      await press(older, 'Voltar à previdência')
      await expect(older.getByText('8,5% de R$ 2.000,00')).toBeVisible()
    },
  },
  'a certificate that was corrected': {
    who: 'Marina',
    path: '/mirtal/AtestadosMenu',
    begin: older => correct(older, ''),
    async change(newer) {
      await correct(newer, '777')
      await send(newer)
      await expect(newer.getByRole('dialog', { name: 'Atestado enviado' })).toBeVisible()
    },
    save: send,
    told: 'Este atestado já foi corrigido em outra tela ou dispositivo.',
    holds: older => expect(older.getByText('777')).toBeVisible(),
  },
  'a message to the leader': {
    days: ['2027-01-04', '2027-03-10T12:00'],
    who: 'Sérgio',
    path: '/mirtal/FichaFrequencia?Competencia=2027-02&IndexTab=1',
    begin: older => write(older, 'Saí às 17h10.'),
    async change(newer) {
      await write(newer, 'Saí às 18h.')
      await press(newer, 'Salvar mensagem')
      await expect(newer.getByRole('heading', { name: 'Mensagem à chefia' })).toBeVisible()
    },
    save: older => press(older, 'Salvar mensagem'),
    told: 'Salvo agora: Saí às 18h.',
    async holds(older) {
      await press(older, 'Salvar mensagem')
      await expect(older.getByRole('paragraph').getByText('Saí às 17h10.')).toBeVisible()
    },
  },
  'stars for the same factor': {
    who: 'Marina',
    path: '/mirtal/AvaliacaoDeDesempenhoLiderIndex',
    begin: older => rate(older, '3 estrelas'),
    async change(newer) {
      await rate(newer, '4 estrelas')
      await press(newer, 'Salvar avaliação')
      await expect(newer.getByText('Avaliação salva')).toBeVisible()
    },
    save: older => press(older, 'Salvar avaliação'),
    told: 'Salvo agora: 4',
    async holds(older) {
      await expect(given(older, '3 estrelas')).toBeChecked()
      await press(older, 'Salvar avaliação')
      await expect(older.getByText('Avaliação salva')).toBeVisible()
    },
  },
  'how the home greets': {
    who: 'Marina',
    path: '/mirtal/PersonalizarHome',
    async begin(older) {
      await older.getByRole('tab', { name: 'Você' }).click()
      await greeting(older).fill('Mari')
    },
    async change(newer) {
      await newer.getByRole('tab', { name: 'Você' }).click()
      await greeting(newer).fill('Nina')
      await press(newer, 'Salvar nome')
      await expect(newer.getByText('Pronto, é assim')).toBeVisible()
    },
    save: older => press(older, 'Salvar nome'),
    told: 'Salvo agora: Nina',
    async holds(older) {
      await press(older, 'Salvar nome')
      await expect(older.getByText('Pronto, é assim')).toBeVisible()
      await expect(greeting(older)).toHaveValue('Mari')
    },
  },
  'an answer of which there are two': {
    who: 'Beatriz',
    path: '/mirtal/AutorizacaoIRPF',
    begin: older => older.getByLabel('Autorizo o acesso', { exact: true }).check(),
    async change(newer) {
      await newer.getByLabel('Não autorizo').check()
      await press(newer, 'Salvar')
      await confirm(newer, 'Confirmar')
      await expect(newer.getByText('Sua resposta foi registrada.')).toBeVisible()
    },
    async save(older) {
      await press(older, 'Salvar')
      await confirm(older, 'Confirmar')
    },
    told: CHANGED,
    holds: older => expect(older.getByText(/Sua resposta de .*: não autorizo/)).toBeVisible(),
  },
  'the answers of one part': {
    who: 'Marina',
    path: '/mirtal/Anamnese3AntecedentesFamiliares?codFormulario=5102&podeEditarAnamnese=true',
    begin: older => older.getByRole('group', { name: 'Diabetes?' }).getByLabel('Sim').check(),
    async change(newer) {
      await newer.getByRole('group', { name: 'Pressão alta?' }).getByLabel('Não').check()
      const saved = newer.waitForResponse(/GravarFormularioAnamnese/)
      await next(newer).click()
      await saved
    },
    save: older => next(older).click(),
    told: 'Seus hábitos',
    async holds(_, newer) {
      await newer.waitForTimeout(500)
      await newer.goBack()
      await newer.reload()
      await expect(newer.getByRole('group', { name: 'Diabetes?' }).getByLabel('Sim')).toBeChecked()
      await expect(newer.getByRole('group', { name: 'Pressão alta?' }).getByLabel('Não')).toBeChecked()
    },
  },
}

test.afterEach(({ server }) => server.post('/local/today', { date: '' }))
for (const [what, { days, who, path, begin, change, save, told, holds }] of Object.entries(cases))
  test(`two devices: ${what}`, async ({ page: older, browser, server, signIn }) => {
    if (days) {
      await server.post('/local/reset', { date: days[0] })
      await server.post('/local/today', { date: days[1] })
    }
    await signIn(who, path)
    await begin(older)
    const newer = await beside(browser, server, who, path)
    await change(newer)
    await save(older)
    await expect(older.getByText(told).first()).toBeVisible()
    await holds(older, newer)
    await newer.context().close()
  })

/** Who saves it, where, how, by which operation, and what then tells that it is done. */
const lost: [string, string, (page: Page) => Promise<unknown>, string, string, string][] = [
  [
    'Marina',
    '/mirtal/TelefonesCadastro',
    page => page.getByLabel('Celular').fill('61977776666'),
    'GravarTelefones',
    'Salvar',
    'Telefones atualizados.',
  ],
  [
    'Marina',
    '/mirtal/BancoTalentos',
    async page => {
      await press(page, 'Alterar o texto')
      await summary(page).fill(`${text('Dou aulas.')} `)
    },
    'PutResumo',
    'Salvar',
    'Dou aulas.',
  ],
  [
    'Marina',
    '/mirtal/AvaliacaoDeDesempenhoLiderIndex',
    page => rate(page, '3 estrelas'),
    'SalvarAvaliacao',
    'Salvar avaliação',
    'Avaliação salva',
  ],
  [
    'Marina',
    '/mirtal/AvaliacaoDeDesempenhoLider',
    async page => {
      await page
        .getByRole('link', { name: /^Sérgio/ })
        .first()
        .click()
      await press(page, /^Analisar/)
      await press(page, 'Deferir')
      await page.getByLabel('Nova nota').fill('90')
      await page.getByLabel('Explique a sua decisão').fill('Conferi. ')
    },
    'AnalisarMeta',
    'Salvar',
    'Meta analisada',
  ],
  [
    'Marina',
    '/mirtal/ProgramaDeGestao',
    async page => {
      await page.getByLabel('Paulo').check()
      await page.getByLabel('Modalidade').selectOption('Teletrabalho integral')
    },
    'PostManterPorMatriculasProgramaGestao',
    'Salvar para 1 pessoa',
    'Participação salva',
  ],
]
for (const [who, path, fill, operation, save, done] of lost)
  test(`what went without an answer is nobody else’s: ${operation}`, async ({ page, signIn }) => {
    await signIn(who, path)
    await fill(page)
    await loseAnswer(page, operation)
    await press(page, save)
    await expect(page.getByText('Não foi possível falar com o serviço')).toBeVisible()
    await press(page, save)
    await expect(page.getByText(done).and(page.locator(':not(textarea)')).first()).toBeVisible()
    await expect(page.getByText(CHANGED)).toBeHidden()
  })
