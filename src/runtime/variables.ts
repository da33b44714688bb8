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
  keep: readonly (keyof F)[]
  /** What all tabs have in common. Each holds the rest for itself; a new one begins with what was written last. */
  shared: readonly (keyof F)[]
}

const PREFIX = 'mirtal.'
/** Marks a tab that has its own values already. It stays when its person leaves. */
const BEGUN = 'aba'
let session = () => ''
let link = () => ''
let travelling = (): Record<string, unknown> => ({})

/** The session's token, for the header of a call. */
export const sessionToken = () => session()
/** The registration whose data the app shows: what is asked for and what is answered belong to it. */
export const linkInUse = () => link()
let choice: Promise<unknown> | undefined
/** Another link is on its way into use. */
export const choosesLink = (coming: Promise<unknown>) => {
  choice = coming.catch(() => {})
}
/** Waits for a link that was chosen, and tells whether the old one is in use all the same. */
export async function linkStays() {
  const before = link()
  await choice
  return link() === before
}
/** The client variables that hold something, as they go along with reads. The session travels in the header alone. */
export const travellingVariables = () => travelling()

/**
 * Declares the app's client variables: values that outlive the screens and, kept on the device, the page.
 * They are read and written like fields, and templates follow them.
 */
export function clientVariables<F extends Fields>(
  fields: F,
  { session: sessionName, link: linkName, keep, shared }: Options<F>,
) {
  const Rec = exact(fields) as RecordType<F>
  const token = String(sessionName)
  const names = Object.keys(fields).filter(name => name !== token)
  const own = names.filter(name => !shared.includes(name))
  const values = reactive(Rec()) as Record<string, unknown>
  const isEmpty = (name: string) => values[name] === fields[name].empty()

  const storedIn = (name: string) => (own.includes(name) ? sessionStorage : localStorage)
  const stored = (name: string) => storedIn(name).getItem(PREFIX + name) ?? ''
  const asText = (name: string) => (isEmpty(name) ? '' : JSON.stringify(fields[name].write(values[name])))
  function read(name: string) {
    try {
      values[name] = fields[name].read(JSON.parse(stored(name) || 'null'))
    } catch {
      values[name] = fields[name].empty()
    }
  }
  function write(name: string, value: unknown) {
    // Whatever still runs when the person has left keeps nothing of theirs.
    values[name] = values[token] || keep.includes(name) ? value : fields[name].empty()
    const [before, text] = [stored(name), asText(name)]
    keepText(PREFIX + name, text, storedIn(name))
    // For the next tab, and for a phone that ends the app. What another tab has in hand stays. Without a session nobody knows who
    // will come there.
    if (values[token] && (text || localStorage.getItem(PREFIX + name) === before))
      keepText(PREFIX + name, text)
  }

  if (!sessionStorage.getItem(BEGUN)) {
    keepText(BEGUN, 'sim', sessionStorage)
    for (const name of own) keepText(PREFIX + name, localStorage.getItem(PREFIX + name) ?? '', sessionStorage)
  }
  const client = {} as FieldsValue<F>
  for (const name of names) {
    read(name)
    Object.defineProperty(client, name, {
      get: () => values[name],
      set: value => write(name, value),
      enumerable: true,
    })
  }
  Object.defineProperty(client, token, {
    get: () => values[token],
    set(value) {
      values[token] = value
      void writeSecret(PREFIX + token, value)
    },
    enumerable: true,
  })

  // Another tab of this browser may have written.
  addEventListener('storage', ({ key }) => {
    const name = key?.slice(PREFIX.length) ?? ''
    if (key?.startsWith(PREFIX) && shared.includes(name) && name !== token) read(name)
  })
  // A page that the browser puts to sleep hears of nothing. It shows again only if all is still as it left it.
  const show = (visibility: string) => document.documentElement.style.setProperty('visibility', visibility)
  addEventListener('pagehide', ({ persisted }) => persisted && show('hidden'))
  addEventListener('pageshow', async ({ persisted }) => {
    if (!persisted) return
    const isSame =
      (await readSecret(PREFIX + token)) === values[token] &&
      names.every(name => stored(name) === asText(name))
    if (isSame) show('')
    else location.reload()
  })

  session = () => String(values[token])
  link = () => String(values[linkName as string])
  travelling = () =>
    Object.fromEntries(
      names.filter(name => !isEmpty(name)).map(name => [name, fields[name].write(values[name])]),
    )

  return {
    client,
    Rec,
    /** Must have ended before the first screen opens. */
    loadSession: async () => {
      values[token] = await readSecret(PREFIX + token)
    },
    /** Ends the session in this tab, which forgets what it held. */
    leaveTab: () => {
      Object.assign(client, { [token]: '' })
      for (const name of own)
        if (!keep.includes(name)) {
          values[name] = fields[name].empty()
          sessionStorage.removeItem(PREFIX + name)
        }
    },
    /** Forgets all that belongs to the person, for every tab. */
    clearPersonal: () => {
      for (const name of names)
        if (!keep.includes(name)) {
          localStorage.removeItem(PREFIX + name)
          read(name)
        }
    },
  }
}
