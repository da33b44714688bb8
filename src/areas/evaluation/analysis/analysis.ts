import { computed, watch } from 'vue'
import { leaveFor, stepOf } from '../../../app/filing/steps.ts'
import { useSoChefias } from '../../../app/team/leaders-only.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { ifRefused, useDataAction, useServer } from '../../../runtime/server.ts'
import {
  AvaliacaoDeDesempenhoLider,
  AvaliacaoReconsideracaoDetalharLider,
  AvaliacaoReconsideracaoLiderPasso1,
  AvaliacaoReconsideracaoLiderPasso2,
  AvaliacaoReconsideracaoLiderPasso3,
  CarregarPasso1,
  CarregarPasso2,
  CarregarPasso3,
  ConcluirAnalise,
} from './contract.ts'

const steps = [
  [AvaliacaoReconsideracaoLiderPasso1, 'Metas'],
  [AvaliacaoReconsideracaoLiderPasso2, 'Fatores da chefia'],
  [AvaliacaoReconsideracaoLiderPasso3, 'Conferir e concluir'],
] as const
const loads = [CarregarPasso1, CarregarPasso2, CarregarPasso3] as const

/** One step of a leader's analysis. What they decide waits on the server until the last step tells the servant. */
export function useAnalise(at: 0 | 1 | 2) {
  void useSoChefias()
  const [screen] = steps[at]
  const { IdAvaliacao } = useInputs(screen)
  const inputs = { IdAvaliacao }
  if (!IdAvaliacao) void open(AvaliacaoDeDesempenhoLider, {}, { replace: true })
  const load = useDataAction(loads[at], { start: IdAvaliacao > 0 })
  const pedido = computed(() => ({ ...load.outputs.ResponseReconsideracao, IdAvaliacao }))
  const call = useServer()
  const passo = stepOf('Analisar reconsideração', steps, screen, {
    start: AvaliacaoDeDesempenhoLider,
    inputs,
    load,
    async send() {
      const alreadyDone = async () => {
        const { Codigo } = (await call(loads[at], inputs)).ResponseReconsideracao.Situacao
        return Codigo !== '' && Codigo !== 'ANA' && {}
      }
      await call(ConcluirAnalise, inputs, { alreadyDone, done: 'Análise concluída' }).catch(
        ifRefused(load.refresh),
      )
      await leaveFor(steps, AvaliacaoReconsideracaoDetalharLider, inputs)
    },
  })
  // What was answered is no longer analysed.
  watch(
    () => pedido.value.Situacao.Codigo,
    codigo =>
      codigo && codigo !== 'ANA' && open(AvaliacaoReconsideracaoDetalharLider, inputs, { replace: true }),
  )

  /** Only a load that came says so. */
  const isExisteAnaliseTodasMetas = computed(
    () =>
      load.fetched && pedido.value.ListaItensMeta.every(({ AnaliseItemMetaDto }) => AnaliseItemMetaDto.Id),
  )
  const isExisteAnaliseTodosFatores = computed(
    () =>
      load.fetched &&
      pedido.value.ListaItensFatores.every(({ AnaliseItemFatorDto }) => AnaliseItemFatorDto.Id),
  )
  return { passo, pedido, isExisteAnaliseTodasMetas, isExisteAnaliseTodosFatores }
}
