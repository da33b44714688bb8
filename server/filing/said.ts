import { getValorItem } from '../../src/records/requests/metadata.ts'
import type { Request } from './store.ts'

/** What a request says under a code. */
export const said = ({ metadata }: Request, code: string) => getValorItem(metadata, code)
