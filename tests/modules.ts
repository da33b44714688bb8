import { createServer } from 'vite'
import { test as base } from './app.ts'

/** The screens and kinds of request in `samples` stand in the app that these pages load. */
const withSamples = {
  name: 'samples',
  enforce: 'pre' as const,
  transform(code: string, id: string) {
    if (id.endsWith('/src/screens.ts'))
      return code.replace("'./areas/**/*.*.vue'", "$&, '../tests/samples/**/*.*.vue'")
    if (id === 'virtual:request-kinds')
      return code.replace(
        '[',
        `[[['EXVIAGEM'], () => import('/tests/samples/viagens/request-kinds.ts')],
          [['EXDEVOL'], () => import('/tests/samples/devolucao/request-kinds.ts')], `,
      )
  },
}

export { accessible, expect } from './app.ts'

interface Bare {
  /** Opens a page that holds nothing but this. */
  put(html: string): Promise<void>
  /** Shows one component of the app with these properties, for a sample person. */
  show(file: string, properties: object): Promise<void>
}

/** Pages on which the app's own modules can be imported and tried one by one. */
export const test = base.extend<Bare, { modules: string }>({
  modules: [
    async ({ server }, use) => {
      const vite = await createServer({
        logLevel: 'error',
        plugins: [withSamples],
        cacheDir: 'node_modules/.vite-tests',
        server: {
          port: 0,
          watch: null,
          hmr: false,
          proxy: { '/screenservices': server.url, '/local': server.url },
        },
        optimizeDeps: {
          noDiscovery: true,
          include: ['vue', 'vue-router', '@vueuse/core', '@lucide/vue', 'dompurify'],
        },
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
  show: ({ page, put, server }, use) =>
    use(async (file, properties) => {
      await put('<div id="app" class="content"></div>')
      const { client } = await server.post('/local/session', { name: 'Marina' })
      await page.evaluate(
        async ([file, properties, { vinculos, ...client }]) => {
          localStorage.setItem('mirtal.vinculos', JSON.stringify(vinculos))
          await (await import('/tests/show.ts' as string)).show(file, properties, client)
        },
        [file, properties, client],
      )
    }),
})
