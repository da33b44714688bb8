import { formatPeriod } from '../../app/text/formats.ts'

/** An absence without an end is one of a day. */
export const periodo = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }) =>
  formatPeriod(DataInicio, DataFim || DataInicio)
