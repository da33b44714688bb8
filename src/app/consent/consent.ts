import { openNamed } from '../../runtime/navigation.ts'
import { client } from '../client.ts'

const consents = {
  chat: ['IsAceitouChatbot', 'IsFromChat'],
  consignacoes: ['IsAceitouConsignacoes', 'IsFromConsignacoes'],
} as const

/**
 * Whether the person agrees that the app handles this for them. Where not, the terms open, and lead back here. Former
 * servants, external users and whoever has not signed in have no such consent to give.
 */
export function requireConsent(consent: keyof typeof consents) {
  const [given, reason] = consents[consent]
  if (!client.TokenJWT || client[given] || client.IsExServidor || client.UsuarioExterno) return true
  void openNamed(`TermoDeUso?${reason}=true`)
  return false
}
