import { client } from '../client.ts'
import { unsavedTexts } from '../filing/drafts/unsaved-texts.ts'
import { stashForms } from '../links/form-stash.ts'
import { clearTab, NOTICE, OWNER } from './session.ts'

/** It outlasts what the tab keeps for a person. */
const KEY = 'interrompido'
/** What was filled in or typed, and what screens have handed to others. */
export const WAITING = /^mirtal\.(em-maos|entrada|digitado|chefia)\./

/**
 * A session that ends by itself may end in the middle of something. Where the person was, with all that they had in hand,
 * waits in this tab for them; whoever else signs in removes it.
 */
export function interrupt(why: string) {
  stashForms()
  const [cpf] = sessionStorage.getItem(OWNER)?.split(' ') ?? []
  const { UserGrMatricula } = client
  const UrlRedirect = location.pathname + location.search
  const waiting = Object.fromEntries(Object.entries(sessionStorage).filter(([name]) => WAITING.test(name)))
  const place = { UserGrMatricula, UrlRedirect }
  sessionStorage.setItem(KEY, JSON.stringify({ cpf, waiting, unsaved: unsavedTexts(), place }))
  clearTab()
  sessionStorage.setItem(NOTICE, why)
}

/** Brings back what this person left. Gives where they were, and under which link. */
export function comeBack(person: string): { UserGrMatricula?: string; UrlRedirect?: string } {
  const { cpf, waiting, unsaved, place } = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  sessionStorage.removeItem(KEY)
  if (cpf !== person) return {}
  Object.assign(sessionStorage, waiting)
  Object.assign(localStorage, unsaved)
  return place
}
