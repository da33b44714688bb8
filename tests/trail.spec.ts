import { accessible, expect, test } from './modules.ts'

test('at a desk the trail names the pages that led here, and leads back to them', async ({
  page,
  server,
  signIn,
}) => {
  const year = new Date().getFullYear()
  await server.post('/local/today', { date: `${year}-02-01` })
  await page.setViewportSize({ width: 1280, height: 720 })
  const trail = page.getByRole('navigation', { name: 'Caminho' })
  const expectTrail = (...names: string[]) => expect(trail.getByRole('listitem')).toHaveText(['', ...names])
  const choose = async (service: string) => {
    await page.getByRole('button', { name: 'Menu', exact: true }).click()
    await page.getByRole('searchbox', { name: 'Buscar serviço' }).fill(service)
    await page.getByRole('dialog').getByRole('link', { name: service, exact: true }).click()
  }
  const statement = `Férias de ${year}`
  const plan = `Programar férias de ${year}`

  await signIn('Marina', '/mirtal/ContrachequeLista')
  await expectTrail('>Contracheques')
  // The menu led to it, and not the page on which it was opened.
  await choose('Férias')
  await expectTrail('>Férias')
  await page.getByRole('button', { name: `Ver detalhes de ${year}` }).click()
  await page.getByRole('button', { name: 'Mudar programação' }).click()
  await expectTrail('>Férias', `>${statement}`, `>${plan}`)
  await page.reload()
  await expectTrail('>Férias', `>${statement}`, `>${plan}`)
  await trail.getByRole('link', { name: statement }).click()
  await expectTrail('>Férias', `>${statement}`)
  await page.goForward()
  await expectTrail('>Férias', `>${statement}`, `>${plan}`)
  await trail.getByRole('link', { name: 'Férias', exact: true }).click()
  await expectTrail('>Férias')
  await expect(page).toHaveURL('/mirtal/FeriasServidor')
  await page.goBack()
  await expectTrail('>Contracheques')

  // The steps of a form are one page, which is done with once it is left.
  await choose('Informar afastamento')
  await page.getByRole('button', { name: 'Informar novo afastamento' }).click()
  await expect(page.getByText('Etapa 1 de 3')).toBeVisible()
  await expectTrail('>Informar afastamento')
  // Nothing led to a page whose address was typed.
  await page.goto('/mirtal/SolicitacoesConsulta')
  await expectTrail('>Minhas solicitações')
  await server.post('/local/today', { date: '' })
})

test('long names in a trail wrap on a narrow page', async ({ page, show }) => {
  await page.setViewportSize({ width: 320, height: 640 })
  const long = 'Acompanhamento das solicitações de reconsideração e de recurso'
  await show('/src/app/frame/Common.Breadcrumb.vue', {
    PaginaAnteriorLabel: long,
    PaginaAnteriorLabel2: 'Banco de Talentos',
    PaginaAnteriorLabel3: 'Banco de Talentos',
    PaginaAnteriorLabel4: long,
    PaginaAtualLabel: long,
    enderecos: ['/mirtal/Um', '/mirtal/Dois'],
  })
  const names = [long, 'Meu Currículo', 'Banco de Talentos', long, long]
  await expect(page.getByRole('listitem')).toHaveText(['', ...names.map(name => `>${name}`)])
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(320)
  await accessible(page)
})
