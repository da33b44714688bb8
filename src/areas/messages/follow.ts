import { VINCULO } from '../../app/links/link-facts.ts'
import { useLinkAhead } from '../../app/links/on-the-way.ts'
import { openForNews } from '../../app/offline/stored.ts'
import { atServer } from '../../runtime/address.ts'
import { openNamed } from '../../runtime/navigation.ts'

/**
 * A screen that a message tells of opens in the app, and Back returns to the message. What it tells is news: a copy on the
 * device is older. Files and other pages open beside it.
 */
export async function follow(event: MouseEvent) {
  const address = (event.target as Element).closest('a')?.href ?? ''
  const here = new URL(atServer('/mirtal/'), location.href).href
  const [, screen, search] =
    /^(\w+)(?:\?(.*))?$/.exec(address.startsWith(here) ? address.slice(here.length) : '') ?? []
  if (!screen) return
  event.preventDefault()
  const inputs = new URLSearchParams(search)
  const link = inputs.get(VINCULO)
  // A registration has no place in the address.
  inputs.delete(VINCULO)
  if (link) await useLinkAhead(link)
  await openForNews(() => openNamed([screen, String(inputs)].filter(Boolean).join('?')))
}
