import { isNative } from '../device/native.ts'
import { ClientFields } from '../records/client.ts'
import { clientVariables } from '../runtime/variables.ts'

export const { client, loadSession, clearPersonal } = clientVariables(ClientFields, {
  session: 'TokenJWT',
  link: 'UserGrMatricula',
  keep: ['IsBriselDefined', 'DeviceManufacturerModel', 'wasOffline', 'UrlRedirect'],
})

client.IsBriselDefined = isNative
