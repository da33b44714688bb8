import type { DataAction } from '../../../../runtime/server.ts'
import type { CarregarPericiado } from '../contract.ts'

/** The load of one examination's details, whichever block asks for them. */
export type DetalhesDaPericia = Pick<
  DataAction<typeof CarregarPericiado>,
  'outputs' | 'status' | 'fetched' | 'error' | 'refresh'
>
