import { watch } from 'vue'
import { client } from '../../app/client.ts'
import { online } from '../../device/network.ts'
import { guardarVariavel, lerVariavel } from '../../records/local/app.ts'
import type { Outputs } from '../../runtime/contract.ts'
import { report } from '../../runtime/faults.ts'
import { fromJson, toJson } from '../../runtime/record.ts'
import { useDataAction } from '../../runtime/server.ts'
import type { GetAutoatendimentoes, GetSolicitacoes } from './contract.ts'

export type Entries = typeof GetAutoatendimentoes | typeof GetSolicitacoes
/** What was listed last, and for whom: whoever comes back to the home finds it there while the newest is on its way. */
export const listed = new Map<Entries, { owner: string; outputs: Outputs<Entries> }>()
export const ownerOf = ({ UserCPF, UserGrMatricula }: Record<string, unknown>) =>
  `${UserCPF} ${UserGrMatricula}`

/** Ends when the server has all that the person changed on their home: whatever it lists before would show it as it was. */
export const arranged = { end: Promise.resolve<unknown>(undefined) }

/**
 * What a block of the home lists: one page for a registration, which stays until the next one arrives. While there is no
 * registration nothing is asked.
 */
export function useEntries(entries: Entries, GrMatricula: () => string | undefined) {
  const page = useDataAction(entries, {
    start: false,
    after(outputs, sent) {
      listed.set(entries, { owner: ownerOf(sent), outputs })
      return guardarVariavel(`${entries.name} ${ownerOf(sent)}`, toJson(entries.outputs, outputs))
    },
  })
  const { refresh } = page
  page.refresh = () => arranged.end.then(refresh)
  const last = listed.get(entries)
  if (last?.owner === ownerOf(client)) Object.assign(page, { outputs: last.outputs, fetched: true })

  /** The app may have started anew since: then the device still knows it. */
  async function showStored() {
    const owner = ownerOf(client)
    const stored = await lerVariavel(`${entries.name} ${owner}`)
    if (stored && !page.fetched && owner === ownerOf(client))
      Object.assign(page, { outputs: fromJson(entries.outputs, stored), fetched: true })
  }

  let loadedFor: string | undefined
  let shownFor = GrMatricula()
  async function load() {
    const wanted = GrMatricula()
    // What stands there is another link's.
    if (shownFor !== wanted) Object.assign(page, { outputs: entries.outputs.empty(), fetched: false })
    shownFor = wanted
    if (!page.fetched) void showStored().catch(report)
    // Whoever is leaving has no link any more, and asks for nothing.
    if (!client.TokenJWT || !online.value || wanted === undefined || wanted === loadedFor) return
    loadedFor = wanted
    try {
      await page.refresh()
    } catch (fault) {
      loadedFor = undefined
      report(fault)
    }
  }
  watch([GrMatricula, online], load, { immediate: true })
  return page
}
