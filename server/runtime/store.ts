import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { DatabaseSync } from 'node:sqlite'
import { OTHERS } from '../../src/runtime/record.ts'

const file = process.env.DATA ?? 'data/mirtal.sqlite'
if (file !== ':memory:') mkdirSync(dirname(file), { recursive: true })
const db = new DatabaseSync(file)
db.exec(`
  pragma journal_mode = wal;
  create table if not exists item (
    collection text not null, id integer not null, owner text not null, value text not null,
    primary key (collection, id)
  ) strict;
  -- With the number in it, what one owner has is found in its order, however many others have something.
  create index if not exists item_of_owner on item (collection, owner, id);
  create table if not exists numbering (collection text primary key, last integer not null) strict;
`)
const one = db.prepare('select id, value from item where collection = ? and owner = ? and id = ?')
const every = db.prepare('select id, owner, value from item where collection = ? order by id')
const owned = db.prepare('select id, value from item where collection = ? and owner = ? order by id')
const ownersOf = db.prepare('select distinct owner from item where collection = ?')
/** The database reads a field much faster than all of them are read here. */
const having = db.prepare('select id, value from item where collection = ? and value ->> ? = ? order by id')
/** What was deleted keeps its number: somebody may still hold it. */
const next = db.prepare(`
  insert into numbering values (?1, 1 + coalesce((select max(id) from item where collection = ?1), ?2))
  on conflict do update set last = max(last + 1, excluded.last) returning last as id
`)
const write = db.prepare('insert or replace into item (collection, id, owner, value) values (?, ?, ?, ?)')
/** Changes what is there: what was deleted meanwhile stays so. */
const change = db.prepare('update item set value = ? where collection = ? and owner = ? and id = ?')
const remove = db.prepare('delete from item where collection = ? and id = ?')

/** What the app sends beyond what its contracts declare is not kept. */
const asText = (value: object) => JSON.stringify(value, (name, part) => (name === OTHERS ? undefined : part))

type Row = { id: number; value: string; owner: string }
export type Kept<T> = T & { id: number }

/** Sample data that lasts: things of one kind, each with a number and an owner (a CPF or a registration). */
export function collection<T extends object>(name: string, firstId = 0) {
  const read = ({ id, value }: Pick<Row, 'id' | 'value'>): Kept<T> => ({ ...JSON.parse(value), id })
  /** Who has ever had one since the server started. Of a large team most have none, and the file needn't be asked for each. */
  let owners: Set<string> | undefined
  function known() {
    owners ??= new Set((ownersOf.all(name) as Pick<Row, 'owner'>[]).map(({ owner }) => owner))
    return owners
  }
  return {
    /** One thing, if it is this owner's. */
    get: (owner: string, id: number) => {
      const row = known().has(owner) && (one.get(name, owner, id) as Row | undefined)
      return row ? read(row) : undefined
    },
    all: () => (every.all(name) as Row[]).map(read),
    /** Everything, each with whose it is. */
    owned: () => (every.all(name) as Row[]).map(row => [row.owner, read(row)] as const),
    /** All whose field, a text, is this. */
    having: (field: keyof T & string, text: string) => (having.all(name, field, text) as Row[]).map(read),
    of: (owner: string) => (known().has(owner) ? (owned.all(name, owner) as Row[]).map(read) : []),
    add(owner: string, value: T): Kept<T> {
      const { id } = next.get(name, firstId) as { id: number }
      write.run(name, id, owner, asText(value))
      known().add(owner)
      return { ...value, id }
    },
    change(owner: string, value: Kept<T>) {
      change.run(asText(value), name, owner, value.id)
      return value
    },
    /** Stores it under the number that it brings. */
    put(owner: string, value: Kept<T>) {
      write.run(name, value.id, owner, asText(value))
      known().add(owner)
      return value
    },
    delete: (id: number) => remove.run(name, id).changes > 0,
  }
}

/** What belongs together stands whole or not at all; nothing is waited for within it. */
export function together<T>(steps: () => T): T {
  db.exec('savepoint together')
  try {
    const result = steps()
    db.exec('release together')
    return result
  } catch (fault) {
    db.exec('rollback to together; release together')
    throw fault
  }
}

/** One lasting value of the server itself. */
export function setting<T>(name: string, start: T) {
  const kept = collection<{ value: unknown }>(`setting.${name}`)
  return {
    get: () => (kept.get('', 1)?.value ?? start) as T,
    set: (value: T) => kept.put('', { id: 1, value }),
  }
}

const seeds: (() => void)[] = []
/** Runs at each start and after a reset, for sample data: what the file has already is not stored again by `once`. */
export const atStart = (plant: () => void) => seeds.push(plant)

const planted = collection('planted')
/** Stores sample data unless the file holds what has this name. */
export function once(name: string, plant: () => void) {
  if (planted.of(name).length) return
  plant()
  planted.add(name, {})
}
/** Sample data of an area, under a name of its own. A file that is older than the area gets it too. */
export const seed = (name: string, plant: () => void) => atStart(() => once(name, plant))

export const plantSeeds = () =>
  together(() => {
    for (const plant of seeds) plant()
  })

export const clear = () => db.exec('delete from item; delete from numbering')
export function reset() {
  clear()
  plantSeeds()
}
