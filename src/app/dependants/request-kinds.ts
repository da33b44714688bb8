import { UserRoundPlus } from '@lucide/vue'
import type { RequestKinds } from '../filing/kinds.ts'
import { rows } from '../filing/rows.ts'

/** The benefits asked for a dependant, each under one registration. */
export const beneficiosPedidos = rows(
  'Benefício',
  {
    Codigo: ['QXCODBENDEP'],
    Vinculo: ['QXVINBENDEP'],
    Descricao: ['QXDSBENDEP'],
  },
  { key: ['Codigo', 'Vinculo'] },
)

const lugar = 'Comprovante de parentesco'

export default {
  CDEPE: {
    name: 'Cadastro de dependente',
    icon: UserRoundPlus,
    text: 'Filhos, cônjuge e outros que dependem de você',
    start: 'CadastroDependenteInicio',
    resume: 'CadastroDependentePasso1?IsPreparacao=true&CodigoRequerimentoInput=',
    correct: 'CorrecaoCDEPEpasso1?CodigoRequerimentoInput=',
    asksReason: true,
    documents: [
      { TipoDocumento: 'CENAS', NomeDocumento: 'Certidão de nascimento', lugar },
      { TipoDocumento: 'CECAS', NomeDocumento: 'Certidão de casamento ou união estável', lugar },
      { TipoDocumento: 'QXTERGUA', NomeDocumento: 'Termo de guarda ou tutela', lugar },
    ],
    about: 'QXNOMDEP',
    // The codes of the options lie beside them: QXCODPARDEP, QXCODCONDEP, QXCODNACDEP.
    data: {
      QXNOMDEP: 'Nome',
      QXCPFDEP: 'CPF',
      QXDTNASDEP: 'Data de nascimento',
      QXSEXDEP: 'Sexo',
      QXNOMMAEDEP: 'Nome da mãe',
      QXCPFMAEDEP: 'CPF da mãe',
      QXNACDEP: 'Nacionalidade',
      QXPARDEP: 'Parentesco',
      QXCONDEP: 'Condição',
      QXDSBENDEP: 'Benefícios',
      QXDSMOTEXCDEP: 'Motivo da desistência',
    },
  },
} satisfies RequestKinds
