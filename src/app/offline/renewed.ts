import { client } from '../client.ts'

/** Good enough for somebody who only looked at another app. */
const FRESH_FOR = 15 * 60_000

/** When the copies on this device were last renewed, since the app opened. */
const renewed = new Map<string, number>()
const keyOf = (unit: string, GrMatricula: string) => `${client.UserCPF} ${GrMatricula} ${unit}`

/** Whoever has just loaded what a unit renews says so, and it isn't asked twice. */
export const noteRenewed = (unit: string, GrMatricula: string) =>
  renewed.set(keyOf(unit, GrMatricula), Date.now())
export const isFresh = (unit: string, GrMatricula: string) =>
  Date.now() - (renewed.get(keyOf(unit, GrMatricula)) ?? 0) < FRESH_FOR
