import { readFileSync } from 'node:fs'
import { accessible, attach, day, expect, next, pdf, test } from './app.ts'

test('the days of an absence that must be over are checked as they change', async ({ page, signIn }) => {
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await page.getByLabel('Motivo do afastamento').selectOption('Júri ou outro serviço obrigatório')
  const [start, end] = [page.getByLabel('Primeiro dia'), page.getByLabel('Último dia')]
  const alert = page.getByRole('alert')

  await start.fill(day(-1))
  await end.fill(day(0))
  await expect(alert).toContainText('Data fim deverá ser anterior à data atual.')
  await expect(next(page)).toBeDisabled()
  await end.fill(day(-2))
  await expect(alert).toContainText('Data fim deverá ser igual ou posterior à data início.')
  await expect(next(page)).toBeDisabled()
  await accessible(page)
  await start.fill(day(-2))
  await expect(alert).toBeHidden()
  await expect(next(page)).toBeEnabled()
})

test('a notice left half-way is offered again, and may be discarded for good', async ({ page, signIn }) => {
  await signIn('Beatriz', '/mirtal/InformarAfastamentoP3')
  await expect(page).toHaveURL('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Informar novo afastamento' }).click()
  await page.getByLabel('Motivo do afastamento').selectOption('Falecimento de familiar')
  await page.getByLabel('Quem faleceu').selectOption('Mãe ou pai')
  // Nothing can be proved that hasn't happened yet.
  await page.getByLabel('Primeiro dia').fill(day(3))
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('Primeiro dia').fill(day(-3))
  const isFilled = async () => {
    await expect(page.getByLabel('Quem faleceu')).toHaveValue('Mãe ou pai')
    await expect(page.getByText('Comprove o parentesco com: Certidão de nascimento.')).toBeVisible()
    await expect(page.getByLabel('Primeiro dia')).toHaveValue(day(-3))
  }
  await page.reload()
  await isFilled()
  // Also who never went on finds a draft.
  await page.goBack()
  await page.getByRole('button', { name: 'Continuar' }).click()
  await isFilled()
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()

  await page.goto('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await isFilled()

  await page.goto('/mirtal/InformarAfastamento')
  await accessible(page)
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByText('Você tem um rascunho')).toBeHidden()
  await page.reload()
  await expect(page.getByRole('button', { name: 'Informar novo afastamento' })).toBeVisible()
  await expect(page.getByText('Você tem um rascunho')).toBeHidden()
  // Who is ill reports it elsewhere.
  await page.getByRole('link', { name: /^Está doente/ }).click()
  await expect(page.getByRole('heading', { name: 'Atestados médicos' })).toBeVisible()
})

test('a session that ends in the middle of a notice costs nothing that was typed', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Rafael', '/mirtal/InformarAfastamentoP1')
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Dia da doação').fill(day(-2))
  // Whatever the app asks for by itself would hear of it first.
  await page.waitForLoadState('networkidle')
  await server.post('/local/reset')
  await next(page).click()
  await page.getByRole('button', { name: 'Entrar com pravex' }).click()
  await page.getByRole('button', { name: 'Rafael' }).click()
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-2))
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
})

test('a notice goes on with its document and is sent once', async ({ page, signIn, server }) => {
  test.slow()
  await signIn('Paulo', '/mirtal/InformarAfastamentoP1')
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Dia da doação').fill(day(-1))
  await next(page).click()

  await expect(next(page)).toBeDisabled()
  await server.trouble('ActionAnexarDocumento', {
    mode: 'refuse',
    text: 'Cofre de documentos cheio.',
    times: 1,
  })
  await attach(page, 'Comprovante de doação')
  await expect(page.getByRole('alert')).toContainText('Cofre de documentos cheio.')
  // A picture is kept as a PDF, whatever its name says, and needs no second shot when it gets lost on the way.
  await server.trouble('ActionAnexarDocumento', { mode: 'fail', text: 'Sem resposta.', times: 1 })
  const buffer = Buffer.from(await page.screenshot())
  await attach(page, 'Comprovante de doação', { ...pdf, name: 'comprovante.pdf', buffer })
  await expect(page.getByRole('alert')).toContainText('Sem resposta.')
  await page.getByRole('button', { name: 'Anexar Comprovante de doação' }).click()
  await page.getByRole('button', { name: 'Tentar novamente' }).click()
  await expect(next(page)).toBeEnabled()
  const download = page.waitForEvent('download')
  await page.getByRole('button', { name: 'Ver Comprovante de doação' }).click()
  const saved = await download
  expect(saved.suggestedFilename()).toBe('comprovante.pdf')
  expect(readFileSync(await saved.path(), 'latin1')).toMatch(/^%PDF/)
  // Another file takes its place in one step.
  await page.getByRole('button', { name: 'Trocar Comprovante de doação' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: 'Escolher arquivo' }).click()
  await (await chooser).setFiles({ ...pdf, name: 'assinado.pdf', buffer: Buffer.from('%PDF-1.4') })
  await expect(page.getByText('assinado.pdf')).toBeVisible()
  await expect(page.getByText('comprovante.pdf')).toBeHidden()
  await page.getByRole('button', { name: 'Excluir Comprovante de doação' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(next(page)).toBeDisabled()
  await accessible(page)
  // What was sent once need not be sent again.
  await page.getByRole('button', { name: 'Anexar Comprovante de doação' }).click()
  await page.getByRole('button', { name: /^comprovante.pdf/ }).click()
  await next(page).click()

  await expect(page.getByRole('heading', { name: 'Doação de sangue' })).toBeVisible()
  await accessible(page)
  const send = async () => {
    await page.getByRole('button', { name: 'Enviar' }).click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).dblclick()
  }
  await server.trouble('EnviarRequerimento', { mode: 'refuse', text: 'Tente mais tarde.', times: 1 })
  await send()
  await expect(page.getByRole('alert')).toContainText('Tente mais tarde.')
  await send()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
  await accessible(page)
  // Whoever goes back doesn't fill it in again, nor goes through its steps; an address of one shows the request as it stands.
  const step = page.url()
  await page.goBack()
  await expect(page).toHaveURL(/InformarAfastamento$/)
  await page.goto(step)
  await expect(page.getByRole('heading', { name: 'Andamento' })).toBeVisible()
  await page.goto('/mirtal/InformarAfastamento')
  await expect(page.getByRole('link', { name: /Doação de sangue/ })).toHaveCount(1)
  await expect(page.getByText('Você tem um rascunho')).toBeHidden()
})

test('the absences of a link show with what is under way, and each by itself', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/ConsultaAfastamentos')
  await expect(page.getByRole('link', { name: /Casamento/ })).toContainText('Em Análise')
  await accessible(page)
  await page.getByRole('button', { name: /3 dias/ }).click()
  await expect(page.getByRole('heading', { name: 'Licença para tratamento de saúde' })).toBeVisible()
  await accessible(page)
  await page.reload()
  await expect(page.getByText('3 dias')).toBeVisible()
})
