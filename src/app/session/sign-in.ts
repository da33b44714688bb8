import { toGrMatricula } from '../../records/people/identity.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'
import { client } from '../client.ts'
import { homePath } from '../home.ts'
import { variablesOf } from '../links/link-facts.ts'
import { AlterarVinculoAtual, ultimoVinculo } from '../links/links.ts'
import type { LoginMirtalV2 } from './access.ts'
import { forgetPerson } from './forget.ts'
import { takeUp } from './interrupted.ts'
import { belongsTo, HOMES } from './session.ts'

/** Starts the session that the server gave. Whoever was here before leaves nothing behind. */
export async function startSession(reply: Outputs<typeof LoginMirtalV2>) {
  const { UserCPF, Vinculos } = reply.Retorno
  const interrupted = takeUp(UserCPF)
  // Where the browser offers no database, there is nothing to forget or to remember.
  if (client.UserCPF !== UserCPF) await forgetPerson().catch(fault => console.error(fault))
  const last = await ultimoVinculo(UserCPF).catch(() => '')
  const own = variablesOf(reply)
  if (Vinculos.some(vinculo => toGrMatricula(vinculo) === last)) own.UserGrMatricula = last
  belongsTo(UserCPF)
  Object.assign(client, interrupted, own)
  // What the reply tells of its own link is enough to begin with; the home asks again.
  await AlterarVinculoAtual().catch(() => Object.assign(client, variablesOf(reply)))
}

/** Opens what was wanted before signing in, or the home. */
export function Redirect() {
  const wanted = client.UrlRedirect
  client.UrlRedirect = ''
  const [path = ''] = wanted.split('?')
  const isOthersHome = HOMES.includes(path) && path !== homePath()
  return openPath(path.startsWith('/mirtal/') && !isOthersHome ? wanted : homePath(), { replace: true })
}
