import { accessible, expect, test } from './app.ts'

test('the bar of destinations stands at the bottom up to 1024 px, and in the header from there', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  const bar = page.getByRole('navigation', { name: 'Principal' })
  await expect(bar.getByRole('link', { name: 'Início' })).toHaveAttribute('aria-current', 'page')
  for (const [width, inHeader] of [
    [1024, 0],
    [1025, 1],
  ] as const) {
    await page.setViewportSize({ width, height: 700 })
    await expect(page.getByRole('banner').getByRole('navigation', { name: 'Principal' })).toHaveCount(
      inHeader,
    )
    const { y } = (await bar.boundingBox())!
    expect(y > 500).toBe(!inHeader)
    await accessible(page)
  }
})

test('high contrast stays from screen to screen, and is gone after a reload', async ({ page, signIn }) => {
  await signIn('Marina')
  const contrast = page.getByRole('button', { name: 'Ativar ou desativar alto contraste' })
  const look = page.locator('body.contrast')
  await contrast.click()
  await accessible(page)
  await page.getByRole('button', { name: 'Menu' }).click()
  await accessible(page)
  await page.getByRole('button', { name: 'Sair' }).click()
  await expect(page).toHaveURL('/mirtal/Login')
  await page.goto('/mirtal/Manutencao')
  await expect(look).toHaveCount(0)
})

test('the side menu closes as people expect it, and gives the focus back', async ({ page, signIn }) => {
  await signIn('Marina')
  const opener = page.getByRole('button', { name: 'Menu', exact: true })
  const menu = page.getByRole('dialog', { name: 'Menu' })
  for (const close of [
    () => page.keyboard.press('Escape'),
    () => page.mouse.click(380, 400),
    () => menu.getByRole('button', { name: 'Fechar menu' }).click(),
  ]) {
    await opener.click()
    await expect(menu).toBeVisible()
    await close()
    await expect(menu).toBeHidden()
    await expect(opener).toBeFocused()
  }
})

for (const [name, heading] of [
  ['Manutencao', 'Estamos em manutenção'],
  ['ConsignacaoIndisponivel', 'Consignações indisponíveis'],
  ['InvalidPermissions', 'Você não tem acesso a este serviço'],
  ['AtualizarApp', 'Atualize o aplicativo'],
  ['PaginaErro', 'Ocorreu um erro ao processar sua requisição'],
] as const)
  test(`${name} says what happened and leads home`, async ({ page, signIn }) => {
    await signIn('João', `/mirtal/${name}`)
    await expect(page.getByRole('heading', { name: heading })).toBeVisible()
    await accessible(page)
    await page.getByRole('button', { name: 'Ir para o início' }).click()
    await expect(page).toHaveURL('/mirtal/HomeExServidor')
  })
