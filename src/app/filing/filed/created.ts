import { formatDate } from '../../text/formats.ts'

/** The one date under which a request shows, wherever it does. */
export const criadaEm = (DataCriacao: string) => DataCriacao && `Criada em ${formatDate(DataCriacao)}`
