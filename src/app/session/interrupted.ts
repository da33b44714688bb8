import { client } from '../client.ts'
import { layAside } from '../links/in-hand.ts'

/** It outlasts what the tab keeps for a person. */
const KEY = 'interrompido'
/** What was filled in, and what screens have handed to others. */
const WAITING = /^mirtal\.(em-maos|entrada)\./

/**
 * A session that ends by itself may end in the middle of something. Where the person was, with all that they had in hand,
 * waits in this tab for them; whoever else signs in removes it.
 */
export function placeOf(cpf: string) {
  layAside()
  const { UserGrMatricula } = client
  const UrlRedirect = location.pathname + location.search
  const waiting = Object.entries(sessionStorage).filter(([name]) => WAITING.test(name))
  return JSON.stringify({ cpf, waiting, place: { UserGrMatricula, UrlRedirect } })
}
export const setAside = (place: string) => sessionStorage.setItem(KEY, place)

/** Brings back what this person left. Gives where they were, and under which link. */
export function comeBack(person: string): { UserGrMatricula?: string; UrlRedirect?: string } {
  const { cpf, waiting, place } = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  sessionStorage.removeItem(KEY)
  if (cpf !== person) return {}
  for (const [name, text] of waiting) sessionStorage.setItem(name, text)
  return place
}
