import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { unzipSync } from 'fflate'
import { accessible, attach, expect, patient, test } from './app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const link = (page: Page, name: RegExp) => page.getByRole('link', { name })
const said = (page: Page, text: string | RegExp) =>
  expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible()
const useLink = (page: Page, registration: string) =>
  page.getByLabel('Trocar de vínculo').selectOption(registration)
const _MAP = '170001234567'
const UFP = '262712098341'

test('a servant finds each part of their functional data, link by link, and the way to mend it', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/MeusDadosFuncionais')
  await said(page, 'Teletrabalho parcial')
  await accessible(page)
  await server.trouble('CargoEmpregoConsulta/DataActionGetDadosFuncionaisFetch', {
    mode: 'refuse',
    text: 'Cadastro fechado.',
    times: 1,
  })
  await link(page, /^Cargo ou emprego/).click()
  await expect(page.getByRole('alert')).toContainText('Cadastro fechado.')
  await button(page, 'Tentar novamente').click()
  await accessible(page)
  await link(page, /^Analista de Políticas Públicas/).click()
  await said(page, 'Nomeação por concurso público')
  await accessible(page)

  // What one link has is not the other's.
  await page.goto('/mirtal/MeusDadosFuncionais')
  await useLink(page, UFP)
  await link(page, /^Cargo ou emprego/).click()
  await said(page, 'Professora do Magistério Superior')
  await page.goto('/mirtal/FuncaoConsulta')
  await said(page, 'Nenhuma função neste vínculo')
  await page.goto('/mirtal/ProvimentoFuncaoDetalhe?Id=2')
  await said(page, 'Não encontramos esta função no vínculo em uso.')

  await page.goto('/mirtal/CadastroFuncional')
  await link(page, /^Conta para pagamento/).click()
  await said(page, 'Conta-salário')
  await button(page, 'Alterar conta').click()
  await expect(page).toHaveURL(/DadosBancarios/)
})

test('the dossier leads to each thing in full; that of former servants tells it all itself', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/DossieConsolidado')
  await said(page, '1.461')
  await page.getByRole('heading', { name: 'Licença incentivada' }).click()
  await accessible(page)
  await link(page, /^Ver detalhes: 01\/03\/2012/).click()
  await said(page, 'Seis vezes a remuneração')

  await signIn('João', '/mirtal/MeusDadosFuncionaisExServidor')
  await accessible(page)
  await link(page, /^Cargo ou emprego/).click()
  await link(page, /^Técnico em Regulação/).click()
  await said(page, 'Exoneração a pedido')
  await page.goto('/mirtal/DossieConsolidadoExServidor')
  await page.getByRole('heading', { name: 'Licença incentivada' }).click()
  await said(page, 'Seis vezes a remuneração')
  await expect(link(page, /^Ver detalhes: 01\/03\/2012/)).toHaveCount(0)

  // Whoever comes by the address finds no ways that lead nowhere.
  await signIn('Letícia', '/mirtal/MeusDadosFuncionais')
  await said(page, 'Este serviço não está disponível para você.')
  await expect(link(page, /^Cargo ou emprego/)).toHaveCount(0)
})

test('published documents open one by one, or come together in one file', async ({ page, signIn }) => {
  test.slow()
  await signIn('Marina', '/mirtal/AssentamentoFuncional')
  const ticks = page.getByRole('checkbox')
  await expect(ticks.first()).toHaveAccessibleName(/^Selecionar Progressão funcional, de/)
  await accessible(page)
  await page.getByRole('button', { name: /^Termo de posse/ }).click()
  await expect(page.getByRole('dialog').locator('canvas')).toBeVisible()
  await said(page, 'Sem QR code para conferência: Termo de posse.')
  await accessible(page)
  await button(page, 'Fechar').click()

  for (const name of [
    /Progressão funcional, de 01\/08\/2025/,
    /Progressão funcional, de 01\/02\/2024/,
    /Termo de posse/,
  ])
    await page.getByRole('checkbox', { name }).check()
  const download = page.waitForEvent('download')
  await button(page, 'Baixar 3 documentos').click()
  const files = unzipSync(readFileSync(await (await download).path()))
  expect(Object.keys(files).sort()).toEqual([
    'Progressão funcional 2024-02-01.pdf',
    'Progressão funcional 2025-08-01.pdf',
    'Termo de posse 2009-02-02.pdf',
  ])

  // What is ticked is always in sight.
  await page.getByRole('heading', { name: 'Filtrar' }).click()
  await page.getByLabel('Ordenar por').selectOption('Por módulo de origem')
  await expect(ticks.first()).toHaveAccessibleName(/Designação: Coordenadora-Geral/)
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0)
  await page.getByLabel('Módulo de origem').click()
  await page.getByRole('option', { name: 'Cadastro' }).click()
  await expect(ticks).toHaveCount(4)
  await useLink(page, UFP)
  await expect(page.getByRole('checkbox', { name: /Termo de posse, de 01\/08\/2016/ })).toBeVisible()
  await expect(page.getByRole('checkbox', { name: /Designação/ })).toHaveCount(0)
})

test('a function is registered with its act, also after a pause, and stands in the functional data once granted', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await server.post('/local/reset', { date: '2027-01-04' })
  await signIn('Marina', '/mirtal/CadastroFuncaoPasso1')
  await button(page, 'Avançar').click()
  await said(page, 'Por favor escolher o tipo de função!')
  await accessible(page)
  await page.getByRole('radio', { name: /^DAS/ }).check()
  await button(page, 'Avançar').click()
  await page.getByLabel('Denominação').fill('Chefe de Gabinete')
  await button(page, 'Enviar').click({ force: true })
  await said(page, 'Favor preencher os campos obrigatórios.')
  await expect(page.getByLabel('Função', { exact: true })).toBeFocused()
  await accessible(page)

  // Left, and taken up again in the form of its own type.
  await button(page, 'Voltar').first().click()
  await page
    .getByRole('button', { name: /Continuar/ })
    .first()
    .click()
  await expect(page.getByLabel('Denominação')).toHaveValue('Chefe de Gabinete')
  await page.getByLabel('Função', { exact: true }).selectOption('DAS 101.4')
  await page.getByLabel('Unidade').click()
  await page.getByRole('option', { name: 'Coordenação de Cadastro' }).click()
  await page.getByLabel('Início').fill('2026-10-01')
  await page.getByLabel('Remuneração integral da função').check()
  await page.getByLabel('Número do ato de nomeação').fill('Portaria nº 9, de 30/09/2026')
  await button(page, 'Enviar').click({ force: true })
  await said(page, 'Favor anexar o ato de nomeação.')
  await attach(page, 'Ato de nomeação')
  await button(page, 'Enviar').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await said(page, 'Solicitação enviada')

  await server.post('/local/today', { date: '2027-01-05' })
  await page.goto('/mirtal/FuncaoConsulta')
  await link(page, /^Chefe de Gabinete/).click()
  await said(page, 'Remuneração integral da função')
})

test('the question for the tax return opens once after each sign-in, until it is answered', async ({
  page,
  signIn,
  server,
}) => {
  await patient(page, server)
  test.slow()
  await signIn('Beatriz')
  await expect(page).toHaveURL(/AutorizacaoIRPF/)
  await accessible(page)
  await button(page, 'Decidir depois').click()
  await expect(page).toHaveURL(/Home$/)
  await page.reload({ waitUntil: 'networkidle' })
  await page.waitForTimeout(2500)
  await expect(page).toHaveURL(/Home$/)

  await page.goto('/mirtal/AutorizacaoIRPF')
  await page.getByLabel('Autorizo o acesso').check()
  await button(page, 'Salvar').click()
  await button(page, 'Cancelar').click()
  await button(page, 'Salvar').click()
  await server.trouble('GravarAutorizacaoIRPF', { mode: 'refuse', text: 'Serviço fechado.', times: 1 })
  await button(page, 'Confirmar').click()
  await said(page, 'Serviço fechado.')
  await button(page, 'Salvar').click()
  await button(page, 'Confirmar').click()
  await said(page, 'Sua resposta foi registrada.')
  await page.goto('/mirtal/AutorizacaoIRPF')
  await expect(page.getByLabel('Autorizo o acesso')).toBeChecked()
})
