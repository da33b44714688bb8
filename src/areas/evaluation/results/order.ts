import type { Resultadoavaliacao3Rec } from '../records/results.ts'

/** The value that stands for the newest cycle first. */
export const MAIS_RECENTES = '1'
export const MAIS_ANTIGOS = '2'
/** The value that stands for no choice of a situation. */
export const TODAS = '0'

interface Escolha {
  OrdenacaoSelecionada: string
  FiltroSelecionado: string
  AnoFiltrar: number
}
const anoDe = ({ DataInicioCiclo }: Resultadoavaliacao3Rec) => Number(DataInicioCiclo.slice(0, 4))
export const anosDe = (resultados: Resultadoavaliacao3Rec[]) =>
  [...new Set(resultados.map(anoDe))].sort((a, b) => b - a)

/** The results that were chosen, in the order that was chosen: always from all that the server has sent. */
export const escolhidos = (
  resultados: Resultadoavaliacao3Rec[],
  { OrdenacaoSelecionada, FiltroSelecionado, AnoFiltrar }: Escolha,
) =>
  resultados
    .filter(
      resultado =>
        [TODAS, resultado.SituacaoReconsideracao.Codigo].includes(FiltroSelecionado) &&
        (!AnoFiltrar || anoDe(resultado) === AnoFiltrar),
    )
    .sort((a, b) => {
      const antes =
        a.DataInicioCiclo.localeCompare(b.DataInicioCiclo) || Number(a.NumeroCiclo) - Number(b.NumeroCiclo)
      return OrdenacaoSelecionada === MAIS_RECENTES ? -antes : antes
    })
