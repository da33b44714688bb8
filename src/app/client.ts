import { isNative } from '../device/native.ts'
import { ClientFields } from '../records/client.ts'
import { clientVariables } from '../runtime/variables.ts'

const SHARED = [
  'UserCPF',
  'TokenJWT',
  'IsBriselDefined',
  'DeviceManufacturerModel',
  'wasOffline',
  'UrlRedirect',
]
export const { client, loadSession, clearPersonal } = clientVariables(ClientFields, {
  session: 'TokenJWT',
  link: 'UserGrMatricula',
  tab: (Object.keys(ClientFields) as (keyof typeof ClientFields)[]).filter(name => !SHARED.includes(name)),
  keep: ['IsBriselDefined', 'DeviceManufacturerModel', 'wasOffline', 'UrlRedirect'],
})

client.IsBriselDefined = isNative
