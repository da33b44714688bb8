import type { Operation } from '../../runtime/contract.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'

/** Opens the housing allowance to those who may use it; the others read why not. `permission` is asked at the screen's address. */
export function useHousing(permission: Operation, NomeTela = '') {
  const call = useServer()
  return async (tela = NomeTela) => {
    await call(permission)
    await openNamed(tela)
  }
}
