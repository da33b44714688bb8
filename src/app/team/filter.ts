import { computed, reactive, ref, watch } from 'vue'
import { atDesk } from '../../device/desk.ts'
import { FormatarCPF, UnMaskCPF } from '../text/masks.ts'

interface Filtro {
  Nome: string
  Cpf: string
  Matricula: string
}
/** What a list of the team is narrowed down by. On a phone the panel opens on demand, and stands open while it narrows. */
export function useFiltro({ Nome, Cpf, Matricula }: Filtro) {
  const filtro = reactive<Filtro>({ Nome, Cpf: FormatarCPF(Cpf), Matricula })
  const aberto = ref(Boolean(Nome || Cpf || Matricula))
  // The button that opens it goes.
  watch(aberto, () => document.querySelector<HTMLElement>('search input')?.focus(), { flush: 'post' })
  return {
    filtro,
    aberto,
    mostra: computed(() => atDesk.value || aberto.value),
    /** As the server is asked: the CPF in bare digits. */
    pedido: () => ({ ...filtro, Cpf: UnMaskCPF(filtro.Cpf) }),
    limpar: () => Object.assign(filtro, { Nome: '', Cpf: '', Matricula: '' }),
  }
}
