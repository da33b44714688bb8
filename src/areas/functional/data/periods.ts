import { formatPeriod } from '../../../app/text/formats.ts'

/** From when until when, as people say it. */
export const periodo = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }) =>
  formatPeriod(DataInicio, DataFim)
