import type { Page } from '@playwright/test'
import { accessible, expect, patient, press, test, withoutCopies } from './app.ts'
import { withCamera } from './face.ts'

const windowNamed = (page: Page, name: string) => page.getByRole('dialog', { name })
/** Long enough for a window to open by itself, if there were one. */
const nothingOpens = async (page: Page) => {
  await page.reload({ waitUntil: 'networkidle' })
  await page.waitForTimeout(1500)
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

test('a newcomer is shown around once, also when they skip it without a network', async ({
  page,
  context,
  server,
  signIn,
}) => {
  await patient(page, server)
  await signIn('Rafael')
  await press(page, 'Concordo')
  await press(page, 'Ir para o início')
  const offer = windowNamed(page, 'Quer conhecer a tela inicial?')
  await expect(offer).toBeVisible()
  await accessible(page)
  await context.setOffline(true)
  await press(page, 'Pular')
  await press(page, 'Entendi')
  await context.setOffline(false)

  // The next start has the next thing, and one alone.
  await page.reload()
  await press(page, 'Depois')
  await press(page, 'Deixar para depois')
  await expect(page).toHaveURL('/mirtal/Home')
  await page.reload()
  // The real server has no such question.
  if (!process.env.REAL) {
    await expect(windowNamed(page, 'Uma pergunta rápida')).toBeVisible()
    await press(page, 'Decidir depois')
    await page.reload()
  }
  const declaration = windowNamed(page, 'Como você se declara?')
  await expect(declaration).toBeVisible()
  await accessible(page)
  await declaration.getByRole('button', { name: 'Salvar' }).click()
  await expect(declaration.getByText('Escolha uma opção.')).toBeVisible()
  await declaration.getByLabel('Raça ou cor').selectOption('Indígena')
  await declaration.getByRole('button', { name: 'Salvar' }).click()
  await expect(page.getByText('Sua declaração está no seu cadastro.')).toBeVisible()
  await expect(offer).toBeHidden()
  await page.reload()
  await expect(windowNamed(page, 'Pesquisa sobre assédio e discriminação')).toBeVisible()
})

for (const [label, trouble] of Object.entries(withoutCopies))
  test(`with ${label} the home has its numbers, windows close, and nobody hears of it`, async ({
    page,
    signIn,
  }) => {
    await page.addInitScript(trouble)
    await signIn('Marina', '/mirtal/Home?ExibirOrientacaoFinalTourHome=true')
    const complaint = page.locator('.feedback')
    const unread = page.getByRole('link', { name: /^Mensagens \d/ })
    await press(page, 'Entendi')
    await expect(page.getByRole('link', { name: 'Ver meu contracheque' })).toBeVisible()
    const number = await unread.textContent()
    await page.waitForLoadState('networkidle')
    await page.waitForTimeout(500)
    await expect(complaint).toBeHidden()
    await unread.click()
    await expect(page.getByRole('searchbox')).toBeVisible()
    await page.getByRole('link', { name: 'Início' }).click()
    await expect(unread).toHaveText(number!)
  })

for (const [width, height] of [
  [390, 844],
  [1280, 720],
] as const)
  test(`the tour points at each thing in sight, at ${width} pixels, and leads on to the arrangement`, async ({
    page,
    signIn,
  }) => {
    await page.setViewportSize({ width, height })
    // On a slow network the person asks for it before it is there.
    const { promise: asked, resolve } = Promise.withResolvers<void>()
    await page.route(/OpeningQueue-/, route => asked.then(() => route.continue()))
    await signIn('Marina')
    await press(page, 'Menu')
    await press(page, 'Conhecer a tela inicial')
    resolve()
    const tour = windowNamed(page, 'Conhecer a tela inicial')
    for (const title of ['Você e o seu contracheque', 'Os seus serviços', 'O que você já pediu']) {
      const step = tour.getByRole('heading', { name: title })
      await expect(step).toBeInViewport({ ratio: 1 })
      await expect(tour.getByRole('button', { name: 'Próximo' })).toBeInViewport({ ratio: 1 })
      if (title === 'Os seus serviços') await accessible(page)
      await press(page, 'Próximo')
    }
    await page.keyboard.press('Escape')
    await expect(windowNamed(page, 'Pronto para começar')).toBeVisible()
    await press(page, 'Personalizar')
    await expect(page).toHaveURL(/PersonalizarHome\?IsTour=true/)
    await press(page, 'Próximo')
    await press(page, 'Próximo')
    await expect(page.getByRole('tab', { name: 'Você' })).toHaveAttribute('aria-selected', 'true')
    await press(page, 'Concluir')

    // Who comes from the arrangement isn't sent back there.
    await expect(windowNamed(page, 'Pronto para começar')).toBeVisible()
    await expect(page.getByRole('button', { name: 'Personalizar' })).toHaveCount(0)
    await press(page, 'Entendi')
    await expect(page).toHaveURL('/mirtal/Home')
    await nothingOpens(page)
  })

test('the home congratulates on a birthday, once, and the trial screen brings it back', async ({
  page,
  server,
  signIn,
}) => {
  await server.post('/local/today', { date: '2031-03-17' })
  await signIn('Marina')
  const congratulation = page.getByRole('heading', { name: 'Feliz aniversário!' })
  await expect(congratulation).toBeVisible()
  await accessible(page)
  await press(page, 'Fechar: Feliz aniversário!')
  await nothingOpens(page)
  await expect(congratulation).toBeHidden()

  await page.goto('/mirtal/TesteAniversarioUsuario')
  await expect(page.getByText('17/03/2031')).toBeVisible()
  await press(page, 'Alterar data')
  await expect(page.getByText('Erro ao atualizar: Informe a nova data.')).toBeVisible()
  await press(page, 'Excluir última exibição')
  await expect(page.getByText('Ultima exibição excluída com sucesso.')).toBeVisible()
  await press(page, 'Mostrar: Dia Internacional da Mulher')
  await expect(page.getByText('Hoje celebramos as mulheres')).toBeVisible()
  await accessible(page)
  await page.goto('/mirtal/Home')
  await expect(congratulation).toBeVisible()
})

test('a special day greets in a window, which leaves alone whoever has begun', async ({
  page,
  server,
  signIn,
}) => {
  await patient(page, server)
  await server.post('/local/today', { date: '2031-03-08' })
  const greeting = windowNamed(page, 'Dia Internacional da Mulher')
  await signIn('Marina')
  await page.getByRole('heading', { name: 'Marina' }).click()
  await page.waitForTimeout(2500)
  await expect(greeting).toBeHidden()
  await page.reload()
  await expect(greeting).toBeVisible()
  await press(page, 'Fechar')
  await page.reload({ waitUntil: 'networkidle' })
  await page.waitForTimeout(1500)
  await expect(greeting).toBeHidden()
})

test('a message that must be read comes before anything else, until it is', { tag: '@real' }, async ({
  page,
  server,
  signIn,
}) => {
  await signIn('Marina')
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  const letter = { name: 'Marina', subject: 'Leia antes de continuar', text: 'A sua senha vai mudar.' }
  await server.post('/local/blocking-message', letter)
  await page.reload()
  await expect(page.getByText('A sua senha vai mudar.')).toBeVisible()
  await page.getByRole('link', { name: 'Início' }).click()
  await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  await nothingOpens(page)
  await expect(page).toHaveURL('/mirtal/Home')
})

test('a message that must be read but does not load leaves the home free until the next start', async ({
  page,
  server,
  signIn,
}) => {
  await server.post('/local/blocking-message', {
    name: 'Marina',
    subject: 'Aviso',
    text: 'A sua senha vai mudar.',
  })
  await server.trouble('MensagemDetalhe/DataActionCarregar', { mode: 'fail', text: 'Sem serviço' })
  await signIn('Marina')
  await expect(page.getByRole('main').getByText('Sem serviço')).toBeVisible()
  const told = page.waitForResponse(/VerificaBloqueioMensagem/)
  await page.getByRole('link', { name: 'Início' }).click()
  await told
  await page.waitForTimeout(1500)
  await expect(page).toHaveURL('/mirtal/Home')
  await server.trouble('MensagemDetalhe/DataActionCarregar')
  await page.reload()
  await expect(page.getByText('A sua senha vai mudar.')).toBeVisible()
})

test('the vote invites on every home, and each person for themselves', async ({ page, server, signIn }) => {
  await patient(page, server)
  const vote = windowNamed(page, 'Vote nos projetos da Escola')
  for (const name of ['João', 'Letícia']) {
    await signIn(name)
    await expect(vote).toBeVisible()
  }
  const opened = page.waitForEvent('popup')
  await vote.getByRole('link', { name: 'Votar' }).click()
  await expect((await opened).getByRole('heading')).toHaveText('Obrigado por participar')
  await nothingOpens(page)
})

test('the photo of the face can be tried, and stays on the device', async ({ page, signIn }) => {
  await withCamera(page)
  await signIn('Marina', '/mirtal/TesteBiometriaNovo2')
  await accessible(page)
  await press(page, 'Abrir a câmera')
  await expect(page.getByRole('img', { name: 'Seu rosto' })).toBeVisible({ timeout: 30_000 })
})
