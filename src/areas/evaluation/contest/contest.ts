import { watch } from 'vue'
import { client } from '../../../app/client.ts'
import { leaveFor, stepOf } from '../../../app/filing/steps.ts'
import { open, useInputs } from '../../../runtime/navigation.ts'
import { fromJson, toJson } from '../../../runtime/record.ts'
import { ifRefused, useDataAction, useServer } from '../../../runtime/server.ts'
import { ReconsideracaoMetaFatorRec } from '../records/contests.ts'
import { AvaliacaoDeDesempenho } from '../results/contract.ts'
import type { Caminho } from './contract.ts'

/** The item that the person has opened last in this cycle: it shows at once, before its own load has come. */
export function emMaos(IdCiclo: string) {
  const entregue = fromJson(ReconsideracaoMetaFatorRec, client.JsonAvaliacaoDesempenhoReconsideracao)
  return entregue.IdCiclo === IdCiclo ? entregue : ReconsideracaoMetaFatorRec()
}
const entregar = (item: Partial<ReconsideracaoMetaFatorRec>) => {
  client.JsonAvaliacaoDesempenhoReconsideracao = toJson(
    ReconsideracaoMetaFatorRec,
    ReconsideracaoMetaFatorRec(item),
  )
}

/** One step of a reconsideration or an appeal. What is contested waits on the server until the last step files it all. */
export function useContest(caminho: Caminho, at: 0 | 1 | 2) {
  const [screen] = caminho.steps[at]
  const { IdCiclo, TituloCiclo } = useInputs(screen)
  const ciclo = { IdCiclo, TituloCiclo }
  if (!IdCiclo) void open(AvaliacaoDeDesempenho, {}, { replace: true })
  const load = useDataAction(caminho.carregar[at], { start: Boolean(IdCiclo) })
  const call = useServer()
  const passo = stepOf(caminho.titulo, caminho.steps, screen, {
    start: AvaliacaoDeDesempenho,
    inputs: ciclo,
    load,
    get kept() {
      return load.outputs.ResponseReconsideracao.Situacao.Codigo ? ('draft' as const) : undefined
    },
    async send() {
      const done = caminho.isRecurso ? 'Recurso enviado' : 'Reconsideração enviada'
      const alreadyDone = async () => {
        const { Codigo } = (await call(caminho.carregar[at], ciclo)).ResponseReconsideracao.Situacao
        return Codigo !== '' && Codigo !== 'RAS' && {}
      }
      await call(caminho.enviar, { IdCiclo }, { alreadyDone, done }).catch(ifRefused(load.refresh))
      await leaveFor(caminho.steps, caminho.detalhe, ciclo)
    },
  })
  // What has been sent is no longer written.
  watch(
    () => load.outputs.ResponseReconsideracao.Situacao.Codigo,
    codigo => codigo && codigo !== 'RAS' && open(caminho.detalhe, ciclo, { replace: true }),
  )

  function abrirMeta(ItemMetaIndividual: ReconsideracaoMetaFatorRec['ItemMetaIndividual']) {
    entregar({ IdCiclo, NomeCiclo: TituloCiclo, ItemMetaIndividual })
    return open(caminho.meta, { ...ciclo, Id: ItemMetaIndividual.Id })
  }
  function abrirFator(ItemFatorChefia: ReconsideracaoMetaFatorRec['ItemFatorChefia']) {
    entregar({ IdCiclo, NomeCiclo: TituloCiclo, ItemFatorChefia })
    return open(caminho.fator, { ...ciclo, Id: ItemFatorChefia.Id })
  }
  return { passo, load, IdCiclo, abrirMeta, abrirFator }
}
