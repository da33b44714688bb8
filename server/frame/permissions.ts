import { GetPermissoes } from '../../src/app/catalogue/contract.ts'
import { answer, app, type Caller } from '../runtime/answer.ts'
import { collection } from '../runtime/store.ts'

const rules = new Map<string, (caller: Caller) => boolean>()
/** Says for whom a screen of the catalogue is open. A screen without a rule is open to all for whom it is meant. */
export const permit = (screen: string, rule: (caller: Caller) => boolean) => rules.set(screen, rule)

/** Screens that are switched off for everybody. */
const closed = collection<{ screen: string }>('closed')
export const isClosed = (screen: string) => closed.of(screen).length > 0

export const isPermitted = (screen: string, caller: Caller, otherwise = true) =>
  !isClosed(screen) && (rules.get(screen)?.(caller) ?? otherwise)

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
