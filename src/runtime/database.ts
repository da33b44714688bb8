import { type DBSchema, type IDBPDatabase, type IDBPObjectStore, openDB } from 'idb'
import { exact, type Fields, type FieldsValue, type RecordType } from './record.ts'

/**
 * The device's database. Every table's rows lie in one of two stores, keyed by table and key, so that a table is
 * nothing but its declaration: what belongs to a person is cleared with the person, the rest with the app.
 */
interface Stores extends DBSchema {
  person: { key: [string, Key]; value: Stored }
  device: { key: [string, Key]; value: Stored }
}
type Key = string | number
type Stored = { table: string; key: Key; row: unknown }
type Place = 'person' | 'device'
type Store = IDBPObjectStore<Stores, Place[], Place, 'readwrite'>
/** The stores within one transaction: all that is written with it stands, or nothing does. */
export type Transaction = (place: Place) => Store

const PLACES: Place[] = ['person', 'device']
let opened: Promise<IDBPDatabase<Stores>> | undefined
const database = () =>
  (opened ??= openDB<Stores>('mirtal', 1, {
    upgrade: db => {
      for (const place of PLACES) db.createObjectStore(place, { keyPath: ['table', 'key'] })
    },
    blocking: (_, __, event) => {
      ;(event.target as IDBDatabase).close()
      opened = undefined
    },
    terminated: () => {
      opened = undefined
    },
  }).catch(fault => {
    opened = undefined
    throw fault
  }))

/**
 * Runs steps that belong together. Within it, wait for nothing but the database. Steps that only read say so: they need
 * not wait for each other.
 */
export async function transaction<T>(
  steps: (within: Transaction) => Promise<T>,
  mode: 'readonly' | 'readwrite' = 'readwrite',
): Promise<T> {
  const all = (await database()).transaction(PLACES, mode)
  try {
    const result = await steps(place => all.objectStore(place) as unknown as Store)
    await all.done
    return result
  } catch (fault) {
    all.done.catch(() => {})
    try {
      all.abort()
    } catch {}
    throw fault
  }
}

/** Forgets everything that the device keeps for a person. */
export const clearPerson = () => transaction(within => within('person').clear())

interface Options {
  /** `given`: the writer fills the key. Otherwise the key is a number, and 0 asks for the next free one. */
  key?: 'given'
  /** The rows are settings of this device and stay when a person signs out. */
  keep?: boolean
}

export interface Query<Row> {
  /** Columns and the values they must have. */
  where?: Partial<Row>
  filter?: (row: Row) => boolean
  /** Columns to order by; a leading "-" turns the order round. */
  order?: (Extract<keyof Row, string> | `-${Extract<keyof Row, string>}`)[]
  limit?: number
  start?: number
}

/** Declares a table: its columns, the key first. Rows are plain records, and columns added later read as empty. */
/* @__NO_SIDE_EFFECTS__ */
export function table<F extends Fields, O extends Options>(name: string, columns: F, options?: O) {
  type Row = FieldsValue<F>
  type RowKey = O['key'] extends 'given' ? string : number
  const Rec = exact(columns) as RecordType<F>
  const keyColumn = Object.keys(columns)[0] as keyof Row
  const place: Place = options?.keep ? 'device' : 'person'
  const range = () => IDBKeyRange.bound([name], [name, []])
  const run = <T>(within: Transaction | undefined, step: (store: Store) => Promise<T>) =>
    within ? step(within(place)) : transaction(own => step(own(place)))

  const put = (store: Store, row: Row) =>
    store.put({ table: name, key: row[keyColumn] as Key, row: Rec.write(row) })

  async function read(store: Pick<Store, 'getAll'>, { where = {}, filter = () => true }: Query<Row>) {
    const wanted = Object.entries(where)
    const rows = (await store.getAll(range())).map(stored => stored.row as Record<string, unknown>)
    // Reading a row whole is the dear part: only those that match are worth it.
    return rows
      .filter(row => wanted.every(([column, value]) => columns[column].read(row[column]) === value))
      .map(row => Rec.read(row))
      .filter(filter)
  }

  const insertAll = (rows: Partial<Row>[], within?: Transaction) =>
    run(within, async store => {
      const whole = rows.map(row => Rec(row))
      if (options?.key !== 'given') {
        let last = Number((await store.openKeyCursor(range(), 'prev'))?.key[1] ?? 0)
        for (const row of whole) {
          row[keyColumn] ||= (last + 1) as never
          last = Math.max(last, Number(row[keyColumn]))
        }
      }
      await Promise.all(whole.map(row => put(store, row)))
      return whole.map(row => row[keyColumn] as RowKey)
    })

  return {
    name,
    Rec,

    /** Stores a new row and gives its key. */
    insert: async (row: Partial<Row>, within?: Transaction) => (await insertAll([row], within))[0]!,

    /** Stores new rows, in their order, and gives their keys. */
    insertAll,

    /** Writes the whole row over the one with its key. */
    update: (row: Row, within?: Transaction) =>
      run(within, async store => {
        await put(store, Rec(row))
      }),

    delete: (key: Key, within?: Transaction) => run(within, store => store.delete([name, key])),

    deleteAll: (within?: Transaction) => run(within, store => store.delete(range())),

    /** Deletes the rows that match, and gives them. */
    deleteWhere: (query: Pick<Query<Row>, 'where' | 'filter'>, within?: Transaction) =>
      run(within, async store => {
        const rows = await read(store, query)
        await Promise.all(rows.map(row => store.delete([name, row[keyColumn] as Key])))
        return rows
      }),

    async get(key: Key, within?: Transaction): Promise<Row | undefined> {
      const stored = await (within
        ? within(place).get([name, key])
        : (await database()).get(place, [name, key]))
      return stored && Rec.read(stored.row as never)
    },

    /** Rows by the query's order, else by key. */
    async query(query: Query<Row> = {}, within?: Transaction): Promise<Row[]> {
      const store = within ? within(place) : (await database()).transaction(place).store
      const rows = await read(store as Store, query)
      const orders = (query.order ?? []).map(order => {
        const down = order.startsWith('-')
        return { column: down ? order.slice(1) : order, sign: down ? -1 : 1 }
      })
      rows.sort((a: Row, b: Row) => {
        for (const { column, sign } of orders)
          if (a[column] !== b[column]) return (a[column] as Key) < (b[column] as Key) ? -sign : sign
        return 0
      })
      const start = query.start ?? 0
      return rows.slice(start, start + (query.limit ?? rows.length))
    },
  }
}
