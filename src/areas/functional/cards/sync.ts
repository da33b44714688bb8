import { client } from '../../../app/client.ts'
import { VerificarDispositivoAutorizado } from '../../../app/devices/contract.ts'
import { renewCopy } from '../../../app/offline/renew.ts'
import type { SyncUnits } from '../../../app/offline/synchronisation.ts'
import { call } from '../../../runtime/server.ts'
import { GetCarteiraEspecial } from './contract.ts'
import { esquecerCarteiras, guardarCarteira, lerCarteira } from './stored.ts'

const renovar = renewCopy(GetCarteiraEspecial, {
  value: ({ CarteiraEspecialFetch }) => CarteiraEspecialFetch,
  read: lerCarteira,
  write: guardarCarteira,
})

export default {
  /** Who has revoked a lost device expects that the card goes from it, also when nobody opens it there. */
  async CarteiraFuncionalEspecial() {
    if (!(await lerCarteira(client.UserGrMatricula))) return
    const { DeviceAutorizado } = await call(VerificarDispositivoAutorizado)
    await (DeviceAutorizado ? renovar() : esquecerCarteiras())
  },
} satisfies SyncUnits
