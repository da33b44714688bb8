import { moduleAction } from '../../runtime/contract.ts'
import { Bool } from '../../runtime/record.ts'

export const VerificarDispositivoAutorizado = moduleAction(
  'VerificarDispositivoAutorizado',
  {},
  { DeviceAutorizado: Bool },
)
