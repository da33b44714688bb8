import { computed, reactive, shallowRef, watch } from 'vue'
import { online } from '../../device/network.ts'
import type { Inputs, Operation, Outputs } from '../../runtime/contract.ts'
import { unkept } from '../../runtime/database.ts'
import { report } from '../../runtime/faults.ts'
import { NO_NETWORK } from '../../runtime/feedback.ts'
import { useDataAction } from '../../runtime/server.ts'
import { currentLink } from '../links/links.ts'
import { refreshOnline } from './refresh.ts'

interface Options<O extends Operation, T, K> {
  /** What a reply brings to the screen, and what the device keeps of it. */
  value: (outputs: Outputs<O>) => T
  /** The copy for a registration, or nothing. */
  read: (GrMatricula: string, key: K) => Promise<T | undefined>
  /** Stores a reply in its place, under the registration and key for which it was asked. */
  write: (value: T, GrMatricula: string, key: K) => Promise<unknown>
  /** What else the copy depends on, such as the month that the screen shows. */
  key?: () => K
  inputs?: () => Partial<Inputs<O>>
  /** The server is asked also when there is a copy, for what gets old by itself. */
  renew?: boolean
  /** The server is asked only when the person wants it, also without a copy. */
  patient?: boolean
  /** What the screen before has read of the copy: it shows without the way to the database. */
  first?: T
  /** Runs whenever a reply has come that counts. */
  after?: (value: T) => unknown
}

export interface Stored<T> {
  readonly value: T | undefined
  readonly status: 'idle' | 'loading' | 'done' | 'failed'
  /** Whether there is something to show. */
  readonly fetched: boolean
  readonly error: string
  readonly refused: boolean
  readonly closed: boolean
  /** Asks the server for newer data. */
  refresh(): Promise<void>
  /** Begins again with the copy on the device, as when the screen opened. Where the server has failed, it is asked again. */
  retry(): Promise<void>
}

let isNews = false
/** Opens a screen by what tells of its news: a copy on the device is older, and the server is asked all the same. */
export async function openForNews(open: () => Promise<unknown>) {
  isNews = true
  try {
    await open()
  } finally {
    isNews = false
  }
}

/**
 * The data of a screen that the device keeps a copy of. The copy shows at once. The server is asked when there is none, or
 * when the person asks for newer data, and only with a network. All of it starts again for another employment link or
 * key; a reply that comes too late for the screen is still stored where it belongs. Hand the result to `Common.LoadState`.
 * An operation that changes such data deletes the copy before it is sent: its answer may be lost.
 *
 * ```ts
 * const ferias = useStored(CarregarFerias, { value: ({ Response }) => Response, read: GetFerias, write: AlterarFerias })
 * ```
 */
export function useStored<O extends Operation, T, K = undefined>(
  operation: O,
  options: Options<O, T, K>,
): Stored<T> {
  const { inputs, key = () => undefined as K } = options
  const value = shallowRef(options.first)
  const offline = shallowRef(false)
  /** What the screen shows now, and what the newest call was made for. */
  const shown = shallowRef({ key: key(), link: currentLink.value })
  const asked = shallowRef(shown.value)

  const action = useDataAction(operation, {
    start: false,
    inputs,
    again: retry,
    async after(outputs, sent) {
      const own = asked.value
      const fresh = options.value(outputs)
      if (own === shown.value) value.value = fresh
      await options.write(fresh, String(sent.UserGrMatricula ?? ''), own.key).catch(unkept)
      if (own === shown.value) await options.after?.(fresh)
    },
  })

  let { patient } = options
  let isOlder = isNews
  async function load() {
    patient = isOlder = false
    asked.value = shown.value
    offline.value = !online.value
    if (online.value) await action.refresh()
  }
  async function start(asksAgain: boolean) {
    const own = { key: key(), link: currentLink.value }
    // From one key to the next, the screen changes once and does not flicker.
    if (own.link !== shown.value.link) value.value = undefined
    shown.value = own
    offline.value = false
    const before = value.value
    const copy = await options.read(own.link, own.key).catch(unkept)
    // A reply that was quicker is newer.
    if (own !== shown.value || before !== value.value) return
    value.value = copy
    if (!patient && (copy === undefined || options.renew || isOlder)) await load()
    else if (asksAgain) await refreshOnline(load)
  }
  const begin = (asksAgain = false) => start(asksAgain).catch(report)
  function retry(): Promise<unknown> {
    return begin(Boolean(error.value))
  }
  begin()
  watch([currentLink, () => JSON.stringify(key())], () => begin())
  watch(online, now => now && offline.value && begin())

  const error = computed(() => {
    if (offline.value) return value.value === undefined ? NO_NETWORK : ''
    return asked.value === shown.value ? action.error : ''
  })
  return reactive({
    value,
    error,
    refused: computed(() => !offline.value && action.refused),
    closed: computed(() => !offline.value && action.closed),
    status: computed(() => (error.value ? 'failed' : action.status)),
    fetched: computed(() => value.value !== undefined),
    refresh: load,
    retry,
  }) as Stored<T>
}
