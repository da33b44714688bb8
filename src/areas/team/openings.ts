import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'

export default [
  // Put off, it waits for the next sign-in.
  { name: 'validacao-equipe', rank: 950, local: true, open: () => openNamed('ValidacaoEquipeAlerta') },
] satisfies Opening[]
