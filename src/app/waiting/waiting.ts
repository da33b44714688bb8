import { useDataAction } from '../../runtime/server.ts'
import { GetAguardando } from './contract.ts'

/** What waits for the person in each service. Each screen that shows it asks anew, since much may have been done meanwhile. */
export function useWaiting(start: 'online' | false = 'online') {
  const aguardando = useDataAction(GetAguardando, { start })
  const quantos = (screen: string) =>
    aguardando.outputs.Servicos.find(({ NomeTela }) => NomeTela === screen)?.Quantidade ?? 0
  return { aguardando, quantos }
}
