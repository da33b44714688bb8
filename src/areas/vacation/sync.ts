import { renewCopy } from '../../app/offline/renew.ts'
import type { SyncUnits } from '../../app/offline/synchronisation.ts'
import { CarregarFerias } from './contract.ts'
import { copiaDasFerias } from './copy.ts'

export default { Ferias: renewCopy(CarregarFerias, copiaDasFerias) } satisfies SyncUnits
