import { client } from '../../app/client.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { today } from '../../app/text/formats.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { CarregarValidacao } from './contract.ts'

export default [
  {
    name: 'validacao-cadastral',
    rank: 70,
    about: today,
    isDue: async () => !client.ValidCadastralServidorRegular && Boolean(await callServer(CarregarValidacao)),
    open: () => openNamed('ValidacaoCadastral'),
  },
] satisfies Opening[]
