import { cpSync, mkdtempSync, readFileSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, startServer, test } from './app.ts'

test.use({ serviceWorkers: 'allow' })
const kept = () => navigator.serviceWorker.ready.then(worker => worker.active?.state === 'activated')

test('after one visit the app opens without a network, and a new version takes its place', async ({
  page,
  context,
}) => {
  const dist = mkdtempSync(join(tmpdir(), 'dist-'))
  cpSync('dist', dist, { recursive: true })
  const server = await startServer({ DIST: dist })
  try {
    await page.goto(`${server.url}/mirtal/NaoExiste`)
    await expect.poll(() => page.evaluate(kept)).toBe(true)

    await context.setOffline(true)
    await page.goto(`${server.url}/mirtal/Splash`)
    await expect(page.locator('#app')).not.toBeEmpty()
    await context.setOffline(false)

    const edit = (file: string, from: string, to: string) =>
      writeFileSync(join(dist, file), readFileSync(join(dist, file), 'utf8').replace(from, to))
    edit('index.html', '<title>Mirtal', '<title>Novo Mirtal')
    edit('pwaServiceWorker.js', "VERSION = '", "VERSION = 'novo-")
    await page.reload()
    await expect
      .poll(() => page.evaluate(() => caches.keys().then(names => names.join())), { timeout: 25_000 })
      .toMatch(/^mirtal-novo-[^,]*$/)
    const reply = await page.reload()
    expect(await reply?.text()).toContain('Novo Mirtal')
  } finally {
    server.stop()
  }
})
