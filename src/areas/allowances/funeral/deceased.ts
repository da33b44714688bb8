import { computed, watch } from 'vue'
import { whenLoaded } from '../../../app/filing/when-loaded.ts'
import type { useWizardStep } from '../../../app/filing/wizard.ts'
import { UnMaskCPF } from '../../../app/text/masks.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { CarregarServidor } from './contract.ts'

/** The servant who has died, by the CPF in the request, and the link for which the allowance is asked. */
export function useFalecido(passo: ReturnType<typeof useWizardStep>) {
  const cpf = passo.text('QXCPFFAL')
  const vinculo = passo.text('FUNMATRIC')
  const dataObito = passo.date('DTOBITO')

  // Another number is another servant: the first step has checked only its own.
  const digitos = computed(() => UnMaskCPF(cpf.value))
  let conferido = ''
  const servidor = useDataAction(CarregarServidor, {
    start: false,
    inputs: () => ({ Cpf: digitos.value }),
    after({ Nome, Obito }) {
      if (conferido && conferido !== digitos.value) passo.clear('DTOBITO', 'FUNRELA')
      conferido = digitos.value
      passo.set('QXNOMFAL', Nome)
      if (!dataObito.value) passo.set('DTOBITO', Obito.Data)
      escolherVinculo()
    },
  })
  function escolherVinculo() {
    const { Vinculos } = servidor.outputs
    if (!Vinculos.some(({ Descricao }) => Descricao === vinculo.value))
      vinculo.value = Vinculos.length === 1 ? Vinculos[0]!.Descricao : ''
  }
  // Over a slow network the saved request comes last, and knows nothing of it.
  whenLoaded(passo, servidor, escolherVinculo)
  const isInteiro = computed(() => digitos.value.length === 11)
  watch(digitos, () => isInteiro.value && servidor.refresh().catch(() => {}), { immediate: true })

  return {
    cpf,
    vinculo,
    dataObito,
    servidor,
    isInteiro,
    erroDoCpf: computed(() => (isInteiro.value ? servidor.error || servidor.outputs.Motivo : '')),
    async conferir() {
      await servidor.refresh()
      return servidor.outputs.Motivo
    },
    matricula: computed(
      () => servidor.outputs.Vinculos.find(({ Descricao }) => Descricao === vinculo.value)?.Codigo ?? '',
    ),
  }
}
