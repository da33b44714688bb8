import { homePath } from '../../app/catalogue/home.ts'
import { client } from '../../app/client.ts'
import { variablesOf } from '../../app/links/link-facts.ts'
import { ultimoVinculo, usarVinculo } from '../../app/links/links.ts'
import type { LoginMirtalV2 } from '../../app/session/access.ts'
import { forgetPerson } from '../../app/session/forget.ts'
import { takeUp } from '../../app/session/interrupted.ts'
import { belongsTo, HOMES } from '../../app/session/session.ts'
import { toGrMatricula } from '../../records/people/identity.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'

/** Starts the session that the server gave. Whoever was here before leaves nothing behind. */
export async function startSession(reply: Outputs<typeof LoginMirtalV2>) {
  const { UserCPF, Vinculos } = reply.Retorno
  const interrupted = takeUp(UserCPF)
  // Where the browser offers no database, there is nothing to forget or to remember.
  if (client.UserCPF !== UserCPF) await forgetPerson().catch(fault => console.error(fault))
  const last = await ultimoVinculo(UserCPF).catch(() => '')
  belongsTo(UserCPF)
  Object.assign(client, interrupted.variables, variablesOf(reply))
  Object.assign(localStorage, interrupted.unsaved)
  const isTheirs = Vinculos.some(vinculo => toGrMatricula(vinculo) === last)
  // What the reply tells of its own link is enough to begin with; the home asks again.
  await usarVinculo(isTheirs ? last : client.UserGrMatricula).catch(() => {})
}

/** Opens what was wanted before signing in, or the home. */
export function Redirect() {
  const wanted = client.UrlRedirect
  client.UrlRedirect = ''
  const [path = ''] = wanted.split('?')
  const isOthersHome = HOMES.includes(path) && path !== homePath()
  return openPath(path.startsWith('/mirtal/') && !isOthersHome ? wanted : homePath(), { replace: true })
}
