import { watch } from 'vue'
import { LocalChefe, LocalGestorTotalizadores } from '../../records/local/leader.ts'
import { report } from '../../runtime/faults.ts'
import { client } from '../client.ts'
import { unkept } from '../offline/stored.ts'

/** Brings a unit into view, on every screen of the leader's. */
export function olharUnidade(CodUorgLider: string, SiglaUorgLider: string) {
  Object.assign(client, { CodUorgLider, SiglaUorgLider })
}

/** The units that the person heads under the link in use. */
export const lerChefias = async () =>
  (await LocalChefe.query({ where: { GrMatricula: client.UserGrMatricula }, limit: 50 }).catch(unkept)) ?? []

/** The unit in which a leader works, if they head it, else the first that they head. */
async function propria() {
  const { codUorgExercicio, siglaUorgExercicio } = client
  const chefias = await lerChefias()
  const chefia = chefias.find(({ CodigoUorg }) => CodigoUorg === codUorgExercicio) ?? chefias[0]
  return chefia
    ? ([chefia.CodigoUorg, chefia.SiglaUorg] as const)
    : ([codUorgExercicio, siglaUorgExercicio] as const)
}
async function olharPropria() {
  const { UserGrMatricula } = client
  const unidade = await propria()
  if (!client.CodUorgLider && client.UserGrMatricula === UserGrMatricula) olharUnidade(...unidade)
}

/** Totals that the device keeps belong to one choice: with another they begin anew. */
const esquecerTotais = () => LocalGestorTotalizadores.deleteAll().catch(unkept)

export async function excluirFiltro() {
  await esquecerTotais()
  client.OcultarUorgsFilhas = false
  olharUnidade(...(await propria()))
}
export async function ocultarFilhas(oculta: boolean) {
  await esquecerTotais()
  client.OcultarUorgsFilhas = oculta
}

/**
 * Has a unit in view, and runs a screen's loads for it: at once, and whenever another one, or more or less of it, comes into
 * view.
 */
export function useUnidade(carregar: () => unknown = () => {}) {
  watch(
    () => `${client.CodUorgLider} ${client.OcultarUorgsFilhas}`,
    async () => {
      try {
        await (client.CodUorgLider ? carregar() : olharPropria())
      } catch (fault) {
        report(fault)
      }
    },
    { immediate: true },
  )
}
