import { watch } from 'vue'
import { Fault } from '../../runtime/faults.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { CheckLoans, GetSiteProperties, ORDEM_JUDICIAL } from './site-contract.ts'
import { isKnown, keepSiteProperties, known } from './site-kept.ts'

export async function siteProperties() {
  if (!isKnown()) keepSiteProperties((await callServer(GetSiteProperties)).SiteProperties)
  return known()
}
// What is asked at once, as below, has to be there by then: for each person who signs in, and for nobody before.
watch(
  () => client.TokenJWT,
  token => token && siteProperties().catch(() => {}),
  { immediate: true },
)

/** Ends the action of whoever may not commit themselves, by order of a court. */
export function ImpedimentoJudicial() {
  const { UserCPF } = client
  if (!known().ImpedimentosJudiciais.includes(UserCPF)) return
  console.info('mirtal', `Demanda judicial\r\ncpf:${UserCPF}`)
  throw new Fault(ORDEM_JUDICIAL.message, ORDEM_JUDICIAL.name)
}

/** Completes when the person may use payroll loans, else fails with the server's reason. */
export async function Bloqueio_Consignacao() {
  await callServer(CheckLoans)
}
