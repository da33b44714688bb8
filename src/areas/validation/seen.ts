import { client } from '../../app/client.ts'

/** Goes with the tab's session. */
const keyOf = () => `mirtal.validacao ${client.UserGrMatricula}`

/** Whoever went back to a step looks at it again: it stays, also while an editor is open over it, and after a reload. */
export function setSeen(passo: number) {
  const first = Number(sessionStorage.getItem(keyOf())) || passo
  sessionStorage.setItem(keyOf(), String(Math.min(first, passo)))
}
/** Whether this tab has shown the step, or one before it, under the link in use. */
export const isSeen = (passo: number) => passo >= (Number(sessionStorage.getItem(keyOf())) || Infinity)
