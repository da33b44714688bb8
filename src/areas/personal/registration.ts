import { client } from '../../app/client.ts'
import type { Outputs } from '../../runtime/contract.ts'
import type { CarregarDocumentacao } from './contract.ts'

/** Of a load's two answers the one that fits the person. */
export const dadosDe = ({
  ServidorFetch,
  PensionistaFetch,
}: Pick<Outputs<typeof CarregarDocumentacao>, 'ServidorFetch' | 'PensionistaFetch'>) =>
  client.IsServidor ? ServidorFetch : PensionistaFetch
