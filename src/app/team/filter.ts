import { reactive } from 'vue'
import { FormatarCPF, UnMaskCPF } from '../text/masks.ts'

interface Filtro {
  Nome: string
  Cpf: string
  Matricula: string
}
/** What a list of the team is narrowed down by. */
export function useFiltro({ Nome, Cpf, Matricula }: Filtro) {
  const filtro = reactive<Filtro>({ Nome, Cpf: FormatarCPF(Cpf), Matricula })
  return {
    filtro,
    /** As the server is asked: the CPF in bare digits. */
    pedido: () => ({ ...filtro, Cpf: UnMaskCPF(filtro.Cpf) }),
    limpar: () => Object.assign(filtro, { Nome: '', Cpf: '', Matricula: '' }),
  }
}
