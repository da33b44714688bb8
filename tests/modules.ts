import { test as base } from '@playwright/test'
import { createServer } from 'vite'

/** A page that holds nothing but what a test puts there, on which the app's own modules can be imported. */
export const test = base.extend<{ put(html: string): Promise<void> }, { modules: string }>({
  modules: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the pattern
    async ({}, use) => {
      const vite = await createServer({
        logLevel: 'error',
        server: { port: 0, watch: null, hmr: false },
        optimizeDeps: { noDiscovery: true },
      })
      await vite.listen()
      await use(vite.resolvedUrls!.local[0]!)
      await vite.close()
    },
    { scope: 'worker' },
  ],
  put: ({ page, modules }, use) =>
    use(async html => {
      const body = `<!doctype html><html lang="pt-BR"><title>Teste</title><main>${html}</main>`
      await page.route('**/empty.html', route =>
        route.fulfill({ contentType: 'text/html; charset=utf-8', body }),
      )
      await page.goto(`${modules}empty.html`)
    }),
})
export { expect } from '@playwright/test'
