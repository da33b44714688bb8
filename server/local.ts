import { globSync } from 'node:fs'
import { variablesOf } from '../src/app/links/link-facts.ts'
import { choicesOf } from '../src/records/local/links.ts'
import { papersOf } from './papers/issued.ts'
import { byName, people } from './people/people.ts'
import { taxpayers } from './people/taxpayers.ts'
import { app, operations } from './runtime/answer.ts'
import { setToday, today } from './runtime/clock.ts'
import { clearTroubles, setTrouble } from './runtime/control.ts'
import { answerAsReal } from './runtime/real.ts'
import { startSession } from './runtime/sessions.ts'
import { clear, plantSeeds } from './runtime/store.ts'
import { loginReply } from './session/reply.ts'

/** What only this local server offers: it is told what to do by tests and by whoever tries the app. */
app.get('/local', context =>
  context.json({
    today: today(),
    people: people.map(({ name, cpf }) => ({ name, cpf })),
    /** Whom a CPF finds; some of them have no account. */
    taxpayers,
    /** Papers that the app checks and nothing in it issues. */
    papers: [...papersOf('diarias'), ...papersOf('pensao')],
    operations: operations().map(operation => operation.address),
  }),
)
app.post('/local/reset', async context => {
  const { date } = await context.req.json().catch(() => ({}))
  clearTroubles()
  answerAsReal()
  clear()
  // Sample data follow the day on which they begin.
  if (date) setToday(date)
  plantSeeds()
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
/** `{ on }`: this server answers as the real one does, or all that the app can use. */
app.post('/local/real', async context => {
  answerAsReal((await context.req.json()).on)
  return context.json({})
})
/** A session without the identity platform, for tests that start behind it. */
app.post('/local/session', async context => {
  const { name } = await context.req.json()
  const person = byName(name)
  if (!person) return context.json({}, 404)
  const reply = loginReply(person, startSession(person))
  // All that a sign-in leaves on the device, the person's links among it.
  return context.json({ client: { ...variablesOf(reply), vinculos: choicesOf(reply.Retorno) } })
})

/** Loads every module of the topics and areas: from then on they answer their operations. */
export async function loadAreas() {
  const files = globSync('*/**/*.ts', { cwd: import.meta.dirname, exclude: ['**/*.test.ts'] })
  for (const file of files.sort()) await import(/* @vite-ignore */ `./${file}`)
}
