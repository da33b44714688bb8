import { BadgeCheck } from '@lucide/vue'
import type { RequestKinds } from '../../app/filing/kinds.ts'
import { COMPROVANTE_CONTA, passos } from './sections.ts'

const secoes = passos.flatMap(({ secoes }) => secoes)
/** Papers of the agency, and what answers them: they come after the request, which never asks for them. */
const depois = (TipoDocumento: string, NomeDocumento: string) => ({
  TipoDocumento,
  NomeDocumento,
  se: () => false,
})

export default {
  QXINGRESSO: {
    name: 'Ingresso no serviço público',
    icon: BadgeCheck,
    text: 'Dados e documentos de quem foi aprovado e vai tomar posse',
    start: 'IngressoServidor',
    resume: 'IngressoServidor?CodigoRequerimento=',
    detail: 'IngressoServidor?CodigoRequerimento=',
    unlisted: true,
    about: 'QXORGSOL',
    endsByItself: true,
    documents: [
      ...secoes.flatMap(({ documentos = [] }) => documentos),
      depois('TEPOS', 'Termo de posse'),
      depois('QXDECABECTA', 'Declaração para abertura de conta'),
      depois('QXTEPOSASS', 'Termo de posse assinado'),
      depois(COMPROVANTE_CONTA.TipoDocumento, COMPROVANTE_CONTA.NomeDocumento),
    ],
    data: {
      CSERV: 'CPF',
      NOMECIVIL: 'Nome civil',
      NOMEMAE: 'Nome da mãe',
      DTNASCI: 'Data de nascimento',
      QXSEXO: 'Sexo',
      ...Object.assign({}, ...secoes.map(({ dados }) => dados)),
    },
  },
} satisfies RequestKinds
