import { type Operation, successOf } from '../../src/runtime/contract.ts'
import { isExtra, isOwn } from '../real-operations.ts'

const { REAL } = process.env
let isReal = false
/**
 * Has this server answer as the real one does, which lies elsewhere: it has no operation that a contract marks as `added`, and
 * no output marked as `own`. It says nothing where the app knows what that means: that something has worked, or whatever has a
 * start of its own. It begins so where it was started with `REAL=1`.
 */
export const answerAsReal = (on = Boolean(REAL)) => {
  isReal = on
}
answerAsReal()

export const isMissing = (operation: Operation) => isReal && isExtra(operation)

/**
 * The registration in use, as the app says: loads have it among their variables, actions among their inputs. The real server
 * knows only the inputs that it has itself.
 */
export function linkNamed(
  operation: Operation,
  { variables, inputs }: { variables?: Record<string, string>; inputs?: Record<string, string> },
) {
  const its = Object.keys(operation.inputs.fields).find(name => /^grmatricula$/i.test(name))
  const input = its ?? (isReal && !isOwn(operation) ? '' : 'GrMatricula')
  return variables?.UserGrMatricula ?? inputs?.[input]
}

/** What the app completes from other replies, deep within a request: these names are in none of the real server's. */
const COMPLETED = ['requerimento', 'aguardaCiencia']
/** Nor does a row that names a service say more of it. */
const bare = (value: any) => (value?.Autoatendimento ? { Autoatendimento: value.Autoatendimento } : value)
const without = (names: string[], json: unknown): unknown =>
  JSON.parse(JSON.stringify(json), (name, value) => (names.includes(name) ? undefined : bare(value)))

export function leaveOut(operation: Operation, json: Record<string, unknown>) {
  if (!isReal) return json
  const { fields } = operation.outputs
  const flag = successOf(Object.keys(fields))
  const hasStart = (name: string) => fields[name].empty() && typeof fields[name].empty() !== 'object'
  // Whoever adds an operation to the real server adds all of it.
  const isUnknown = (name: string) => fields[name].own && !isOwn(operation)
  const isSaid = ([name, value]: [string, unknown]) =>
    name === flag ? value !== true : !hasStart(name) && !isUnknown(name)
  const told = Object.fromEntries(Object.entries(json).filter(isSaid))
  return operation.complete ? without(COMPLETED, told) : told
}
