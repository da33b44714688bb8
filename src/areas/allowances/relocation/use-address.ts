import { type Ref, ref, watch } from 'vue'
import { emEndereco, emLinha, type Linha } from './address.ts'

/** The address that a request holds in its parts, for a form that edits it in place. */
export function useEndereco(linhas: Ref<Linha[]>) {
  const endereco = ref(emEndereco(linhas.value[0]))
  const dito = () => JSON.stringify(emLinha(endereco.value))
  watch(
    endereco,
    novo => {
      if (dito() !== JSON.stringify(linhas.value[0])) linhas.value = [emLinha(novo)]
    },
    { deep: true },
  )
  // The request may come later than the form.
  watch(linhas, ([linha]) => {
    if (linha && JSON.stringify(emLinha(emEndereco(linha))) !== dito()) endereco.value = emEndereco(linha)
  })
  return endereco
}
