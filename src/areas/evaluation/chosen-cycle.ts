import { computed, ref } from 'vue'
import { useRemembered } from '../../app/page/remembered.ts'
import type { AvaliacaoDesempenhoCiclosRec } from './records/cycles.ts'

/** Which of several cycles shows: the one that the person has chosen, also when they come back, or else came for. */
export function useCicloEscolhido<C extends AvaliacaoDesempenhoCiclosRec>(
  ciclos: () => C[],
  desejado: number,
) {
  const escolhido = useRemembered('ciclo', 0)
  const IdCiclo = ref(0)
  const at = computed({
    get: () =>
      Math.max(
        0,
        ciclos().findIndex(({ Id }) => Id === IdCiclo.value),
      ),
    set: at => {
      IdCiclo.value = ciclos()[at]!.Id
      escolhido.value = IdCiclo.value
    },
  })
  return {
    at,
    ciclo: computed(() => ciclos()[at.value]),
    /** After a load. */
    escolher() {
      const id = escolhido.value || desejado || IdCiclo.value
      const achado =
        ciclos().find(ciclo => ciclo.IdCustomizacaoProcessoAvaliativo === id) ??
        ciclos().find(({ Id }) => Id === id) ??
        ciclos()[0]
      IdCiclo.value = achado?.Id ?? 0
    },
  }
}
