import { computed, nextTick, reactive, ref, watch } from 'vue'
import { conflictCheck } from './conflict-check.ts'
import { typedText } from './typed.ts'

type Notas = Record<number, number>
/**
 * Notes that somebody gives to several things, by their numbers: stars to factors, or answers on a scale. They wait on this
 * device until the server has them, whatever is loaded meanwhile; `guardadas` are those that a load has brought. Only what was
 * chosen is saved.
 */
export function useRatings(form: string, guardadas: () => Notas, encerrada = () => false) {
  const kept = typedText(form)
  const escolhidas = reactive<Notas>({ ...kept.read() })
  /** What the server had when the person chose another note. */
  const lidas: Notas = { ...kept.over() }
  const keep = () => (Object.keys(escolhidas).length ? kept.keep(escolhidas, lidas) : kept.drop())
  watch(escolhidas, keep, { flush: 'sync' })
  // Once the time to rate is over, what was never saved counts no more.
  watch(
    encerrada,
    sim => {
      if (sim) for (const id of Object.keys(escolhidas)) delete escolhidas[Number(id)]
    },
    { immediate: true },
  )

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
      // Others may be on a page that this one doesn't load.
      const ids = Object.keys(escolhidas)
        .map(Number)
        .filter(id => id in carregadas.value)
      const notas = (notaDe: (id: number) => number | undefined): Notas =>
        Object.fromEntries(ids.map(id => [id, notaDe(id) ?? 0]))
      const again = async () => {
        await renovar()
        await nextTick()
        return notas(salvaDe)
      }
      const base = conflictCheck(
        notas(id => escolhidas[id]),
        again,
        notas(id => lidas[id]),
      )
      const isSeen = await base.isStillSo()
      Object.assign(lidas, base.read.value)
      return isSeen
    },
    /** What was chosen while these were on their way still waits. */
    sent(enviadas: Notas) {
      Object.assign(salvas.value, enviadas)
      Object.assign(lidas, enviadas)
      for (const [id, nota] of Object.entries(enviadas))
        if (escolhidas[Number(id)] === nota) delete escolhidas[Number(id)]
      // The screen may have gone by then.
      keep()
    },
  }
}
