import { client } from '../../app/client.ts'
import { thisSignIn } from '../../app/openings/closed.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { call } from '../../runtime/server.ts'
import { CarregarAutorizacaoIRPF } from './income-tax/contract.ts'

export default [
  {
    name: 'irpf',
    rank: 80,
    about: thisSignIn,
    isDue: async () =>
      !client.StatusAutorizacaoIRPF &&
      client.IsVinculoAtivo &&
      !client.IsEstagiario &&
      !(await call(CarregarAutorizacaoIRPF)).Response.Autorizacao,
    open: () => openNamed('AutorizacaoIRPF'),
  },
] satisfies Opening[]
