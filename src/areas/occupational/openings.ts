import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'

export default [
  {
    name: 'exame-periodico',
    rank: 50,
    isDue: async exame =>
      exame !== undefined && (await import('./exam/later.ts')).esperaResposta(Number(exame)),
    open: () => openNamed('ConvocacaoExamePeriodico'),
  },
] satisfies Opening[]
