import { randomUUID } from 'node:crypto'
import { serveStatic } from '@hono/node-server/serve-static'
import { app, refuse } from '../runtime/answer.ts'

/** What screens that draw the captcha get from their read. */
export const CAPTCHA_SITE_KEY = 'local'

const LASTS = 2 * 60_000
const answers = new Map<string, number>()

app.get('/local/captcha.js', serveStatic({ path: 'server/session/captcha-widget.js' }))
app.post('/local/captcha', async context => {
  const { sitekey } = await context.req.json()
  if (sitekey !== CAPTCHA_SITE_KEY) return context.json({ response: '' })
  const response = randomUUID()
  answers.set(response, Date.now() + LASTS)
  return context.json({ response })
})

/** Refuses whatever comes without a fresh answer. Each answer counts for one check, whatever that brings. */
export function checkCaptcha(response: string) {
  const until = answers.get(response) ?? 0
  answers.delete(response)
  if (until < Date.now()) refuse('Confirme que você não é um robô e tente novamente.')
}
