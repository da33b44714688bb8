import { onScopeDispose } from 'vue'
import { showMessage } from '../../runtime/feedback.ts'
import { openPath } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'
import { permissions } from '../catalogue/permissions.ts'

/** Leads whoever heads no unit home. `LayoutLider` does so by itself. */
export async function useSoChefias() {
  let gone = false
  onScopeDispose(() => {
    gone = true
  })
  const { isPermitted } = await permissions()
  // Without an answer the screen's own load tells.
  if (gone || isPermitted('HeaderLider', true)) return
  await openPath(homePath(), { replace: true })
  showMessage('Esta área é para quem chefia uma equipe.', 'Warning')
}
