import { callServer } from '../../runtime/server.ts'
import { GetTodosAutoatendimentoes } from './contract.ts'

/** The same as `GetPermissoes` tells, from the list of all self-services. */
export async function fromServices() {
  const { List } = await callServer(GetTodosAutoatendimentoes, { maxRecords: 500 })
  return {
    Telas: List.map(({ Autoatendimento: { NomeTela, Permissao } }) => ({ NomeTela, Permitido: Permissao })),
  }
}
