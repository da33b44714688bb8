import { client } from '../../../app/client.ts'
import { PericiaAgendamentoPasso1 } from '../examinations/contract.ts'
import { AtestadoIncluirPasso1 } from '../filing/contract.ts'
import { useSecretIds } from '../ids.ts'

/** What the person can do with a certificate, wherever it shows. */
export function useCertificateActions() {
  const { openFor } = useSecretIds()
  return {
    AlterarOnClick: (id: number) => openFor(id, AtestadoIncluirPasso1, 'idAtestado'),
    /** A booking always starts afresh. */
    AgendarOnClick: (id: number) => {
      client.JsonPericia = ''
      return openFor(id, PericiaAgendamentoPasso1, 'IdAtestadoWeb')
    },
  }
}
