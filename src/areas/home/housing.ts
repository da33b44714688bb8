import { client } from '../../app/client.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { refusal, useServer } from '../../runtime/server.ts'
import type { PodeUsarMoradia } from './contract.ts'

/** Opens the housing allowance to those who may use it; the others read why not. */
export function useHousing(permission: typeof PodeUsarMoradia, NomeTela: string) {
  const call = useServer()
  return async () => {
    const refused = refusal(await call(permission, { TokenJWT: client.TokenJWT }))
    if (refused) showMessage(refused, 'Warning')
    else await openNamed(NomeTela)
  }
}
