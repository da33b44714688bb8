import { nextTick, watch } from 'vue'
import { online } from '../../device/network.ts'
import { LocalChefe, type LocalChefeRec, LocalGestorTotalizadores } from '../../records/local/leader.ts'
import { unkept } from '../../runtime/database.ts'
import { report } from '../../runtime/faults.ts'
import { setInAddress } from '../../runtime/navigation.ts'
import { callServer } from '../../runtime/server.ts'
import { client } from '../client.ts'
import { UsarVinculo } from '../links/link-facts.ts'
import { beginAnew } from '../links/links.ts'
import { announce } from '../page/accessibility.ts'
import { useRemembered } from '../page/remembered.ts'
import { EQUIPE } from './contract.ts'

/**
 * Brings a unit into view, on every screen of the leader's. The one that is open begins anew: no name, figure or button of
 * another team is left on it.
 */
export function olharUnidade(
  CodUorgLider: string,
  SiglaUorgLider: string,
  OcultarUorgsFilhas = client.OcultarUorgsFilhas,
) {
  const antes = client.CodUorgLider
  if (antes === CodUorgLider && client.OcultarUorgsFilhas === OcultarUorgsFilhas) return
  Object.assign(client, { CodUorgLider, SiglaUorgLider, OcultarUorgsFilhas })
  if (!antes) return
  beginAnew()
  // The window in which it was chosen goes first.
  void nextTick().then(() => announce(`Equipe ${SiglaUorgLider}`))
}

type Chefia = Pick<LocalChefeRec, 'CodigoUorg' | 'SiglaUorg' | 'NomeUorg'>
/**
 * The units that the person heads under the link in use. Where the device has none, the server tells them; where nobody does,
 * it is the one in which they work.
 */
export async function lerChefias(): Promise<Chefia[]> {
  const { UserGrMatricula: GrMatricula, codUorgExercicio, siglaUorgExercicio } = client
  const linhas = await LocalChefe.query({ where: { GrMatricula }, limit: 50 }).catch(unkept)
  if (linhas?.length) return linhas
  const reply = online.value
    ? await callServer(UsarVinculo, { GrMatricula }).catch(() => undefined)
    : undefined
  const chefias = reply?.Chefias.filter(chefia => chefia.GrMatricula === GrMatricula)
  return chefias?.length
    ? chefias
    : [{ CodigoUorg: codUorgExercicio, SiglaUorg: siglaUorgExercicio, NomeUorg: '' }]
}

/** The unit in which a leader works, if they head it, else the first that they head. */
async function propria() {
  const chefias = await lerChefias()
  const chefia = chefias.find(({ CodigoUorg }) => CodigoUorg === client.codUorgExercicio) ?? chefias[0]!
  return [chefia.CodigoUorg, chefia.SiglaUorg] as const
}
async function olharPropria() {
  const { UserGrMatricula } = client
  const unidade = await propria()
  if (!client.CodUorgLider && client.UserGrMatricula === UserGrMatricula) olharUnidade(...unidade)
}

/** The unit that the address asks for, as in a message about somebody who works there. */
const pedida = () => new URLSearchParams(location.search).get(EQUIPE)
/** It comes into view once: whoever then chooses another one keeps that. */
async function olharPedida() {
  const codigo = pedida()
  const chefia = (await lerChefias()).find(({ CodigoUorg }) => CodigoUorg === codigo)
  // Another part of the screen may have seen to it, or the person have gone on.
  if (pedida() !== codigo) return
  setInAddress(EQUIPE, '')
  if (chefia) olharUnidade(chefia.CodigoUorg, chefia.SiglaUorg, false)
}

/** Totals that the device keeps belong to one choice: with another they begin anew. */
const esquecerTotais = () => LocalGestorTotalizadores.deleteAll().catch(unkept)

/** Back to the unit in which the leader works, with those below it. */
export async function excluirFiltro() {
  await esquecerTotais()
  olharUnidade(...(await propria()), false)
}
export async function ocultarFilhas(oculta: boolean) {
  await esquecerTotais()
  olharUnidade(client.CodUorgLider, client.SiglaUorgLider, oculta)
}

/**
 * Has a unit in view, and runs a screen's loads for it. With another one the screen begins anew, so that nothing else need
 * follow it.
 */
export function useUnidade(carregar: () => unknown = () => {}) {
  watch(
    () => client.CodUorgLider,
    async () => {
      const antes = client.CodUorgLider
      try {
        if (pedida()) await olharPedida()
        if (!client.CodUorgLider) await olharPropria()
        // A unit that has come into view loads by itself. Where none is known, the server tells what there is without one.
        if (client.CodUorgLider === antes) await carregar()
      } catch (fault) {
        report(fault)
      }
    },
    { immediate: true },
  )
}

/**
 * For a screen without a choice of units, such as that of one servant: whoever comes back to it finds it under the unit for
 * which it was opened.
 */
export function useUnidadeDaqui() {
  const { UserGrMatricula } = client
  const daqui = useRemembered('unidade', { vinculo: '', codigo: '', sigla: '' })
  const { vinculo, codigo, sigla } = daqui.value
  if (codigo && vinculo === UserGrMatricula) olharUnidade(codigo, sigla)
  useUnidade(() => {
    daqui.value = { vinculo: UserGrMatricula, codigo: client.CodUorgLider, sigla: client.SiglaUorgLider }
  })
}
