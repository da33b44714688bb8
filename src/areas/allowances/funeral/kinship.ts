import { computed, type Ref, ref, watch } from 'vue'
import { useDataAction } from '../../../runtime/server.ts'
import { VerificarRelacionamentoFalecido } from './contract.ts'

/** What the registry says of the kinship between the servant who has died and the person who asks. */
export function useParentesco(
  matricula: Ref<string>,
  cpfRequerente: Ref<string>,
  descobrir: (grau: string) => void,
) {
  /** The two people whose kinship the server has told. */
  const parentes = ref('')
  let perguntados = ''
  const dois = computed(() => `${matricula.value} ${cpfRequerente.value}`)
  const relacao = useDataAction(VerificarRelacionamentoFalecido, {
    start: false,
    inputs() {
      perguntados = dois.value
      return { matriculaFalecido: matricula.value, cpfDependente: cpfRequerente.value }
    },
    after({ temRelacionamento: { grauDependencia } }) {
      parentes.value = perguntados
      if (perguntados === dois.value) descobrir(grauDependencia)
    },
  })
  watch(dois, () => matricula.value && cpfRequerente.value.length === 11 && relacao.refresh().catch(() => {}))
  return computed(() => {
    const { isDependente, grauDependencia } = relacao.outputs.temRelacionamento
    return isDependente && parentes.value === dois.value
      ? `No cadastro do servidor, quem pede consta como ${grauDependencia.toLowerCase()}.`
      : ''
  })
}
