import { BadgeCheck } from '@lucide/vue'
import type { RequestKinds } from '../../app/filing/kinds.ts'
import { COMPROVANTE_CONTA, passos, secaoTermo } from './sections.ts'

const secoes = passos.flatMap(({ secoes }) => secoes)
/** Papers of the agency, and what answers them: they come after the request, which never asks for them. */
const depois = [
  { TipoDocumento: 'TEPOS', NomeDocumento: 'Termo de posse' },
  { TipoDocumento: 'QXDECABECTA', NomeDocumento: 'Declaração para abertura de conta' },
  ...secaoTermo.documentos,
  COMPROVANTE_CONTA,
].map(documento => ({ ...documento, se: () => false }))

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
    documents: [...secoes.flatMap(({ documentos = [] }) => documentos), ...depois],
    data: Object.assign({}, ...secoes.map(({ dados }) => dados)),
  },
} satisfies RequestKinds
