import { whenever } from '@vueuse/core'
import type { Load } from './wizard.ts'

/** Fills in what the administration knows already: once, when both the request in hand and the step's own load are there. */
export const whenLoaded = ({ load: pedido }: { load?: Load }, load: Load, run: () => unknown) =>
  whenever(() => load.fetched && (!pedido || pedido.status === 'idle' || pedido.fetched), run, {
    once: true,
    immediate: true,
  })
