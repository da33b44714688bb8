import type { GetPensionistaRestResponseRec } from '../../records/people/pensioner.ts'
import type { GetServidorRestResponseRec } from '../../records/people/servant.ts'
import { client } from '../client.ts'

/** Of a load's two answers the one that fits the person. */
export const dadosDe = ({
  ServidorFetch: DadosServidor,
  PensionistaFetch: DadosPensionista,
}: {
  ServidorFetch: GetServidorRestResponseRec
  PensionistaFetch: GetPensionistaRestResponseRec
}) => (client.IsServidor ? DadosServidor : DadosPensionista)

/** Where the payroll system keeps the registration, the identity document's state has a field of its own. */
export const comEstadoNoDocumento = ({ ServidorFetch }: { ServidorFetch: GetServidorRestResponseRec }) =>
  !client.IsServidor || ServidorFetch.DadosControle.vinculadoBelmarcad
