import { HeartOff, HeartPulse } from '@lucide/vue'
import type { RequestKind, RequestKinds } from '../../../app/filing/kinds.ts'
import { dependentes } from '../request-rows.ts'

/** What the plan was called before a change: another one is moved to by a term. */
export const mudouDePlano = (valor: (codigo: string) => string) => valor('PLASACONT') !== valor('QXPLAANT')
export const TERMO = 'QXTERMIG'

const COPLS = { TipoDocumento: 'COPLS', NomeDocumento: 'Comprovante do plano de saúde' }
const plano = {
  icon: HeartPulse,
  unlisted: true,
  about: 'PLASACONT',
  data: {
    QXFORADEPLASAU: 'Forma de adesão',
    OPEPLASAU: 'Operadora',
    PLASACONT: 'Plano contratado',
    QXMESPLASAU: 'A partir de',
    QXVLMENTIT: 'Sua mensalidade (R$)',
    dependentes,
  },
} satisfies Partial<RequestKind>
const passo1 = (name: string, more = '') => `SaudeSuplementar${name}Passo1?${more}CodigoRequerimentoInput=`

export default {
  QXADEPLSAU: {
    ...plano,
    name: 'Adesão ao plano de saúde',
    start: 'SaudeSuplementarAdesaoCheckRascunho',
    resume: passo1('Adesao', 'IsMostrarMsgRascunho=true&'),
    correct: passo1('Adesao', 'IsCorrecao=true&'),
    documents: [COPLS],
  },
  QXALTPLSAU: {
    ...plano,
    name: 'Alteração do plano de saúde',
    start: 'SaudeSuplementarAlteracaoCheckRascunho',
    resume: passo1('Alteracao', 'IsMostrarMsgRascunho=true&'),
    correct: passo1('Alteracao', 'IsCorrecao=true&'),
    documents: [{ TipoDocumento: TERMO, NomeDocumento: 'Termo de migração', se: mudouDePlano }, COPLS],
  },
  QXENCPLSAU: {
    name: 'Encerramento do plano de saúde',
    icon: HeartOff,
    unlisted: true,
    start: 'SaudeSuplementar',
    resume: 'SaudeSuplementarEncerrar?CodigoRequerimentoInput=',
    documents: [{ TipoDocumento: 'QXDECENC', NomeDocumento: 'Declaração de encerramento' }],
    about: 'PLASACONT',
    data: { OPEPLASAU: 'Operadora', PLASACONT: 'Plano contratado', dependentes },
  },
} satisfies RequestKinds
