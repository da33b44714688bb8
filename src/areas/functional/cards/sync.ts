import { VerificarDispositivo } from '../../../app/devices/contract.ts'
import { forgetGated } from '../../../app/devices/kept.ts'
import { thisDevice } from '../../../app/devices/this-device.ts'
import { renewCopy } from '../../../app/offline/renew.ts'
import type { SyncUnits } from '../../../app/offline/synchronisation.ts'
import { LocalCarteiraEspecial } from '../../../records/local/cards.ts'
import { callServer } from '../../../runtime/server.ts'
import { GetCarteiraEspecial } from './contract.ts'
import { guardarCarteira, lerCarteira } from './stored.ts'

const renovar = renewCopy(GetCarteiraEspecial, {
  value: ({ CarteiraEspecialFetch }) => CarteiraEspecialFetch,
  read: lerCarteira,
  write: guardarCarteira,
})

export default {
  /** Who has revoked a lost device expects that the card goes from it, also when nobody opens it there. */
  async CarteiraFuncionalEspecial() {
    if (!(await LocalCarteiraEspecial.query({ limit: 1 })).length) return
    const { Autorizado } = await callServer(VerificarDispositivo, thisDevice())
    await (Autorizado ? renovar() : forgetGated())
  },
} satisfies SyncUnits
