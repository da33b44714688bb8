import { accessible, expect, test } from './app.ts'

test('a servant reads each section of their registration, and tries again where one fails', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/MeusDadosPessoais')
  await accessible(page)
  await page.getByRole('link', { name: /^Endereço residencial/ }).click()
  await expect(page.getByText('71.900-100')).toBeVisible()
  await accessible(page)

  await page.goBack()
  await server.trouble('DocumentacaoConsulta/DataActionCarregar', {
    mode: 'refuse',
    text: 'Cadastro fechado.',
    times: 1,
  })
  await page.getByRole('link', { name: /^Documentos/ }).click()
  await expect(page.getByRole('alert')).toContainText('Cadastro fechado.')
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByRole('heading', { name: 'PIS/PASEP' })).toBeVisible()
  await accessible(page)

  await page.goto('/mirtal/OutrosDadosPessoaisConsulta')
  await expect(page.getByText('17/03/1984')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: /^Informações profissionais/ }).click()
  await expect(page.getByText('Analista de Políticas Públicas')).toBeVisible()
})

test('a pensioner sees their own documents, which have no PIS/PASEP', async ({ page, signIn }) => {
  await signIn('Helena', '/mirtal/DocumentacaoConsulta')
  await expect(page.getByText('Título de eleitor')).toBeVisible()
  await expect(page.getByText('PIS/PASEP')).toBeHidden()
  await expect(page.getByText('Não informado')).toBeHidden()
})
