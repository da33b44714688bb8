import { FilePlus } from '@lucide/vue'
import type { RequestKinds } from '../../../app/filing/kinds.ts'

const funcao = {
  icon: FilePlus,
  text: 'Registre uma função que você exerce',
  start: 'CadastroFuncaoPasso1',
  documents: [{ TipoDocumento: 'ATONOMFUN', NomeDocumento: 'Ato de nomeação' }],
  about: 'QXFUNDEN',
  data: {
    QXFUNCOD: 'Função',
    QXFUNDEN: 'Denominação',
    QXFUNUNI: 'Unidade',
    QXFUNINI: 'Início',
    QXFUNATO: 'Ato de nomeação',
  },
}

export const fct = {
  QXFUNFCT: { ...funcao, name: 'Cadastro de função', resume: 'CadastroFuncaoFCT?de=' },
} satisfies RequestKinds
export const das = {
  QXFUNDAS: {
    ...funcao,
    name: 'Cadastro de função',
    resume: 'CadastroFuncaoDAS?de=',
    data: { ...funcao.data, QXFUNOPC: 'Opção de remuneração' },
    // Both begin where the person chooses between them.
    unlisted: true,
  },
} satisfies RequestKinds

export default { ...fct, ...das } satisfies RequestKinds
