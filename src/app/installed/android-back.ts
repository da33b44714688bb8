import { App } from '@capacitor/app'
import { ClearFeedbackMessage } from '../../runtime/feedback.ts'
import { back, closeWindow, router } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'
import { LOGIN } from '../session/session.ts'
import { UPDATE } from './contract.ts'

/** Whether nothing lies before the present screen that the person could use. */
function isFirst() {
  const { path } = router.currentRoute.value
  return path === homePath() || path === LOGIN || (path === UPDATE && !router.options.history.state.back)
}

/** Android's back button closes what lies over the screen, then goes back; at the first one the app rests, and is there at once next time. */
App.addListener('backButton', () => {
  ClearFeedbackMessage()
  if (closeWindow()) return
  if (isFirst()) App.minimizeApp()
  else back(homePath())
})
