import { serveStatic } from '@hono/node-server/serve-static'
import { app } from '../runtime/answer.ts'

/** Outside services that the app only opens: their addresses are settings, which lead here by default. */
app.get('/local/chat', serveStatic({ path: 'server/frame/stand-ins/chat.html' }))
app.get('/local/signavo.js', serveStatic({ path: 'server/frame/stand-ins/signavo.js' }))
app.get('/local/prova-de-vida', serveStatic({ path: 'server/frame/stand-ins/prova-de-vida.html' }))
/** Pages of surveys and votes, which others keep. */
app.get('/local/pagina/*', serveStatic({ path: 'server/frame/stand-ins/outside.html' }))
