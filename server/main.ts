import { readFileSync } from 'node:fs'
import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { loadAreas } from './local.ts'
import { app } from './runtime/answer.ts'
import { plantSeeds } from './runtime/store.ts'

await loadAreas()
plantSeeds()
app.post('/screenservices/*', ({ json, req }) => {
  console.error('Nobody answers', req.path)
  return json(
    { name: 'NotAnswered', message: `Esta operação ainda não existe: ${req.path.split('/').at(-1)}` },
    404,
  )
})

const dist = process.env.DIST ?? 'dist'
const YEAR = 'public, max-age=31536000, immutable'
app.get(
  '/assets/*',
  serveStatic({
    root: dist,
    precompressed: true,
    onFound: (_, context) => context.header('cache-control', YEAR),
  }),
)
// A page in place of a file that has gone would pass for the file.
app.get('/assets/*', context => context.notFound())
app.get('/moduleservices/pwa/manifest', serveStatic({ path: `${dist}/manifest.webmanifest` }))
app.get(
  '/pwaServiceWorker.js',
  serveStatic({ root: dist, onFound: (_, context) => context.header('cache-control', 'no-cache') }),
)
app.get('/mirtal/img/*', serveStatic({ root: dist }))
app.get('/mirtal/page1.html', serveStatic({ root: dist }))
app.get('/mirtal/termos/*', serveStatic({ root: dist }))
app.get('/scripts/*', serveStatic({ root: dist }))
app.get('/error.html', serveStatic({ root: dist }))
// Every other address is one of the app's screens.
app.get(
  '*',
  serveStatic({
    path: `${dist}/index.html`,
    onFound: (page, context) => {
      context.header('cache-control', 'no-cache')
      // The page's own policy holds from its first byte on.
      const [, policy] = /content="(default-src[^"]+)"/.exec(readFileSync(page, 'utf8')) ?? []
      // Only a header can forbid others to show the app within a page of theirs.
      context.header('content-security-policy', `${policy}; frame-ancestors 'self'`)
    },
  }),
)

serve({ fetch: app.fetch, port: Number(process.env.PORT ?? 8099), hostname: 'localhost' }, ({ port }) =>
  console.log(`http://localhost:${port}`),
)
