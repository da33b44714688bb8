import { keep } from '../../../device/storage.ts'
import { LocalAtestadoKeyValue } from '../../../records/local/certificates.ts'

// Which certificate the wizard works on, in the form in which its id travels. The device keeps it for a phone that ends the
// app behind its camera; another tab may work on another one, so a tab's own counts first, also when it is none.

const OWN = 'mirtal.atestado'
const keepOwn = (id: string) => keep(OWN, JSON.stringify(id), sessionStorage)

export async function emAndamento(): Promise<string> {
  const own = JSON.parse(sessionStorage.getItem(OWN) ?? 'null')
  return own ?? (await LocalAtestadoKeyValue.query())[0]?.Value ?? ''
}
export function guardarAndamento(Value: string) {
  keepOwn(Value)
  return LocalAtestadoKeyValue.update({ Key: 'IdAtestado', Value })
}
/** The next one begins afresh. */
export function encerrarAndamento() {
  keepOwn('')
  return LocalAtestadoKeyValue.deleteAll()
}
