import { client } from '../client.ts'
import { unsavedTexts } from '../filing/unsaved-texts.ts'

const KEY = 'mirtal.interrompido'
const FORMS = ['JsonRequerimento', 'JsonAfastamentos', 'JsonPreparacao'] as const

/**
 * A session that ends by itself may end in the middle of a form. What was typed then waits in this tab for the same
 * person; whoever else signs in removes it.
 */
export function formInHand() {
  const forms = Object.fromEntries(FORMS.map(name => [name, client[name]]))
  const variables = { UrlRedirect: location.pathname + location.search, ...forms }
  return JSON.stringify({ cpf: client.UserCPF, variables, unsaved: unsavedTexts() })
}
export const setAside = (form: string) => sessionStorage.setItem(KEY, form)

/** What this person left: client variables, and texts for the device's storage. */
export function takeUp(person: string): { variables?: Partial<typeof client>; unsaved?: object } {
  const { cpf, ...left } = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  sessionStorage.removeItem(KEY)
  return cpf === person ? left : {}
}
