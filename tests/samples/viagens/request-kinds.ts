import { Plane } from '@lucide/vue'
import type { RequestKinds } from '../../../src/app/filing/kinds.ts'
import { rows } from '../../../src/app/filing/rows.ts'

/** Three trips are three cards wherever they show, each with what is its own. */
export const viagens = rows('Viagem', {
  Ida: ['EXDTIDA', 'Ida', 'date'],
  Volta: ['EXDTVOL', 'Volta', 'date'],
  Observacao: ['EXOBS', 'Observação'],
})

export default {
  EXVIAGEM: {
    name: 'Diárias de viagem',
    icon: Plane,
    start: 'Viagens',
    resume: 'Viagens?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'EXPASS', NomeDocumento: 'Passagens' }],
    about: 'EXDEST',
    data: { EXDEST: 'Destino', EXTEL: 'Telefone', viagens },
  },
} satisfies RequestKinds
