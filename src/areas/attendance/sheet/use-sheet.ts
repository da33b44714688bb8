import { computed, nextTick, ref } from 'vue'
import { client } from '../../../app/client.ts'
import { usePart } from '../../../app/page/part.ts'
import { useRemembered } from '../../../app/page/remembered.ts'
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
 * A sheet as its screen shows it: the month, the tab and the open day. Whoever left a day open comes back to it, on the tab that
 * holds it; `indexToggleFrequencia` names one to a sheet that is about to open. `lembrar` has the address tell the month and the
 * tab.
 */
export function useFicha(
  operation: typeof GetDados,
  inputs: Estado,
  Matricula: () => string,
  lembrar: (estado: Estado) => void,
  start = true,
) {
  const Competencia = ref(inputs.Competencia)
  const aberto = useRemembered(`dia.${Matricula()}`, client.indexToggleFrequencia)
  client.indexToggleFrequencia = ''
  const IndexTab = ref(inputs.IndexTab || (aberto.value ? REGISTROS : 0))
  let deixado = aberto.value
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
    aberto.value = ''
    guardar()
  }
  async function mudarMes(mes: string) {
    Competencia.value = mes
    aberto.value = ''
    guardar()
    await getDados.refresh()
  }
  async function abrirDia(Data: string) {
    const dia = String(Number(Data.slice(8)))
    aberto.value = dia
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
    aberto,
    NavigationTabsOnTabChange,
    mudarMes,
    abrirDia,
  }
}
