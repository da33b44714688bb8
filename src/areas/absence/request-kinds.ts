import { Droplet, Gavel, HeartCrack, HeartHandshake, Vote } from '@lucide/vue'
import type { RequestKinds } from '../../app/filing/kinds.ts'

const wizard = (tipo: string) => ({
  text: 'Afastamento',
  start: 'InformarAfastamento',
  chosen: `InformarAfastamentoP1?MnemonicoRascunho=${tipo}`,
  resume: 'InformarAfastamentoP1?NumeroRequerimento=',
})

const de =
  (...parentes: string[]) =>
  (valor: (codigo: string) => string) =>
    parentes.includes(valor('LIFALVIN'))

/** The absences that a servant reports, each by the code of its type. */
export default {
  LICAS: {
    ...wizard('LICAS'),
    name: 'Casamento',
    icon: HeartHandshake,
    documents: [{ TipoDocumento: 'CECAS', NomeDocumento: 'Certidão de casamento' }],
    data: { LICASDT: 'Data do casamento' },
  },
  LIFAL: {
    ...wizard('LIFAL'),
    name: 'Falecimento de familiar',
    icon: HeartCrack,
    documents: [
      { TipoDocumento: 'CEOBI', NomeDocumento: 'Certidão de óbito' },
      // One of these proves the kinship.
      {
        TipoDocumento: 'CENAS',
        NomeDocumento: 'Certidão de nascimento',
        se: de('Mãe ou pai', 'Filho(a) ou enteado(a)', 'Irmão ou irmã'),
      },
      {
        TipoDocumento: 'CECAS',
        NomeDocumento: 'Certidão de casamento ou união estável',
        se: de('Cônjuge ou companheiro(a)', 'Madrasta ou padrasto'),
      },
      {
        TipoDocumento: 'QXTERGUA',
        NomeDocumento: 'Termo de guarda ou tutela',
        se: de('Menor sob guarda ou tutela'),
      },
    ],
    data: { LIFALDT: 'Primeiro dia', LIFALVIN: 'Familiar' },
  },
  QXLIJURIEOUT: {
    ...wizard('QXLIJURIEOUT'),
    name: 'Júri ou outro serviço obrigatório',
    icon: Gavel,
    documents: [{ TipoDocumento: 'QXDECCOMP', NomeDocumento: 'Declaração de comparecimento' }],
    data: { QXDTINIJUREOUT: 'Primeiro dia', QXDTFIMJUREOUT: 'Último dia' },
  },
  QXLIDOASAN: {
    ...wizard('QXLIDOASAN'),
    name: 'Doação de sangue',
    icon: Droplet,
    documents: [{ TipoDocumento: 'QXCOMDOA', NomeDocumento: 'Comprovante de doação' }],
    data: { QXDTDOASAN: 'Dia da doação' },
  },
  QXLIALIRECELE: {
    ...wizard('QXLIALIRECELE'),
    name: 'Alistamento eleitoral',
    icon: Vote,
    documents: [{ TipoDocumento: 'QXCOMELE', NomeDocumento: 'Comprovante da Justiça Eleitoral' }],
    data: { QXDTALIRECELE: 'Primeiro dia' },
  },
} satisfies RequestKinds
