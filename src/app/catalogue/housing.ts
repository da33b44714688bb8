import type { Screen } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { refused, useServer } from '../../runtime/server.ts'

/** Opens the housing allowance from a screen to those who may use it; the others read why not. */
export function useHousing(screen: Screen, NomeTela = '') {
  const call = useServer()
  return async (tela = NomeTela) => {
    const { GetMoradiaPermissao } = await import('./housing-contract.ts')
    let recusa = ''
    await call(screen.uses(GetMoradiaPermissao)).catch(refused(texto => (recusa = texto)))
    if (recusa) return showMessage(recusa, 'Warning')
    await openNamed(tela)
  }
}
