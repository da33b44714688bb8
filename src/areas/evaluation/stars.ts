import { computed, nextTick, reactive, ref, watch } from 'vue'
import { standsOn } from '../../app/page/stands-on.ts'
import { typedText } from '../../app/page/typed.ts'

type Notas = Record<number, number>
/**
 * The stars that somebody gives to the factors of one evaluation, by factor. They wait on this device until the server has
 * them, whatever is loaded meanwhile; `guardadas` are those that a load has brought. With another `parte` they are notes of
 * another kind, such as those of its goals.
 */
export function useStars(IdAvaliacao: number, guardadas: () => Notas, encerrada = false, parte = '') {
  const kept = typedText(`avaliacao-${IdAvaliacao}${parte}`)
  // Once the time to rate is over, what was never saved counts no more.
  if (encerrada) kept.drop()
  const escolhidas = reactive<Notas>({ ...kept.read() })
  /** What the server had when the person chose another note. */
  const lidas: Notas = { ...kept.over() }
  const keep = () => (Object.keys(escolhidas).length ? kept.keep(escolhidas, lidas) : kept.drop())
  watch(escolhidas, keep, { flush: 'sync' })

  const carregadas = computed(guardadas)
  /** What the server has, until the next load brings it: that counts, also where it was changed elsewhere. */
  const salvas = ref<Notas>({})
  watch(carregadas, () => {
    salvas.value = {}
  })
  const salvaDe = (id: number) => salvas.value[id] ?? carregadas.value[id] ?? 0
  return {
    escolhidas,
    salvaDe,
    notaDe: (id: number) => escolhidas[id] ?? salvaDe(id),
    escolher(id: number, nota: number) {
      if (!(id in escolhidas)) lidas[id] = salvaDe(id)
      escolhidas[id] = nota
    },
    /** Whether the server still has the notes in whose place these come; `renovar` loads them again. */
    async isStillSo(renovar: () => Promise<unknown>) {
      const again = async () => {
        await renovar()
        await nextTick()
        return Object.fromEntries(Object.keys(escolhidas).map(id => [id, salvaDe(Number(id))])) as Notas
      }
      const base = standsOn({ ...escolhidas }, again, lidas)
      const isSeen = await base.isStillSo()
      Object.assign(lidas, base.read.value)
      return isSeen
    },
    /** Stars that were given while these were on their way still wait. */
    sent(enviadas: Notas) {
      Object.assign(salvas.value, enviadas)
      Object.assign(lidas, enviadas)
      for (const [fator, nota] of Object.entries(enviadas))
        if (escolhidas[Number(fator)] === nota) delete escolhidas[Number(fator)]
      // The screen may have gone by then.
      keep()
    },
  }
}
