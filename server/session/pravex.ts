import { randomBytes } from 'node:crypto'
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
const codes = new Map<string, { cpf: string; until: number }>()
const raised = collection<object>('trust-level')

const secret = (length: number) => randomBytes(32).toString('hex').slice(0, length)
const path = (page: string, query: Record<string, string>) => `/pravex/${page}?${new URLSearchParams(query)}`

export const LOGOUT = '/pravex/logout'
/** The address at which a person signs in, or shows that it is really them, and then returns to a page of the app. */
export const authorisation = (returnTo: string) =>
  path('authorize', { redirect_uri: returnTo, state: secret(6) })
/** Who got this code. Each code tells it once, and not for long. */
export function whoSent(code: string) {
  const sent = codes.get(code)
  codes.delete(code)
  return sent && sent.until > Date.now() ? byCpf(sent.cpf) : undefined
}
/** Where the person can raise their account's trust level; empty when it is high enough. */
export const trustLevelMissing = ({ cpf, lacksTrustLevel }: Person) =>
  lacksTrustLevel && !raised.of(cpf).length ? '/pravex/confiabilidade' : ''

const ownPage = (address = '') => (/^\/mirtal\/\w+$/.test(address) ? address : '/mirtal/Login')
function sendBack(context: Context, cpf: string, returnTo?: string, state = '') {
  const code = secret(32)
  codes.set(code, { cpf, until: Date.now() + 5 * MINUTE })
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

app.get('/pravex/authorize', context => {
  const { redirect_uri, state } = context.req.query()
  const cpf = signedIn.get(getCookie(context, COOKIE) ?? '')
  if (cpf) return sendBack(context, cpf, redirect_uri, state)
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
          <input type="hidden" name="redirect_uri" value="${redirect_uri ?? ''}">
          <input type="hidden" name="state" value="${state ?? ''}">
          <ul>${choices}</ul>
        </form>
        <a href="${ownPage(redirect_uri)}">Cancelar</a>`,
    ),
  )
})

app.post('/pravex/authorize', async context => {
  const { cpf, redirect_uri, state } = (await context.req.parseBody()) as Record<string, string>
  if (!cpf || !byCpf(cpf)) return context.redirect(ownPage(redirect_uri), 303)
  const session = secret(32)
  signedIn.set(session, cpf)
  setCookie(context, COOKIE, session, { path: '/pravex', httpOnly: true, sameSite: 'Lax' })
  return sendBack(context, cpf, redirect_uri, state)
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
