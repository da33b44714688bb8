import { computed, nextTick, ref } from 'vue'
import { client } from '../../../app/client.ts'
import { usePart } from '../../../app/page/part.ts'
import { ScrollToggleFrequencia, showDay } from '../../../app/page/scrolling.ts'
import { useDataAction } from '../../../runtime/server.ts'
import type { GetDados } from './contract.ts'

export const ABAS = ['Calendário', 'Registros', 'Contas']
export const REGISTROS = 1

interface Estado {
  Competencia: string
  IndexTab: number
}
/**
 * A sheet as its screen shows it: the month, the tab and the day left open. Whoever left a day open comes back to it, on the
 * tab that holds it. `lembrar` has the address tell the month and the tab.
 */
export function useFicha(
  operation: typeof GetDados,
  inputs: Estado,
  Matricula: () => string,
  lembrar: (estado: Estado) => void,
  start = true,
) {
  const Competencia = ref(inputs.Competencia)
  const IndexTab = ref(inputs.IndexTab || (client.indexToggleFrequencia ? REGISTROS : 0))
  let deixado = client.indexToggleFrequencia
  const getDados = useDataAction(operation, {
    start,
    inputs: () => ({ Competencia: Competencia.value, Matricula: Matricula() }),
    after: ({ Response }) => {
      if (Competencia.value) Competencia.value = Response.Competencia
      ScrollToggleFrequencia(deixado)
      deixado = ''
    },
  })
  const ficha = computed(() => getDados.outputs.Response)
  const mes = computed(() => Competencia.value || ficha.value.Competencia)
  const {
    changes,
    screen: tela,
    part: parte,
  } = usePart(getDados, () => mes.value !== ficha.value.Competencia)
  const guardar = () => lembrar({ Competencia: Competencia.value, IndexTab: IndexTab.value })

  function NavigationTabsOnTabChange(ActiveTab: number) {
    IndexTab.value = ActiveTab
    client.indexToggleFrequencia = ''
    guardar()
  }
  async function mudarMes(mes: string) {
    Competencia.value = mes
    client.indexToggleFrequencia = ''
    guardar()
    await getDados.refresh()
  }
  async function abrirDia(Data: string) {
    const dia = String(Number(Data.slice(8)))
    client.indexToggleFrequencia = dia
    IndexTab.value = REGISTROS
    guardar()
    await nextTick()
    showDay(dia)
  }
  return {
    getDados,
    tela,
    parte,
    ficha,
    mes,
    outroMes: changes,
    IndexTab,
    NavigationTabsOnTabChange,
    mudarMes,
    abrirDia,
  }
}
