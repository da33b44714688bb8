import { UserCheck } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

export const periodos = rows('Período', {
  DataInicio: ['QXDTINISUB', 'Primeiro dia', 'date'],
  DataFim: ['QXDTFIMSUB', 'Último dia', 'date'],
  Motivo: ['QXMOTSUB', 'Motivo'],
  OutroMotivo: ['QXOUTMOTSUB', 'Qual motivo'],
})

export default {
  QXPAGSUB: {
    name: 'Pagamento de substituição',
    icon: UserCheck,
    text: 'Receba pelos dias em que substituiu um titular',
    start: 'PagamentoSubstituicao',
    resume: 'PagamentoSubstituicaoPasso1?CodigoRequerimentoInput=',
    // Who stood in during a vacation has no more than the first.
    documents: [
      { TipoDocumento: 'PODESUE', NomeDocumento: 'Portaria de designação como substituto' },
      { TipoDocumento: 'PTNOM', NomeDocumento: 'Portaria de nomeação do titular', opcional: true },
      { TipoDocumento: 'POEXONE', NomeDocumento: 'Portaria de exoneração do titular', opcional: true },
      { TipoDocumento: 'PONOEXC', NomeDocumento: 'Portaria de nomeação do novo titular', opcional: true },
    ],
    about: 'QXDENCARSUB',
    data: {
      QXCARCOMSUB: 'Cargo em comissão',
      QXDENCARSUB: 'Denominação',
      QXOPREMSUB: 'Remuneração',
      QXCARVAGSUB: 'Cargo vago',
      QXNOMTITSUB: 'Titular',
      QXCPFTITSUB: 'CPF do titular',
      QXMATTITSUB: 'Matrícula do titular',
      periodos,
    },
  },
} satisfies RequestKinds
