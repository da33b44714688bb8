import { onScopeDispose, provide } from 'vue'
import { NOTE } from '../../kit/question.ts'
import { NOT_PERMITTED } from '../../runtime/contract.ts'
import { showMessage } from '../../runtime/feedback.ts'
import { openPath } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { homePath } from '../catalogue/home.ts'
import { permissions } from '../catalogue/permissions.ts'
import { client } from '../client.ts'
import { hasSeveral } from '../links/links.ts'
import { UorgsDoFiltro } from './contract.ts'

/** Where the permissions don't say it, the units do: they are closed to whoever heads none. */
const headsNone = () =>
  callServer(UorgsDoFiltro, { CodigoOrgao: client.CodigoOrgao, CodUorgLider: client.codUorgExercicio }).then(
    () => false,
    // Without an answer the screen's own load tells.
    fault => fault.name === NOT_PERMITTED,
  )

/**
 * What every leader's screen begins with; `LayoutLider` does so by itself. Whoever heads no unit is led home. Questions are
 * about somebody of the team: the leader's own link under that name would pass for theirs.
 */
export async function useSoChefias() {
  provide(NOTE, undefined)
  let gone = false
  onScopeDispose(() => {
    gone = true
  })
  const { isPermitted } = await permissions()
  if (isPermitted('HeaderLider', true) && (isPermitted('HeaderLider') || !(await headsNone()))) return
  if (gone) return
  await openPath(homePath(), { replace: true })
  // A message may have led here while another link is in use than the one with the team.
  showMessage(
    hasSeveral.value
      ? 'Com este vínculo, você não chefia uma equipe. Se chefia com outro, troque de vínculo.'
      : 'Esta área é para quem chefia uma equipe.',
    'Warning',
  )
}
