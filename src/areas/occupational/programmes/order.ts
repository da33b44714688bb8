import { AgenciaRec } from '../../../records/people/bank.ts'
import type { GetGruposResponseRec, GetOrgaoResponseRec } from './records.ts'

const POR_NOME = '2'
export const ordens = [
  { valor: '1', nome: 'Fim das inscrições' },
  { valor: POR_NOME, nome: 'Nome do programa' },
]
/** By the programme's name, or with the latest end of enrolment first. */
export const ordenar = (grupos: GetGruposResponseRec[], ordem: string) =>
  [...grupos].sort((a, b) =>
    ordem === POR_NOME
      ? a.Programa.Nome.localeCompare(b.Programa.Nome, 'pt-BR')
      : b.DataFinalInscricao.localeCompare(a.DataFinalInscricao),
  )

export const porNome = <T extends { Nome: string }>(lista: T[]) =>
  [...lista].sort((a, b) => a.Nome.localeCompare(b.Nome, 'pt-BR'))
/** What restricts nothing stands first, where there is something to choose. */
export const comTodas = (areas: AgenciaRec[]) =>
  areas.length ? [AgenciaRec({ Nome: 'Todas' }), ...porNome(areas)] : []

/** Where the filter starts: at the person's own agency, or at the first. */
export const orgaoInicial = (orgaos: GetOrgaoResponseRec[], nomeOrgao: string) =>
  Math.max(
    0,
    orgaos.findIndex(({ Nome }) => Nome === nomeOrgao),
  )
