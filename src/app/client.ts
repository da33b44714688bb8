import { isNative } from '../device/native.ts'
import { ClientFields } from '../records/client.ts'
import { clientVariables } from '../runtime/variables.ts'

const DEVICE = ['IsBriselDefined', 'DeviceManufacturerModel', 'wasOffline'] as const
export const { client, loadSession, leaveTab, clearPersonal } = clientVariables(ClientFields, {
  session: 'TokenJWT',
  link: 'UserGrMatricula',
  shared: ['UserCPF', 'TokenJWT', ...DEVICE],
  keep: ['UrlRedirect', ...DEVICE],
})

client.IsBriselDefined = isNative
