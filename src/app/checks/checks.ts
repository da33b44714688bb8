import { online } from '../../device/network.ts'
import { LocalPilotoFrequencia } from '../../records/local/app.ts'
import { transaction, unkept } from '../../runtime/database.ts'
import { now } from '../../runtime/record.ts'
import { permissions } from '../catalogue/permissions.ts'
import { client } from '../client.ts'
import { settings } from '../settings.ts'

// Questions that a screen asks before it shows an entry, a card or a popup.

/** Whether the link in use takes part in the attendance pilot; without a network, as last known. */
export async function VerificaPilotoFrequencia() {
  const own = { GrMatricula: client.UserGrMatricula }
  if (!online.value)
    return (await LocalPilotoFrequencia.query({ where: own }).catch(unkept))?.[0]?.Permissao ?? false
  const Permissao = (await permissions()).isPermitted('RegistroPonto')
  await transaction(async within => {
    await LocalPilotoFrequencia.deleteWhere({ where: own }, within)
    await LocalPilotoFrequencia.insert({ ...own, Permissao, Data: now() }, within)
  }).catch(unkept)
  return Permissao
}

/** What makes the validation of registration data compulsory. */
export const GetTextoPortaria = () => settings.validationOrdinance
