import type { Operation } from '../../../runtime/contract.ts'
import type { DataAction } from '../../../runtime/server.ts'

/** What every list of the curriculum says of itself. */
export interface Lista<T> {
  /** Of the title, which has the focus after each change. */
  id: string
  titulo: string
  /** What one entry is called: "idioma". */
  um: string
  /** What belongs here, for an empty list. */
  vazio: string
  itens: T[]
  carregar: Pick<DataAction<never>, 'status' | 'fetched' | 'error' | 'refused' | 'refresh'>
  escrita: { Post: Operation; Put?: Operation; Delete: Operation }
}
