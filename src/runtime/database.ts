import { exact, type Fields, type FieldsValue, type RecordType } from './record.ts'

/**
 * The device's database. Every table's rows lie in one of two stores, keyed by table and key, so that a table is
 * nothing but its declaration: what belongs to a person is cleared with the person, the rest with the app.
 */
const NAME = 'mirtal'
const PLACES = ['person', 'device'] as const
type Place = (typeof PLACES)[number]
type Key = string | number
type Stored = { table: string; key: Key; row: unknown }
/** The stores within one transaction: all that is written with it stands, or nothing does. */
export type Transaction = (place: Place) => IDBObjectStore

const ask = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })

let opened: Promise<IDBDatabase> | undefined
const forget = () => {
  opened = undefined
}
async function open() {
  const request = indexedDB.open(NAME, 1)
  request.onupgradeneeded = () => {
    for (const place of PLACES) request.result.createObjectStore(place, { keyPath: ['table', 'key'] })
  }
  const database = await ask(request)
  database.onclose = forget
  // Another tab has a newer version of the app, and waits for this one to let go.
  database.onversionchange = () => {
    database.close()
    forget()
  }
  return database
}
const database = () =>
  (opened ??= open().catch(fault => {
    forget()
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
  const done = new Promise((resolve, reject) => {
    all.oncomplete = resolve
    all.onabort = () => reject(all.error)
  })
  try {
    const result = await steps(place => all.objectStore(place))
    await done
    return result
  } catch (fault) {
    done.catch(() => {})
    try {
      all.abort()
    } catch {}
    throw fault
  }
}

const alsoForgotten: (() => void)[] = []
/** What a page has in hand of a person's rows goes with them. */
export const forgetWithPerson = (forget: () => void) => void alsoForgotten.push(forget)

/** Forgets everything that the device keeps for a person. A database that can't be opened goes as a whole. */
export function clearPerson() {
  for (const forget of alsoForgotten) forget()
  return transaction(within => ask(within('person').clear())).catch(remove)
}
const remove = () =>
  new Promise<void>((resolve, reject) => {
    const request = indexedDB.deleteDatabase(NAME)
    request.onsuccess = () => resolve()
    // It goes as soon as the other tabs let go of it.
    request.onblocked = () => resolve()
    request.onerror = () => reject(request.error)
  })

/** Without its database, or without room in it, the device shows what the server sends, and keeps nothing. */
export const unkept = (fault: Error): undefined => {
  console.error(fault.message)
}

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
  const run = <T>(within: Transaction | undefined, step: (store: IDBObjectStore) => Promise<T>) =>
    within ? step(within(place)) : transaction(own => step(own(place)))

  const reading = async (within?: Transaction) =>
    within ? within(place) : (await database()).transaction(place).objectStore(place)

  const put = (store: IDBObjectStore, row: Row) =>
    ask(store.put({ table: name, key: row[keyColumn] as Key, row: Rec.write(row) } satisfies Stored))

  /** A row that can't be read, and would hold up its screen for good, counts as none. */
  function rowOf({ row }: Stored, wanted: [string, unknown][] = []): Row | undefined {
    const columnOf = (name: string) => columns[name]!.read((row as Record<string, unknown>)[name])
    try {
      // Reading a row whole is the dear part: only those that match are worth it.
      if (wanted.every(([name, value]) => columnOf(name) === value)) return Rec.read(row as never)
    } catch (fault) {
      unkept(fault as Error)
    }
  }

  async function read(store: IDBObjectStore, { where = {}, filter = () => true }: Query<Row>) {
    const wanted = Object.entries(where)
    const rows = await ask<Stored[]>(store.getAll(range()))
    return rows.map(row => rowOf(row, wanted)).filter((row): row is Row => row !== undefined && filter(row))
  }

  const insertAll = (rows: Partial<Row>[], within?: Transaction) =>
    run(within, async store => {
      const whole = rows.map(row => Rec(row))
      if (options?.key !== 'given') {
        const newest = await ask(store.openKeyCursor(range(), 'prev'))
        let last = newest ? (newest.key as [string, number])[1] : 0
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

    delete: (key: Key, within?: Transaction) => run(within, store => ask(store.delete([name, key]))),

    deleteAll: (within?: Transaction) => run(within, store => ask(store.delete(range()))),

    /** Deletes the rows that match, and gives them. */
    deleteWhere: (query: Pick<Query<Row>, 'where' | 'filter'>, within?: Transaction) =>
      run(within, async store => {
        const rows = await read(store, query)
        await Promise.all(rows.map(row => ask(store.delete([name, row[keyColumn] as Key]))))
        return rows
      }),

    async get(key: Key, within?: Transaction): Promise<Row | undefined> {
      const stored = await ask<Stored | undefined>((await reading(within)).get([name, key]))
      return stored && rowOf(stored)
    },

    /** Rows by the query's order, else by key. */
    async query(query: Query<Row> = {}, within?: Transaction): Promise<Row[]> {
      const rows = await read(await reading(within), query)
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
