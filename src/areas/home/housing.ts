import { openNamed } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'
import type { PodeUsarMoradia } from './contract.ts'

/** Opens the housing allowance to those who may use it; the others read why not. */
export function useHousing(permission: typeof PodeUsarMoradia, NomeTela: string) {
  const call = useServer()
  return async () => {
    await call(permission)
    await openNamed(NomeTela)
  }
}
