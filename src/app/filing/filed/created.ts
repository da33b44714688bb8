import { formatDate } from '../../text/formats.ts'

/** The one date under which a request shows, wherever it does. */
export const createdOn = (DataCriacao: string) => DataCriacao && `Criada em ${formatDate(DataCriacao)}`
