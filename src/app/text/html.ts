import type { Config, DOMPurify, UponSanitizeAttributeHookEvent } from 'dompurify'
import { atServer } from '../../runtime/address.ts'

const PLAIN = ['title', 'style', 'colspan', 'rowspan', 'scope', 'start', 'lang']
/** What a text from the server may be made of; everything else leaves its words behind and goes. */
const ALLOWED: Config = {
  ALLOWED_TAGS: [
    ...['a', 'abbr', 'b', 'blockquote', 'br', 'code', 'dd', 'del', 'div', 'dl', 'dt', 'em', 'hr', 'i', 'ins'],
    ...['h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'li', 'mark', 'ol', 'p', 'pre', 's', 'small', 'span', 'strong'],
    ...['sub', 'sup', 'u', 'ul', 'caption', 'table', 'tbody', 'td', 'tfoot', 'th', 'thead', 'tr'],
  ],
  ALLOWED_ATTR: ['href', ...PLAIN],
  ADD_URI_SAFE_ATTR: PLAIN,
  ALLOWED_URI_REGEXP: /^(?:https?|mailto|tel):/i,
  ALLOW_DATA_ATTR: false,
  ALLOW_ARIA_ATTR: false,
}
const STYLES = ['text-align', 'font-weight', 'font-style', 'text-decoration']

let loading: Promise<DOMPurify> | undefined
const purifier = () =>
  (loading ??= import('dompurify').then(
    ({ default: shared }) => {
      const own = shared(window)
      own.setConfig(ALLOWED)
      own.addHook('uponSanitizeAttribute', (_, attribute) => resolve(attribute))
      own.addHook('afterSanitizeAttributes', keepInside)
      return own
    },
    fault => {
      loading = undefined
      throw fault
    },
  ))

/** Who wrote the text may name a page of the server without saying where the server is. */
function resolve(attribute: UponSanitizeAttributeHookEvent) {
  const { attrName, attrValue } = attribute
  if (attrName !== 'href' || attrValue.startsWith('#')) return
  try {
    attribute.attrValue = new URL(attrValue, atServer(location.pathname)).href
  } catch {
    // What is no address goes.
  }
}

function keepInside(node: Element) {
  if (node.hasAttribute('style')) {
    const { style } = node as HTMLElement
    const kept = STYLES.map(name => [name, style.getPropertyValue(name)] as const).filter(
      ([, value]) => value,
    )
    node.removeAttribute('style')
    for (const [name, value] of kept) style.setProperty(name, value)
  }
  // The app stays open behind a link, and the other page learns nothing about it, unless it is the app: the session goes along.
  if (node.hasAttribute('href')) {
    const isOwn = (node as HTMLAnchorElement).origin === location.origin
    node.setAttribute('target', '_blank')
    node.setAttribute('rel', isOwn ? 'opener' : 'noopener noreferrer')
  }
}

/** HTML from the server, made safe to show. */
export const sanitizeHtml = async (html: string) => (await purifier()).sanitize(html)
