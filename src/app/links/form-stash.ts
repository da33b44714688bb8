import { client } from '../client.ts'

const keyOf = (GrMatricula: string) => `mirtal.em-maos.${GrMatricula}`
/** The records under construction. */
const forms = Object.keys(client).filter(name => name.includes('Json')) as 'JsonRequerimento'[]

/** What somebody fills in belongs to the link under which they began: there it waits, in this tab, while another is in use. */
export function stashForms() {
  const inHand = forms.filter(name => client[name]).map(name => [name, client[name]])
  if (!inHand.length) return
  sessionStorage.setItem(keyOf(client.UserGrMatricula), JSON.stringify(Object.fromEntries(inHand)))
  for (const name of forms) client[name] = ''
}
export function restoreForms() {
  const key = keyOf(client.UserGrMatricula)
  Object.assign(client, JSON.parse(sessionStorage.getItem(key) ?? '{}'))
  sessionStorage.removeItem(key)
}
