import { readFileSync } from 'node:fs'
import type { Browser, Page } from '@playwright/test'
import { accessible, comfort, expect, type Server, storeSession, test } from './app.ts'

/** A desk of the support's own. */
async function deskOf(browser: Browser, server: Server, name: string) {
  const context = await browser.newContext({ baseURL: server.url, locale: 'pt-BR' })
  const page = await context.newPage()
  await page.goto('/error.html')
  await storeSession(page, server, name)
  return page
}
async function lookUp(page: Page, cpf: string, section: string) {
  const part = page.locator('section', { has: page.getByRole('heading', { name: section, exact: true }) })
  await part.getByLabel('CPF').fill(cpf)
  await part.getByRole('button', { name: 'Buscar' }).click()
  return part
}

test('the console shows itself only to its staff, each screen to its own', async ({ page, signIn }) => {
  comfort()
  const asked: string[] = []
  page.on('request', request => request.url().includes('/Gerencial/') && asked.push(request.url()))
  for (const [name, screen] of [
    ['Marina', 'UsuariosTermoUso'],
    ['Cecília', 'ValidacaoCadTeste'],
  ] as const) {
    await signIn(name, `/mirtal/${screen}`)
    await expect(page).toHaveURL('/mirtal/Home')
  }
  expect(asked).toEqual([])
  for (const [screen, name] of [
    ['UsuariosTermoUsoV2', 'Beatriz Fontes Carvalho'],
    ['ConsultaAcessos', 'Cecília Barros Azevedo'],
  ] as const) {
    await page.goto(`/mirtal/${screen}`)
    await page.getByRole('button', { name: 'Exibir' }).click()
    await expect(page.getByRole('cell', { name }).first()).toBeVisible()
    await accessible(page)
  }
})

test('the support counts who agreed to the terms, and looks people up one by one', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  await signIn('Rafael')
  const desk = await deskOf(browser, server, 'Cecília')
  await desk.goto('/mirtal/UsuariosTermoUso')
  const row = desk.locator('.row', { hasText: 'Aceites só no navegador' })
  const total = row.getByRole('status')
  const show = row.getByRole('button', { name: 'Exibir' })
  await show.click()
  const before = Number(await total.innerText())
  await page.getByRole('button', { name: 'Concordo', exact: true }).click()
  await expect(page.getByText('Dados gravados com sucesso!')).toBeVisible()
  await show.click()
  await expect(total).toHaveText(String(before + 1))
  const file = desk.waitForEvent('download')
  await row.getByRole('button', { name: 'Baixar CPFs' }).click()
  const cpfs = readFileSync(await (await file).path(), 'utf8')
  expect(cpfs.trim().split('\n')).toHaveLength(before + 1)
  expect(cpfs).toContain(await server.cpfOf('Rafael'))

  const cpf = await server.cpfOf('Marina')
  const users = await lookUp(desk, cpf, 'Usuários da plataforma')
  await expect(users.getByRole('cell', { name: 'Marina Duarte Campos' })).toBeVisible()
  await accessible(desk)
  await users.getByLabel('CPF').press('Delete')
  await expect(users.getByRole('cell', { name: 'Marina Duarte Campos' })).toBeHidden()
  const trouble = { mode: 'refuse', text: 'As sessões não estão disponíveis.', times: 1 } as const
  await server.trouble('GetSessaoAtivaDispositivoByCPF', trouble)
  await lookUp(desk, cpf, 'Sessões ativas')
  await expect(desk.getByText(trouble.text)).toBeVisible()
  await expect(desk.getByText('Nenhuma sessão ativa.')).toHaveCount(0)
  await desk.context().close()
})

test('what the support removes, the person does again', async ({ page, browser, server, signIn }) => {
  test.slow()
  const card = '/mirtal/CarteiraFuncionalEspecial'
  await signIn('Marina', '/mirtal/Home')
  const installation = await page.evaluate(() => {
    localStorage['mirtal.installation'] ??= 'casa'
    return localStorage['mirtal.installation']
  })
  await server.post('/local/device', { name: 'Marina', installation })
  await page.goto(card)
  await expect(page.getByRole('heading', { name: 'Marina Duarte Campos' })).toBeVisible()
  const start = page.getByRole('button', { name: /^(Começar|Iniciar)/ })
  await page.goto('/mirtal/ValidacaoCadastral')
  await start.click()
  await page.getByRole('button', { name: /^(Está certo|Continuar)$/ }).click()
  await expect(page.getByText('Etapa 2 de')).toBeVisible()

  const desk = await deskOf(browser, server, 'Paulo')
  const cpf = await server.cpfOf('Marina')
  await desk.goto('/mirtal/GerenciarDispositivo')
  await lookUp(desk, cpf, 'Dispositivos autorizados')
  await desk.getByRole('button', { name: /^Retirar / }).click()
  await accessible(desk)
  await desk.getByRole('alertdialog').getByRole('button', { name: 'Retirar' }).click()
  await expect(
    desk.getByRole('paragraph').filter({ hasText: 'Nenhum dispositivo autorizado.' }),
  ).toBeVisible()
  await expect(desk.getByRole('alertdialog')).toBeHidden()
  await page.goto(card)
  await expect(page).toHaveURL(/AutorizacaoDispositivoInicialWeb/)

  await desk.goto('/mirtal/ValidacaoCadTeste')
  await lookUp(desk, cpf, 'De uma pessoa')
  await accessible(desk)
  const remove = desk.getByRole('button', { name: 'Excluir registros' })
  await server.trouble('DeleteControleValidacaoCadastralLoop', {
    mode: 'fail',
    text: 'Tente de novo.',
    times: 1,
  })
  await remove.click()
  await expect(desk.getByText('Tente de novo.')).toBeVisible()
  await remove.click()
  await expect(remove).toBeHidden()
  await expect(desk.getByLabel('CPF')).toHaveValue('')
  await desk.getByRole('button', { name: 'Verificar inválidos' }).click()
  await desk.getByRole('button', { name: 'Excluir inválidos' }).click()
  await expect(desk.getByText('Nenhum registro inválido.')).toBeVisible()
  await page.goto('/mirtal/ValidacaoCadastral')
  await expect(start).toBeVisible()
  await desk.context().close()
})
