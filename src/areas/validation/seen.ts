import { client } from '../../app/client.ts'

/** Goes with the tab's session, and with the link: whoever comes back to another one goes on where they left off. */
const KEY = 'mirtal.validacao'
function firstSeen(): number {
  const { link, passo } = JSON.parse(sessionStorage.getItem(KEY) ?? '{}')
  return link === client.UserGrMatricula ? passo : Infinity
}

/** Whoever went back to a step looks at it again: it stays, also while an editor is open over it, and after a reload. */
export const setSeen = (passo: number) =>
  sessionStorage.setItem(
    KEY,
    JSON.stringify({ link: client.UserGrMatricula, passo: Math.min(firstSeen(), passo) }),
  )
/** Whether this tab has shown the step, or one before it, since the link is in use. */
export const isSeen = (passo: number) => passo >= firstSeen()
