import { client } from '../../app/client.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { today } from '../../app/text/formats.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { CarregarDados } from './exam/contract.ts'
import { esperaResposta } from './exam/later.ts'

export default [
  {
    name: 'exame-periodico',
    rank: 50,
    // Also for whoever leaves it without a word.
    about: today,
    async isDue() {
      if (client.ExamePeriodicoRespostaConvocacao) return false
      const { CodigoOferta } = (await callServer(CarregarDados)).Exame
      return CodigoOferta > 0 && esperaResposta(CodigoOferta)
    },
    open: () => openNamed('ConvocacaoExamePeriodico'),
  },
] satisfies Opening[]
