import { backTo } from '../../../runtime/navigation.ts'
import { AvaliacaoDeDesempenhoLiderGerenciarCiclo } from './contract.ts'

interface Ciclo {
  IdCustomizacaoProcessoAvaliativo: number
  IdCiclo: number
}
/** Back to all of a cycle's team, or to those who showed before. */
export const gerenciarCiclo = ({ IdCustomizacaoProcessoAvaliativo, IdCiclo }: Ciclo, Situacao = 'TODOS') =>
  backTo(AvaliacaoDeDesempenhoLiderGerenciarCiclo, { IdCustomizacaoProcessoAvaliativo, IdCiclo, Situacao })
