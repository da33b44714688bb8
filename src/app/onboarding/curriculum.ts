import type { Screen } from '../../runtime/contract.ts'
import { openNamed } from '../../runtime/navigation.ts'
import { useServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { CriarCurriculo } from './contract.ts'

const CURRICULUM = 'BancoTalentos'

/**
 * Opens the person's curriculum from a screen, a new one where there is none. Its way back leads to the request from which
 * the person came.
 */
export function useCurriculo(screen: Screen) {
  const call = useServer()
  return async (CodRequerimentoVrda = '') => {
    const { idCurriculo } = await call(screen.uses(CriarCurriculo), { cpf: client.UserCPF })
    const request = CodRequerimentoVrda && `&CodRequerimentoVrda=${encodeURIComponent(CodRequerimentoVrda)}`
    await openNamed(`${CURRICULUM}?IdCurriculoParam=${idCurriculo}${request}`)
  }
}
