import { setTimeout as wait } from 'node:timers/promises'
import type { Operation } from '../../src/runtime/contract.ts'

/** What an operation has been told to do in place of answering well. */
export interface Trouble {
  mode: 'refuse' | 'fail' | 'wait'
  text: string
  /** How long it waits, in milliseconds. */
  ms: number
  /** How often; without it, until it is taken back. */
  times?: number
}
const troubles = new Map<string, Trouble>()

/** `operation` is a name ("DataActionCarregar") or an address that ends in it. */
export const setTrouble = (operation: string, trouble?: Trouble) =>
  trouble ? troubles.set(operation, trouble) : troubles.delete(operation)
export const clearTroubles = () => troubles.clear()

export async function troubleFor({ name, address }: Operation) {
  const key = [...troubles.keys()].find(key => key === name || address.endsWith(key))
  if (!key) return
  const trouble = troubles.get(key)!
  if (trouble.times && !--trouble.times) troubles.delete(key)
  if (trouble.ms) await wait(trouble.ms)
  return trouble
}
