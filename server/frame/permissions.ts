import { byRank, type Entry, groups, type Kind } from '../../src/app/catalogue/catalogue.ts'
import { GetPermissoes } from '../../src/app/catalogue/contract.ts'
import { admitBy, answer, app, type Caller, turnAway } from '../runtime/answer.ts'
import { declared, exported } from '../runtime/declared.ts'
import { collection } from '../runtime/store.ts'

type Who = Pick<Caller, 'person' | 'link'>
export const kindOf = ({ person, link }: Who): Kind =>
  person.formerServant
    ? 'exServidor'
    : person.external
      ? 'externo'
      : link?.status === 'Pensionista'
        ? 'pensionista'
        : link?.status === 'Aposentado'
          ? 'aposentado'
          : link?.status === 'Estagiário'
            ? 'estagiario'
            : 'servidor'

const catalogues = await declared<Entry[]>('src/areas/**/catalogue.ts')
/** The self-services that the areas declare, in the menu's order. */
export const entries = catalogues
  .flat()
  .sort((a, b) => groups.indexOf(a.group) - groups.indexOf(b.group) || byRank(a, b))

type Rule = (who: Who) => boolean
const rules = new Map<string, Rule>()
type Text = string | ((who: Who) => string)
const refusals = new Map<string, Text>()

/**
 * Says to whom the menu offers a screen, beyond the kinds of user that the catalogue names. Whoever opens it all the same
 * is answered.
 */
export const offer = (screen: string, rule: Rule) => rules.set(screen, rule)

/** Says for whom screens are: the menu hides them from others, whom their operations refuse with this text. */
export function permit(screens: string | string[], rule: Rule, text: Text = '') {
  for (const screen of [screens].flat()) {
    offer(screen, rule)
    refusals.set(screen, text)
  }
}

/** Why a screen of the catalogue, or one with a rule, is not for somebody; nothing where it is. */
function objection(screen: string, who: Who) {
  const kinds = entries.find(entry => entry.screen === screen)?.kinds
  const refusal = refusals.get(screen)
  const isAdmitted = refusal === undefined || rules.get(screen)!(who)
  const text = typeof refusal === 'function' ? refusal(who) : refusal
  if ((!kinds || kinds.includes(kindOf(who))) && isAdmitted) return
  if (text && !isAdmitted) return text
  return who.link
    ? 'Este serviço não está disponível para o seu vínculo.'
    : 'Este serviço é para quem tem vínculo com o serviço público.'
}

/** The entries of the catalogue through which one comes to each other screen: those of the same contract. */
const doors = new Map<string, string[]>()
type Declared = Record<string, { path?: string; address?: string }>
/** The screens and blocks that a contract names. */
export const screensIn = (contract: object) =>
  Object.values(contract as Declared).flatMap(
    ({ path, address }) => path?.split('/').at(-1) ?? address?.split('/').at(-2) ?? [],
  )
for (const contract of await exported<Declared>('src/areas/**/*contract.ts')) {
  const screens = screensIn(contract)
  const entrances = screens.filter(screen => entries.some(entry => entry.screen === screen))
  for (const screen of screens) if (!entrances.includes(screen)) doors.set(screen, entrances)
}

/** The entries of the catalogue by which one comes to a screen: its own, or those of its area. */
export const entriesFor = (screen: string) =>
  entries.filter(entry => [screen, ...(doors.get(screen) ?? [])].includes(entry.screen))

/** Refuses whoever a screen is not for. A step or a detail is for whom one of its area's entries is. */
export function mustBeFor(screen: string, who: Who) {
  const asked = refusals.has(screen) || !doors.get(screen)?.length ? [screen] : doors.get(screen)!
  const objections = asked.map(screen => objection(screen, who))
  if (objections.every(Boolean)) turnAway(objections[0]!)
}
admitBy(mustBeFor)

/** Screens that are switched off for everybody. */
const closed = collection<{ screen: string }>('closed')
export const isClosed = (screen: string) => closed.of(screen).length > 0

export const isPermitted = (screen: string, who: Who, otherwise = true) =>
  !isClosed(screen) && (rules.get(screen)?.(who) ?? otherwise)

answer(GetPermissoes, (_, caller) => ({
  Telas: [...new Set([...rules.keys(), ...closed.all().map(({ screen }) => screen)])].map(NomeTela => ({
    NomeTela,
    Permitido: isPermitted(NomeTela, caller),
  })),
}))

app.post('/local/screen', async context => {
  const { name, open } = await context.req.json()
  if (open) for (const { id } of closed.of(name)) closed.delete(id)
  else if (!isClosed(name)) closed.add(name, { screen: name })
  return context.json({})
})
