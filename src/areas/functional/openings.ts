import { client } from '../../app/client.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { ASKED } from './income-tax/status.ts'

export default [
  {
    name: 'irpf',
    rank: 400,
    isDue: told => told !== undefined && !client.StatusAutorizacaoIRPF,
    open() {
      client.StatusAutorizacaoIRPF = ASKED
      return openNamed('AutorizacaoIRPF')
    },
  },
] satisfies Opening[]
