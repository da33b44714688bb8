import { homePath } from '../../app/catalogue/home.ts'
import { client } from '../../app/client.ts'
import { keepLinks } from '../../app/links/first.ts'
import { restoreForms } from '../../app/links/form-stash.ts'
import { variablesOf } from '../../app/links/link-facts.ts'
import { switchLink } from '../../app/links/use.ts'
import { returnCertificates } from '../../app/session/certificates.ts'
import { LoginMirtalV2 } from '../../app/session/contract.ts'
import { forgetPerson } from '../../app/session/forget.ts'
import { comeBack } from '../../app/session/interrupted.ts'
import { belongsTo, clearTab, ENDED, HOMES, SINCE } from '../../app/session/session.ts'
import { toGrMatricula } from '../../records/people/identity.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'

export { LoginMirtalV2 }

/** Starts the session that the server gave. Whoever was here before leaves nothing behind. */
export async function startSession(reply: Outputs<typeof LoginMirtalV2>) {
  const { UserCPF, Vinculos } = reply.Retorno
  // Where the browser offers no database, there is nothing to forget or to remember.
  if (client.UserCPF !== UserCPF) {
    clearTab()
    await forgetPerson().catch(fault => console.error(fault))
    localStorage.setItem(SINCE, String(Date.now()))
  }
  const { UserGrMatricula, ...place } = comeBack(UserCPF)
  await returnCertificates(UserCPF).catch(fault => console.error(fault))
  belongsTo(UserCPF)
  localStorage.removeItem(ENDED)
  Object.assign(client, variablesOf(reply), place)
  await keepLinks(reply.Retorno)
  const isTheirs = Vinculos.some(vinculo => toGrMatricula(vinculo) === UserGrMatricula)
  // What the reply tells of its own link is enough to begin with; the home asks again.
  if (UserGrMatricula && isTheirs && UserGrMatricula !== client.UserGrMatricula)
    await switchLink(UserGrMatricula).catch(() => {})
  restoreForms()
}

/** Opens what was wanted before signing in, or the home. */
export function Redirect() {
  const wanted = client.UrlRedirect
  client.UrlRedirect = ''
  const [path = ''] = wanted.split('?')
  const isOthersHome = HOMES.includes(path) && path !== homePath()
  return openPath(path.startsWith('/mirtal/') && !isOthersHome ? wanted : homePath(), { replace: true })
}
