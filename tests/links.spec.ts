/*
 * Walks the screens in a browser to see when a person is told which of their links (vínculos) an
 * action counts for, and when they may change it. Marina has two links and Paulo has one, so the
 * same screens are opened for both. The tests look for two things: the select that changes the
 * link, and a text that consists of the link alone. Where something must be missing, the test
 * first waits for a sign that the screen has loaded.
 */
import type { Page } from '@playwright/test'
import { accessible, day, expect, test } from './app.ts'

const MAP = 'MAP 1234567'
const UFP = 'UFP 2098341'
const choice = (page: Page) => page.getByLabel('Trocar de vínculo')
/**
 * The pattern is anchored at both ends, so "Vínculo MAP 1234567" counts, but a longer sentence
 * that merely contains the number doesn't.
 */
const said = (page: Page, link: string) => page.getByText(new RegExp(`^(Vínculo )?${link}$`))

/** Where something begins: a clock, hubs, a wizard's start, and first steps without one. */
const beginnings = [
  'RegistroPonto',
  'Previdencia',
  'EmprestimoConsignado',
  'FeriasServidor',
  'AjudaCusto',
  'InformarAfastamento',
  'InformarAfastamentoP1',
  'LicencaCapacitacaoInicio',
]
test('whoever has two links reads once which one counts, and can change it', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/Home')
  await expect(said(page, MAP)).toBeVisible()
  for (const screen of beginnings)
    await test.step(screen, async () => {
      await page.goto(`/mirtal/${screen}`)
      // The screen must have drawn a control of its own before the link is counted, or a second
      // mention that comes late would be missed. Some screens begin with both kinds of control,
      // hence first().
      await expect(
        page.getByRole('main').getByRole('button').or(page.getByRole('combobox')).first(),
      ).toBeVisible()
      await expect(said(page, MAP)).toHaveCount(1)
      await expect(choice(page)).toHaveCount(1)
    })
  await page.goto('/mirtal/Mensagens')
  // A count of zero would also hold on a blank page, so the search box has to be there first.
  await expect(page.getByRole('searchbox')).toBeVisible()
  await expect(said(page, MAP)).toHaveCount(0)
})

test('whoever has one link is told nothing of it', async ({ page, signIn }) => {
  await signIn('Paulo', '/mirtal/Home')
  await expect(said(page, 'MAP 1567832')).toBeVisible()
  for (const screen of ['RegistroPonto', 'InformarAfastamentoP1']) {
    await page.goto(`/mirtal/${screen}`)
    await expect(page.getByRole('heading', { level: 1 })).toBeVisible()
    await page.waitForLoadState('networkidle')
    // Looks for the number anywhere in a text, which is stricter than said(): not even a sentence
    // may mention it.
    await expect(page.getByText('MAP 1567832')).toHaveCount(0)
  }
})

test('a wizard may be for another link until something is filled in', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/InformarAfastamentoP1')
  await choice(page).selectOption({ index: 1 })
  await expect(said(page, UFP)).toBeVisible()
  await accessible(page)
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Dia da doação').fill(day(-2))
  // Once there are answers the select goes away, but the link chosen before them must stay in
  // force and be named.
  await expect(choice(page)).toHaveCount(0)
  await expect(said(page, UFP)).toBeVisible()
})

test('a question that counts for one link names it, also where another may be thought of', async ({
  page,
  signIn,
}) => {
  const question = page.getByRole('alertdialog')
  const ask = async () => {
    await page.goto('/mirtal/Previdencia')
    await page
      .getByRole('link', { name: /Migrar para o regime/ })
      .or(page.getByRole('button', { name: /Migrar para o regime/ }))
      .click()
    // Without exact, "Migrar" would also match the button "Migrar para o regime", since names are
    // compared by substring.
    await page.getByRole('button', { name: 'Migrar', exact: true }).click()
    await expect(question).toBeVisible()
  }
  await signIn('Marina')
  await ask()
  await expect(question).toContainText(`Vínculo ${MAP}, Analista de Políticas Públicas`)
  await accessible(page)
  // What is only being prepared concerns nobody else.
  await page.goto('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await expect(question).toContainText('será perdido')
  await expect(question).not.toContainText(MAP)

  await signIn('Paulo')
  await ask()
  await expect(question).not.toContainText('Vínculo')
})
