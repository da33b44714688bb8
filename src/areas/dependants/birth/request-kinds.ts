import { Baby } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

/** The children of this birth. */
export const criancas = rows('Criança', {
  Registro: ['QXTPOCO', 'Registro'],
  Data: ['QXDTOCO', 'Data', 'date'],
  Documento: ['QXDOCOCO', 'Certidão', 'document'],
})

export default {
  QXAUXNATPAI: {
    name: 'Auxílio-natalidade para o pai',
    icon: Baby,
    text: 'Para o servidor, por filho nascido ou natimorto',
    start: 'AuxilioNatalidadePaiP0',
    resume: 'AuxilioNatalidadePaiP1?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'CENAS', NomeDocumento: 'Certidão da criança' }],
    about: 'QXNOMMAE',
    data: { QXNOMMAE: 'Mãe', QXCPFMAE: 'CPF da mãe', criancas },
  },
} satisfies RequestKinds
