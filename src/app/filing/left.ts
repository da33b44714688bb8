import { until } from '@vueuse/core'
import { online } from '../../device/network.ts'
import type { PostGravaRequerimentoRequestRec } from '../../records/requests/request.ts'
import type { Screen } from '../../runtime/contract.ts'
import { call } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { GravarRequerimento } from './contract.ts'

/**
 * Keeps as a draft what the person has typed and left: at once, or when the network is back. It gives the request's
 * code, and says nothing where it fails: the person is elsewhere by now.
 */
export async function saveLeft(screen: Screen, Request: PostGravaRequerimentoRequestRec) {
  const { UserCPF } = client
  for (;;) {
    await until(online).toBe(true)
    if (client.UserCPF !== UserCPF) return 0
    try {
      const reply = await call(screen.uses(GravarRequerimento), { Request })
      return reply.CodigoRequerimento
    } catch {
      if (online.value) return 0
    }
  }
}
