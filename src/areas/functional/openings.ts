import { client } from '../../app/client.ts'
import { thisSignIn } from '../../app/openings/closed.ts'
import type { Opening } from '../../app/openings/opening.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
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
      !(await callServer(CarregarAutorizacaoIRPF)).Response.Autorizacao,
    open: () => openNamed('AutorizacaoIRPF'),
  },
] satisfies Opening[]
