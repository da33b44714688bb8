import { App } from '@capacitor/app'
import { ClearFeedbackMessage } from '../../runtime/feedback.ts'
import { back, router } from '../../runtime/navigation.ts'
import { homePath } from '../catalogue/home.ts'

/** Android's back button closes what lies over the screen, then goes back; at the home the app rests, and is there at once next time. */
App.addListener('backButton', () => {
  ClearFeedbackMessage()
  const dialog = [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].at(-1)
  if (dialog) {
    // As Escape does: a window that must not close now refuses.
    if (dialog.dispatchEvent(new Event('cancel', { cancelable: true }))) dialog.close()
  } else if (router.currentRoute.value.path === homePath()) App.minimizeApp()
  else back(homePath())
})
