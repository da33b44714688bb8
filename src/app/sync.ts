import { getIngressos } from '../records/local/home.ts'
import { client } from './client.ts'
import { CarregarIngressos } from './frame-contract.ts'
import { VrdaGeraCacheCardHome } from './offline/caches.ts'
import { renewCopy } from './offline/renew.ts'
import type { SyncUnits } from './offline/synchronisation.ts'

export default {
  IngressoServidor: renewCopy(CarregarIngressos, {
    value: ({ ListaRequerimentosVrda }) => ListaRequerimentosVrda,
    read: () => getIngressos(client.UserCPF),
    write: requests => VrdaGeraCacheCardHome(requests),
  }),
} satisfies SyncUnits
