import { callServer } from '../../runtime/server.ts'
import { GetHistorico } from './contract.ts'

/** What a servant has agreed to besides the terms, by their last answer; those that took everything back say so, too. */
export async function lastConsents() {
  const { Historico } = await callServer(GetHistorico)
  const [last] = Historico.flatMap(({ TermoDeUso }) => TermoDeUso).sort((one, other) =>
    other.DataHoraAceite.localeCompare(one.DataHoraAceite),
  )
  const { IsAceitouChatbot = false, IsAceitouConsignacoes = false } = last ?? {}
  return { IsAceitouChatbot, IsAceitouConsignacoes }
}
