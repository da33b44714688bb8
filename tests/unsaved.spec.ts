import type { Page } from '@playwright/test'
import { accessible, beside, day, expect, next, openTab, test } from './app.ts'

const failing = { mode: 'fail', text: 'Sem resposta.' } as const
async function fill(page: Page, date: string) {
  await page.getByRole('button', { name: 'Informar novo afastamento' }).click()
  await page.getByLabel('Motivo do afastamento').selectOption('Doação de sangue')
  await page.getByLabel('Dia da doação').fill(date)
}
const leave = async (page: Page) => {
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  await page.getByRole('button', { name: 'Sair', exact: true }).click()
}

test('what could not be saved waits on the device, and becomes a draft when it can', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Paulo', '/mirtal/InformarAfastamento')
  await server.trouble('GravarRequerimento', failing)
  await fill(page, day(-2))
  await next(page).click()
  await expect(page.getByRole('alert')).toContainText('Sem resposta.')
  await page.getByRole('button', { name: 'Voltar', exact: true }).last().click()
  await expect(page.getByText('Está só neste dispositivo.')).toBeVisible()
  await accessible(page)
  // A second one doesn't take its place.
  await fill(page, day(-3))
  await page.reload()
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-3))
  await page.goBack()
  await expect(page.getByText('Está só neste dispositivo.')).toHaveCount(2)
  await page.getByRole('button', { name: 'Continuar' }).first().click()
  await expect(page).toHaveURL(/InformarAfastamentoP1\?de=-/)
  await expect(page.getByLabel('Dia da doação')).toHaveValue(new RegExp(`${day(-2)}|${day(-3)}`))
  await server.trouble('GravarRequerimento')
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Em Rascunho/ })).toHaveCount(2)
  await expect(page.getByText('Está só neste dispositivo.')).toBeHidden()
})

test('who loads the page again while a new request is being saved has one draft', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/ComprovacaoDeMatriculaP1')
  await page.getByLabel('Finalidade').fill('Creche')
  await server.trouble('GravarRequerimento', { mode: 'wait', ms: 3000, times: 1 })
  const saving = page.waitForRequest(/GravarRequerimento/)
  await next(page).click()
  await saving
  await page.reload()
  await next(page).click()
  await expect(page.getByText('Etapa 2 de 4')).toBeVisible()
  // By then the first call has arrived, too.
  await page.waitForTimeout(3000)
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /matrícula escolar.*Em Rascunho/ })).toHaveCount(1)

  // The same for whoever closes the app meanwhile, and opens it again.
  await page.goto('/mirtal/ComprovacaoDeMatriculaP1')
  await page.getByRole('button', { name: 'Começar nova solicitação' }).click()
  await page.getByLabel('Finalidade').fill('Escola')
  await server.trouble('GravarRequerimento', { mode: 'wait', ms: 2000, times: 1 })
  const savingAgain = page.waitForRequest(/GravarRequerimento/)
  await next(page).click()
  await savingAgain
  const later = await openTab(page, '/mirtal/SolicitacoesConsulta')
  await page.close()
  await later.reload()
  await expect(later.getByRole('link', { name: /matrícula escolar.*Em Rascunho/ })).toHaveCount(2)
  await expect(later.getByText('Está só neste dispositivo.')).toBeHidden()
  await later.reload()
  await expect(later.getByRole('link', { name: /matrícula escolar.*Em Rascunho/ })).toHaveCount(2)
})

for (const [outcome, isLost] of [
  ['is there once', false],
  ['has what was typed since, also where that is saved later', true],
] as const)
  test(`a new request to which somebody comes back while it is being saved ${outcome}`, async ({
    page,
    signIn,
    server,
  }) => {
    const purpose = page.getByLabel('Finalidade')
    await signIn('Marina', '/mirtal/ComprovacaoDeMatriculaP1')
    await purpose.fill('Creche')
    await server.trouble('GravarRequerimento', { mode: 'wait', ms: 5000, times: 1 })
    await page.getByRole('link', { name: 'Início' }).click()
    await expect(page).toHaveURL(/Home/)
    await page.goBack()
    await expect(purpose).toHaveValue('Creche')
    if (isLost) await page.route('**/*GravarRequerimento', route => route.abort(), { times: 1 })
    else await expect(page).toHaveURL(/de=\d/)
    await purpose.fill('Escola')
    if (!isLost) await page.reload()
    await expect(purpose).toHaveValue('Escola')
    await page.getByRole('link', { name: 'Solicitações' }).click()
    const draft = page.getByRole('link', { name: /matrícula escolar.*Em Rascunho/ })
    await expect(draft).toHaveCount(1)
    await draft.click()
    await page.getByRole('link', { name: 'Continuar' }).click()
    await expect(purpose).toHaveValue('Escola')
  })

test('a draft that only the device has goes on under its own link, and is there once', async ({
  page,
  signIn,
  server,
}) => {
  const kind = page.getByRole('switch', { name: 'Declaração de vínculo' })
  await signIn('Marina', '/mirtal/SolicitacaoDeclaracao')
  await server.trouble('GravarRequerimento', failing)
  await kind.check()
  await page.getByRole('link', { name: 'Início' }).click()
  await page.getByLabel('Trocar de vínculo').selectOption({ index: 1 })
  await expect(page.getByText('UFP 2098341', { exact: true })).toBeVisible()
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await server.trouble('GravarRequerimento', { mode: 'wait', ms: 3000 })
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(kind).toBeChecked()
  await expect(page.getByText('Vínculo MAP 1234567')).toBeVisible()
  await expect(page).toHaveURL(/SolicitacaoDeclaracao\?de=-/)
  await page.getByRole('switch').last().check()
  const saved = page.waitForResponse(/GravarRequerimento/)
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await saved
  await page.reload()
  await expect(page.getByRole('link', { name: /Declaraç.*Em Rascunho/ })).toHaveCount(1)
})

test('what was typed without a network outlives the closed app', async ({ page, context, signIn }) => {
  await signIn('Paulo', '/mirtal/InformarAfastamento')
  await fill(page, day(-2))
  await context.setOffline(true)
  await page.getByLabel('Dia da doação').fill(day(-4))
  const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
  await page.close()
  await context.setOffline(false)
  const later = await context.newPage()
  await later.addInitScript(token => sessionStorage.setItem('mirtal.TokenJWT', token!), token)
  await later.goto('/mirtal/Home')
  await expect(later.getByRole('link', { name: /Em Rascunho/ })).toBeVisible()
})

test('a draft that was deleted stays so, whatever was typed into it last', async ({
  page,
  signIn,
  server,
}) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  const draft = page.getByRole('link', { name: /Em Rascunho/ })
  await draft.click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await page.getByLabel('Primeiro dia').fill(day(-5))
  await server.trouble('GravarRequerimento', failing)
  await page.goBack()
  await page.getByRole('button', { name: 'Excluir rascunho' }).click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Excluir' }).click()
  await expect(page.getByRole('link', { name: /Doação.*Devolvido/ })).toBeVisible()
  await server.trouble('GravarRequerimento')
  await page.goto('/mirtal/Home')
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Doação.*Devolvido/ })).toBeVisible()
  await expect(draft).toBeHidden()
})

test('what is typed while a step is being saved is saved, too', async ({ page, signIn, server }) => {
  await signIn('Paulo', '/mirtal/InformarAfastamento')
  await fill(page, day(-2))
  await server.trouble('GravarRequerimento', { mode: 'wait', ms: 1500, times: 1 })
  const underWay = page.waitForRequest(/GravarRequerimento/)
  await next(page).click()
  await underWay
  await page.getByLabel('Dia da doação').fill(day(-6))
  await expect(page.getByText('Etapa 2 de 3')).toBeVisible()
  await page.goto('/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-6))
})

test('signing out saves first, or asks', async ({ page, signIn, server }) => {
  await page.setViewportSize({ width: 1280, height: 720 })
  await signIn('Paulo', '/mirtal/InformarAfastamento')
  await fill(page, day(-2))
  await server.trouble('GravarRequerimento', failing)
  await leave(page)
  const question = page.getByRole('alertdialog')
  await expect(question).toContainText('está só neste dispositivo')
  await accessible(page)
  await question.getByRole('button', { name: 'Ficar' }).click()
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-2))
  await server.trouble('GravarRequerimento')
  await leave(page)
  await page.getByRole('button', { name: 'Entrar com pravex' }).waitFor()
  await signIn('Paulo', '/mirtal/InformarAfastamento')
  await page.getByRole('button', { name: 'Continuar' }).click()
  await expect(page.getByLabel('Dia da doação')).toHaveValue(day(-2))

  // Whoever leaves all the same leaves nothing behind.
  await server.trouble('GravarRequerimento', failing)
  await page.getByLabel('Dia da doação').fill(day(-7))
  await leave(page)
  await question.getByRole('button', { name: 'Sair' }).click()
  await page.getByRole('button', { name: 'Entrar com pravex' }).waitFor()
  expect(await page.evaluate(() => Object.values(localStorage).join())).not.toContain('QXLIDOASAN')
})

const year = new Date().getFullYear() + 1
for (const [path, label, value] of [
  [`ProgramacaoFerias?Ano=${year}`, 'Início', `${year}-03-01`],
  ['TelefonesCadastro', 'Celular', '(61) 97777-6666'],
] as const)
  test(`what was typed at ${label} is asked for before its person leaves in another tab, and outlives its own`, async ({
    page,
    context,
    signIn,
  }) => {
    await signIn('Paulo', `/mirtal/${path}`)
    await page.getByLabel(label).fill(value)
    const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
    const other = await context.newPage()
    await other.addInitScript(token => sessionStorage.setItem('mirtal.TokenJWT', token!), token)
    await other.goto('/mirtal/FeriasServidor')
    await leave(other)
    const question = other.getByRole('alertdialog')
    await expect(question).toContainText('está só neste dispositivo')
    await question.getByRole('button', { name: 'Ficar' }).click()
    await expect(page.getByLabel(label)).toHaveValue(value)
    await page.close()
    await other.goto(`/mirtal/${path}`)
    await expect(other.getByLabel(label)).toHaveValue(value)
  })

test('a request that came back changes only when the person goes on', async ({ page, signIn }) => {
  await signIn('Marina', '/mirtal/SolicitacoesConsulta')
  const open = async () => {
    await page.getByRole('link', { name: /Doação.*Devolvido/ }).click()
    await expect(page.getByRole('heading', { name: 'Doação de sangue' })).toBeVisible()
    await page.getByRole('link', { name: 'Corrigir' }).click()
  }
  await open()
  await page.getByLabel('Motivo do afastamento').selectOption('Casamento')
  await page.getByLabel('Data do casamento').fill(day(-9))
  await page.goBack()
  await page.goBack()
  await open()
  await expect(page.getByLabel('Motivo do afastamento')).toHaveValue('LICAS')
  await expect(page.getByLabel('Data do casamento')).toHaveValue(day(-9))
})

test('a draft that only this device has is sent once, also from two tabs', async ({
  page,
  context,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/SolicitacaoDeclaracao')
  await page.getByRole('switch', { name: 'Declaração de vínculo' }).check()
  await expect(page).toHaveURL(/de=-/)
  const token = await page.evaluate(() => sessionStorage.getItem('mirtal.TokenJWT'))
  const other = await context.newPage()
  await other.addInitScript(token => sessionStorage.setItem('mirtal.TokenJWT', token!), token)
  await other.goto(page.url())
  await expect(other.getByRole('switch', { name: 'Declaração de vínculo' })).toBeChecked()
  for (const [tab, outcome] of [
    [page, 'Solicitação enviada'],
    [other, 'Esta solicitação já foi enviada e está em análise.'],
  ] as const) {
    await tab.getByRole('button', { name: 'Enviar', exact: true }).click()
    await tab.getByRole('button', { name: 'Pedir', exact: true }).click()
    await expect(tab.getByText(outcome)).toBeVisible()
  }
  await other.goto('/mirtal/SolicitacoesConsulta')
  await expect(other.getByRole('link', { name: /Declaraç.*Em Análise/ })).toHaveCount(1)
})

test('what is typed into a request that another device has sent meanwhile waits for no correction', async ({
  page,
  browser,
  server,
  signIn,
}) => {
  const kinds = (each: Page) => each.getByRole('switch', { name: 'Declaração de vínculo' })
  await signIn('Marina', '/mirtal/SolicitacaoDeclaracao')
  await kinds(page).check()
  await page.getByRole('link', { name: 'Início' }).click()
  await page.getByRole('link', { name: /Declaraç.*Em Rascunho/ }).click()
  await page.getByRole('link', { name: 'Continuar' }).click()
  await expect(kinds(page)).toBeChecked()
  const phone = await beside(browser, server, 'Marina', page.url())
  await phone.getByRole('button', { name: 'Enviar', exact: true }).click()
  await phone.getByRole('button', { name: 'Pedir', exact: true }).click()
  await expect(phone.getByText('Solicitação enviada')).toBeVisible()
  await phone.context().close()
  const waiting = () => page.evaluate(() => Object.keys(localStorage).filter(key => key.includes('naoSalva')))
  await page.getByRole('switch').last().check()
  await expect.poll(waiting).toHaveLength(1)
  await page.getByRole('link', { name: 'Início' }).click()
  await expect.poll(waiting).toEqual([])
})
