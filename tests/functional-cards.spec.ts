import type { Page } from '@playwright/test'
import jsQR from 'jsqr'
import { accessible, expect, type Server, test, withoutCopies } from './app.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const special = '/mirtal/CarteiraFuncionalEspecial'
const card = (page: Page) => page.getByRole('heading', { name: 'Marina Duarte Campos' })
const gate = /AutorizacaoDispositivoInicialWeb/

/** As if the person had authorised this browser before, or, with `revoke`, had ended that from elsewhere. */
async function device(page: Page, server: Server, name: string, revoke = false) {
  const installation = await page.evaluate(() => {
    localStorage['mirtal.installation'] ??= 'journey'
    return localStorage['mirtal.installation']
  })
  await server.post('/local/device', { name, installation, revoke })
}

test.describe('kept on the device', () => {
  test.use({ serviceWorkers: 'allow' })

  test('the special card opens on an authorised device alone, and there also without a network', async ({
    page,
    signIn,
    server,
    context,
  }) => {
    test.slow()
    await signIn('Marina', '/mirtal/MeusDadosFuncionais')
    await page.getByRole('link', { name: /^Carteira especial/ }).click()
    await expect(page).toHaveURL(gate)
    await page.goBack()
    await expect(page).toHaveURL(/MeusDadosFuncionais$/)

    await device(page, server, 'Marina')
    await page.getByRole('link', { name: /^Carteira especial/ }).click()
    await expect(card(page)).toBeVisible()
    await expect(page.getByAltText('Foto da carteira')).toBeVisible()
    await accessible(page)
    await button(page, 'English').click()
    await expect(page.getByText('Public Policy Analyst')).toBeVisible()

    // At a door: nothing answers, or not in time.
    await page.evaluate(async () => (await navigator.serviceWorker.ready).active?.state)
    await context.setOffline(true)
    await page.reload()
    await expect(card(page)).toBeVisible()
    const phone = await context.newCDPSession(page)
    const lying = { type: 'landscapePrimary', angle: 90 } as const
    const size = { width: 844, height: 390, deviceScaleFactor: 1, mobile: true }
    await phone.send('Emulation.setDeviceMetricsOverride', { ...size, screenOrientation: lying })
    await expect(page.getByText('Visualize a Carteira Funcional Especial em modo retrato. ')).toBeVisible()
    await phone.send('Emulation.clearDeviceMetricsOverride')
    await context.setOffline(false)
    const ms = 30_000
    await server.trouble('CarteiraFuncionalEspecial/DataActionCarregarAutorizacao', {
      mode: 'wait',
      ms,
      times: 1,
    })
    await page.goto(special)
    await expect(card(page)).toBeVisible({ timeout: 10_000 })

    await device(page, server, 'Marina', true)
    await page.goto(special)
    await expect(page).toHaveURL(gate)
    await page.goto('/mirtal/MeusDadosFuncionais')
    const way = page.getByRole('link', { name: /^Carteira especial/ })
    await expect(way).toBeVisible()
    await context.setOffline(true)
    await way.click()
    await expect(page.getByText('Seu dispositivo está sem conexão de internet')).toBeVisible()
    await expect(card(page)).toBeHidden()
  })
})

test('a device that its person revokes here keeps no card', async ({ page, signIn, server }) => {
  await signIn('Marina')
  await device(page, server, 'Marina')
  await page.goto(special)
  await expect(card(page)).toBeVisible()
  await page.goto('/mirtal/SegurancaDispositivo')
  await page.getByLabel('Este dispositivo').first().check()
  await button(page, 'Retirar autorização').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Retirar autorização' }).click()
  await expect(button(page, 'Autorizar este dispositivo')).toBeVisible()
  const stored = () =>
    page.evaluate(
      () =>
        new Promise(resolve => {
          indexedDB.open('mirtal').onsuccess = ({ target }) => {
            const { result } = target as IDBOpenDBRequest
            result.transaction('person').objectStore('person').getAllKeys().onsuccess = ({ target }) => {
              result.close()
              resolve(JSON.stringify((target as IDBRequest).result))
            }
          }
        }),
    )
  expect(await stored()).not.toContain('Carteira')
})

test('a device that keeps nothing loses its authorisation all the same', async ({ page, signIn, server }) => {
  await page.addInitScript(withoutCopies['no database'])
  await signIn('Marina')
  await device(page, server, 'Marina')
  await page.goto('/mirtal/SegurancaDispositivo')
  await page.getByLabel('Este dispositivo').first().check()
  await button(page, 'Retirar autorização').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Retirar autorização' }).click()
  await expect(button(page, 'Autorizar este dispositivo')).toBeVisible()
  await expect(page.getByText('Algo deu errado')).toBeHidden()
})

test('whoever authorises the device for a card has it in place of all those steps', async ({
  page,
  signIn,
}) => {
  await signIn('Marina', '/mirtal/MeusDadosFuncionais')
  await page.getByRole('link', { name: /^Carteira especial/ }).click()
  await button(page, 'Continuar').click()
  await button(page, 'Receber o código').click()
  await page.getByRole('button', { name: 'Marina' }).click()
  const sent = await page.getByText('O código é').textContent()
  await page.getByLabel('Código').fill(/\d{6}/.exec(sent!)![0])
  await button(page, 'Confirmar').click()
  await button(page, 'Continuar').click()
  await expect(card(page)).toBeVisible()
  await button(page, 'Voltar').click()
  await expect(page).toHaveURL(/MeusDadosFuncionais$/)
})

/** What a camera reads from the screen as it stands. */
async function read(page: Page) {
  const picture = (await page.screenshot()).toString('base64')
  const { width, height, points } = await page.evaluate(async picture => {
    const image = new Image()
    image.src = `data:image/png;base64,${picture}`
    await image.decode()
    const { width, height } = image
    const context = new OffscreenCanvas(width, height).getContext('2d')!
    context.drawImage(image, 0, 0)
    return { width, height, points: [...context.getImageData(0, 0, width, height).data] }
  }, picture)
  return jsQR(new Uint8ClampedArray(points), width, height)?.data ?? ''
}

test('who checks the digital card reads from its QR code whose it is, for a few minutes', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await page.clock.install()
  await signIn('Marina')
  await device(page, server, 'Marina')
  await page.goto('/mirtal/CarteiraFuncional')
  await expect(card(page)).toBeVisible()
  await accessible(page)

  const enlarge = page.getByRole('button', { name: /^Ampliar QR code/ })
  await enlarge.click()
  await expect(page.getByText('Vale por 5 minutos')).toBeVisible()
  await accessible(page)
  const first = await read(page)
  expect(first).toMatch(/\/carteira\/[\w-]{22}$/)
  await page.getByAltText('QR code da carteira').click()
  await expect(enlarge).toBeFocused()

  await page.evaluate(() => document.body.classList.add('contrast'))
  await enlarge.click()
  await expect(page.getByText('Vale por 5 minutos')).toBeVisible()
  const second = await read(page)
  expect(second).not.toBe(first)
  // Whoever waits with it in hand always has a good one.
  const picture = page.getByAltText('QR code da carteira')
  const waiting = await picture.getAttribute('src')
  await page.clock.fastForward('04:10')
  await expect(picture).not.toHaveAttribute('src', waiting!)

  await page.goto(second)
  await expect(page.getByRole('heading', { name: 'Carteira válida' })).toBeVisible()
  await expect(page.getByText('Ministério da Administração Pública')).toBeVisible()
  await server.post('/local/today', { date: '2030-01-02' })
  await page.reload()
  await expect(page.getByRole('heading', { name: 'Código expirado' })).toBeVisible()
  await expect(page.getByText('Marina')).toBeHidden()
})

test('each link has a card of its own, and the right to the special one is looked at again', async ({
  page,
  signIn,
  server,
}) => {
  test.slow()
  await signIn('Marina')
  await device(page, server, 'Marina')
  await page.goto('/mirtal/CarteiraFuncional')
  await expect(card(page)).toBeVisible()
  const further = page.getByRole('heading', { name: 'Dados complementares' })
  await expect(further).toHaveCount(0)
  const choose = async (link: RegExp) => {
    await button(page, 'Trocar de vínculo').click()
    await page.getByRole('button', { name: link }).click()
  }
  await choose(/^UFP 2098341/)
  await expect(further).toHaveCount(1)
  await expect(page.getByText('Universidade Federal do Planalto')).toBeVisible()
  await choose(/^MAP 1234567/)
  await expect(card(page)).toBeVisible()
  await expect(further).toHaveCount(0)

  await page.goto(special)
  await expect(card(page)).toBeVisible()
  await page.goto('/mirtal/CarteiraFuncional')
  await choose(/^UFP 2098341/)
  await expect(further).toHaveCount(1)
  await server.trouble('GetPermissaoCarteiraEspecialFetch', { mode: 'wait', ms: 1000, times: 1 })
  await page.goto(special)
  await expect(page.getByText('O cargo deste vínculo não tem direito à carteira especial.')).toHaveCount(1)
})

test('a new photo is on every card', async ({ page, signIn, server }) => {
  await signIn('Marina')
  await device(page, server, 'Marina')
  await page.goto(special)
  const photo = page.getByAltText('Foto da carteira')
  const before = (await photo.getAttribute('src'))!
  await page.getByRole('link', { name: 'Trocar foto' }).click()
  const choose = async () => {
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Trocar foto').click()
    await (await chooser).setFiles('public/mirtal/img/AppLogo192.png')
  }
  await choose()
  await accessible(page)
  await server.trouble('EnviarFotoCarteira', { mode: 'refuse', text: 'A foto não foi aceita.', times: 1 })
  await button(page, 'Usar esta foto').click()
  await expect(page.getByText('A foto não foi aceita.')).toBeVisible()
  await choose()
  await button(page, 'Usar esta foto').click()
  await expect(page.getByText('Foto atualizada nas suas carteiras.')).toBeVisible()
  await button(page, 'Voltar').first().click()
  await expect(card(page)).toBeVisible()
  await expect(photo).not.toHaveAttribute('src', before)
  await page.goto('/mirtal/CarteiraFuncional')
  await expect(photo).not.toHaveAttribute('src', before)

  await signIn('Paulo')
  await device(page, server, 'Paulo')
  await page.goto('/mirtal/CarteiraFuncional')
  await expect(page.getByAltText('Não há foto do usuário')).toBeVisible()
})
