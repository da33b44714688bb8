import { randomBytes } from 'node:crypto'
import { html } from 'hono/html'
import type { Person } from '../../people/people.ts'
import { app } from '../../runtime/answer.ts'

/**
 * Pages in place of outside services. The one at which people sign sends them back to the term with the state that they came
 * with and, once they have signed, with a code.
 */
const PAGE = '/local/zelmo'
const MINUTE = 60_000

interface Asked {
  cpf: string
  request: number
  until: number
  /** Once they have signed. */
  code?: string
}
/** Who has gone to sign which term, by their state. */
const asked = new Map<string, Asked>()
const secret = () => randomBytes(16).toString('hex')

/** The address at which a person signs the term of one request. */
export function signingAddress(person: Person, request: number) {
  const state = secret()
  asked.set(state, { cpf: person.cpf, request, until: Date.now() + 30 * MINUTE })
  return `${PAGE}?${new URLSearchParams({ state })}`
}

/** Whether this code proves that the person has signed the term of this request. Each code does so once. */
export function hasSigned(person: Person, request: number, state: string, code: string) {
  const sent = asked.get(state)
  if (!code || sent?.code !== code || sent.cpf !== person.cpf || sent.request !== request) return false
  asked.delete(state)
  return sent.until > Date.now()
}

/** A page that stands in for an outside one. */
const page = (name: string, title: string, content: unknown) => html`<!doctype html>
<html lang="pt-BR">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title} · ${name}</title>
  <style>
    * { box-sizing: border-box; margin: 0 }
    body { font: 1rem/1.45 Roboto, system-ui, sans-serif; color: #14203a; background: #f2eefa; padding-bottom: 32px }
    p.test { background: #ffe9a8; padding: 10px 16px; text-align: center; font-size: .875rem }
    main { width: min(100% - 24px, 480px); margin: 16px auto; padding: 24px 16px; background: #fff; border-radius: 16px; display: grid; gap: 16px }
    b { color: #5b3aa6; font-size: 1.125rem }
    h1 { font-size: 1.375rem }
    form { display: grid; gap: 12px }
    button { font: inherit; font-weight: 600; min-height: 48px; border: 1.5px solid #5b3aa6; border-radius: 24px; background: none; color: #5b3aa6; cursor: pointer }
    button.main { background: #5b3aa6; color: #fff }
    :focus-visible { outline: 3px solid #1a5fd0; outline-offset: 2px }
  </style>
  <p class="test"><strong>Página de teste.</strong> Ocupa o lugar de um serviço de fora.</p>
  <main><b>${name}</b><h1>${title}</h1>${content}</main>
</html>`

app.get(PAGE, context => {
  const { state = '' } = context.req.query()
  if (!asked.has(state))
    return context.html(
      page(
        'zelmo',
        'Este pedido de assinatura não vale mais',
        html`<p>Volte ao Mirtal e comece de novo.</p>`,
      ),
    )
  return context.html(
    page(
      'zelmo',
      'Assinar o termo de posse?',
      html`<p>A assinatura eletrônica tem o mesmo valor que a de próprio punho.</p>
        <form method="post">
          <button class="main" name="answer" value="sign">Assinar</button>
          <button name="answer" value="refuse">Não assinar</button>
        </form>`,
    ),
  )
})
app.post(PAGE, async context => {
  const { state = '' } = context.req.query()
  const { answer } = await context.req.parseBody()
  const wanted = asked.get(state)
  const back = new URLSearchParams({ CodigoRequerimento: String(wanted?.request ?? ''), state })
  if (wanted && answer === 'sign') {
    wanted.code = secret()
    back.set('code', wanted.code)
  }
  return context.redirect(`/mirtal/VrdaAssinarTermo?${back}`, 303)
})

/** Where candidates declare what they own, and where they read how it goes on. */
app.get('/local/halvo', context =>
  context.html(
    page(
      'halvo',
      'Declaração de bens',
      html`<p>Aqui você declararia os seus bens. Pode fechar esta janela.</p>`,
    ),
  ),
)
app.get('/local/guia-do-concurso', context =>
  context.html(
    page(
      'exame',
      'Guia do concurso',
      html`<p>Aqui estariam prazos, exames e a lotação. Pode fechar esta janela.</p>`,
    ),
  ),
)
