import type { Page } from '@playwright/test'
import { accessible, expect, test } from './app.ts'

const entrar = async (page: Page, person: string) => {
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: person }).click()
}

test('whoever has no session signs in and lands on the home of their kind', async ({ page }) => {
  await page.goto('/')
  await expect(page).toHaveURL('/mirtal/Login')
  await accessible(page)
  for (const [person, home] of [
    ['Marina', '/mirtal/Home'],
    ['João', '/mirtal/HomeExServidor'],
    ['Letícia', '/mirtal/HomeUsuarioExterno'],
  ] as const) {
    await entrar(page, person)
    await expect(page).toHaveURL(home)
    await expect(page.getByRole('heading', { name: person })).toBeVisible()
    await page.getByRole('button', { name: 'Menu' }).click()
    await page.getByRole('button', { name: 'Sair' }).click()
    await expect(page).toHaveURL('/mirtal/Login')
  }
})
