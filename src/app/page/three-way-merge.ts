import { formatDate } from '../text/formats.ts'

/** What names a thing: with another one it is another thing, and all of it is as it was typed. */
const NAMES = ['Cep', 'Formatado', 'numero', 'Numero', 'Codigo', 'Sigla']

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)
export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** A municipality lies in its state: whoever has changed one of them means both. */
const partnerOf = (field: string) =>
  field.startsWith('Estado') ? field.replace('Estado', 'Municipio') : field.replace('Municipio', 'Estado')

/** The fields that together tell an entry of a list from the others, wherever it stands. */
export type Key = readonly string[]
/** A list that names none has one of these. */
const KEYS: Key[] = [['Id'], ['Codigo'], ['CodigoRubrica']]
/** What has no number yet is told by all of it. */
function idOf(entry: unknown, own?: Key) {
  const key = isRecord(entry) && (own ? [own] : KEYS).find(key => key.some(field => entry[field]))
  return JSON.stringify(key ? key.map(field => entry[field]) : entry)
}
const byId = (list: unknown[], key?: Key) => new Map(list.map(entry => [idOf(entry, key), entry]))

/**
 * What was added or taken out here and elsewhere is so in both, and each entry that stays changes by itself. Nobody takes out
 * what they haven't seen: what was changed on one side stays.
 */
function mergeLists(read: unknown[], typed: unknown[], stored: unknown[], key?: Key) {
  const [before, here, now] = [byId(read, key), byId(typed, key), byId(stored, key)]
  const isNew = (entry: unknown) => !isSame(before.get(idOf(entry, key)), entry)
  return [
    ...typed
      .filter(entry => now.has(idOf(entry, key)) || isNew(entry))
      .map(entry => {
        const id = idOf(entry, key)
        return now.has(id) ? mergeChanges(before.get(id), entry, now.get(id)) : entry
      }),
    ...stored.filter(entry => !here.has(idOf(entry, key)) && isNew(entry)),
  ]
}

/**
 * What a person has made of what they read, as it goes to a server that others have told more since: what they changed is as
 * they typed it, and all else as the server has it by now. A list may say by which `key` its entries are known.
 */
export function mergeChanges<T>(read: T, typed: T, stored: T, key?: Key): T {
  if (isSame(stored, read)) return typed
  if (isSame(typed, read)) return stored
  if (Array.isArray(typed) && Array.isArray(read) && Array.isArray(stored))
    return mergeLists(read, typed, stored, key) as T
  if (!isRecord(typed) || !isRecord(read) || !isRecord(stored)) return typed
  const name = NAMES.find(name => name in typed)
  if (name && !isSame(typed[name], read[name])) return typed
  return Object.fromEntries(
    Object.keys({ ...typed, ...stored }).map(field => {
      const partner = partnerOf(field)
      const isMeant = partner !== field && !isSame(typed[partner], read[partner])
      return [field, isMeant ? typed[field] : mergeChanges(read[field], typed[field], stored[field])]
    }),
  ) as T
}

/** Shows what the server has by now, under what was typed into a form. Gives whether that is still what the person saw. */
export function mergeInto<T extends object>(form: T, read: T, stored: T) {
  const seen = JSON.stringify(form)
  // A copy: what is typed from now on must not change what was read.
  Object.assign(form, mergeChanges(read, JSON.parse(seen), JSON.parse(JSON.stringify(stored))))
  return JSON.stringify(form) === seen
}

/** Where two versions of the same differ, what the first one has, as people read it. Codes and numbers of things say nothing. */
export function differing(one: unknown, other: unknown, field = ''): string[] {
  if (isSame(one, other)) return []
  if (Array.isArray(one) && Array.isArray(other)) {
    const others = byId(other)
    return one.flatMap(entry => differing(entry, others.get(idOf(entry)), field))
  }
  if (isRecord(one))
    return Object.entries(one).flatMap(([field, value]) =>
      differing(value, isRecord(other) ? other[field] : undefined, field),
    )
  if (/^Id|Codigo/.test(field) || typeof one === 'boolean') return ['']
  const words = typeof one === 'number' ? String(one).replace('.', ',') : String(one ?? '')
  // "N" or "INT" is a code, too.
  if (/^[A-Z]+$/.test(words)) return ['']
  return [/^\d{4}-\d\d-\d\d/.test(words) ? formatDate(words) : words]
}

/**
 * Whether somebody else has changed what the person has changed, too: then one of the two would be undone unseen. Gives what
 * is stored there by now, in words.
 */
export function conflictsOf<T>(read: T, typed: T, stored: T) {
  const [mine, theirs] = [mergeChanges(read, typed, stored), mergeChanges(read, stored, typed)]
  return differing(theirs, mine)
}
