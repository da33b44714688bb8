import { settings } from './settings.ts'

type Parameters = Record<string, string | number | boolean>
interface Happening {
  event: string
  at: string
  parameters?: Parameters
}

/** What a deployment's analytics client offers, once it is started with the deployment's settings. */
interface Client {
  log(event: string, parameters?: Parameters): void
  screen(name: string): void
}
interface ClientModule {
  start(settings: Record<string, string>): Client | Promise<Client>
}

const KEPT = 200
const happenings: Happening[] = []
// For whoever develops or tests the app: the events have names of their own and hold nothing about the person.
Object.assign(globalThis, { mirtalEvents: happenings })

let client: Promise<Client> | undefined
async function start() {
  try {
    const module: ClientModule = await import(/* @vite-ignore */ settings.analyticsClient)
    return await module.start(settings.analytics)
  } catch (fault) {
    client = undefined
    throw fault
  }
}

/** Nobody waits for the analytics service, and its failures are its own. */
function tell(step: (client: Client) => void) {
  if (!settings.analyticsClient) return
  client ??= start()
  client.then(step).catch(() => {})
}

/** Records that something was used. */
export const LogEventoAnalytics = (evento: string) => LogEventoAnalyticsWeb(evento)

export function LogEventoAnalyticsWeb(nomeEvento: string, Parameters?: Parameters) {
  const at = new Date().toISOString()
  happenings.push({ event: nomeEvento, at, ...(Parameters && { parameters: Parameters }) })
  if (happenings.length > KEPT) happenings.shift()
  tell(client => client.log(nomeEvento, Parameters))
}

export const SetScreenNameWeb = (screeenName: string) => tell(client => client.screen(screeenName))
