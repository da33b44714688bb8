import { AlterarFerias, GetFerias } from '../../app/offline/caches.ts'
import { noteRenewed } from '../../app/offline/renewed.ts'
import type { GetFeriasRestResponseRec } from '../../records/people/vacation.ts'

/** How the device keeps the vacation years of a link. */
export const copiaDasFerias = {
  value: ({ Response }: { Response: GetFeriasRestResponseRec }) => Response,
  read: GetFerias,
  write(ferias: GetFeriasRestResponseRec) {
    noteRenewed('Ferias', ferias.GrMatricula)
    return AlterarFerias(ferias)
  },
}
