import { RecuperarDadosCabecalhoServidor } from '../../../../app/team/header.ts'
import { backTo } from '../../../../runtime/navigation.ts'
import { AreaServidor } from './contract.ts'

/** Whom the leader has chosen. A screen keeps this copy, whatever is chosen elsewhere; where nobody is, people choose first. */
export function useServidorEscolhido() {
  const cabecalho = RecuperarDadosCabecalhoServidor()
  const start = Boolean(cabecalho.Matricula)
  if (!start) void backTo(AreaServidor)
  const { Matricula } = cabecalho
  /** Each load begins with it: without a servant there is nothing to ask for. */
  const doServidor = { start, inputs: () => ({ Matricula }) }
  return { cabecalho, doServidor }
}
