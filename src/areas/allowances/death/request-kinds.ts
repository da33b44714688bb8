import { Flower } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

export default {
  QXCOMFAL: {
    name: 'Comunicação de falecimento',
    icon: Flower,
    text: 'Informe o falecimento de um servidor',
    start: 'ComunicacaoFalecimento',
    resume: 'ComunicacaoFalecimentoPasso2?codigoRequerimentoInput=',
    correct: 'ComunicacaoFalecimentoPasso2?isCorrecao=true&codigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'CEOBI', NomeDocumento: 'Certidão de Óbito' }],
    about: 'QXNOMFAL',
    data: {
      QXCPFFAL: 'CPF do servidor',
      QXNOMFAL: 'Nome do servidor',
      DTOBITO: 'Data do falecimento',
      QXCARTOBI: 'Cartório',
      QXNUMOBI: 'Número da certidão',
      QXLIVOBI: 'Livro',
      QXFOLOBI: 'Folha',
    },
  },
} satisfies RequestKinds
