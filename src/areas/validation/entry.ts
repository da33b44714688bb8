import { linkKind } from '../../app/catalogue/home.ts'
import { client } from '../../app/client.ts'
import { useLinkAhead } from '../../app/links/on-the-way.ts'
import type { Screen } from '../../runtime/contract.ts'
import { open } from '../../runtime/navigation.ts'
import { wizards } from './contract.ts'

/** Whether there is anything to validate under the link in use. */
export const isDue = () => client.ValidCadastralServidorHabilitado && !client.ValidCadastralServidorRegular

const profiles: Partial<Record<string, string>> = {
  pensionista: 'pen',
  aposentado: 'ser_apo',
  estagiario: 'estagiario',
}
/** The kind of user in the names of events. */
export const perfil = (tipo: string = linkKind()) => profiles[tipo] ?? 'ser'

/** The wizard of whoever uses the app now. */
export const ownWizard = () => wizards[linkKind()]
/** The step at which the server has the person. One that it doesn't know is the first. */
export const stepAt = (passos: readonly unknown[], PassoAtual: number) =>
  PassoAtual >= 1 && PassoAtual <= passos.length ? PassoAtual : 1

let leaving = false
/** The link in use changes on the way to another screen: no step of the new link opens in between. */
export const isLeaving = () => leaving
export async function openUnder(GrMatricula: string, screen: () => Screen) {
  leaving = true
  try {
    await useLinkAhead(GrMatricula)
    await open(screen())
  } finally {
    leaving = false
  }
}
