import { ClientFields } from '../records/client.ts'
import { clientVariables } from '../runtime/variables.ts'

export const { client, loadSession, clearPersonal } = clientVariables(ClientFields, {
  session: 'TokenJWT',
  keep: ['IsBriselDefined', 'DeviceManufacturerModel', 'wasOffline', 'UrlRedirect'],
})
