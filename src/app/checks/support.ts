import type { Screen } from '../../runtime/contract.ts'
import { openPath } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'
import { permissions } from '../catalogue/permissions.ts'

/** Whether a screen for the support staff may show: others go home. The server refuses its operations to them as well. */
export async function supportOnly({ path }: Screen) {
  // Where nothing is told of it, the screen's own load tells.
  const mayEnter = (await permissions()).isPermitted(path.split('/').at(-1)!, true)
  if (!mayEnter) await openPath(homePath(), { replace: true })
  return mayEnter
}
