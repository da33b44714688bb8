import { serve } from '@hono/node-server'
import { serveStatic } from '@hono/node-server/serve-static'
import { app } from './answers.ts'

app.get('/assets/*', serveStatic({ root: 'dist' }))
app.get('*', serveStatic({ path: 'dist/index.html' }))

serve({ fetch: app.fetch, port: 8099, hostname: 'localhost' }, ({ port }) =>
  console.log(`http://localhost:${port}`),
)
