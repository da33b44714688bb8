import { accessible, expect, test } from './app.ts'

test('whoever cannot sign in finds answers, their managing units and somebody to talk to', async ({
  page,
  server,
}) => {
  await page.goto('/mirtal/LoginRNF')
  await page.getByRole('link', { name: 'Central de ajuda' }).click()
  await expect(page.getByRole('heading', { name: 'Ajuda', exact: true })).toBeVisible()
  await page.getByText('Onde vejo o meu contracheque?').click()
  await expect(page.getByText('Escolha o mês na lista.')).toBeVisible()
  // It opens only for whoever has signed in.
  await expect(page.getByRole('link', { name: 'Abrir Contracheques' })).toHaveCount(0)
  await accessible(page)
  const conversation = page.waitForEvent('popup')
  await page.getByRole('button', { name: 'Conversar com o atendimento virtual' }).click()
  await expect(await conversation).toHaveURL(/\/local\/chat\?bot=visitante/)

  await page.getByRole('link', { name: 'Unidade de gestão de pessoas' }).click()
  const field = page.getByLabel('CPF')
  const search = page.getByRole('button', { name: 'Buscar' })
  const captcha = page.getByLabel('Não sou um robô')
  const cpf = (await server.cpfOf('Marina')).replace(/\D/g, '')
  await field.pressSequentially(cpf.slice(0, 10))
  await expect(field).toHaveValue(/^\d{3}\.\d{3}\.\d{3}-\d$/)
  await expect(search).toBeDisabled()
  await field.press(cpf.at(-1)!)
  await expect(search).toBeEnabled()
  await expect(captcha).toBeVisible()
  for (const key of ['ArrowLeft', 'ArrowRight', 'End']) await field.press(key)
  await expect(captcha).toHaveCount(1)
  await captcha.check()
  await expect(captcha).toBeEnabled()
  await search.click()
  await expect(page.getByText('Universidade Federal do Planalto')).toBeVisible()
  await expect(page.getByText('Ministério da Administração Pública')).toBeVisible()
  await expect(page.getByRole('link', { name: /^gestaodepessoas\.map@/ })).toBeVisible()
  await accessible(page)

  // Each answer of the captcha counts once, and what was found belongs to the number above it.
  await expect(captcha).not.toBeChecked()
  await search.click()
  await expect(page.getByText('Marque que você não é um robô.')).toBeVisible()
  await field.press('Delete')
  await expect(page.getByText('Universidade Federal do Planalto')).toBeHidden()
  await expect(search).toBeDisabled()
})

test('the help leads to what is open to the person, and tells how old the app is', async ({
  page,
  signIn,
}) => {
  await signIn('Helena', '/mirtal/Home')
  await page.getByRole('navigation', { name: 'Principal' }).getByRole('link', { name: 'Ajuda' }).click()
  await expect(page.getByText('Como faço a prova de vida?')).toBeVisible()
  await expect(page.getByText('Como marco ou mudo as minhas férias?')).toHaveCount(0)
  await expect(page.getByText('Não consigo entrar.')).toHaveCount(0)
  await page.getByRole('link', { name: 'Histórico dos termos' }).click()
  await expect(page.getByRole('heading', { name: 'Versão 4' })).toBeVisible()
  await page.goBack()

  await page.getByRole('link', { name: 'Unidade de gestão de pessoas' }).click()
  await expect(page.getByLabel('CPF')).toHaveValue('173.205.080-52')
  await page.getByLabel('Não sou um robô').check()
  await expect(page.getByLabel('Não sou um robô')).toBeEnabled()
  await page.getByRole('button', { name: 'Buscar' }).click()
  await expect(page.getByText('Instituto Nacional de Águas')).toBeVisible()
  await page.goBack()

  await page.getByRole('link', { name: 'Sobre o aplicativo' }).click()
  await expect(page.getByText('É a mais nova.')).toBeVisible()
  await accessible(page)
  await page.route(/DataActionGetVersao/, async route => {
    const reply = await route.fetch()
    const { outputs } = await reply.json()
    await route.fulfill({ json: { outputs: { ...outputs, Versao: '99.0.0' } } })
  })
  await page.reload()
  await expect(page.getByText('A versão 99.0.0 já está disponível.')).toBeVisible()
  await page.getByRole('link', { name: 'Atualizar' }).click()
  await expect(page).toHaveURL('/mirtal/AtualizarApp')
})
