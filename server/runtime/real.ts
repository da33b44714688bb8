import { type Operation, successOf } from '../../src/runtime/contract.ts'
import { isExtra } from '../own-operations.ts'

let isReal = false
/**
 * Has this server answer as the real one does, which lies elsewhere: it has no operation that a contract marks as `added`,
 * and says nothing where the app knows what that means: that something has worked, or whatever has a start of its own.
 */
export const answerAsReal = (on: boolean) => {
  isReal = on
}

/** By the name of a call: the real server does again whatever is sent again. */
export const knowsDeeds = () => !isReal

export const isMissing = (operation: Operation) => isReal && isExtra(operation)

/** What the app completes from other replies: these names are in none of the real server's. */
const COMPLETED = [
  'requerimento',
  'aguardaCiencia',
  'Requerimento',
  'RequerimentoDetalhe',
  'Proximo',
  'SituacaoTermo',
]
const without = (names: string[], json: unknown): unknown =>
  JSON.parse(JSON.stringify(json), (name, value) => (names.includes(name) ? undefined : value))

export function leaveOut({ complete, outputs: { fields } }: Operation, json: Record<string, unknown>) {
  const flag = successOf(Object.keys(fields))
  const hasStart = (name: string) => fields[name].empty() && typeof fields[name].empty() !== 'object'
  const isSaid = ([name, value]: [string, unknown]) => (name === flag ? value !== true : !hasStart(name))
  if (!isReal) return json
  const told = Object.fromEntries(Object.entries(json).filter(isSaid))
  return complete ? without(COMPLETED, told) : told
}
