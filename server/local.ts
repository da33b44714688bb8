import { readdirSync } from 'node:fs'
import { variablesOf } from '../src/app/links/link-facts.ts'
import { loginReply } from './access/reply.ts'
import { byName, people } from './people.ts'
import { app, operations } from './runtime/answers.ts'
import { setToday, today } from './runtime/clock.ts'
import { clearTroubles, setTrouble } from './runtime/control.ts'
import { startSession } from './runtime/sessions.ts'
import { reset } from './runtime/store.ts'

/** What only this local server offers: it is told what to do by tests and by whoever tries the app. */
app.get('/local', context =>
  context.json({
    today: today(),
    people: people.map(({ name, cpf }) => ({ name, cpf })),
    operations: operations().map(operation => operation.address),
  }),
)
app.post('/local/reset', context => {
  clearTroubles()
  reset()
  return context.json({})
})
app.post('/local/today', async context => {
  setToday((await context.req.json()).date)
  return context.json({ today: today() })
})
/** `{ operation, mode: 'refuse' | 'fail' | 'wait', text, ms, times }`; without a mode the operation answers well again. */
app.post('/local/trouble', async context => {
  const { operation, mode, text = 'O serviço está em manutenção.', ms = 0, times } = await context.req.json()
  setTrouble(operation, mode && { mode, text, ms, times })
  return context.json({})
})
/** A session without the identity platform, for tests that start behind it. */
app.post('/local/session', async context => {
  const { name } = await context.req.json()
  const person = byName(name)
  if (!person) return context.json({}, 404)
  const session = startSession(person)
  return context.json({ client: variablesOf(loginReply(person, session)) })
})

/** Every other module of this folder answers the operations of one area. */
export async function loadAreas() {
  const files = readdirSync(import.meta.dirname).filter(file => /^[\w-]+\.ts$/.test(file))
  for (const file of files)
    if (!['main.ts', 'dev.ts', 'local.ts', 'people.ts'].includes(file)) await import(`./${file}`)
}
