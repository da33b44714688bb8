import { computed, ref } from 'vue'
import { client } from '../../../app/client.ts'

const dito = ref({ por: '', cpf: '' })
/**
 * The CPF with which the person asked for the funeral allowance before the death was told: they don't type it twice. Whoever
 * signs in here next finds nothing of it.
 */
export const cpfAComunicar = computed({
  get: () => (dito.value.por === client.UserCPF ? dito.value.cpf : ''),
  set: cpf => {
    dito.value = { por: client.UserCPF, cpf }
  },
})
