import { defineAsyncComponent } from 'vue'

/** What stands below a payslip, or comes after it: its lines need not wait for these. */
export const Grafico = defineAsyncComponent(() => import('./blocks/Financeiro.Grafico.vue'))
export const GraficoEvolucaoRemuneratoria = defineAsyncComponent(
  () => import('./blocks/Financeiro.GraficoEvolucaoRemuneratoria.vue'),
)
export const PopupRating = defineAsyncComponent(() => import('../../app/rating/Common.PopupRating.vue'))
export const Chat = defineAsyncComponent(() => import('../../app/chat/Common.Chat.vue'))
