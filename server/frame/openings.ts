import { GetAberturas } from '../../src/app/openings/contract.ts'
import { byName, type Person, people } from '../people/people.ts'
import { answer, app, type Caller } from '../runtime/answer.ts'
import { collection, seed } from '../runtime/store.ts'

type Who = Pick<Caller, 'person' | 'link'>
/** What it is about this time, such as a day, a message or a poll; `''` when it has no subject; `false` when it isn't due. */
type Rule = (who: Who) => string | false
const rules = new Map<string, Rule>()
/** Says for whom, and when, something opens by itself at the home. What a person has closed doesn't open again. */
export const opens = (name: string, rule: Rule) => rules.set(name, rule)

const settlements = new Map<string, (person: Person) => unknown>()
/** The same for what opens until it is settled, however often it is closed; `settle` does so for a sample person. */
export function insists(name: string, rule: Rule, settle: (person: Person) => unknown = () => {}) {
  opens(name, rule)
  settlements.set(name, settle)
}

/** Whether it would open if nobody had closed it. */
export const isDue = (name: string, who: Who) => (rules.get(name)?.(who) ?? false) !== false

interface Closed {
  name: string
  about: string
}
const closings = collection<Closed>('abertura-fechada')
export const closedBy = ({ cpf }: Person, name: string) =>
  closings
    .of(cpf)
    .filter(closed => closed.name === name)
    .map(({ about }) => about)
export function closeFor(person: Person, name: string, about = '') {
  if (!closedBy(person, name).includes(about)) closings.add(person.cpf, { name, about })
}
export function reopenFor({ cpf }: Person, name?: string) {
  for (const closed of closings.of(cpf)) if (!name || closed.name === name) closings.delete(closed.id)
}

/** What one thing is about for the person now; `false` when it doesn't open. */
export function openingOf(name: string, who: Who) {
  const about = rules.get(name)?.(who) ?? false
  const isClosed = !settlements.has(name) && closedBy(who.person, name).includes(String(about))
  return !isClosed && about
}
const openingsOf = (who: Who) =>
  [...rules.keys()].flatMap(Nome => {
    const Sobre = openingOf(Nome, who)
    return Sobre === false ? [] : [{ Nome, Sobre }]
  })

/** More than anybody closes before the server can be told. */
const MOST_CLOSED = 100
answer(GetAberturas, ({ Fechadas }, caller) => {
  for (const { Nome, Sobre } of Fechadas.slice(-MOST_CLOSED))
    if (rules.has(Nome)) closeFor(caller.person, Nome, Sobre)
  return { Aberturas: openingsOf(caller) }
})

/** The sample people have used the app for long, and closed all that it had for them. One begins just now. */
const NEWCOMER = 'Rafael'
const closeAll = (person: Person) => {
  for (const link of person.links.length ? person.links : [undefined])
    for (const { Nome, Sobre } of openingsOf({ person, link }))
      settlements.get(Nome)?.(person) ?? closeFor(person, Nome, Sobre)
}
seed('aberturas', () => people.filter(({ name }) => !name.startsWith(NEWCOMER)).forEach(closeAll))

/** `{ name, opening }` has it open for a sample person once more, or all; with `close` nothing is left to open. */
app.post('/local/openings', async context => {
  const { name, opening, close } = await context.req.json()
  const person = byName(name)
  if (!person) return context.json({}, 404)
  if (close) closeAll(person)
  else reopenFor(person, opening)
  return context.json({})
})
