import * as contract from '../../../../src/areas/evaluation/contest/contract.ts'
import type { ReconsideracoItemRec } from '../../../../src/areas/evaluation/records/contests.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'
import { findCycle } from '../calendar.ts'
import { begunBy, type Contested, evaluationOf } from '../evaluations.ts'
import { isStars, starsOf } from '../factors.ts'
import { roleOf, type Servant, servants } from '../raters.ts'
import { servantOf } from '../who.ts'
import { contestable, contestOf, dropItem, fileContest, isItem, saveItem } from './contests.ts'
import { dropFile, fileOf, hasFile, keepFile } from './files.ts'
import { asContest, situationOf } from './replies.ts'

const MOST_SIGNS = 2000

interface Item {
  IdCiclo: string
  Recurso: boolean
  IdMeta: string
  IdFator: string
}
/** What a call says of an item that is being contested, if there is anything yet. */
function heldOf(caller: Caller, { IdCiclo, Recurso, IdMeta, IdFator }: Item) {
  const servant = servantOf(caller)
  const evaluation = evaluationOf(servant, findCycle(servant.link, IdCiclo))
  const [isGoal, id] = [IdMeta !== '', Number(IdMeta || IdFator)]
  const item = contestOf(evaluation, Recurso)?.items.find(isItem(isGoal, id))
  return { servant, evaluation, isGoal, id, item }
}
answer(contract.CarregarIdAnexo, (inputs, caller) => ({ Response: heldOf(caller, inputs).item?.file ?? 0 }))
answer(contract.DesistirDoItem, (inputs, caller) => {
  const { servant, evaluation, isGoal, id, item } = heldOf(caller, inputs)
  together(() => {
    dropItem(servant, evaluation, inputs.Recurso, isGoal, id)
    if (item?.file) dropFile(servant, item.file)
  })
  return {}
})
/** Whoever rates a servant as their leader in a cycle reads what they have sent in it, and no draft. */
const isSentTo = (reader: Servant, servant: Servant, file: number) =>
  begunBy(servant).some(
    ({ cycle, contests }) =>
      contests.some(({ state, items }) => state !== 'RAS' && items.some(item => item.file === file)) &&
      roleOf(reader, servant, cycle) === 'CHEFIA',
  )
answer(contract.BaixarAnexo, ({ Id }, caller) => {
  const reader = servantOf(caller)
  const owner = hasFile(reader, Id)
    ? reader
    : servants.find(servant => hasFile(servant, Id) && isSentTo(reader, servant, Id))
  if (!owner) return refuse('Este arquivo não existe mais.')
  const { name, base64 } = fileOf(owner, Id)
  return { Arquivo: base64, Nome: name }
})

for (const way of [contract.reconsideracao, contract.recurso]) {
  const appeal = way.isRecurso
  const show = (caller: Caller, IdCiclo: string) => {
    const servant = servantOf(caller)
    const cycle = findCycle(servant.link, IdCiclo)
    const evaluation = evaluationOf(servant, cycle)
    return {
      ResponseReconsideracao: asContest(servant, cycle, appeal),
      PodeRecorrer: contestable(servant, cycle, evaluation, true).length > 0,
      SituacaoRecurso: situationOf(contestOf(evaluation, true)),
    }
  }
  const [goals, grades, review] = way.carregar
  for (const load of [goals, grades]) answer(load, ({ IdCiclo }, caller) => show(caller, IdCiclo))
  // By then only what is contested counts; the filter is the state of a note.
  for (const load of [review, way.carregarDetalhe])
    answer(load, ({ IdCiclo, Filtro }, caller) => {
      const reply = show(caller, IdCiclo)
      const whole = reply.ResponseReconsideracao
      const isShown = (item: { Recurso: ReconsideracoItemRec; Reconsideracao: ReconsideracoItemRec }) => {
        const { Codigo } = (appeal ? item.Recurso : item.Reconsideracao).Situacao
        return Filtro ? Codigo === Filtro : Codigo !== ''
      }
      const ListaItensMeta = whole.ListaItensMeta.filter(isShown)
      const ListaItensFatores = whole.ListaItensFatores.filter(isShown)
      return { ...reply, ResponseReconsideracao: { ...whole, ListaItensMeta, ListaItensFatores } }
    })

  const itemOf = (caller: Caller, IdCiclo: string) => {
    const servant = servantOf(caller)
    const cycle = findCycle(servant.link, IdCiclo)
    return asContest(servant, cycle, appeal)
  }
  const notThere = () => refuse('Esta nota não pode mais ser contestada.')
  answer(way.carregarMeta, ({ IdCiclo, Id }, caller) => {
    const { NomeCiclo, ListaItensMeta } = itemOf(caller, IdCiclo)
    const found = ListaItensMeta.find(item => item.Id === Id && item.PodeContestar) ?? notThere()
    return { NomeCiclo, ItemMetaIndividual: found }
  })
  answer(way.carregarFator, ({ IdCiclo, Id }, caller) => {
    const { NomeCiclo, ListaItensFatores } = itemOf(caller, IdCiclo)
    const found = ListaItensFatores.find(item => item.Id === Id && item.PodeContestar) ?? notThere()
    return { NomeCiclo, ItemFatorChefia: found }
  })

  interface Saved {
    IdCiclo: string
    Anexo: Parameters<typeof keepFile>[1]
    RemoverAnexo: boolean
  }
  /** A new file takes the place of the one before. */
  function save(
    caller: Caller,
    { IdCiclo, Anexo, RemoverAnexo }: Saved,
    said: Omit<Contested, 'file' | 'before'>,
  ) {
    const why = said.why.trim() || refuse('Conte por que você não concorda com a nota.')
    if (why.length > MOST_SIGNS) refuse(`Resuma o motivo em até ${MOST_SIGNS} caracteres.`)
    const servant = servantOf(caller)
    const cycle = findCycle(servant.link, IdCiclo)
    const held = contestOf(evaluationOf(servant, cycle), appeal)?.items.find(isItem(said.goal, said.id))
    together(() => {
      const goes = Anexo.Arquivo || RemoverAnexo ? (held?.file ?? 0) : 0
      const file = Anexo.Arquivo ? keepFile(servant, Anexo) : goes ? 0 : (held?.file ?? 0)
      saveItem(servant, cycle, appeal, { ...said, why, file })
      if (goes) dropFile(servant, goes)
    })
    return {}
  }
  answer(way.salvarMeta, ({ Request, ...saved }, caller) => {
    const { IdItemMetaIndv: id, NotaProposta, Justificativa: why } = Request
    if (NotaProposta <= 0 || NotaProposta > 100) refuse('Proponha uma nota de até 100.')
    return save(caller, saved, { goal: true, id, proposed: Math.round(NotaProposta * 100) / 100, why })
  })
  answer(way.salvarFator, ({ Request, ...saved }, caller) => {
    const { IdItemFator: id, IdEscalaFator, Justificativa: why } = Request
    const proposed = starsOf(id, IdEscalaFator)
    if (!isStars(proposed)) refuse('Escolha a nota que você propõe.')
    return save(caller, saved, { goal: false, id, proposed, why })
  })
  answer(way.enviar, ({ IdCiclo }, caller) => {
    const servant = servantOf(caller)
    fileContest(servant, findCycle(servant.link, IdCiclo), appeal)
    return {}
  })
}
