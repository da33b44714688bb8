import type { Screen } from '../../runtime/contract.ts'
import { lead, openPath, passed } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'

function stepsBefore(screens: Screen[]) {
  const paths = screens.map(({ path }) => path)
  return passed().findIndex(path => path && !paths.includes(path))
}

/** The address of the screen from which these were opened, one after the other; nothing where the tab began with them. */
export const openerOf = (screens: Screen[]) => passed()[stepsBefore(screens)]

/** What was sent since the page loaded: nobody goes back through its steps, which have nothing left to ask. */
export const sentHere = new Set<number | string>()

/** Leads there, or where there is none, to `otherwise`: what is done with is not gone through once more. */
export function leaveOver(screens: Screen[], otherwise = homePath()) {
  const steps = stepsBefore(screens)
  if (steps < 0) openPath(otherwise, { transition: 'SlideFromLeft', replace: true })
  else lead(-steps - 1)
}
