import { defineAsyncComponent } from 'vue'

/** The charts stand below a payslip: its lines need not wait for them. */
export const Grafico = defineAsyncComponent(() => import('./blocks/Financeiro.Grafico.vue'))
export const GraficoEvolucaoRemuneratoria = defineAsyncComponent(
  () => import('./blocks/Financeiro.GraficoEvolucaoRemuneratoria.vue'),
)
