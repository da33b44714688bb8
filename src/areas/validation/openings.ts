import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'

export default [
  { name: 'validacao-cadastral', rank: 1000, open: () => openNamed('ValidacaoCadastral') },
] satisfies Opening[]
