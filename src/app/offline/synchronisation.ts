import { promiseTimeout } from '@vueuse/core'
import { online } from '../../device/network.ts'
import { isCalling } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { isFresh, noteRenewed } from './renewed.ts'
import { tellSync } from './sync-events.ts'

/**
 * What the device keeps of the server's data is renewed when the app starts, a home opens, another link comes into use, the
 * network comes back and the person returns to the app. An area names its units in its `sync.ts`, and exports them as
 * default; each reads anew what it has stored, and sends nothing that the person has not sent.
 */
export type SyncUnits = Record<string, () => Promise<unknown>>
const files = import.meta.glob<SyncUnits>('../../areas/**/sync.ts', { eager: true, import: 'default' })
const units = Object.assign({}, ...Object.values(files)) as SyncUnits

const RETRY_AFTER = 60_000
const NO_NETWORK =
  'Não é possivel a sincronização de dados pois o dispositivo não está conectado a nenhuma rede móvel ou Wi Fi.'

let runs = Promise.resolve()
/** The run that still waits for its turn: whoever asks meanwhile gets what it brings. */
let waiting: Promise<void> | undefined
let again: ReturnType<typeof setTimeout>

/** Renews each unit that is due, one run after the other: each may be for another link. What fails is tried again later. */
export function OfflineDataSync() {
  waiting ??= runs = runs.then(renewDue)
  return waiting
}
async function renewDue() {
  // What the person waits for comes first, and may be what is due.
  while (isCalling()) await promiseTimeout(300)
  waiting = undefined
  if (!online.value || !client.TokenJWT) return
  clearTimeout(again)
  for (const [unit, renew] of Object.entries(units)) {
    const { UserGrMatricula } = client
    if (isFresh(unit, UserGrMatricula)) continue
    tellSync('OnSyncStart', unit)
    try {
      await renew()
      noteRenewed(unit, UserGrMatricula)
      tellSync('OnSyncComplete', unit)
    } catch (fault) {
      tellSync('OnSyncError', unit, online.value ? (fault as Error).message : NO_NETWORK)
      clearTimeout(again)
      again = setTimeout(OfflineDataSync, RETRY_AFTER)
    }
  }
}

/** Renews one unit because the person asks for it, who hears why that fails. */
export async function renewNow(unit: string) {
  const { UserGrMatricula } = client
  await units[unit]!()
  noteRenewed(unit, UserGrMatricula)
}
