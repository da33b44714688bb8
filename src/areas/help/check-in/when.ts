import { formatDate, formatTime } from '../../../app/text/formats.ts'

/** "05/03/2027, das 08:00 às 18:00" */
export const quandoAcontece = ({ DataInicio, DataFim }: { DataInicio: string; DataFim: string }) =>
  `${formatDate(DataInicio)}, das ${formatTime(DataInicio)} às ${formatTime(DataFim)}`
