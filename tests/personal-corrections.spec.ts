import type { Page } from '@playwright/test'
import { accessible, attach, day, expect, loseAnswer, test } from './app.ts'

const field = (page: Page, name: string) => page.getByRole('region', { name, exact: true })
const openField = (page: Page, name: string) => field(page, name).getByRole('button', { name }).click()
const save = (page: Page) => page.getByRole('button', { name: 'Salvar correção' }).click()
async function send(page: Page, clickCount = 1) {
  await page.getByRole('button', { name: 'Enviar correções' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click({ clickCount })
}
const corrections = (page: Page) => page.getByRole('link', { name: /Correção de dados.*Nº/ })

test('a marriage is proved, sent once and, when granted, stands in the record', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina', '/mirtal/OutrosDadosCadastoCorrecao')
  // Entry, leader and unit are those of one link.
  await expect(page.getByText('Vínculo MAP 1234567')).toBeVisible()
  await openField(page, 'Estado civil')
  await page.getByLabel('Estado civil correto').selectOption('Divorciado(a)')
  await save(page)
  await expect(page.getByText('Responda se você vive em união estável.')).toBeVisible()
  await page.getByLabel('Estado civil correto').selectOption('Casado(a)')
  await save(page)
  await expect(page.getByText('Anexe o documento que comprova a correção.')).toBeVisible()
  await accessible(page)

  // What is proposed waits through a reload.
  await page.reload()
  await expect(field(page, 'Estado civil')).toContainText('Casado(a), sem união estável')
  await expect(field(page, 'Estado civil')).toContainText('Incompleta')
  // Whoever sends it so is led to what lacks.
  await send(page)
  await expect(field(page, 'Estado civil').getByRole('button', { name: /^Estado civil/ })).toBeFocused()
  await attach(page, 'Certidão de estado civil ou união estável')
  await expect(page.getByText('documento.pdf')).toBeVisible()
  await save(page)
  await expect(field(page, 'Estado civil')).toContainText('A enviar')
  await accessible(page)

  await server.trouble('EnviarRequerimento', { mode: 'refuse', text: 'Tente daqui a pouco.', times: 1 })
  await send(page)
  await expect(page.getByText('Tente daqui a pouco.')).toBeVisible()
  await send(page, 2)
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(corrections(page)).toHaveCount(1)

  await page.goto('/mirtal/OutrosDadosCadastoCorrecao')
  await expect(page.getByText('está em análise')).toBeVisible()
  await expect(field(page, 'Estado civil')).toContainText('Em Análise')
  await expect(page.getByRole('button', { name: 'Enviar correções' })).toBeHidden()
  await accessible(page)

  await server.post('/local/today', { date: day(1) })
  await page.reload()
  await expect(page.getByRole('button', { name: 'Enviar correções' })).toBeVisible()
  await expect(field(page, 'Estado civil')).toContainText('Casado(a), sem união estável')
  await expect(field(page, 'Estado civil')).not.toContainText('Correção')
})

test('nothing proposed is no request, and no document is forgotten in a closed form', async ({
  page,
  signIn,
}) => {
  await signIn('Paulo', '/mirtal/OutrosDadosCadastoCorrecao')
  await send(page)
  await expect(page.getByText('Nenhuma correção para enviar.')).toBeVisible()

  await openField(page, 'Chefia')
  await attach(page, 'Portaria da chefia')
  await expect(page.getByText('documento.pdf')).toBeVisible()
  await page.getByRole('button', { name: 'Fechar', exact: true }).click()
  await expect(page.getByText('Para fechar sem pedir a correção, exclua o documento.')).toBeVisible()
  await page.getByLabel('Nome', { exact: true }).last().fill('sérgio')
  await page.getByRole('button', { name: /^Sérgio Albuquerque Melo/ }).click()
  await accessible(page)
  await save(page)
  await expect(field(page, 'Chefia')).toContainText('Correção: Sérgio Albuquerque Melo')
  await openField(page, 'Chefia')
  await page.getByRole('button', { name: 'Desfazer correção' }).click()
  await expect(field(page, 'Chefia')).not.toContainText('Correção')
  await send(page)
  await expect(page.getByText('Nenhuma correção para enviar.')).toBeVisible()
})

test('a correction that cannot be true is told at its field, and never shown as the contrary', async ({
  page,
  signIn,
}) => {
  await signIn('Paulo', '/mirtal/OutrosDadosCadastoCorrecao')
  await openField(page, 'Deficiência')
  await page.getByLabel('Sim').check()
  await openField(page, 'Data de ingresso')
  await expect(field(page, 'Deficiência')).toContainText('Correção: Sim')
  await page.getByLabel('Data em que ingressou').fill('1960-01-01')
  await save(page)
  await expect(page.getByText('A data é anterior ao seu nascimento.')).toBeVisible()
})

test('a draft goes on with what was typed last, and whoever gives everything up leaves none', async ({
  page,
  signIn,
}) => {
  await signIn('Paulo', '/mirtal/MeusDadosPessoais')
  const hub = page.getByRole('link', { name: /^Estado civil, escolaridade e chefia/ })
  await hub.click()
  await openField(page, 'Nome do pai')
  await attach(page, 'Certidão de nascimento ou identidade')
  await expect(page.getByText('documento.pdf')).toBeVisible()
  await page.getByLabel('Nome completo do pai').fill('José de Lima')
  // The phone ends the app, and nothing names the draft when it opens again.
  await page.goto('/mirtal/OutrosDadosCadastoCorrecao')
  await expect(field(page, 'Nome do pai')).toContainText('Correção: José de Lima')

  await openField(page, 'Nome do pai')
  await page.getByRole('button', { name: 'Desfazer correção' }).click()
  await expect(field(page, 'Nome do pai')).not.toContainText('Correção')
  await page.getByRole('button', { name: 'Voltar' }).click()
  await expect(hub).toBeVisible()
  await expect(hub).not.toContainText('Rascunho')
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Nº/ }).first()).toBeVisible()
  await expect(corrections(page)).toHaveCount(0)
})

test('what was changed after an answer got lost doesn’t pass for sent', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/OutrosDadosCadastoCorrecao')
  await openField(page, 'Estado civil')
  await page.getByLabel('Não', { exact: true }).check()
  await save(page)
  await loseAnswer(page, 'EnviarRequerimento')
  await send(page)
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await openField(page, 'Chefia')
  await page.getByLabel('Nome', { exact: true }).last().fill('sérgio')
  await page.getByRole('button', { name: /^Sérgio Albuquerque Melo/ }).click()
  await save(page)
  await send(page)
  await expect(page.getByText('O que você mudou aqui não foi enviado.')).toBeVisible()
  await expect(field(page, 'Estado civil')).toContainText('Em Análise')
  await expect(field(page, 'Chefia')).not.toContainText('Correção')
})

test('a correction that waits under the other link opens with what it holds', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/OutrosDadosCadastoCorrecao')
  await openField(page, 'Nome do pai')
  await page.getByLabel('Nome completo do pai').fill('José de Lima')
  await attach(page, 'Certidão de nascimento ou identidade')
  await expect(page.getByText('documento.pdf')).toBeVisible()
  await save(page)
  await page.goto('/mirtal/InformarAfastamento')
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('Vínculo UFP 2098341')).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await corrections(page).click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(page.getByText('Vínculo MAP 1234567', { exact: true })).toBeVisible()
  await expect(field(page, 'Nome do pai')).toContainText('Correção: José de Lima')
})

test('a pensioner corrects the marital status, and whatever else is wrong goes with its own document', async ({
  page,
  signIn,
}) => {
  await signIn('Helena', '/mirtal/OutrosDadosCadastoCorrecao')
  await expect(field(page, 'Estado civil')).toBeVisible()
  await expect(field(page, 'Escolaridade')).toBeHidden()

  await signIn('Sérgio', '/mirtal/OutrosDadosPessoaisConsulta')
  await page.getByRole('link', { name: /^Estado civil e escolaridade/ }).click()
  await expect(page.getByText('Ensino superior completo')).toBeVisible()
  await accessible(page)
  await page.getByRole('button', { name: 'Pedir correção' }).click()
  await openField(page, 'Outra correção')
  await page.getByLabel('O que precisa ser corrigido?').fill('Meu tempo de serviço militar')
  await save(page)
  await expect(page.getByText('Anexe o documento que comprova a correção.')).toBeVisible()
  await attach(page, 'Documento da correção')
  await expect(page.getByText('documento.pdf')).toBeVisible()
  await save(page)
  await send(page)
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await expect(page.getByText('Meu tempo de serviço militar')).toBeVisible()
  await expect(page.getByText('documento.pdf')).toBeVisible()
})
