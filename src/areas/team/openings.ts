import { VerificaValidacaoCadastralLider } from '../../app/checks/checks.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { open } from '../../runtime/navigation.ts'
import { ValidacaoEquipeAlerta } from './validation/contract.ts'

export default [
  {
    name: 'validacao-equipe',
    rank: 950,
    local: true,
    isDue: async told => told !== undefined && (await VerificaValidacaoCadastralLider()),
    open: () => open(ValidacaoEquipeAlerta),
  },
] satisfies Opening[]
