import { FormatarData } from '../../../app/text/masks.ts'

/** From when until when, as people say it. */
export const periodo = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }) =>
  DataFim ? `${FormatarData(DataInicio)} a ${FormatarData(DataFim)}` : `desde ${FormatarData(DataInicio)}`
