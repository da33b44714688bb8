import { formatPeriod } from '../../../app/text/formats.ts'
import { typedDate } from '../../../app/text/validation.ts'
import type { FeriaItemRec } from '../vacation/contract.ts'

/** The days of an instalment, whose dates come as people type them. */
export const periodoDaParcela = ({ DataInicio, DataFim }: FeriaItemRec['Parcelas'][number]) =>
  formatPeriod(typedDate(DataInicio), typedDate(DataFim))
