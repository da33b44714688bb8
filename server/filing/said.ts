import { typedDate } from '../../src/app/text/validation.ts'
import { getValorItem } from '../../src/records/requests/metadata.ts'
import type { Request } from './store.ts'

/** What a request says under a code. */
export const said = ({ metadata }: Request, code: string) => getValorItem(metadata, code)
/** A date that a request says. There it is "31/01/2027", as people write it, and here "2027-01-31". */
export const dateOf = (request: Request, code: string) => typedDate(said(request, code))
