import { Baby, HeartHandshake, HeartPulse } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'
import { rows } from '../../../app/filing/rows.ts'

/** The children who are to be dependants from now on. */
export const criancas = rows(
  'Criança',
  {
    Nome: ['QXNOMDEP', 'Nome'],
    Cpf: ['QXCPFDEP', 'CPF'],
    Nascimento: ['QXDTNASDEP', 'Data de nascimento', 'date'],
    Sexo: ['QXSEXDEP'],
    NomeMae: ['QXNOMMAEDEP', 'Nome da mãe'],
    Parentesco: ['QXPARDEP', 'Parentesco'],
    /** The codes of the benefits, and their names for people. */
    Codigos: ['QXCODBENDEP'],
    Beneficios: ['QXDSBENDEP', 'Benefícios'],
    Documento: ['QXDOCDEP', 'Comprovante', 'document'],
    Termo: ['QXTERDEP', 'Termo de adesão ao plano de saúde', 'document'],
  },
  { key: ['Cpf'] },
)

export const TERMO = 'QXTERADEPLA'
const termo = { TipoDocumento: TERMO, NomeDocumento: 'Termo de adesão ao plano de saúde', opcional: true }
const lugar = 'Comprovante de nascimento'
const certidao = { TipoDocumento: 'CENAS', NomeDocumento: 'Certidão de Nascimento' }
const obito = {
  TipoDocumento: 'CEOBI',
  NomeDocumento: 'Certidão de óbito',
  se: (valor: (codigo: string) => string) => Boolean(valor('QXHOUOBI')),
}
const internacao = {
  TipoDocumento: 'QXDECINT',
  NomeDocumento: 'Declaração de internação',
  se: (valor: (codigo: string) => string) => Boolean(valor('QXHOUINT')),
}

const start = 'LicencaGestanteAdotantePaternidade'
const resume = 'LicencaGestanteAdotantePaternidadePasso1?CodigoRequerimentoInput='
const nascimento = {
  start,
  resume,
  documents: [
    { ...certidao, lugar },
    { TipoDocumento: 'QXAVINAS', NomeDocumento: 'Aviso de Nascimento', lugar },
    { ...obito, lugar },
    internacao,
    termo,
  ],
  data: {
    DTPARAD: 'Nascimento',
    QXDTOBI: 'Falecimento',
    QXDTINIINT: 'Primeiro dia no hospital',
    QXDTFININT: 'Último dia no hospital',
    TELFON: 'Telefone',
    criancas,
  },
}

export default {
  QXLICGES: { ...nascimento, name: 'Licença-maternidade', icon: Baby, text: 'Para a mãe, pelo nascimento' },
  QXLICPAT: { ...nascimento, name: 'Licença-paternidade', icon: Baby, text: 'Para o pai, pelo nascimento' },
  QXLICADO: {
    ...nascimento,
    name: 'Licença por adoção',
    icon: HeartHandshake,
    text: 'Para quem adota ou recebe a guarda',
    documents: [
      { TipoDocumento: 'QXTERGUA', NomeDocumento: 'Termo de guarda', lugar: 'Comprovante da adoção' },
      { ...certidao, lugar: 'Comprovante da adoção' },
      { ...obito, lugar: 'Comprovante da adoção' },
      internacao,
      termo,
    ],
    data: { ...nascimento.data, DTPARAD: 'Adoção ou guarda' },
  },
  /** Filed with a leave, for each child who is to be in the health plan. */
  QXCADCON: {
    name: 'Inclusão no plano de saúde',
    icon: HeartPulse,
    start,
    resume,
    unlisted: true,
    documents: [termo],
    about: 'NODEPSAU',
    data: {
      NODEPSAU: 'Nome',
      CPFDEPEN: 'CPF',
      PAREPLASAU: 'Parentesco',
      DTNASDEPEN: 'Data de nascimento',
      OPEPLASAU: 'Operadora',
      PLASACONT: 'Plano',
    },
  },
} satisfies RequestKinds
