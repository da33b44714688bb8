import { HandHeart } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { contaDoPagamento } from './request-account.ts'
import { COMPANHEIRO, ESCOLHIDO, escolhaDe, rolDeDocumentos } from './request-union.ts'

export default {
  QXAUXFUN: {
    name: 'Auxílio-funeral',
    icon: HandHeart,
    text: 'Para quem pagou o funeral de um servidor',
    start: 'AuxilioFuneral',
    resume: 'AuxilioFuneralPasso2?codigoRequerimentoInput=',
    correct: 'AuxilioFuneralPasso2?isCorrecao=true&codigoRequerimentoInput=',
    documents: [
      { TipoDocumento: 'CEOBI', NomeDocumento: 'Certidão de Óbito' },
      { TipoDocumento: 'NFFUN', NomeDocumento: 'Nota fiscal do funeral' },
      { TipoDocumento: 'IDREQ', NomeDocumento: 'Documento de identidade de quem pede' },
      ...rolDeDocumentos.map(documento => ({
        ...documento,
        se: (valor: (codigo: string) => string) =>
          valor('FUNRELA') === COMPANHEIRO && valor(escolhaDe(documento.TipoDocumento)) === ESCOLHIDO,
      })),
    ],
    about: 'QXNOMFAL',
    data: {
      QXNOMFAL: 'Servidor que faleceu',
      QXCPFFAL: 'CPF do servidor',
      FUNMATRIC: 'Vínculo',
      DTOBITO: 'Data do falecimento',
      FUNRELA: 'Relação com o servidor',
      FUNNOMREQ: 'Quem pede',
      FUNCPFREQ: 'CPF de quem pede',
      FUNEMAIL: 'E-mail',
      FUNTEL1: 'Celular',
      FUNTEL2: 'Outro telefone',
      contaDoPagamento,
    },
  },
} satisfies RequestKinds
