import type { AvaliacaoDesempenhoCiclosRec } from '../records/cycles.ts'
import type {
  AndamentoRec,
  AvaliacaoDesempenhoCiclosLiderRec,
  GetAvaliacaoDesempenhoCedidosRestRec,
} from '../records/leader.ts'

type Avaliada = Pick<GetAvaliacaoDesempenhoCedidosRestRec, 'Situacao' | 'Avaliados' | 'Itens'>

/** How many of the team have what the cycle's phase is for. */
export function andamentoEm({ Etapa }: Pick<AvaliacaoDesempenhoCiclosRec, 'Etapa'>, andamento: AndamentoRec) {
  const { Total, ComMetas, Avaliados } = andamento
  if (!Total) return 'Ninguém desta equipe participa'
  return Etapa === 'METAS' ? `${ComMetas} de ${Total} com metas` : `${Avaliados} de ${Total} avaliados`
}

/** How many of the team still lack goals or grades, in the phase that is for them. */
export const faltamEm = ({
  Etapa,
  Andamento,
}: Pick<AvaliacaoDesempenhoCiclosLiderRec, 'Etapa' | 'Andamento'>) => ({
  metas: Etapa === 'METAS' ? Andamento.Total - Andamento.ComMetas : 0,
  notas: Etapa === 'AVALIACAO' ? Andamento.Total - Andamento.Avaliados : 0,
})

/** How the rating of one servant stands. */
export function situacaoDe({ Situacao, Avaliados, Itens }: Avaliada) {
  if (Itens > 0 && Avaliados === Itens) return { Texto: 'Avaliado', cor: 'good' }
  return ListaSituacao.find(({ Codigo }) => Codigo === Situacao)
}

/** The situations of a rating, with "all" for the filter. */
export const ListaSituacao: { Codigo: string; Texto: string; cor?: string }[] = [
  { Codigo: 'TOD', Texto: 'Todos' },
  { Codigo: 'NIN', Texto: 'Não Iniciada', cor: 'bad' },
  { Codigo: 'INI', Texto: 'Iniciada', cor: 'warn' },
  { Codigo: 'NHA', Texto: 'Não Habilitado para avaliação' },
]
