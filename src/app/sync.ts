import { getIngressos } from '../records/local/home.ts'
import { VrdaGeraCacheCardHome } from './caches.ts'
import { client } from './client.ts'
import { CarregarIngressos } from './frame-contract.ts'
import { renewCopy } from './renew.ts'
import type { SyncUnits } from './synchronisation.ts'

export default {
  IngressoServidor: renewCopy(CarregarIngressos, {
    value: ({ ListaRequerimentosVrda }) => ListaRequerimentosVrda,
    read: () => getIngressos(client.UserCPF),
    write: requests => VrdaGeraCacheCardHome(requests),
  }),
} satisfies SyncUnits
