import type { GruposDaEquipe } from '../records.ts'

/** A team that comes in its three groups, in one list. */
export const todosDe = ({ ResponseChefes, Servidores, ServidoresUorg_Informal }: GruposDaEquipe) => [
  ...ResponseChefes,
  ...Servidores,
  ...ServidoresUorg_Informal,
]

export const emPessoas = (quantidade: number) =>
  quantidade ? (quantidade === 1 ? '1 pessoa' : `${quantidade} pessoas`) : 'Ninguém'
