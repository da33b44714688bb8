import { ref } from 'vue'

/** The CPF with which somebody asked for the funeral allowance before the death was told: nobody types it twice. */
export const cpfAComunicar = ref('')
