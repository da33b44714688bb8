import type { Browser, Page } from '@playwright/test'
import { day, expect, next, press, type Server, said, storeSession, test } from './app.ts'

/** The same person, on another device. */
async function deviceOf(browser: Browser, server: Server, name: string, path: string) {
  const context = await browser.newContext({ baseURL: server.url, locale: 'pt-BR' })
  const page = await context.newPage()
  await page.goto('/error.html')
  await storeSession(page, server, name)
  await page.goto(path)
  return page
}
const CHANGED = 'Estes dados mudaram em outra tela ou aparelho.'
const confirm = (page: Page, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click()

interface Case {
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

for (const [what, { who, path, begin, change, save, told, holds }] of Object.entries(cases))
  test(`two devices: ${what}`, async ({ page: older, browser, server, signIn }) => {
    await signIn(who, path)
    await begin(older)
    const newer = await deviceOf(browser, server, who, path)
    await change(newer)
    await save(older)
    await expect(older.getByText(told).first()).toBeVisible()
    await holds(older, newer)
    await newer.context().close()
  })
