import { client } from '../../app/client.ts'
import { callServer } from '../../runtime/server.ts'
import { GetDados, GetDadosExServidor, GetDadosUsuarioExterno } from './contract.ts'

/** An external user's answer tells it by the acceptances alone. */
export const isAgreed = ({
  TermoDeUso,
  IsTermoAceito = TermoDeUso.length > 0,
}: {
  TermoDeUso: unknown[]
  IsTermoAceito?: boolean
}) => IsTermoAceito

/** The session in which the server has said so. Each start asks anew: there may be new terms, which nobody has agreed to yet. */
let known = ''

/** Whether the person agrees to the terms in force. */
export async function hasAgreed() {
  if (client.IsAceitouAPP && known === client.TokenJWT) return true
  if (client.IsExServidor) client.IsAceitouAPP = isAgreed(await callServer(GetDadosExServidor))
  else if (client.UsuarioExterno) client.IsAceitouAPP = isAgreed(await callServer(GetDadosUsuarioExterno))
  else {
    const { IsAceitouTermoUsoOutput: IsAceitouAPP, ...consents } = await callServer(GetDados)
    const { IsAceitouChatbot, IsAceitouConsignacoes } = consents
    Object.assign(client, { IsAceitouAPP, IsAceitouChatbot, IsAceitouConsignacoes })
  }
  if (client.IsAceitouAPP) known = client.TokenJWT
  return client.IsAceitouAPP
}
