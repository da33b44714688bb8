import type { Screen } from '../../../runtime/contract.ts'
import { open, subject, useInputs } from '../../../runtime/navigation.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { GetDados, GetDados1Anexo, RendaExtraBelmar, RendaExtraBelmar1Anexo } from './contract.ts'

/** Leads on to the other form where the payroll of the link in use takes that one, whichever a way or a draft has named. */
export function useOwnForm(screen: Screen) {
  const isSingle = screen === RendaExtraBelmar1Anexo
  const entrada = useInputs(isSingle ? RendaExtraBelmar1Anexo : RendaExtraBelmar)
  return useDataAction(isSingle ? GetDados1Anexo : GetDados, {
    after: ({ IsAnexoUnico }): unknown =>
      IsAnexoUnico !== isSingle &&
      open(isSingle ? RendaExtraBelmar : RendaExtraBelmar1Anexo, entrada, {
        replace: true,
        subject: subject(),
      }),
  })
}
