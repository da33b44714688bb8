import { online } from '../../device/network.ts'
import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'
import { fromJson, toJson } from '../../runtime/record.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { GetPermissoes, Telas } from './contract.ts'

const keptAs = () => `Permissoes ${client.UserGrMatricula}`
const kept = async () => fromJson(Telas, await lerVariavel(keptAs()))

async function ask() {
  if (!online.value) return kept()
  const VariavelNome = keptAs()
  const answer = await callServer(GetPermissoes)
  await guardarVariavel(VariavelNome, toJson(Telas, answer.Telas))
  return answer.Telas
}

const rules = (telas: Awaited<ReturnType<typeof ask>>) => ({
  isKnown: telas.length > 0,
  isPermitted: (screen: string, otherwise = false) =>
    telas.find(({ NomeTela }) => NomeTela === screen)?.Permitido ?? otherwise,
})

let asked: { by: string; answer: ReturnType<typeof ask> } | undefined

/** What the server offers somebody hangs on these as well. */
const facts = () => `${client.ValidCadastralServidorRegular} ${client.TemInconsitenciaCadastral}`
/** Asked once for each session and link. Without an answer, only what is open to everybody is open. */
export async function permissions() {
  const by = `${client.TokenJWT} ${client.UserGrMatricula} ${online.value} ${facts()}`
  if (asked?.by !== by) asked = { by, answer: ask() }
  const mine = asked
  return rules(
    await mine.answer.catch(() => {
      if (asked === mine) asked = undefined
      return []
    }),
  )
}

/** What held last time, for whoever can't wait for the server. */
export const lastPermissions = async () => rules(await kept().catch(() => []))
