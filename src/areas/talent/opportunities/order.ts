import type { dadosOportunidadeEditalRec } from './records.ts'

export const ordens = [
  { Value: '', Text: 'Prazo' },
  { Value: '1', Text: 'Mais recentes' },
  { Value: '2', Text: 'Mais antigos' },
]

type Edital = dadosOportunidadeEditalRec
const publicacao = ({ oportunidadeEditais }: Edital) => oportunidadeEditais.DataAtualizacao
const porPublicacao = (um: Edital, outro: Edital) => publicacao(um).localeCompare(publicacao(outro))
/** Those that have closed come after all others. */
const diasAte = ({ DiaAteEncerramento }: Edital) =>
  DiaAteEncerramento ? Number(DiaAteEncerramento) : Number.POSITIVE_INFINITY

/** Notices by publication, the latest ("1") or the earliest ("2") first; else by the days until they close. */
export function OrdenarLista(listaEditais: readonly Edital[], filtroOrdenacao: string) {
  const editais = [...listaEditais]
  if (filtroOrdenacao === '1') return editais.sort((um, outro) => porPublicacao(outro, um))
  if (filtroOrdenacao === '2') return editais.sort(porPublicacao)
  const diferenca = (um: Edital, outro: Edital) =>
    diasAte(um) === diasAte(outro) ? 0 : diasAte(um) - diasAte(outro)
  return editais.sort((um, outro) => diferenca(um, outro) || porPublicacao(um, outro))
}
