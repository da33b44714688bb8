import { useIntervalFn } from '@vueuse/core'
import { ref } from 'vue'
import type { Outputs } from '../../../runtime/contract.ts'
import { useDataAction } from '../../../runtime/server.ts'
import { CarregarHoraAtual } from './contract.ts'

/**
 * The server's date and time, which goes on by itself from its last reading. How long ago that was is all that the phone
 * is asked: its own time and zone don't count, nor that it may have slept since.
 */
export function useServerTime() {
  const agora = ref('')
  let [read, at] = [0, 0]
  function tick() {
    if (read) agora.value = new Date(read + Date.now() - at).toISOString().slice(0, 19)
  }
  function CarregarHoraAtualOnAfterFetch({ Timestamp }: Outputs<typeof CarregarHoraAtual>) {
    ;[read, at] = [Date.parse(`${Timestamp}Z`), Date.now()]
    tick()
  }
  useIntervalFn(tick, 500)
  return { agora, hora: useDataAction(CarregarHoraAtual, { after: CarregarHoraAtualOnAfterFetch }) }
}
