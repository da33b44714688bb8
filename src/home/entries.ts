import { watch } from 'vue'
import { online } from '../device/network.ts'
import { report } from '../runtime/faults.ts'
import { useDataAction } from '../runtime/server.ts'
import type { GetAutoatendimentoes, GetSolicitacoes } from './contract.ts'

/**
 * What a block of the home lists: one page for a registration, which stays until the next one arrives. While there is no
 * registration nothing is asked.
 */
export function useEntries(
  entries: typeof GetAutoatendimentoes | typeof GetSolicitacoes,
  GrMatricula: () => string | undefined,
) {
  const page = useDataAction(entries, {
    start: false,
    inputs: () => ({ maxRecords: 50, startIndex: 0 }),
  })
  let loadedFor: string | undefined
  async function load() {
    const wanted = GrMatricula()
    if (!online.value || wanted === undefined || wanted === loadedFor) return
    loadedFor = wanted
    try {
      await page.refresh()
    } catch (fault) {
      loadedFor = undefined
      report(fault, 'MainFlow')
    }
  }
  watch([GrMatricula, online], load, { immediate: true })
  return page
}
