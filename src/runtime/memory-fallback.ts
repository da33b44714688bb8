import { forgetWithPerson, type Query, type Transaction, unkept } from './database.ts'
import { showMessage } from './feedback.ts'

interface Kept<Row> {
  Rec: (row?: Partial<Row>) => Row
  insert: (row: Partial<Row>, within?: Transaction) => Promise<number>
  update: (row: Row, within?: Transaction) => Promise<void>
  get: (key: number, within?: Transaction) => Promise<Row | undefined>
  query: (query?: Query<Row>, within?: Transaction) => Promise<Row[]>
  deleteWhere: (query: Pick<Query<Row>, 'where' | 'filter'>, within?: Transaction) => Promise<Row[]>
}

let told = false
function tellOnce() {
  if (!told)
    showMessage(
      'Este dispositivo está sem espaço. Envie o que você preencher antes de fechar o Mirtal.',
      'Warning',
    )
  told = true
}

/**
 * The same table for what people must be able to finish on any device: rows for which it has no room, or no database, stay
 * in the page's hand, and are gone with it.
 */
export function withMemoryFallback<Row extends { Id: number }>(table: Kept<Row>) {
  const held = new Map<number, Row>()
  forgetWithPerson(() => held.clear())

  /** A database that has answered before and fails once is tried again: it has what was typed. */
  let answers = false
  async function ask<T>(asked: Promise<T>, otherwise: () => T) {
    try {
      const answer = await asked
      answers = true
      return answer
    } catch (fault) {
      if (answers && (fault as Error).name !== 'QuotaExceededError') throw fault
      unkept(fault as Error)
      return otherwise()
    }
  }
  function hold(row: Row) {
    tellOnce()
    held.set(row.Id, row)
    return row.Id
  }
  const heldBy = ({ where = {}, filter = () => true }: Query<Row>) =>
    [...held.values()].filter(
      row => filter(row) && Object.entries(where).every(([name, value]) => row[name as keyof Row] === value),
    )

  return {
    insert: (row: Partial<Row>) =>
      ask(table.insert(row), () => hold({ ...table.Rec(row), Id: Date.now() + held.size })),
    update: (row: Row) =>
      held.has(row.Id)
        ? Promise.resolve(void hold(table.Rec(row)))
        : ask(table.update(row), () => void hold(table.Rec(row))),
    get: async (key: number) => held.get(key) ?? ask(table.get(key), () => undefined),
    async query(query: Query<Row> = {}) {
      const rows = await ask(table.query(query), () => [])
      return [...heldBy(query).reverse(), ...rows.filter(({ Id }) => !held.has(Id))].slice(0, query.limit)
    },
    async deleteWhere(query: Pick<Query<Row>, 'where' | 'filter'>, within?: Transaction) {
      const rows = heldBy(query)
      for (const { Id } of rows) held.delete(Id)
      return [...rows, ...(await ask(table.deleteWhere(query, within), () => []))]
    },
  }
}
