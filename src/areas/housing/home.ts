import type { Screen } from '../../runtime/contract.ts'

/** One kind of request, as a home of the housing allowance offers it. */
export interface Tipo {
  codigo: string
  nome: string
  /** When one needs it. */
  para: string
  /** Its wizard, and what the button there says. */
  comeca?: Screen
  botao?: string
  /** Why it can't be started now. */
  senao?: string
  /** Once it is granted, what the person receives shows in place of the way to it. */
  concede?: boolean
  /** Only whoever receives the allowance needs it, under the link to which that belongs. */
  depende?: boolean
  /** Whether its requests can be searched. */
  filtra?: boolean
}

/** A search that finds all. */
export const vazio = {
  NumeroRessarcimento: '',
  DataSolicitacao: '',
  DataInicioSolicitacao: '',
  DataFimSolicitacao: '',
  OrdenacaoSelecionada: 'RECENTES',
}
export type Filtro = typeof vazio
export const isVazio = (filtro: Filtro) => JSON.stringify(filtro) === JSON.stringify(vazio)

export const Ordenacao = [
  { Value: 'RECENTES', Text: 'Mais recentes primeiro' },
  { Value: 'ANTIGAS', Text: 'Mais antigas primeiro' },
]
