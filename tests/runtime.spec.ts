import { accessible, expect, test } from './app.ts'

test('an address that names no screen says so, without a stack', async ({ page }) => {
  await page.goto('/mirtal/NaoExiste')
  await expect(page.getByRole('heading', { name: 'Tela não encontrada.' })).toBeVisible()
  await expect(page.getByText('Se o erro persistir, tente limpar o cache.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible()
  await accessible(page)
})

test('the bare address opens the home', async ({ page, signIn }) => {
  await signIn('Marina')
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(page.getByRole('heading', { name: 'Marina Duarte' })).toBeVisible()
})
