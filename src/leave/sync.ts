import { AlterarFerias, GetFerias } from '../app/caches.ts'
import { renewCopy } from '../app/renew.ts'
import type { SyncUnits } from '../app/synchronisation.ts'
import { CarregarFerias } from './contract.ts'

export default {
  Ferias: renewCopy(CarregarFerias, {
    value: ({ Response }) => Response,
    read: GetFerias,
    write: AlterarFerias,
  }),
} satisfies SyncUnits
