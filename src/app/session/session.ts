import { watch } from 'vue'
import { isNative } from '../../device/native.ts'
import { NOT_REGISTERED, treat } from '../../runtime/faults.ts'
import { router } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'
import { client, leaveTab } from '../client.ts'
import { watchTabs } from './tabs.ts'

export const LOGIN = '/mirtal/Login'
export const HOMES = ['/mirtal/Home', '/mirtal/HomeExServidor', '/mirtal/HomeUsuarioExterno']
/** What people can open without a session: the way in, notices, help, and the checks of documents that others hold. */
const OPEN =
  /^\/mirtal\/(Login(RNF)?|Splash|PaginaErro|AtualizarApp|Manutencao|ConsignacaoIndisponivel|InvalidPermissions|CentralAjuda|SobreOAplicativo|VinculosUnidadeGestoraConsulta|Autentica.+)$/

/**
 * The session belongs to a tab and the personal data to the browser. A tab whose person has left, or whose browser has
 * gone to somebody else, has no session any more.
 */
export const OWNER = 'mirtal.dono'
/** When the person came. A tab that slept while they left and came back has an old session, which must not end the new one. */
export const SINCE = 'mirtal.desde'
const owner = (cpf: string) => `${cpf} ${localStorage.getItem(SINCE)}`
export const belongsTo = (cpf: string) => sessionStorage.setItem(OWNER, owner(cpf))
export function hasSession() {
  if (!client.TokenJWT || !client.UserCPF) return false
  if (!sessionStorage.getItem(OWNER)) belongsTo(client.UserCPF)
  return sessionStorage.getItem(OWNER) === owner(client.UserCPF)
}

/** What the sign-in screen tells whoever did not leave by themselves. */
export const NOTICE = 'mirtal.aviso'
/** Tells the other tabs why the session ended, where it did so by itself. */
export const ENDED = 'mirtal.terminada'
/** Marks a browser whose last person left while the identity platform could not be told: it still knows them. */
export const HALF_OUT = 'mirtal.saida'

/** Forgets what this tab keeps. */
export function clearTab() {
  leaveTab()
  for (const key of Object.keys(sessionStorage)) if (key.startsWith('mirtal.')) sessionStorage.removeItem(key)
}

export function guardScreens() {
  if (client.TokenJWT && !hasSession()) clearTab()
  if (!isNative) watchTabs()

  router.beforeEach((to, from) => {
    if ('unknown' in to.params) return
    if (hasSession()) {
      // Whoever asks for no screen of their own lands on the home of their kind. The servants' home says nothing to outsiders.
      const home = homePath()
      const anyHome =
        to.path === LOGIN ||
        /^\/(mirtal)?$/.test(to.redirectedFrom?.path ?? '-') ||
        (to.path === HOMES[0] && client.UsuarioExterno)
      return anyHome && to.path !== home ? home : true
    }
    if (OPEN.test(to.path)) return
    const [loading] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[]
    const goesBack = from.path === LOGIN || (!from.matched.length && loading?.type === 'back_forward')
    client.UrlRedirect = goesBack ? '' : to.fullPath
    return LOGIN
  })

  // Somebody signed out, or another person in, in another tab.
  watch(hasSession, now => {
    if (now || !client.TokenJWT || localStorage.getItem(ENDED)) return
    clearTab()
    router.replace(LOGIN)
  })
  // The session ended by itself, as another tab has found out.
  addEventListener('storage', async ({ key, newValue }) => {
    if (key !== ENDED || !newValue || !client.TokenJWT) return
    ;(await import('./interrupted.ts')).interrupt(newValue)
    router.replace(LOGIN)
  })

  treat(NOT_REGISTERED, async ({ message }) => {
    if (hasSession()) await (await import('./sign-out.ts')).signOut(message)
  })
}
