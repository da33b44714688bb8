import { VINCULO } from '../../src/app/links/link-facts.ts'
import { isoDateTime, now } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { ownerOf } from './colleagues.ts'
import type { Link, Person } from './people.ts'

interface Attachment {
  name: string
  /** Without a content, a page with its name is drawn when somebody asks for it. */
  base64?: string
}
export interface Message {
  from: string
  subject: string
  html: string
  /** "2027-01-04T10:32:05" */
  sent: string
  read: boolean
  /** Until it is read, it opens by itself before the person can go on. */
  blocks?: boolean
  attachments: Attachment[]
}
interface Letter extends Partial<Omit<Message, 'html'>> {
  subject: string
  /** Paragraphs with an empty line between them, as plain text. */
  text: string
  /** The screen that it is about, with its inputs, and what the link there says. */
  leadsTo?: [screen: string, label: string]
  /** The person's own employment link that it is about: whoever has several reads which, and it comes into use with the screen. */
  link?: Link
}

/** What reached a person, by their CPF. The number grows with time. */
export const inbox = collection<Message>('mensagem', 48200)

const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' }
/** What people typed, as text within markup. */
export const escaped = (text: string) => text.replace(/[&<>"]/g, sign => SIGNS[sign]!)
const asHtml = (text: string) =>
  escaped(text)
    .split(/\n\n+/)
    .map(paragraph => `<p>${paragraph.replace(/\n/g, '<br>')}</p>`)
    .join('')

/** Puts a message into somebody's inbox. With its `id` as `IdMensagem`, the screen `MensagemDetalhe` opens it. */
export function writeTo({ cpf }: Pick<Person, 'cpf'>, { text, leadsTo, link, ...letter }: Letter) {
  const [screen, label] = leadsTo ?? []
  const way = screen && label ? wayTo(link ? underLink(link, screen) : screen, label) : ''
  return put(cpf, { ...letter, html: asHtml(text) + aboutLink(link) + way })
}

const isOneOfSeveral = ({ registration }: Link) => ownerOf(registration)!.links.length > 1
/** Which employment link a message is about, for whoever has several. */
export const aboutLink = (link?: Link) =>
  link && isOneOfSeveral(link) ? `<p>Vínculo: ${link.agency.acronym} ${link.registration.slice(5)}</p>` : ''
/** A screen for a message about one employment link, which comes into use with it. */
export const underLink = (link: Link, screen: string) =>
  isOneOfSeveral(link)
    ? `${screen}${screen.includes('?') ? '&' : '?'}${VINCULO}=${link.registration}`
    : screen

/** The last line of a message, which opens a screen of the app. */
export const wayTo = (screen: string, label: string) =>
  `<p><a href="/mirtal/${escaped(screen)}">${escaped(label)}</a></p>`

/** Puts a message whose text has markup of its own into somebody's inbox. */
export const put = (cpf: string, message: Partial<Message> & Pick<Message, 'subject' | 'html'>) =>
  inbox.add(cpf, {
    from: 'Gestão de Pessoas',
    sent: isoDateTime(now()),
    read: false,
    attachments: [],
    ...message,
  })
