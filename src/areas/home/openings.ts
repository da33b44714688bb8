import type { Component } from 'vue'
import { isNative } from '../../device/native.ts'

/** What may open by itself when a person arrives at a home: terms to accept, a tour, a poll, a greeting. */
export interface Opening {
  /** Whether it is this person's turn to see it, today. */
  isDue: () => boolean | Promise<boolean>
  /** Loads the block that shows it and emits `fechar` once the person is done. */
  block: () => Promise<{ default: Component }>
}

/** In the order in which they open. */
export const openings: Opening[] = [
  {
    isDue: async () => isNative && (await import('./biometrics-offer.ts')).isDue(),
    block: () => import('./blocks/BiometricsOffer.vue'),
  },
]
