import { client } from '../../app/client.ts'
import { VINCULO } from '../../app/links/link-facts.ts'
import { chooseLink, knownLinks, loadLinks } from '../../app/links/links.ts'
import { atServer } from '../../runtime/address.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { changedSince } from '../../runtime/server.ts'

/** The employment link that a message is about comes into use before its screen opens. */
async function useLink(registration: string) {
  if (registration === client.UserGrMatricula) return
  await loadLinks()
  if (knownLinks.value.some(({ VinculoLocal }) => VinculoLocal.GrMatricula === registration))
    await chooseLink(registration)
}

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
  if (link) await useLink(link)
  await openNamed([screen, String(inputs)].filter(Boolean).join('?'))
  changedSince.value++
}
