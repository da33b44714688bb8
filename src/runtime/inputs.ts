import { type ScreenInputs, subjectOf } from './contract.ts'
import type { RecordType, Type } from './record.ts'
import { storedInputs } from './stored-inputs.ts'

/** The address carries only the key to what was put aside. */
export const KEY = 'entrada'
/** Under this name it tells what the screen works on, where the screen's inputs don't. */
export const SUBJECT = 'de'

/**
 * The inputs with which the present screen was opened, or what `updateAddress` has made of them since. Anybody can write an
 * address: hidden ones come from the app alone.
 */
export function useInputs<S extends { inputs: RecordType<any> }>({ inputs: { fields } }: S) {
  const query = Object.fromEntries(new URLSearchParams(location.search))
  const open = Object.entries(query).filter(([name]) => !fields[name]?.hidden)
  const given: Record<string, unknown> = { ...Object.fromEntries(open), ...storedInputs(query[KEY] ?? '') }
  const naming = subjectOf(Object.keys(fields))
  if (naming && Number(query[SUBJECT]) > 0) given[naming] = query[SUBJECT]
  return Object.fromEntries(
    Object.entries(fields as Record<string, Type<unknown>>).map(([name, type]) => [
      name,
      inputOf(type, given[name]),
    ]),
  ) as ScreenInputs<S>
}
/** What was cut off or changed by hand on its way here counts as not given. */
function inputOf(type: Type<unknown>, given: unknown) {
  try {
    const isJson = typeof given === 'string' && type.form() !== 'text' && /^[[{]/.test(given)
    return type.read(isJson ? JSON.parse(given) : given)
  } catch {
    return type.empty()
  }
}
