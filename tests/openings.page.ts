import { createApp, defineComponent, h } from 'vue'
import OpeningQueue from '../src/areas/home/blocks/OpeningQueue.vue'
import type { Opening } from '../src/areas/home/openings.ts'

const notice = (name: string, isDue: Opening['isDue']): Opening => ({
  isDue,
  block: async () => ({
    default: defineComponent({
      emits: ['fechar'],
      setup:
        (_, { emit }) =>
        () =>
          h('button', { onClick: () => emit('fechar') }, name),
    }),
  }),
})

/** Runs in the page: a home with several things to show, some of which are due. */
export function arrive() {
  const openings = [
    notice('Termos', () => true),
    notice('Já visto', () => false),
    notice('Enquete', async () => {
      throw new Error('Sem serviço')
    }),
    notice('Parabéns', () => true),
  ]
  const app = createApp(OpeningQueue, { openings })
  app.config.errorHandler = () => {}
  app.mount('#app')
}
