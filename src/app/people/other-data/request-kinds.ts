import { FilePen } from '@lucide/vue'
import type { RequestKinds } from '../../filing/kinds.ts'
import { CORRECAO, campos, extras, formacoes, type NomeDoCampo, proposto } from './fields.ts'

/** Whether a document is needed depends on what the record holds: the blocks say it, and the server checks it. */
const documents = (Object.keys(campos) as NomeDoCampo[]).map(nome => ({
  ...campos[nome].documento,
  opcional: true,
  se: (valor: (codigo: string) => string) => proposto(nome, valor),
}))

export default {
  [CORRECAO]: {
    name: 'Correção de dados',
    icon: FilePen,
    text: 'Estado civil e outros dados que mudam com comprovante',
    start: 'OutrosDadosCadastoCorrecao',
    resume: 'OutrosDadosCadastoCorrecao?NumeroRequerimento=',
    documents,
    data: {
      ...Object.assign({}, ...Object.values(campos).map(({ dados }) => dados)),
      formacoes,
      extras,
    },
  },
} satisfies RequestKinds
