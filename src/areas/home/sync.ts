import { client } from '../../app/client.ts'
import { VrdaGeraCacheCardHome } from '../../app/offline/caches.ts'
import { renewCopy } from '../../app/offline/renew.ts'
import type { SyncUnits } from '../../app/offline/synchronisation.ts'
import { CarregarIngressos } from '../../app/onboarding/contract.ts'
import { getIngressos } from '../../records/local/onboarding.ts'

export default {
  IngressoServidor: renewCopy(CarregarIngressos, {
    value: ({ ListaRequerimentosVrda }) => ListaRequerimentosVrda,
    read: () => getIngressos(client.UserCPF),
    write: requests => VrdaGeraCacheCardHome(requests),
  }),
} satisfies SyncUnits
