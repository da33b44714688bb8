import { randomBytes, randomInt } from 'node:crypto'
import type { Context } from 'hono'
import { deleteCookie, getCookie, setCookie } from 'hono/cookie'
import { html } from 'hono/html'
import { byCpf, type Person, people } from '../people/people.ts'
import { app } from '../runtime/answer.ts'
import { collection } from '../runtime/store.ts'

/**
 * Stands in for the government's identity platform: pages of its own, to which the app sends people and which send them
 * back with a code. In place of a password one picks a sample person.
 */
const COOKIE = 'pravex'
const MINUTE = 60_000
const signedIn = new Map<string, string>()
/** What a code that goes back with somebody proves: a sign-in is no proof that they read their e-mail just now. */
type Proof = 'signed-in' | 'e-mail'
const codes = new Map<string, { cpf: string; proof: Proof; until: number }>()
const raised = collection<object>('trust-level')

const secret = (length: number) => randomBytes(32).toString('hex').slice(0, length)
const path = (page: string, query: Record<string, string>) => `/pravex/${page}?${new URLSearchParams(query)}`

export const LOGOUT = '/pravex/logout'
/** The address at which a person signs in, or shows that it is really them, and then returns to a page of the app. */
export const authorisation = (returnTo: string) =>
  path('authorize', { redirect_uri: returnTo, state: secret(6) })
/** The address at which a person confirms with a code from their e-mail, however well the platform knows them. */
export const confirmation = (returnTo: string) =>
  path('confirm', { redirect_uri: returnTo, state: secret(6) })
/** Who got this code, if it proves as much. Each code tells it once, and not for long. */
export function whoSent(code: string, proof: Proof = 'signed-in') {
  const sent = codes.get(code)
  codes.delete(code)
  return sent?.proof === proof && sent.until > Date.now() ? byCpf(sent.cpf) : undefined
}
/** Where the person can raise their account's trust level; empty when it is high enough. */
export const trustLevelMissing = ({ cpf, lacksTrustLevel }: Person) =>
  lacksTrustLevel && !raised.of(cpf).length ? '/pravex/confiabilidade' : ''

const ownPage = (address = '') => (/^\/mirtal\/\w+$/.test(address) ? address : '/mirtal/Login')
function sendBack(context: Context, cpf: string, returnTo?: string, state = '', proof: Proof = 'signed-in') {
  const code = secret(32)
  codes.set(code, { cpf, proof, until: Date.now() + 5 * MINUTE })
  return context.redirect(`${ownPage(returnTo)}?${new URLSearchParams({ code, state })}`, 303)
}

const page = (title: string, content: unknown) => html`<!doctype html>
<html lang="pt-BR">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <title>${title} · Pravex</title>
  <style>
    * { box-sizing: border-box; margin: 0 }
    body { font: 1rem/1.45 Roboto, system-ui, sans-serif; color: #14203a; background: #eef6f1; padding-bottom: 32px }
    p.test { background: #ffe9a8; padding: 10px 16px; text-align: center; font-size: .875rem }
    main { width: min(100% - 24px, 480px); margin: 16px auto; padding: 24px 16px; background: #fff; border-radius: 16px; display: grid; gap: 16px }
    b.mark { color: #14744a; font-size: 1.125rem }
    h1 { font-size: 1.375rem }
    ul { list-style: none; padding: 0; display: grid }
    li + li { border-top: 1px solid #dfe4ee }
    button { font: inherit; color: inherit; border: 0; cursor: pointer; background: none; width: 100%; min-height: 64px; padding: 10px 8px; text-align: left; border-radius: 10px }
    button:hover { background: #eef6f1 }
    button strong, button span { display: block }
    span, small { color: #55617a; font-size: .875rem }
    form:has(label) { display: grid; gap: 12px }
    input:not([type=hidden]) { font: inherit; font-size: 1.375rem; letter-spacing: .3em; width: 100%; min-height: 56px; padding: 8px 16px; border: 1px solid #7f8aa1; border-radius: 10px }
    .main { min-height: 48px; background: #14744a; color: #fff; text-align: center; font-weight: 600; border-radius: 24px }
    .main:hover { background: #0f5a39 }
    a { color: #14744a; padding: 12px 0 }
    :focus-visible { outline: 3px solid #1a5fd0; outline-offset: 2px }
  </style>
  <p class="test"><strong>Página de teste.</strong> Ocupa o lugar da plataforma de identidade.</p>
  <main>
    <b class="mark">pravex</b>
    ${content}
  </main>
</html>`

/** Asks who it is; `next` is the page that goes on from there. */
function askWho(context: Context, next: 'authorize' | 'confirm') {
  const { redirect_uri, state } = context.req.query()
  const choices = people.map(
    ({ cpf, name, about }) => html`<li>
        <button name="cpf" value="${cpf}"><strong>${name}</strong> <span>${about}</span></button>
      </li>`,
  )
  return context.html(
    page(
      'Entrar',
      html`<h1>Com quem você quer entrar?</h1>
        <form method="post" action="/pravex/authorize">
          ${goesOn(redirect_uri, state)}
          <input type="hidden" name="next" value="${next}">
          <ul>${choices}</ul>
        </form>
        <a href="${ownPage(redirect_uri)}">Cancelar</a>`,
    ),
  )
}
const goesOn = (redirect_uri = '', state = '') => html`
  <input type="hidden" name="redirect_uri" value="${redirect_uri}">
  <input type="hidden" name="state" value="${state}">`

app.get('/pravex/authorize', context => {
  const { redirect_uri, state } = context.req.query()
  const cpf = signedIn.get(getCookie(context, COOKIE) ?? '')
  return cpf ? sendBack(context, cpf, redirect_uri, state) : askWho(context, 'authorize')
})

app.post('/pravex/authorize', async context => {
  const { cpf, redirect_uri, state, next } = (await context.req.parseBody()) as Record<string, string>
  if (!cpf || !byCpf(cpf)) return context.redirect(ownPage(redirect_uri), 303)
  const session = secret(32)
  signedIn.set(session, cpf)
  setCookie(context, COOKIE, session, { path: '/pravex', httpOnly: true, sameSite: 'Lax' })
  if (next === 'confirm')
    return context.redirect(path('confirm', { redirect_uri: redirect_uri ?? '', state: state ?? '' }), 303)
  return sendBack(context, cpf, redirect_uri, state)
})

/** The codes that went out by e-mail. Each opens one try, so that nobody can guess their way in. */
const mailed = new Map<string, { digits: string; until: number }>()
const sixDigits = () => String(randomInt(1_000_000)).padStart(6, '0')

function askForMailedCode(context: Context, cpf: string, redirect_uri = '', state = '', wrong = false) {
  const digits = sixDigits()
  mailed.set(cpf, { digits, until: Date.now() + 5 * MINUTE })
  return context.html(
    page(
      'Confirmar',
      html`<h1>Digite o código que enviamos</h1>
        <p>Ele vai para o e-mail de <b>${byCpf(cpf)!.name}</b>.</p>
        <p>Neste teste nenhum e-mail é enviado. O código é <b>${digits}</b>.</p>
        ${wrong ? html`<p role="alert">O código não confere. Enviamos outro.</p>` : ''}
        <form method="post" action="/pravex/confirm">
          ${goesOn(redirect_uri, state)}
          <label for="digits">Código</label>
          <input id="digits" name="digits" inputmode="numeric" autocomplete="one-time-code" maxlength="6" required>
          <button class="main">Confirmar</button>
        </form>
        <a href="${ownPage(redirect_uri)}">Cancelar</a>`,
    ),
  )
}
app.get('/pravex/confirm', context => {
  const { redirect_uri, state } = context.req.query()
  const cpf = signedIn.get(getCookie(context, COOKIE) ?? '')
  return cpf ? askForMailedCode(context, cpf, redirect_uri, state) : askWho(context, 'confirm')
})
app.post('/pravex/confirm', async context => {
  const { digits, redirect_uri, state } = (await context.req.parseBody()) as Record<string, string>
  const cpf = signedIn.get(getCookie(context, COOKIE) ?? '')
  if (!cpf) return context.redirect(ownPage(redirect_uri), 303)
  const sent = mailed.get(cpf)
  mailed.delete(cpf)
  return sent?.digits === digits && sent!.until > Date.now()
    ? sendBack(context, cpf, redirect_uri, state, 'e-mail')
    : askForMailedCode(context, cpf, redirect_uri, state, true)
})

app.get(LOGOUT, context => {
  signedIn.delete(deleteCookie(context, COOKIE, { path: '/pravex' }) ?? '')
  return context.redirect('/mirtal/Login', 303)
})

app.get('/pravex/confiabilidade', context =>
  context.html(
    page(
      'Confiabilidade',
      html`<h1>Aumente o nível da sua conta</h1>
        <p>Aqui você confirmaria quem é, com o rosto ou pelo seu banco. Neste teste basta um toque.</p>
        <form method="post" action="/pravex/confiabilidade">
          <button class="main">Aumentar o nível</button>
        </form>
        <a href="/mirtal/Login">Agora não</a>`,
    ),
  ),
)
app.post('/pravex/confiabilidade', context => {
  const cpf = signedIn.get(getCookie(context, COOKIE) ?? '')
  if (cpf) raised.add(cpf, {})
  return context.redirect('/mirtal/Login', 303)
})

app.get('/pravex/senha', context =>
  context.html(
    page(
      'Recuperar a senha',
      html`<h1>Recuperar a senha</h1>
        <p>A senha da sua conta se recupera na plataforma de identidade. Neste teste ninguém precisa de senha.</p>
        <a href="/mirtal/Login">Voltar para o Mirtal</a>`,
    ),
  ),
)
