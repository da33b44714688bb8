import { computed, nextTick, ref, watch } from 'vue'
import { type Again, conflictCheck } from '../../../app/page/conflict-check.ts'
import { typedText } from '../../../app/page/typed.ts'
import { impossible } from '../../../kit/collector.ts'
import type { Problemas } from './rules.ts'

/**
 * One thing of the curriculum while it is being typed. It waits on this device, through other tabs, reloads and refusals,
 * until it is saved or given up. `gravado` reads again what the server has of it.
 */
export function useDigitado<T extends object>(
  forma: string,
  gravado: Again<T>,
  conferir: (digitado: T) => Problemas = () => ({}),
) {
  const guardado = typedText(`BancoTalentos.${forma}`)
  const digitado = ref<T>()
  let base = conflictCheck({} as T, gravado)
  const mudou = () => JSON.stringify(digitado.value) !== JSON.stringify(base.read.value)
  const guardar = () =>
    digitado.value && mudou() ? guardado.keep(digitado.value, base.read.value) : guardado.drop()
  const tentou = ref(false)
  function abrir(inicio: T, lido = inicio) {
    digitado.value = JSON.parse(JSON.stringify(inicio))
    base = conflictCheck(digitado.value as T, gravado, lido)
    tentou.value = false
  }
  const deixado = guardado.read() as T | undefined
  if (deixado) abrir(deixado, guardado.over() as T | undefined)
  watch(digitado, guardar, { deep: true })

  const problemas = computed(() => (digitado.value ? conferir(digitado.value as T) : {}))
  const hasImpossible = impossible.useCollected()
  return {
    digitado,
    abrir,
    /** Whether something would be lost with it. */
    mudou: () => digitado.value !== undefined && mudou(),
    fechar() {
      digitado.value = undefined
    },
    /** By field, once the person has tried to save. */
    erros: computed(() => (tentou.value ? problemas.value : {})),
    /**
     * Saves it by `enviar`, which tells by `salvo` that the server has it, and closes it. It stays where a field says why, where
     * it was changed elsewhere, and where the person has gone on typing.
     */
    async salvar(enviar: (digitado: T, salvo: () => unknown) => Promise<unknown>) {
      tentou.value = true
      await nextTick()
      if (hasImpossible.value || Object.values(problemas.value).some(Boolean)) return false
      if (!(await base.isStillSo())) return false
      await enviar(digitado.value as T, () => {
        base.saved()
        guardar()
      })
      if (mudou()) return false
      digitado.value = undefined
      return true
    },
  }
}
