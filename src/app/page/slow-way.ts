import { closeMessage, message, showMessage } from '../../runtime/feedback.ts'

const SLOW = 'A próxima tela está demorando. Confira sua conexão ou recarregue o aplicativo.'
const LONG = 10_000

/**
 * Some networks connect and never answer. What the browser waits for then stays on its way, however often it is asked for
 * again: whoever waits long for a screen is told what helps.
 */
export function tellSlowWay() {
  const { body } = document
  let waiting: ReturnType<typeof setTimeout>
  new MutationObserver(() => {
    clearTimeout(waiting)
    if (body.classList.contains('coming')) waiting = setTimeout(() => showMessage(SLOW, 'Warning'), LONG)
    else if (message.value?.text === SLOW) closeMessage()
  }).observe(body, { attributeFilter: ['class'] })
}
