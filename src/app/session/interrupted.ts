import { client } from '../client.ts'

const KEY = 'mirtal.interrompido'
const FORMS = ['JsonRequerimento', 'JsonAfastamentos', 'JsonPreparacao'] as const

/**
 * A session that ends by itself may end in the middle of a form. What was typed then waits in this tab for the same
 * person; whoever else signs in removes it.
 */
export function formInHand() {
  const forms = Object.fromEntries(FORMS.map(name => [name, client[name]]))
  return JSON.stringify({ cpf: client.UserCPF, UrlRedirect: location.pathname + location.search, ...forms })
}
export const setAside = (form: string) => sessionStorage.setItem(KEY, form)

/** What this person left, as client variables. */
export function takeUp(person: string): Partial<typeof client> {
  const { cpf, ...variables } = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  sessionStorage.removeItem(KEY)
  return cpf === person ? variables : {}
}
