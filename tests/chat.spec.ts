/*
 * Checks the chat bot as seen from outside, on another site's page that loads its script, and from
 * inside, where a button of the app opens it. The foreign page exists only as a routed answer
 * under the server's own address, so the script and the chat it asks for still come from the
 * server. The outer tests look at the request sent and at the frame added to the page, the inner
 * one at the window that opens.
 */
import { accessible, expect, test } from './modules.ts'

/** Another site's page that holds the chat bot. */
const host = (attributes = '') => `<!doctype html><html lang="pt-BR"><title>Portal</title><h1>Portal</h1>
  <script src="/scripts/trigger_1_.js" data-address="/local/chat" ${attributes}></script>`

test('a page that holds the chat bot hands its own query on', async ({ page, server }) => {
  await page.route('**/portal.html*', route =>
    route.fulfill({ contentType: 'text/html; charset=utf-8', body: host('data-init-open="true"') }),
  )
  // Escapes must arrive as they were written: were `x%26y` decoded on the way, its `&` would split
  // one value into two.
  for (const [query, sent] of [
    ['', ''],
    ['?a=1&b=2', 'a=1&b=2&'],
    ['?a=1&a=2', 'a=1&a=2&'],
    ['?nome=Ana%20Rosa', 'nome=Ana%20Rosa&'],
    ['?a=x%26y%23z%2B100%25&b=1', 'a=x%26y%23z%2B100%25&b=1&'],
  ]) {
    // The wait starts before the navigation and is awaited only after it, since a request sent
    // while the page loads would otherwise be missed.
    const asked = page.waitForRequest('**/local/chat*')
    await page.goto(`${server.url}/portal.html${query}`)
    expect((await asked).url().split('/local/chat?')[1]).toBe(sent)
  }
})

test('on a phone the chat bot fills the page that holds it, and can be left', async ({ page, server }) => {
  await page.route('**/portal.html', route =>
    route.fulfill({ contentType: 'text/html; charset=utf-8', body: host() }),
  )
  await page.goto(`${server.url}/portal.html`)
  // What lies in its closed part of the page is found by place.
  await page.mouse.click(330, 785)
  // The frame comes some time after the click, hence the poll. The page itself is frame 0, so
  // frame 1 exists once two are counted.
  await expect.poll(() => page.frames().length).toBe(2)
  const conversation = page.frames()[1]!.getByRole('heading')
  await expect(conversation).toBeVisible()
  await page.mouse.click(358, 32)
  await expect(conversation).toBeHidden()
})

test('the chat opens for the person, in one window', async ({ page, context, show }) => {
  await show('/src/app/chat/Common.Chat.vue', {})
  await accessible(page)
  const chat = page.getByRole('button', { name: 'Conversar com o atendimento virtual' })
  const opened = page.waitForEvent('popup')
  await chat.click()
  await expect(await opened).toHaveURL(/\/local\/chat\?bot=servidor/)
  // It has no hold on the app.
  expect(await (await opened).evaluate(() => opener)).toBeNull()
  // The second click must reuse the window: the app and one chat make two pages.
  await chat.click()
  expect(context.pages()).toHaveLength(2)
})
