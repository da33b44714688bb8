import { action, reply } from '../../runtime/contract.ts'
import { Bool, Text } from '../../runtime/record.ts'
import { Menu } from '../frame/contract.ts'

/** Whether a phone or browser is authorised for the person. */
export const VerificaDispositivoAutorizadoWeb = action(
  'VerificaDispositivoAutorizadoWeb',
  { CPF: Text, DispositivoUUID: Text },
  { Autorizado: Bool, ...reply },
  'W2Oj0Qfwyl2yT1UCqH8LHA',
)
/** `VerificaDispositivoAutorizadoWeb` for screens that have no such operation of their own. */
export const VerificarDispositivo = Menu.uses(VerificaDispositivoAutorizadoWeb)
