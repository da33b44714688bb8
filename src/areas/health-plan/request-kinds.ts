import { HeartHandshake, HeartOff, HeartPulse, ReceiptText } from '@lucide/vue'
import type { RequestKind, RequestKinds } from '../../app/filing/kinds.ts'
import { dependentes } from './request-rows.ts'

const start = 'SaudeSuplementar2'
const at = (screen: string) => `SaudeSuplementar${screen}Passo1?CodigoRequerimentoInput=`
const ate = 11
const plano = { TipoDocumento: 'COPLS', NomeDocumento: 'Comprovante do plano de saúde', ate }
const pagamento = { TipoDocumento: 'COPBA', NomeDocumento: 'Comprovante de pagamento bancário', ate }
const boleto = { TipoDocumento: 'BOBAN', NomeDocumento: 'Boleto de cobrança bancária', ate }
const quitacao = { TipoDocumento: 'QXDECQUIT', NomeDocumento: 'Declaração de quitação' }

const adesao = {
  start,
  resume: at(''),
  about: 'OPEPLASAU',
  data: {
    QXTPSOLPLASAU: 'Pedido',
    QXTPALTPLASAU: 'O que muda',
    OPEPLASAU: 'Operadora',
    PLASACONT: 'Plano',
    QXDTINIPLASAU: 'A partir de',
    QXVLMENTIT: 'Sua mensalidade (R$)',
    dependentes,
  },
} satisfies Partial<RequestKind>
const saida = {
  start,
  unlisted: true,
  about: 'OPEPLASAU',
  data: { OPEPLASAU: 'Operadora', PLASACONT: 'Plano', QXDTFIMPLASAU: 'Encerrar a partir de' },
}
const comprovacao = {
  start,
  unlisted: true,
  about: 'QXANOPLASAU',
  data: { OPEPLASAU: 'Operadora', PLASACONT: 'Plano', QXANOPLASAU: 'Ano pago' },
}

export default {
  QXADEPLSAURES: {
    ...adesao,
    name: 'Plano de saúde',
    icon: HeartPulse,
    text: 'Entrar, mudar, comprovar o pagamento ou sair',
    variant: 'SaudeSuplementar',
    documents: [plano, { ...pagamento, opcional: true }, { ...boleto, opcional: true }],
  },
  QXPLSAUCNVCTROP: {
    ...adesao,
    name: 'Plano de saúde por convênio',
    icon: HeartHandshake,
    unlisted: true,
    documents: [plano],
  },
  QXENCPLSAURES: {
    ...saida,
    name: 'Encerramento do plano de saúde',
    icon: HeartOff,
    resume: at('Encerrar'),
    documents: [{ ...quitacao, ate }],
  },
  QXENCPLSAUCNV: {
    ...saida,
    name: 'Encerramento do convênio de saúde',
    icon: HeartOff,
    resume: at('EncerrarConvenio'),
    documents: [{ TipoDocumento: 'TECACON', NomeDocumento: 'Termo de cancelamento do contrato', ate }],
  },
  QXENCPLSAUQUI: {
    ...saida,
    name: 'Encerramento do plano suspenso',
    icon: HeartOff,
    resume: at('EncerrarQuitacao'),
    documents: [{ ...quitacao, ate }],
  },
  QXQUIPLSAUCNPJ: {
    ...comprovacao,
    name: 'Comprovação do plano de saúde pelo CNPJ',
    icon: ReceiptText,
    resume: at('QuitacaoCnpj'),
    data: { ...comprovacao.data, QXCNPJOPE: 'CNPJ da instituição' },
    documents: [plano, pagamento, boleto],
  },
  QXQUIPLSAU: {
    ...comprovacao,
    name: 'Comprovação do plano de saúde',
    icon: ReceiptText,
    resume: at('Quitacao'),
    documents: [{ ...quitacao, ate }],
  },
  QXREGPLSAU: {
    ...comprovacao,
    name: 'Regularização do plano de saúde',
    icon: HeartPulse,
    resume: at('QuitacaoRegularizacao'),
    documents: [{ ...quitacao, ate }],
  },
} satisfies RequestKinds
