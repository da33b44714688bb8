import { computed, ref, shallowRef, watch } from 'vue'
import { online } from '../../../device/network.ts'
import { keep } from '../../../device/storage.ts'
import { PostGravaRequerimentoRequestRec } from '../../../records/requests/request.ts'
import { byApp, moduleAction, REFUSED, reply } from '../../../runtime/contract.ts'
import { Fault, GONE } from '../../../runtime/faults.ts'
import { fromJson, LongInteger, Passed, Text } from '../../../runtime/record.ts'
import { callServer } from '../../../runtime/server.ts'
import { client } from '../../client.ts'
import { GravarRequerimento } from '../contract.ts'
import { type Given, keepSavedHere } from './saved-here.ts'
import { isUnsavedKey, unsavedKey, unsavedTexts } from './unsaved-texts.ts'

/**
 * What was typed into a request and the server doesn't have yet. It waits on this device, through reloads, closed apps
 * and missing networks, until the server has taken it.
 */
export interface Unsaved {
  /** The request's code; a new one has a number of its own below 0, which the address of its step names. */
  key: number
  cpf: string
  /** The registration under which it was typed. */
  link: string
  kind: string
  /** Where the person goes on. */
  address: string
  /** The wizard's record, and in it the request as the server takes it. */
  record: string
  request: string
  /** What of a request the step hasn't changed. */
  mantidos?: string[]
  /** By itself the app saves only drafts: what came back or was prepared waits for the person. */
  isDraft: boolean
  /** What a new one says, and how it was last given to the server: no answer may have come. */
  says: string
  given?: Given
  /** What saves it, if it isn't a request like most: the name and version of an action that takes `request` under its `id`. */
  action?: { name: string; version: string }
  /** The person has gone from the step; until then it belongs to the tab that shows it. */
  left: boolean
}

const changes = ref(0)
addEventListener('storage', ({ key }) => {
  if (isUnsavedKey(key)) changes.value++
})

/** All that waits for the person who is signed in. */
export const unsaved = computed(() => {
  void changes.value
  return Object.values(unsavedTexts())
    .map(text => JSON.parse(text) as Unsaved)
    .filter(({ cpf }) => cpf === client.UserCPF)
})
/** Whatever link is in use by now: it may have changed while the request was on its way. */
const waiting = (key: number) => unsaved.value.find(item => item.key === key)
/** A new request belongs to the link under which it was typed, and is there under no other. */
export function findUnsaved(key: number) {
  const item = waiting(key)
  return item && (key > 0 || item.link === client.UserGrMatricula) ? item : undefined
}

export function keepUnsaved(item: Unsaved) {
  keep(unsavedKey(item.key), JSON.stringify(item))
  changes.value++
}
export function dropUnsaved(key: number) {
  localStorage.removeItem(unsavedKey(key))
  changes.value++
}

const Save = byApp(GravarRequerimento)
const saveBy = ({ name, version }: { name: string; version: string }) =>
  moduleAction(name, { TokenJWT: Text, Request: Passed }, { ...reply, Id: LongInteger }, version)

/** The codes of requests that addresses still name by their former number: new ones, and drafts that began anew. */
const codes = new Map<number, number>()
/** Another tab may show the same one: it would send it once more, or lack what was saved here. */
const tabs = new BroadcastChannel('requests')
/** The request that another tab, or the way out of a step, has saved last. */
export const savedElsewhere = shallowRef({ code: 0 })
tabs.onmessage = ({ data: [key, code] }: MessageEvent<[number, number]>) => {
  codes.set(key, code)
  savedElsewhere.value = { code }
}
export function renumber(key: number, code: number) {
  codes.set(key, code)
  tabs.postMessage([key, code])
}
/** The request's code, if the server knows it; else 0. */
export const codeOf = (key: number): number => codes.get(key) ?? Math.max(key, 0)

const underWay = new Map<number, Promise<boolean>>()
/** What is on its way to the server isn't given to it once more: a new request would be there twice. */
export function isOnItsWay<T>(key: number, giving: Promise<T>) {
  const its = giving.then(
    () => true,
    () => !waiting(key),
  )
  underWay.set(key, its)
  its.finally(() => underWay.get(key) === its && underWay.delete(key))
  return giving
}
/** Gives the code that the server has given it. */
async function hand(item: Unsaved) {
  const { key, kind, link, says, given, action, request, mantidos } = item
  if (!codeOf(key)) {
    const { findArrived } = await import('./before-sending.ts')
    const found = given && (await findArrived(given))
    if (found) codes.set(key, found)
    // Under the link that has come into use meanwhile, it would be that one's.
    else if (link !== client.UserGrMatricula) throw new Fault('', GONE)
    else keepUnsaved({ ...(waiting(key) ?? item), given: { kind, link, says, at: Date.now() } })
  }
  if (action) {
    const Request = { ...JSON.parse(request), id: codeOf(key) }
    return (await callServer(saveBy(action), { Request })).Id
  }
  const Request = fromJson(PostGravaRequerimentoRequestRec, request)
  Request.requerimentoGravarRestDTO.CodigoRequerimento = codeOf(key)
  const { CodigoRequerimento } = await callServer(Save, { Request, CodigosMantidos: mantidos })
  keepSavedHere(CodigoRequerimento, Request)
  return CodigoRequerimento
}
/** Whether it has been sent from here or elsewhere, as far as the server says so. */
export const hasBeenSent = async (code: number) =>
  code > 0 && (await import('./before-sending.ts')).hasBeenSent(code).catch(() => false)
async function save(item: Unsaved) {
  const { key, link, record, left } = item
  // A new request belongs to the link under which it was typed.
  if (key < 0 && link !== client.UserGrMatricula) return false
  try {
    const code = await hand(item)
    renumber(key, code)
    // Whoever has come back meanwhile to a new one that they had left goes on with its draft.
    if (key < 0 && left) savedElsewhere.value = { code }
    // What was typed since waits for its turn.
    if (waiting(key)?.record === record) dropUnsaved(key)
    return true
  } catch (fault) {
    // Another device has sent it meanwhile. When it comes back for correction, this would go over what was sent.
    if ((fault as Error).name === REFUSED && (await hasBeenSent(codeOf(key)))) dropUnsaved(key)
    return false
  }
}

/**
 * Saves these drafts; gives whether any of them has reached the server. One goes after the other: of two that say the same,
 * the second would pass for the first sent again.
 */
export async function saveDrafts(which: (item: Unsaved) => boolean = ({ left }) => left) {
  let isSaved = false
  for (const { key } of unsaved.value.filter(item => item.isDraft && which(item))) {
    let item = findUnsaved(key)
    while (item && which(item)) {
      const saving = underWay.get(key) ?? save(item).finally(() => underWay.delete(key))
      underWay.set(key, saving)
      if (!(await saving)) break
      isSaved = true
      // What was typed since it left isn't there yet.
      item = findUnsaved(key)
    }
  }
  return isSaved
}
watch(online, now => now && saveDrafts())
