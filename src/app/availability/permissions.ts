import { online } from '../../device/network.ts'
import { LocalVariaveis } from '../../records/local/app.ts'
import { fromJson, toJson } from '../../runtime/record.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { GetPermissoes, Telas } from '../frame-contract.ts'

async function ask() {
  const key = `Permissoes ${client.UserGrMatricula}`
  const stored = async () => fromJson(Telas, (await LocalVariaveis.get(key))?.VariavelValor ?? '')
  if (!online.value) return stored()
  const answer = await call(GetPermissoes)
  await LocalVariaveis.update({ VariavelNome: key, VariavelValor: toJson(Telas, answer.Telas) })
  return answer.Telas
}

let asked: { by: string; answer: ReturnType<typeof ask> } | undefined

/** Asked once for each session and link. Without an answer, only what is open to everybody is open. */
export async function permissions() {
  const by = `${client.TokenJWT} ${client.UserGrMatricula} ${online.value}`
  if (asked?.by !== by) asked = { by, answer: ask() }
  const telas = await asked.answer.catch(() => {
    asked = undefined
    return []
  })
  return {
    isPermitted: (screen: string, otherwise = false) =>
      telas.find(({ NomeTela }) => NomeTela === screen)?.Permitido ?? otherwise,
  }
}
