import { reactive } from 'vue'
import { readSecret, writeSecret } from '../device/secure-storage.ts'
import { keep as keepText } from '../device/storage.ts'
import { exact, type Fields, type FieldsValue, type RecordType } from './record.ts'

interface Options<F> {
  /** The session's token: kept in the device's safe place, and sent in the header of every call. */
  session: keyof F
  /** The registration of the employment link in use, which every call names. */
  link: keyof F
  /** What belongs to the device and not to a person. */
  keep: (keyof F)[]
  /** What each tab holds for itself; a new one begins with what was written last. */
  tab: readonly (keyof F)[]
}

const PREFIX = 'mirtal.'
let session = () => ''
let link = () => ''
let travelling = (): Record<string, unknown> => ({})

/** The session's token, for the header of a call. */
export const sessionToken = () => session()
/** The registration whose data the app shows: what is asked for and what is answered belong to it. */
export const linkInUse = () => link()
/** The client variables that hold something, as they go along with reads. The session travels in the header alone. */
export const travellingVariables = () => travelling()

/**
 * Declares the app's client variables: values that outlive the screens and, kept on the device, the page.
 * They are read and written like fields, and templates follow them.
 */
export function clientVariables<F extends Fields>(
  fields: F,
  { session: sessionName, link: linkName, keep, tab }: Options<F>,
) {
  const Rec = exact(fields) as RecordType<F>
  const names = Object.keys(fields)
  const values = reactive(Rec()) as Record<string, unknown>
  const isEmpty = (name: string) => values[name] === fields[name].empty()

  function read(name: string) {
    const own = tab.includes(name) ? sessionStorage.getItem(PREFIX + name) : null
    const stored = own ?? localStorage.getItem(PREFIX + name)
    if (tab.includes(name) && stored) sessionStorage.setItem(PREFIX + name, stored)
    try {
      values[name] = fields[name].read(stored && JSON.parse(stored))
    } catch {
      values[name] = fields[name].empty()
    }
  }
  function write(name: string, value: unknown) {
    values[name] = value
    if (tab.includes(name)) sessionStorage.setItem(PREFIX + name, JSON.stringify(fields[name].write(value)))
    if (name === sessionName) void writeSecret(PREFIX + name, String(value))
    else if (isEmpty(name)) localStorage.removeItem(PREFIX + name)
    else keepText(PREFIX + name, JSON.stringify(fields[name].write(value)))
  }

  const client = {} as FieldsValue<F>
  for (const name of names) {
    if (name !== sessionName) read(name)
    Object.defineProperty(client, name, {
      get: () => values[name],
      set: value => write(name, value),
      enumerable: true,
    })
  }
  // Another tab of this browser may have written.
  addEventListener('storage', event => {
    const name = event.key?.slice(PREFIX.length) ?? ''
    if (event.key?.startsWith(PREFIX) && name in fields) read(name)
  })
  // A page that the browser had put to sleep didn't hear of it.
  addEventListener('pageshow', async event => {
    if (!event.persisted) return
    // What it shows is that of whoever was here then.
    if ((await readSecret(PREFIX + String(sessionName))) !== values[sessionName as string]) location.reload()
    else for (const name of names) if (name !== sessionName) read(name)
  })

  session = () => String(values[sessionName as string])
  link = () => String(values[linkName as string])
  travelling = () =>
    Object.fromEntries(
      names
        .filter(name => name !== sessionName && !isEmpty(name))
        .map(name => [name, fields[name].write(values[name])]),
    )

  return {
    client,
    Rec,
    /** Must have ended before the first screen opens. */
    loadSession: async () => {
      values[sessionName as string] = await readSecret(PREFIX + String(sessionName))
    },
    /** Forgets the session and all that belongs to the person. */
    clearPersonal: () => {
      for (const name of names) if (!keep.includes(name)) write(name, fields[name].empty())
    },
  }
}
