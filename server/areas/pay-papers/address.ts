import { formatDate, formatTime } from '../../../src/app/text/formats.ts'
import type { Proof } from '../../papers/issued.ts'

/** Where a document of the personnel system is checked, with the moment of its issue filled in. */
export const checkAddress = (site: string, { issued }: Proof) =>
  `${site}/mirtal/AutenticaDocumentoDravon?${new URLSearchParams({
    DataVersao: formatDate(issued),
    HoraVersao: formatTime(issued),
  })}`
