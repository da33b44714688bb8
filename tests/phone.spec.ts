import { expect, test } from './app.ts'
import { asPhone } from './phone.ts'

test('a notice that reaches the phone shows on the open screen', async ({ page, signIn }) => {
  const phone = await asPhone(page)
  await signIn('Marina', '/mirtal/FeriasServidor')
  await expect(page.getByRole('heading', { name: 'Férias', exact: true })).toBeVisible()
  await phone.happen('PushNotifications.pushNotificationReceived', {
    title: 'Contracheque',
    body: 'Já saiu.',
  })
  await expect(page.getByRole('status').filter({ hasText: 'Contracheque Já saiu.' })).toBeVisible()
})

test("the phone's back button closes the menu, then goes back, then lets the app rest", async ({
  page,
  signIn,
}) => {
  const phone = await asPhone(page)
  const press = () => phone.happen('App.backButton')
  await signIn('Marina')
  await page.getByRole('link', { name: 'Solicitações' }).click()
  await expect(page).toHaveURL('/mirtal/SolicitacoesConsulta')
  await page.getByRole('button', { name: 'Menu', exact: true }).click()
  const menu = page.getByRole('dialog', { name: 'Menu' })
  await expect(menu).toBeVisible()
  await press()
  await expect(menu).toBeHidden()
  await expect(page).toHaveURL('/mirtal/SolicitacoesConsulta')
  await press()
  await expect(page).toHaveURL('/mirtal/Home')
  await press()
  expect(await phone.calls()).toContain('App.minimizeApp')
})

test('the chat opens each time in the phone, whose app has no second window', async ({ page, signIn }) => {
  await asPhone(page)
  await page.addInitScript(() => {
    const opened: unknown[] = []
    Object.assign(window, { opened })
    window.open = address => {
      opened.push(address)
      return window
    }
  })
  await signIn('Marina')
  const chat = page.getByRole('button', { name: 'Conversar com o atendimento virtual' })
  const count = () => page.evaluate(() => (window as never as { opened: unknown[] }).opened.length)
  for (const times of [1, 2]) {
    await chat.click()
    expect(await count()).toBe(times)
  }
})

test.describe(() => {
  test.use({ isMobile: true })
  test('the bar at the bottom stays where it is while another screen comes in', async ({ page, signIn }) => {
    await signIn('Marina')
    const vacation = page.getByRole('link', { name: 'Férias', exact: true })
    await expect(vacation).toBeVisible()
    const places = page.evaluate(async () => {
      const seen = new Set<number | undefined>()
      while (
        !location.pathname.endsWith('FeriasServidor') ||
        document.getAnimations().length ||
        seen.size === 0
      ) {
        seen.add(document.querySelector('.bottom')?.getBoundingClientRect().bottom)
        await new Promise(requestAnimationFrame)
      }
      return [...seen]
    })
    await vacation.click()
    expect(await places).toEqual([844])
  })
})
