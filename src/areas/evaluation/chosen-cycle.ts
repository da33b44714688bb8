import { computed, ref } from 'vue'
import type { AvaliacaoDesempenhoCiclosRec } from './records/cycles.ts'

/**
 * Which of several cycles shows: the one that the address names, by its evaluation process, or the newest. `lembrar` has the
 * address name another one, so that Back and a reload lead to it.
 */
export function useCicloEscolhido<C extends AvaliacaoDesempenhoCiclosRec>(
  ciclos: () => C[],
  desejado: number,
  lembrar: (processo: number) => void,
) {
  const processo = ref(desejado)
  const isEscolhido = (ciclo: C) => ciclo.IdCustomizacaoProcessoAvaliativo === processo.value
  const at = computed({
    get: () => Math.max(0, ciclos().findIndex(isEscolhido)),
    set: at => {
      processo.value = ciclos()[at]!.IdCustomizacaoProcessoAvaliativo
      lembrar(processo.value)
    },
  })
  return { at, ciclo: computed(() => ciclos()[at.value]) }
}
