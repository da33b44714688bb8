import { thisSignIn } from '../../app/openings/closed.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { GetStatusAlerta } from './validation/contract.ts'

export default [
  {
    name: 'validacao-equipe',
    rank: 60,
    // Put off, it waits for the next sign-in.
    about: thisSignIn,
    isDue: async () =>
      (await callServer(GetStatusAlerta)).ResponseSituacaoLider.some(({ DataValidacao }) => !DataValidacao),
    open: () => openNamed('ValidacaoEquipeAlerta'),
  },
] satisfies Opening[]
