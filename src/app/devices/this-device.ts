import { installation } from '../../device/installation.ts'
import { client } from '../client.ts'

/** What the server is asked about, where it is this device. */
export const thisDevice = () => ({ CPF: client.UserCPF, DispositivoUUID: installation() })
