import { computed, ref } from 'vue'
import type { AvaliacaoDesempenhoCiclosRec } from './records/cycles.ts'

/** Which of several cycles shows. Whoever came for one finds it again after each load; else the chosen one stays. */
export function useCicloEscolhido<C extends AvaliacaoDesempenhoCiclosRec>(
  ciclos: () => C[],
  desejado: number,
) {
  const IdCiclo = ref(0)
  const at = computed({
    get: () =>
      Math.max(
        0,
        ciclos().findIndex(({ Id }) => Id === IdCiclo.value),
      ),
    set: at => {
      IdCiclo.value = ciclos()[at]!.Id
    },
  })
  return {
    at,
    ciclo: computed(() => ciclos()[at.value]),
    /** After a load. */
    escolher() {
      const id = desejado || IdCiclo.value
      const achado =
        ciclos().find(ciclo => ciclo.IdCustomizacaoProcessoAvaliativo === id) ??
        ciclos().find(({ Id }) => Id === id) ??
        ciclos()[0]
      IdCiclo.value = achado?.Id ?? 0
    },
  }
}
