import { createApp, defineComponent, h } from 'vue'
import { client } from '../src/app/client.ts'
import OpeningQueue from '../src/app/openings/OpeningQueue.vue'
import type { Opening } from '../src/app/openings/opening.ts'

const notice = (name: string, rank: number, more: Partial<Opening>): Opening => ({
  name,
  rank,
  homes: [location.pathname],
  welcomes: true,
  isDue: () => true,
  block: async () => ({
    default: defineComponent({
      emits: ['fechar', 'adiar'],
      setup:
        (_, { emit }) =>
        () => [
          h('button', { onClick: () => emit('fechar') }, name),
          h('button', { onClick: () => emit('adiar') }, 'Depois'),
        ],
    }),
  }),
  ...more,
})

/** Runs in the page: a home with several things to show, some of which are due. */
export function arrive(cpf: string) {
  // Whoever has left leaves nothing behind.
  client.TokenJWT = 'sessão'
  client.UserCPF = cpf
  let agreed = false
  const openings = [
    notice('Pesquisa', 0, { about: () => '', welcomes: false }),
    notice('Vacina', 3, { about: () => '' }),
    notice('Parabéns', 2, { about: () => '' }),
    notice('Já visto', 1, { isDue: () => false }),
    notice('Enquete', 1, {
      isDue: async () => {
        throw new Error('Sem serviço')
      },
    }),
    notice('Termos', 4, {
      as: 'must',
      isDue: () => {
        const isDue = !agreed
        agreed = true
        return isDue
      },
    }),
  ]
  const app = createApp(OpeningQueue, { openings })
  app.config.errorHandler = () => {}
  app.mount('#app')
}
