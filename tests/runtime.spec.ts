import { accessible, expect, test } from './app.ts'

test('an address that names no screen says so, without a stack', async ({ page }) => {
  await page.goto('/mirtal/NaoExiste')
  await expect(page.getByRole('heading', { name: 'Tela não encontrada.' })).toBeVisible()
  await expect(page.getByText('Se o erro persistir, tente limpar o cache.')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Tentar novamente' })).toBeVisible()
  await accessible(page)
})

test('a screen that fails while it opens leads on instead of staying empty', async ({ page, signIn }) => {
  const body = 'export default { setup() { throw new Error("broken") } }'
  await page.route('**/assets/Ferias.ProgramacaoFerias-*.js', route =>
    route.fulfill({ contentType: 'text/javascript', body }),
  )
  await signIn('Marina', '/mirtal/ProgramacaoFerias?Ano=2027')
  await expect(
    page.getByRole('heading', { name: 'Ocorreu um erro ao processar sua requisição' }),
  ).toBeVisible()
  await page.getByRole('button', { name: 'Ir para o início' }).click()
  await expect(page.getByRole('heading', { name: 'Marina Duarte' })).toBeVisible()
})

test('the bare address opens the home', async ({ page, signIn }) => {
  await signIn('Marina')
  await expect(page).toHaveURL('/mirtal/Home')
  await expect(page.getByRole('heading', { name: 'Marina Duarte' })).toBeVisible()
})

test('a server that has another version of an operation makes the page load again once, then says so', async ({
  page,
  signIn,
}) => {
  let loads = 0
  page.on('load', () => loads++)
  const reply = { status: 409, json: { name: 'IncompatibleProducer', message: '' } }
  await page.route('**/FeriasServidor/DataActionCarregar', route => route.fulfill(reply))
  await signIn('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'Incompatibilidade entre módulos.' })).toBeVisible()
  expect(loads).toBe(3)
})

test('a part of the app that does not come costs nobody their screen, and comes with the next try', async ({
  page,
}) => {
  // The message bar fails to come at first, and tells what went wrong all the same.
  await page.route('**/assets/Common.FeedbackBar*', route => route.abort(), { times: 2 })
  await page.goto('/mirtal/Login', { waitUntil: 'networkidle' })
  await page.route(/assets\/(?!Common.FeedbackBar)/, route => route.abort())
  const help = page.getByRole('link', { name: 'Preciso de ajuda' })
  await help.click()
  await expect(page.getByRole('status')).toContainText('Esta parte do aplicativo não carregou.')
  await expect(help).toBeVisible()
  // A Wi-Fi that wants a sign-in puts its own page in the place of everything.
  await page.unrouteAll()
  await page.route(
    url => url.pathname === '/' || url.pathname.includes('LoginRNF'),
    route => route.fulfill({ contentType: 'text/html', body: '<title>Wi-Fi</title>' }),
  )
  await help.click()
  await expect(page.getByRole('status')).toContainText('Esta parte do aplicativo não carregou.')
  await page.unrouteAll()
  await help.click()
  await expect(help).toBeHidden()
})

test('where a newer version has taken the place of a part, that version opens the screen', async ({
  page,
  signIn,
}) => {
  await signIn('Marina')
  await expect(page.getByRole('heading', { name: 'Minhas solicitações' })).toBeVisible()
  let isOld = true
  page.on('request', request => {
    if (request.isNavigationRequest()) isOld = false
  })
  await page.route('**/assets/*FeriasServidor*.js', route =>
    isOld ? route.fulfill({ status: 404 }) : route.continue(),
  )
  let asked = 0
  await page.route(
    url => url.pathname === '/',
    async route => {
      // Who asks first isn't always answered first.
      if (!asked++) await new Promise(resolve => setTimeout(resolve, 1000))
      await route.fulfill({ body: '<script src="/assets/start-novo.js"></script>' }).catch(() => {})
    },
  )
  const loaded = page.waitForEvent('load')
  await page.getByRole('link', { name: 'Férias' }).click()
  await loaded
  await expect(page).toHaveURL('/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'Férias', exact: true })).toBeVisible()
})

test('a browser that forbids to store anything is told what signing in needs', async ({ page }) => {
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, {
        configurable: true,
        get: () => {
          throw new DOMException('forbidden', 'SecurityError')
        },
      })
  })
  await page.goto('/mirtal/Login')
  await expect(page.getByRole('status')).toContainText('permita cookies e dados de sites')
  await expect(page.getByRole('button').first()).toBeVisible()
})
