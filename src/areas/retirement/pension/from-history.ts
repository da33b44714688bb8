import { callServer } from '../../../runtime/server.ts'
import { GetSolicitacoes } from './contract.ts'

/** What somebody saves by is what they have asked for last. Whoever can't read their requests may change it all the same. */
export async function comAdesao() {
  const { Solicitacoes } = await callServer(GetSolicitacoes).catch(() => GetSolicitacoes.outputs())
  const [Adesao] = Solicitacoes.map(({ Solicitacao }) => Solicitacao)
    .filter(({ SalarioParticipacao }) => SalarioParticipacao)
    .sort((one, other) => other.Id - one.Id)
  return Adesao && { Adesao }
}
