import { onScopeDispose } from 'vue'
import { showMessage } from '../../runtime/feedback.ts'
import { openPath } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'
import { permissions } from '../catalogue/permissions.ts'
import { hasSeveral } from '../links/links.ts'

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
  // A message may have led here while another link is in use than the one with the team.
  showMessage(
    hasSeveral.value
      ? 'Com este vínculo, você não chefia uma equipe. Se chefia com outro, troque de vínculo.'
      : 'Esta área é para quem chefia uma equipe.',
    'Warning',
  )
}
