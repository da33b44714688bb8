import * as contract from '../../../../src/areas/evaluation/leader/contract.ts'
import { matches } from '../../../../src/kit/search.ts'
import { nameOf } from '../../../people/cadastro.ts'
import { answer, type Caller, refuse } from '../../../runtime/answer.ts'
import { addGoal, change, evaluationOf, findGoal, goalsOf } from '../evaluations.ts'
import { deletedIn, excludeGoal, historyOf, includeGoal, mustBeOpen, planIn, WEIGHTS } from '../goals.ts'
import { floatingIn, isCeded, ledBy } from '../raters.ts'
import { asCycle, asGoal, asPlan } from '../replies.ts'
import { ledWith } from '../who.ts'

// What a leader does with the goals of somebody's plan of work.

function planOf(caller: Caller, IdPlanoTrabalho: number) {
  const led = ledWith(caller, IdPlanoTrabalho)
  const { servant, cycle, evaluation } = led
  const plan = planIn(evaluation, IdPlanoTrabalho)
  const Plano = asPlan(servant, evaluation, plan, floatingIn(servant, cycle.number) !== undefined)
  return { ...led, headed: { Ciclo: asCycle(cycle), Plano } }
}

answer(contract.CarregarPlanoLider, ({ IdPlanoTrabalho }, caller) => {
  const { headed } = planOf(caller, IdPlanoTrabalho)
  return {
    Ciclo: headed.Ciclo,
    AvaliacaoDesempenhoPlanoIndividual: headed.Plano,
  }
})
answer(contract.ExcluirMetaDoSubordinado, ({ IdMetaIndividual, Justificativa }, caller) => {
  const led = ledWith(caller, IdMetaIndividual)
  excludeGoal(led, IdMetaIndividual, Justificativa, led.leader)
  return {}
})
answer(contract.CarregarIncluirMetaLider, ({ IdPlanoTrabalho }, caller) => {
  const { cycle, headed } = planOf(caller, IdPlanoTrabalho)
  mustBeOpen(cycle)
  return { ...headed, Pesos: WEIGHTS }
})
answer(contract.IncluirMetaDoSubordinado, ({ IdPlanoTrabalho, Request }, caller) => {
  const led = planOf(caller, IdPlanoTrabalho)
  includeGoal(led, IdPlanoTrabalho, Request, led.leader)
  return {}
})

answer(contract.CarregarCopiarMeta, ({ IdPlanoTrabalho }, caller) => {
  const { cycle, headed } = planOf(caller, IdPlanoTrabalho)
  mustBeOpen(cycle)
  return headed
})
answer(contract.BuscarMetas, ({ IdPlanoTrabalho, CPF, Matricula, Nome }, caller) => {
  const { leader, servant, cycle } = planOf(caller, IdPlanoTrabalho)
  if (!CPF && !Matricula && !Nome.trim()) refuse('Informe o CPF, a matrícula ou o nome.')
  const found = ledBy(leader, cycle.number).filter(
    ({ person, link }) =>
      link !== servant.link &&
      (!CPF || person.cpf === CPF) &&
      (!Matricula || link.registration.endsWith(Matricula)) &&
      matches(nameOf(person), Nome),
  )
  if (!found.length) refuse('Ninguém da sua equipe neste ciclo foi encontrado assim.')
  if (found.length > 1) refuse('Mais de uma pessoa foi encontrada. Escreva o nome completo.')
  const [from] = found as [(typeof found)[0]]
  return {
    NomeServidor: nameOf(from.person),
    MetasIndividuais: isCeded(from) ? [] : goalsOf(evaluationOf(from, cycle)).map(asGoal),
  }
})
answer(contract.CopiarMetas, ({ IdPlanoTrabalho, Metas }, caller) => {
  const { leader, servant, cycle, evaluation } = planOf(caller, IdPlanoTrabalho)
  mustBeOpen(cycle)
  if (!Metas.length) refuse('Selecionar ao menos uma meta!')
  const copied = Metas.map(id => findGoal(ledWith(caller, id).evaluation, id))
  change(servant, evaluation, stored => {
    for (const { text, weight, remark } of copied)
      addGoal(stored, IdPlanoTrabalho, { text, weight, remark }, nameOf(leader.person), false)
  })
  return {}
})

answer(contract.CarregarMetasExcluidasLider, ({ IdPlanoTrabalho }, caller) => {
  const { evaluation, headed } = planOf(caller, IdPlanoTrabalho)
  return { ...headed, Metas: deletedIn(evaluation, IdPlanoTrabalho) }
})
for (const operation of [contract.CarregarHistMetaLider, contract.CarregarHistMetaExcluidaLider])
  answer(operation, ({ IdMetaIndividual }, caller) =>
    historyOf(ledWith(caller, IdMetaIndividual).evaluation, IdMetaIndividual),
  )
