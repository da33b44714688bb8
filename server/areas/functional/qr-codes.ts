import { randomBytes } from 'node:crypto'
import { html } from 'hono/html'
import { toBuffer } from 'qrcode'
import { nameOf } from '../../people/cadastro.ts'
import { ownerOf } from '../../people/colleagues.ts'
import { hasLeft } from '../../people/last-day.ts'
import type { Link } from '../../people/people.ts'
import { app, type Caller } from '../../runtime/answer.ts'
import { isoDateTime, now } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

const MINUTE = 60_000
const HOLDS_FOR = 5 * MINUTE
const codes = collection<{ registration: string; until: number }>('codigo-carteira')

/** A picture of an address at which anybody sees, for a few minutes, whose card it is. The address itself says nothing. */
export async function qrCodeFor({ origin }: Pick<Caller, 'origin'>, { registration }: Link) {
  const present = now().getTime()
  for (const { id, until } of codes.all()) if (until < present - 24 * 60 * MINUTE) codes.delete(id)
  const code = randomBytes(16).toString('base64url')
  codes.add(code, { registration, until: present + HOLDS_FOR })
  const picture = await toBuffer(`${origin}/carteira/${code}`, { margin: 4, scale: 8 })
  return { Base64: picture.toString('base64'), DataGeracao: isoDateTime(now()) }
}

const page = (state: 'good' | 'bad', title: string, content: unknown) => html`<!doctype html>
<html lang="pt-BR">
  <meta charset="utf-8">
  <meta name="viewport" content="width=device-width, initial-scale=1">
  <meta name="robots" content="noindex">
  <title>${title}</title>
  <style>
    body { margin: 0; font: 1.125rem/1.45 Roboto, system-ui, sans-serif; color: #14203a; background: #f3f5fa }
    main { width: min(100% - 32px, 480px); margin: 32px auto; padding: 24px; box-sizing: border-box; background: #fff; border-radius: 16px }
    h1 { margin: 0 0 16px; font-size: 1.375rem }
    .good { color: #14744a }
    .bad { color: #b3261e }
    dt { color: #55617a; font-size: .875rem }
    dd { margin: 0 0 12px; font-weight: 600 }
  </style>
  <main><h1 class="${state}">${title}</h1>${content}</main>
</html>`

app.get('/carteira/:code', context => {
  const [code] = codes.of(context.req.param('code'))
  const person = code && ownerOf(code.registration)
  const link = person?.links.find(({ registration }) => registration === code?.registration)
  context.header('cache-control', 'no-store')
  if (!person || !link || hasLeft(link) || code.until < now().getTime())
    return context.html(
      page(
        'bad',
        'Código expirado',
        html`<p>Peça à pessoa que amplie o QR code da carteira outra vez, e leia o novo.</p>`,
      ),
      410,
    )
  return context.html(
    page(
      'good',
      'Carteira válida',
      html`<dl>
        <dt>Nome</dt><dd>${nameOf(person)}</dd>
        <dt>Cargo</dt><dd>${link.post}</dd>
        <dt>Órgão</dt><dd>${link.agency.name}</dd>
        <dt>Situação</dt><dd>${link.status}</dd>
      </dl>`,
    ),
  )
})
