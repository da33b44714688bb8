import type { Screen } from '../../runtime/contract.ts'
import { cameBack, lead, openPath, passed } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'

function stepsBefore(screens: Screen[]) {
  const paths = screens.map(({ path }) => path)
  return passed().findIndex(path => path && !paths.includes(path))
}

/** The address of the screen from which these were opened, one after the other; nothing where the tab began with them. */
export const openerOf = (screens: Screen[]) => passed()[stepsBefore(screens)]

/** Leads there, or where there is none, to `otherwise`: what is done with is not gone through once more. */
export function leaveOver(screens: Screen[], otherwise = homePath()) {
  const steps = stepsBefore(screens)
  if (steps < 0) openPath(otherwise, { transition: 'SlideFromLeft', replace: true })
  else lead(-steps - 1)
}

const sent = new Set<string>()
/** What has been sent since the page loaded: the wizard of this kind is done with it. */
export const noteSent = (kind: string, code: number) => void sent.add(`${kind} ${code}`)
/** Whether Back has led into the steps of a request that is sent: they are not gone through once more. */
export const isOver = (kind: string, code: number) => sent.has(`${kind} ${code}`) && cameBack()
