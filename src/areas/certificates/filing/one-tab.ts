import { useEventListener } from '@vueuse/core'
import { showMessage } from '../../../runtime/feedback.ts'
import type { Own } from './file.ts'

const tabs = globalThis.BroadcastChannel && new BroadcastChannel('mirtal.atestado')
const nameOf = (own: Own) => JSON.stringify(own())

/**
 * Two tabs would write into the same certificate, and each send its own half of it. The one that opened it last goes on, with
 * all that was typed in the other, which leaves. Answers what tells the other tabs that it is open here.
 */
export function useOneTab(own: Own, leave: () => void) {
  useEventListener(tabs, 'message', ({ data }: MessageEvent) => {
    if (data !== nameOf(own)) return
    leave()
    showMessage('Você abriu este atestado em outra aba. Continue por lá.', 'Info')
  })
  return () => tabs?.postMessage(nameOf(own))
}
