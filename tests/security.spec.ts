import { readFileSync, writeFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { browser as executablePath } from '../playwright.config.ts'
import { accessible, comfort, expect, loseAnswer, next, storeSession, test } from './app.ts'
import { withCamera } from './face.ts'
import { asPhone } from './phone.ts'

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true })
const recognised = (page: Page) => page.getByRole('heading', { name: 'Tudo certo' })
/** The certificate's start, and from there to the camera. */
async function takePhoto(page: Page) {
  await button(page, 'Fazer reconhecimento facial').click()
  await button(page, 'Tirar a foto').click()
}

test('a certificate is asked for with a recognised face, which counts for one', { tag: '@real' }, async ({
  page,
  signIn,
}) => {
  test.slow()
  const camera = await withCamera(page)
  await signIn('Paulo', '/mirtal/CertificadoDigital')
  await accessible(page)
  await button(page, 'Fazer reconhecimento facial').click()
  await expect(page.getByText('Procure um lugar claro')).toBeVisible()
  await accessible(page)
  await button(page, 'Tirar a foto').click()
  await expect(recognised(page)).toBeVisible()
  await accessible(page)
  expect([await camera.running(), await camera.photos()]).toEqual([0, 0])

  await button(page, 'Continuar').click()
  await button(page, 'Pedir certificado').click()
  await expect(page.getByLabel('Nome da chefia')).toHaveValue('Marina Duarte Campos')
  await page.getByLabel('E-mail').fill('marina')
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('E-mail').fill('marina.campos@exemplo.gov.br')
  await next(page).click()
  await expect(page.getByRole('radio')).toHaveCount(3)
  await expect(page.locator('fieldset label')).toHaveText(['KELVARID', 'A3_TOKEN', 'A3'])
  await expect(next(page)).toBeDisabled()
  await page.getByLabel('A3', { exact: true }).check()
  await accessible(page)
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
  await button(page, 'Voltar').last().click()
  await expect(page.getByLabel('A3', { exact: true })).toBeChecked()
  await next(page).click()
  await expect(page.getByText('Etapa 3 de 3')).toBeVisible()
  // Nobody needs another photo after a reload.
  await page.reload()
  await expect(page.getByText('A3', { exact: true })).toBeVisible()
  await expect(page.getByText('Falta confirmar que é você')).toBeHidden()
  const send = async () => {
    await button(page, 'Enviar').click()
    await page.getByRole('alertdialog').getByRole('button', { name: 'Enviar' }).click()
  }
  // It arrives, and has used the face up; its answer gets lost.
  await loseAnswer(page, 'EnviarRequerimento')
  await send()
  await expect(page.getByText('Não foi possível falar com o serviço.')).toBeVisible()
  await send()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()

  await page.goto('/mirtal/SolicitacoesConsulta')
  await expect(page.getByRole('link', { name: /Certificado digital/ })).toHaveCount(1)
  await page.goto('/mirtal/CertificadoDigital')
  await expect(button(page, 'Fazer reconhecimento facial')).toBeVisible()

  // By hand there is a way around the face, but not to the end. The request goes on after the photo.
  await page.goto('/mirtal/CertificadoDigitalPasso1')
  await next(page).click()
  await page.getByLabel('A3', { exact: true }).check()
  await next(page).click()
  await expect(page.getByText('Faça o reconhecimento facial para enviar.')).toBeVisible()
  await takePhoto(page)
  await button(page, 'Continuar').click()
  await expect(page.getByText('A3', { exact: true })).toBeVisible()
  await send()
  await expect(page.getByRole('heading', { name: 'Solicitação enviada' })).toBeVisible()
})

test('whoever leaves the camera leaves nothing behind, and a refused camera says what to do', async ({
  page,
  signIn,
}) => {
  const camera = await withCamera(page)
  // Nothing takes the photo while the person looks for their place.
  await page.addInitScript(() => {
    Object.assign((window as never as { faceApi: object }).faceApi, { find: async () => undefined })
  })
  await signIn('Paulo', '/mirtal/CertificadoDigital')
  await takePhoto(page)
  await expect(page.getByText('Encaixe o rosto no contorno')).toBeVisible()
  await expect.poll(camera.running).toBe(1)
  await accessible(page)
  await page.goBack()
  await expect(page.getByText('Procure um lugar claro')).toBeVisible()
  expect([await camera.running(), await camera.photos()]).toEqual([0, 0])

  // Each browser says it in a way of its own.
  await withCamera(page, 'NotAllowedError')
  await page.reload()
  await button(page, 'Tirar a foto').click()
  await expect(page.getByText('Resete a permissão de câmera em seu navegador para prosseguir')).toBeVisible()
  await expect(page.getByText('Toque no ícone ao lado do endereço')).toBeVisible()
  // It is in their hand.
  await expect(page.getByText('Abra o Mirtal no celular')).toBeHidden()
  await accessible(page)

  // Some neither open nor say why.
  await page.addInitScript(() =>
    Object.assign(navigator.mediaDevices, { getUserMedia: () => new Promise(() => {}) }),
  )
  await page.clock.install()
  await button(page, 'Tentar novamente').click()
  await expect(page.getByText('permita o uso da câmera')).toBeVisible()
  for (const ms of [2000, 21_000]) await page.clock.runFor(ms)
  await expect(page.getByText('Feche outros aplicativos que usem a câmera.')).toBeVisible()
  await accessible(page)
})

test('nobody gets stuck where the detector sees nobody, or the photo is refused', async ({
  page,
  signIn,
  server,
}) => {
  await withCamera(page)
  await page.addInitScript(() => {
    const broken = { initialise: () => Promise.reject(new Error('No detector')) }
    Object.assign((window as never as { faceApi: object }).faceApi, broken)
  })
  await signIn('Paulo', '/mirtal/CertificadoDigital')
  await takePhoto(page)
  await server.trouble('ValidarBiometriaFacial', { mode: 'fail', text: 'Sem serviço', times: 1 })
  await expect(page.getByText('Abrindo a câmera…')).toBeHidden()
  await button(page, 'Tirar a foto').click()
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await button(page, 'Tentar novamente').click()
  await expect(page.getByText('Procure um lugar claro')).toBeVisible()
  await button(page, 'Tirar a foto').click()
  await expect(page.getByText('Abrindo a câmera…')).toBeHidden()
  await button(page, 'Tirar a foto').click()
  await expect(recognised(page)).toBeVisible()
})

test('a blocked face is told at once, and a desk sends to the phone', async ({
  page,
  signIn,
  browser,
  server,
}) => {
  await signIn('Sérgio', '/mirtal/CertificadoDigital')
  await expect(page.getByRole('heading', { name: 'Reconhecimento facial bloqueado' })).toBeVisible()
  await expect(button(page, 'Fazer reconhecimento facial')).toBeHidden()
  await page.goto('/mirtal/CertificadoBiometriaDicas')
  await expect(page.getByText(/unidade de gestão de pessoas/)).toBeVisible()
  await expect(button(page, 'Tirar a foto')).toBeHidden()

  const desk = await browser.newPage({ baseURL: server.url, viewport: { width: 1280, height: 720 } })
  await desk.goto('/error.html')
  await storeSession(desk, server, 'Paulo')
  await desk.goto('/mirtal/CertificadoDigital')
  await expect(desk.getByRole('heading', { name: 'Continue no celular' })).toBeVisible()
  await desk.close()
})

/** The detector's package brings photos along. */
const sample = readFileSync('node_modules/@vladmandic/face-api/demo/sample6.jpg').toString('base64')

test("the phone's own camera preview serves where there is one", async ({ page, signIn }) => {
  const camera = await withCamera(page)
  const phone = await asPhone(page, { 'CameraPreview.captureSample': { value: sample } })
  const calls = async () => (await phone.calls()).filter(call => call.startsWith('CameraPreview'))
  await signIn('Paulo', '/mirtal/CertificadoBiometriaDicas')
  await button(page, 'Tirar a foto').click()
  await button(page, 'Cancelar a foto').click()
  await expect(page.getByText('Procure um lugar claro')).toBeVisible()
  expect(await calls()).toEqual(['CameraPreview.start', 'CameraPreview.stop'])
  await button(page, 'Tirar a foto').click()
  await expect(button(page, 'Trocar de câmera')).toBeVisible()
  await accessible(page)
  await button(page, 'Tirar a foto').click()
  await expect(recognised(page)).toBeVisible()
  expect(await camera.photos()).toBe(0)
  expect((await calls()).at(-1)).toBe('CameraPreview.stop')

  // There is no browser in which to permit a camera.
  await withCamera(page, 'NotAllowedError')
  await page.goto('/mirtal/CertificadoBiometriaV2')
  await expect(page.getByText('permita o uso da câmera nas configurações do dispositivo')).toBeVisible()
  await expect(page.getByText('navegador')).toBeHidden()
})

test('a filmed face is photographed without a button', async ({ playwright, page, server }, info) => {
  test.slow()
  // No phone loads the detector before its first use.
  const [, first] = /FILES = (.*)/.exec(readFileSync('dist/pwaServiceWorker.js', 'utf8'))!
  expect(first).not.toMatch(/detector|\.bin/)

  // Somebody sits before the camera.
  const frame = await page.evaluate(async sample => {
    const image = Object.assign(new Image(), { src: `data:image/jpeg;base64,${sample}` })
    await image.decode()
    const canvas = Object.assign(document.createElement('canvas'), { width: 640, height: 480 })
    canvas.getContext('2d')!.drawImage(image, 347, 139, 850, 637, 0, 0, 640, 480)
    return canvas.toDataURL('image/jpeg').replace(/^.*,/, '')
  }, sample)
  const film = info.outputPath('face.mjpeg')
  writeFileSync(film, Buffer.from(frame, 'base64'))

  const filming = await playwright.chromium.launch({
    executablePath,
    args: [
      '--use-fake-ui-for-media-stream',
      '--use-fake-device-for-media-stream',
      `--use-file-for-fake-video-capture=${film}`,
    ],
  })
  try {
    const phone = await filming.newPage({
      baseURL: server.url,
      viewport: { width: 390, height: 844 },
      hasTouch: true,
    })
    await phone.goto('/error.html')
    await storeSession(phone, server, 'Paulo')
    await phone.goto('/mirtal/CertificadoBiometriaDicas')
    await button(phone, 'Tirar a foto').click()
    await expect(recognised(phone)).toBeVisible({ timeout: 60_000 })
  } finally {
    await filming.close()
  }
})

/** The identity platform asks for the code that it has sent, which here stands on its page. */
async function confirmByMail(page: Page) {
  await button(page, 'Continuar').click()
  await button(page, 'Receber o código').click()
}
async function typeCode(page: Page) {
  const sent = await page.getByText('O código é').textContent()
  await page.getByLabel('Código').fill(/\d{6}/.exec(sent!)![0])
  await button(page, 'Confirmar').click()
}
const enter = (page: Page) => button(page, 'Entrar com pravex').click()
const authorised = (page: Page) => page.getByRole('heading', { name: 'Dispositivo autorizado', exact: true })
const devices = '/mirtal/SegurancaDispositivo'

test('a device is authorised by its own person, with a code from their e-mail', async ({ page }) => {
  test.slow()
  await page.goto(devices)
  await enter(page)
  await page.getByRole('button', { name: 'Marina' }).click()
  await expect(page.getByRole('heading', { name: 'Este dispositivo não está autorizado' })).toBeVisible()
  await accessible(page)
  await button(page, 'Autorizar este dispositivo').click()
  await expect(page.getByText('ma•••@exemplo.gov.br')).toBeVisible()
  await accessible(page)
  await confirmByMail(page)

  // The platform knows her, and asks all the same. A wrong code opens nothing.
  await expect(page.getByText('Marina Duarte Campos')).toBeVisible()
  await page.getByLabel('Código').fill('x')
  await button(page, 'Confirmar').click()
  await expect(page.getByText('O código não confere')).toBeVisible()
  await typeCode(page)
  await expect(authorised(page)).toBeVisible()
  await accessible(page)
  await page.reload()
  await expect(authorised(page)).toBeVisible()
  await button(page, 'Continuar').click()
  await expect(page).toHaveURL(devices)
  // Nobody is asked for a code that has served.
  await page.goto('/mirtal/ValidarCodigoEmailWeb')
  await expect(page).toHaveURL('/mirtal/Home')
  await page.goto(devices)
  await expect(page.getByRole('heading', { name: 'Este dispositivo está autorizado' })).toBeVisible()

  await page.getByLabel('Este dispositivo').first().check()
  await button(page, 'Retirar autorização').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Retirar autorização' }).click()
  await expect(button(page, 'Autorizar este dispositivo')).toBeVisible()

  // Somebody else confirms in her browser.
  await page.context().clearCookies()
  await button(page, 'Autorizar este dispositivo').click()
  await confirmByMail(page)
  await page.getByRole('button', { name: 'Paulo' }).click()
  await typeCode(page)
  await expect(page.getByText('O código é de outra pessoa.')).toBeVisible()
  await button(page, 'Tentar novamente').click()
  await expect(page.getByRole('heading', { name: 'Este dispositivo é seu?' })).toBeVisible()
  // The way back leads over nothing that failed.
  await button(page, 'Voltar').click()
  await expect(page).toHaveURL(devices)
})

test('sessions end on all other devices at once, and this one stays', async ({ page, browser, server }) => {
  test.slow()
  const open = async (page: Page) => {
    await page.goto('/mirtal/Home')
    await enter(page)
    await page.getByRole('button', { name: 'Marina' }).click()
    await expect(page.getByRole('heading', { name: 'Marina' })).toBeVisible()
  }
  const other = await browser.newPage({ baseURL: server.url })
  await open(other)
  // Whoever is still at their home would be led to the sign-in by it, too.
  await other.goto('/error.html')
  await other.evaluate(() => sessionStorage.clear())
  await other.goto('/mirtal/Home')
  await enter(other)
  await expect(other.getByRole('heading', { name: 'Marina' })).toBeVisible()

  await open(page)
  await page.goto(devices)
  const rows = page.getByRole('checkbox', { name: /Chrome|sem nome/ })
  await expect(rows).toHaveCount(2)
  await page.getByLabel('Todos os outros navegadores').check()
  await expect(page.getByRole('checkbox', { name: 'Este dispositivo' })).not.toBeChecked()
  await button(page, 'Encerrar sessões').click()
  const sure = page.getByRole('alertdialog').getByRole('button', { name: 'Encerrar sessões' })
  await server.trouble('DeslogarDispositivosWeb', { mode: 'refuse', text: 'Sem serviço', times: 1 })
  await sure.click()
  await expect(page.getByText('Sem serviço')).toBeVisible()
  await button(page, 'Encerrar sessões').click()
  await sure.click()
  await expect(rows).toHaveCount(1)

  await other.getByRole('link', { name: 'Solicitações' }).click()
  await expect(button(other, 'Entrar com pravex')).toBeVisible()
  await other.close()
  await page.getByRole('checkbox', { name: 'Este dispositivo' }).check()
  await button(page, 'Encerrar sessões').click()
  await sure.click()
  await expect(button(page, 'Entrar com pravex')).toBeVisible()
})

test('biometrics are revoked together, and the phone no longer signs in by them', async ({
  page,
  signIn,
}) => {
  test.slow()
  await asPhone(page, { 'BiometricAuthNative.checkBiometry': { isAvailable: true } })
  await signIn('Marina', '/mirtal/Biometria')
  await button(page, 'Ativar').click()
  await expect(page.getByRole('heading', { name: 'Você entra com biometria' })).toBeVisible()
  await accessible(page)

  await page.goto(devices)
  const section = page
    .locator('section')
    .filter({ has: page.getByRole('heading', { name: 'Entrada com biometria' }) })
  const all = section.getByLabel('Todas as biometrias')
  await all.check()
  await expect(section.getByRole('checkbox', { checked: true })).toHaveCount(4)
  await section.getByLabel('Nimbo X3').uncheck()
  await all.uncheck()
  await expect(section.getByRole('checkbox', { checked: true })).toHaveCount(0)
  await section.getByLabel('Este dispositivo').check()
  await button(page, 'Desativar biometria').click()
  await page.getByRole('alertdialog').getByRole('button', { name: 'Desativar biometria' }).click()
  await expect(section.getByRole('checkbox')).toHaveCount(3)

  await page.getByRole('button', { name: 'Menu' }).click()
  await page.getByRole('button', { name: 'Sair' }).click()
  await page.getByRole('button', { name: 'Entrar como Marina' }).click()
  await expect(page.getByText('A entrada com biometria foi desligada.')).toBeVisible()
})

test('only the support staff see what others have authorised', async ({ page, signIn }) => {
  comfort()
  await signIn('Marina', '/mirtal/ListaDispositivosTEMP')
  await expect(page).toHaveURL('/mirtal/Home')
  await signIn('Paulo', '/mirtal/ListaDispositivosTEMP')
  await expect(page.getByText('Ninguém autorizou um dispositivo.')).toBeVisible()
})
