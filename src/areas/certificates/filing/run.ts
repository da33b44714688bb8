import { client } from '../../../app/client.ts'
import { DeleteCacheAtestado } from '../../../app/offline/caches.ts'
import { keep } from '../../../device/storage.ts'
import { LocalAtestado, LocalAtestadoKeyValue } from '../../../records/local/certificates.ts'
import { unkept } from '../../../runtime/database.ts'
import { steps } from './contract.ts'
import { largarRascunho } from './drafts.ts'

// Which certificate the wizard works on, in the form in which its id travels. The device keeps it for a phone that ends the
// app behind its camera; another tab may work on another one, so a tab's own counts first, also when it is none.

export interface Andamento {
  IdAtestado: string
  /** Its id in plain form, for steps that open without a network. */
  Id: number
  /** Which of the new ones it is. */
  Rascunho: string
}
const OWN = 'mirtal.atestado.andamento'
export const NENHUM: Andamento = { IdAtestado: '', Id: 0, Rascunho: '' }
const keepOwn = (own: Andamento) => keep(OWN, JSON.stringify(own), sessionStorage)

/** The person hasn't left the wizard meanwhile. */
export const isOpen = () => steps.some(([{ path }]) => path === location.pathname)

export async function emAndamento(): Promise<Andamento> {
  const own = JSON.parse(sessionStorage.getItem(OWN) ?? 'null')
  return (
    own ?? { ...NENHUM, IdAtestado: (await LocalAtestadoKeyValue.query().catch(unkept))?.[0]?.Value ?? '' }
  )
}
export function guardarAndamento(own: Andamento) {
  keepOwn(own)
  return LocalAtestadoKeyValue.update({ Key: 'IdAtestado', Value: own.IdAtestado }).catch(unkept)
}
/** The next one begins afresh. */
export function encerrarAndamento() {
  keepOwn(NENHUM)
  largarRascunho()
  return LocalAtestadoKeyValue.deleteAll().catch(unkept)
}

/** Corrections of certificates that aren't returned any more: the server has them, though its answer may have got lost. */
export async function largarCorrecoes(devolvidos: number[]) {
  const { UserGrMatricula: GrMatricula } = client
  for (const { AtestadoId } of await LocalAtestado.query({ where: { GrMatricula } }))
    if (AtestadoId && !devolvidos.includes(AtestadoId)) await DeleteCacheAtestado(AtestadoId, GrMatricula)
}
