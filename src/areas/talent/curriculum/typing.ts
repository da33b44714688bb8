import { computed, nextTick, ref, watch } from 'vue'
import { putUnder, tellOfChange } from '../../../app/page/put-over.ts'
import { typedText } from '../../../app/page/typed.ts'
import { impossible } from '../../../kit/told.ts'
import type { Problemas } from './rules.ts'

/**
 * One thing of the curriculum while it is being typed. It waits on this device, through other tabs, reloads and refusals,
 * until it is saved or given up.
 */
export function useDigitado<T extends object>(
  forma: string,
  conferir: (digitado: T) => Problemas = () => ({}),
) {
  const guardado = typedText(`BancoTalentos.${forma}`)
  const digitado = ref(guardado.read() as T | undefined)
  /** What the server has, as far as the form knows. */
  let intocado = JSON.stringify(guardado.over() ?? digitado.value ?? {})
  watch(
    digitado,
    agora =>
      agora && JSON.stringify(agora) !== intocado
        ? guardado.keep(agora, JSON.parse(intocado))
        : guardado.drop(),
    { deep: true },
  )

  const tentou = ref(false)
  const problemas = computed(() => (digitado.value ? conferir(digitado.value as T) : {}))
  const hasImpossible = impossible.useTold()
  return {
    digitado,
    abrir(inicio: T) {
      intocado = JSON.stringify(inicio)
      tentou.value = false
      digitado.value = JSON.parse(intocado)
    },
    fechar() {
      digitado.value = undefined
    },
    /** Whether the person has seen what the server has by now; else the form shows it, under what they typed. */
    aindaVale(gravado: T) {
      const lido = JSON.parse(intocado)
      intocado = JSON.stringify(gravado)
      const visto = putUnder(digitado.value as T, lido, JSON.parse(intocado))
      if (!visto) tellOfChange()
      return visto
    },
    /** The server has it: it waits no longer, also where the form stays open. */
    salvo: guardado.drop,
    /** By field, once the person has tried to save. */
    erros: computed(() => (tentou.value ? problemas.value : {})),
    /** Whether it can be saved; else the fields say why. */
    async estaPronto() {
      tentou.value = true
      await nextTick()
      return !hasImpossible.value && !Object.values(problemas.value).some(Boolean)
    },
  }
}
