import { reactive, ref, watch } from 'vue'
import { typedText } from '../../app/page/typed.ts'

type Notas = Record<number, number>
/**
 * The stars that somebody gives to the factors of one evaluation, by factor. They wait on this device until the server has
 * them, whatever is loaded meanwhile. With another `parte` they are notes of another kind, such as those of its goals.
 */
export function useStars(IdAvaliacao: number, encerrada = false, parte = '') {
  const kept = typedText(`avaliacao-${IdAvaliacao}${parte}`)
  // Once the time to rate is over, what was never saved counts no more.
  if (encerrada) kept.drop()
  const escolhidas = reactive<Notas>({ ...kept.read() })
  const keep = () => (Object.keys(escolhidas).length ? kept.keep(escolhidas) : kept.drop())
  watch(escolhidas, keep, { flush: 'sync' })
  /** What the server has, until the next load brings it. */
  const salvas = ref<Notas>({})
  return {
    escolhidas,
    notaDe: (id: number, guardada: number) => escolhidas[id] ?? salvas.value[id] ?? guardada,
    salvaDe: (id: number, guardada: number) => salvas.value[id] ?? guardada,
    /** What a load has brought counts from then on, also where it was changed elsewhere. */
    carregadas() {
      salvas.value = {}
    },
    /** Stars that were given while these were on their way still wait. */
    sent(enviadas: Notas) {
      Object.assign(salvas.value, enviadas)
      for (const [fator, nota] of Object.entries(enviadas))
        if (escolhidas[Number(fator)] === nota) delete escolhidas[Number(fator)]
      // The screen may have gone by then.
      keep()
    },
  }
}
