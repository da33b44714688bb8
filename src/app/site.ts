import { strSitePropertiesRec } from '../records/people/shell.ts'
import { Fault } from '../runtime/faults.ts'
import { fromJson, toJson } from '../runtime/record.ts'
import { call } from '../runtime/server.ts'
import { client } from './client.ts'
import { CheckLoans, GetSiteProperties, ORDEM_JUDICIAL } from './site-contract.ts'

/** The server's settings of the app, for as long as the session lasts. */
const KEY = 'mirtal.propriedades'
const known = () => fromJson(strSitePropertiesRec, sessionStorage.getItem(KEY) ?? '')

/** Screens that bring the settings with their own data hand them on. */
export const keepSiteProperties = (properties: strSitePropertiesRec) =>
  sessionStorage.setItem(KEY, toJson(strSitePropertiesRec, properties))

export async function siteProperties() {
  if (!sessionStorage.getItem(KEY)) keepSiteProperties((await call(GetSiteProperties)).SiteProperties)
  return known()
}
// What is asked at once, as below, has to be there by then.
siteProperties().catch(() => {})

/** Ends the action of whoever may not commit themselves, by order of a court. The server refuses it as well. */
export function ImpedimentoJudicial() {
  const { UserCPF } = client
  if (!known().ImpedimentosJudiciais.includes(UserCPF)) return
  console.info('mirtal', `Demanda judicial\r\ncpf:${UserCPF}`)
  throw new Fault(ORDEM_JUDICIAL.message, ORDEM_JUDICIAL.name)
}

/** Completes when the person may use payroll loans, else fails with the server's reason. */
export async function Bloqueio_Consignacao() {
  await call(CheckLoans)
}
