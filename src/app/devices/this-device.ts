import { installation } from '../../device/installation.ts'
import { client } from '../client.ts'

/** What the server is asked about, where it is this device. */
export const esteDispositivo = () => ({ CPF: client.UserCPF, DispositivoUUID: installation() })
