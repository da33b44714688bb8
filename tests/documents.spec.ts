import type { Page } from '@playwright/test'
import { attach, expect, next, pdf, test } from './app.ts'

const back = (page: Page) => page.getByRole('button', { name: 'Voltar', exact: true }).last()
const file = (name: string) => ({ ...pdf, name, buffer: Buffer.from(`%PDF-1.7 ${name}`) })
async function notice(page: Page, reason: string, relative?: string) {
  await page.getByLabel('Motivo do afastamento').selectOption(reason)
  if (relative) await page.getByLabel('Quem faleceu').selectOption(relative)
  await page.getByLabel(/^(Primeiro dia|Data do casamento|Dia da doação)$/).fill('2026-12-28')
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
}
const place = (page: Page, name: string) => page.getByRole('region', { name })
const birth = 'Certidão de nascimento'
const marriage = 'Certidão de casamento ou união estável'

test.beforeEach(({ server }) => server.post('/local/reset', { date: '2027-01-04' }))

test('only the documents that the answers ask for are shown and sent, and none is lost on the way', async ({
  page,
  signIn,
}) => {
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await notice(page, 'Falecimento de familiar', 'Cônjuge ou companheiro(a)')
  await attach(page, 'Certidão de óbito', file('obito.pdf'))
  await expect(next(page)).toBeDisabled()
  await attach(page, marriage, file('casamento.pdf'))
  await expect(next(page)).toBeEnabled()

  // Another reason is tried, and then the first one again.
  await back(page).click()
  await notice(page, 'Doação de sangue')
  await expect(place(page, 'Comprovante de doação')).toContainText('Obrigatório')
  await back(page).click()
  await notice(page, 'Falecimento de familiar', 'Mãe ou pai')
  await expect(place(page, marriage)).toBeHidden()
  await expect(place(page, 'Certidão de óbito')).not.toContainText('Obrigatório')
  await expect(place(page, birth)).toContainText('Obrigatório')
  await attach(page, birth, file('nascimento.pdf'))
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()

  const sent = async () => {
    await expect(page.getByRole('button', { name: birth })).toBeVisible()
    await expect(page.getByRole('button', { name: 'Certidão de óbito' })).toBeVisible()
    await expect(page.getByRole('button', { name: marriage })).toBeHidden()
  }
  await sent()
  await page.getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  await page.getByRole('link', { name: 'Acompanhar solicitação' }).click()
  await sent()
})

test('a file that arrived after a reload gives way to the one that the person sends then', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await notice(page, 'Doação de sangue')
  const slow = { mode: 'wait', ms: 1500, times: 1 } as const
  await server.trouble('ActionAnexarDocumento', slow)
  const underWay = page.waitForRequest(/ActionAnexarDocumento/)
  await attach(page, 'Comprovante de doação', file('primeiro.pdf'))
  await underWay
  await page.reload()
  await expect(place(page, 'Comprovante de doação')).toContainText('Obrigatório')
  await page.waitForTimeout(2000)
  await attach(page, 'Comprovante de doação', file('segundo.pdf'))
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
  await expect(page.getByRole('button', { name: /^Comprovante de doação/ })).toHaveCount(1)
})

test('a document stays until another one has taken its place', async ({ page, signIn, server }) => {
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await notice(page, 'Doação de sangue')
  const slot = place(page, 'Comprovante de doação')
  // The button that was pressed makes way for the document, however long that takes.
  await server.trouble('ActionAnexarDocumento', { mode: 'wait', ms: 1000, times: 1 })
  await attach(page, 'Comprovante de doação', file('primeiro.pdf'))
  await expect(slot).toContainText('primeiro.pdf')
  await expect(slot.getByRole('button', { name: /^Ver / })).toBeFocused()
  async function replace(name: string) {
    await page.getByRole('button', { name: 'Trocar Comprovante de doação' }).click()
    const chooser = page.waitForEvent('filechooser')
    await page.getByRole('button', { name: 'Escolher arquivo' }).click()
    await (await chooser).setFiles(file(name))
  }
  async function goesOnWith(name: string) {
    await next(page).click()
    await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
    await expect(page.getByRole('button', { name: /^Comprovante de doação/ })).toHaveText([new RegExp(name)])
    await back(page).click()
  }
  // The new one doesn't come, or the old one can't go.
  for (const operation of ['ActionAnexarDocumento', 'ExcluirAnexo']) {
    await server.trouble(operation, { mode: 'refuse', text: 'Cofre de documentos cheio.', times: 1 })
    await replace('segundo.pdf')
    await expect(page.getByRole('alert')).toContainText('Cofre de documentos cheio.')
    await expect(slot).toContainText('primeiro.pdf')
    await goesOnWith('primeiro.pdf')
  }
  // The app ends in between: the next try brings it to its end.
  await page.route(/ExcluirAnexo/, route => route.abort(), { times: 1 })
  await replace('segundo.pdf')
  await expect(page.getByRole('alert')).toBeVisible()
  await page.reload()
  await replace('segundo.pdf')
  await expect(slot).toContainText('segundo.pdf')
  await goesOnWith('segundo.pdf')
})

test('a draft that was deleted elsewhere begins anew, also with a document', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await notice(page, 'Doação de sangue')
  const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
  async function deleteElsewhere() {
    const other = await context.newPage()
    await other.addInitScript(token => sessionStorage.setItem('mirtal.TokenJWT', token!), token)
    await other.goto('/mirtal/InformarAfastamento')
    await other.getByRole('button', { name: 'Excluir rascunho' }).click()
    await other.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
    await expect(other.getByText('Você tem um rascunho')).toBeHidden()
    await other.close()
  }
  await deleteElsewhere()
  await attach(page, 'Comprovante de doação')
  await expect(next(page)).toBeEnabled()
  await page.goto('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Dia da doação')).toHaveValue('2026-12-28')
  await deleteElsewhere()
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
  await expect(page.getByRole('alert')).toBeHidden()
})

test('a request that can not be read for correction says why, and tries again', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  await page.getByRole('link', { name: /Doação.*Devolvido/ }).click()
  const corrigir = page.getByRole('link', { name: 'Corrigir' })
  await expect(corrigir).toBeVisible()
  const trouble = { mode: 'refuse', text: 'Cadastro em manutenção.', times: 1 } as const
  for (const load of ['RecuperarRascunho', 'SolicitacaoDetalhe/DataActionCarregar'])
    await server.trouble(load, trouble)
  await corrigir.click()
  await expect(page.getByText('Cadastro em manutenção.')).toBeVisible()
  for (const load of ['RecuperarRascunho', 'SolicitacaoDetalhe/DataActionCarregar'])
    await server.trouble(load)
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(page.getByLabel('Dia da doação')).not.toHaveValue('')
})
