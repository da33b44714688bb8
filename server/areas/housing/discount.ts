import * as contract from '../../../src/areas/housing/contract.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'
import { benefitOf } from './rights.ts'

const options: Record<string, string> = {
  FOLHA: 'Desconto no contracheque',
  GUIA: 'Guia de recolhimento, paga no banco',
}
/** How people pay back what they got too much: each choice, by registration. */
const choices = collection<{ option: string; date: string }>('moradia.desconto')

function choicesOf(caller: Caller) {
  const benefit = benefitOf(caller) ?? refuse('O desconto é para quem recebe o auxílio-moradia.')
  return [
    { id: 0, option: 'FOLHA', date: benefit.modified.slice(0, 10) },
    ...choices.of(caller.link!.registration),
  ]
}

answer(contract.GetDesconto, (_, caller) => {
  const { option, date } = choicesOf(caller).at(-1)!
  const Opcoes = Object.entries(options).map(([Codigo, Descricao]) => ({ Codigo, Descricao }))
  return { Request: { Opcao: option, DataOpcao: date, Opcoes } }
})
answer(contract.AlterarOpcaoCobranca, ({ Request: { Opcao } }, caller) => {
  if (!Object.hasOwn(options, Opcao)) refuse('Escolha uma das opções.')
  if (choicesOf(caller).at(-1)!.option !== Opcao)
    choices.add(caller.link!.registration, { option: Opcao, date: today() })
  return {}
})
answer(contract.GetDescontoHistorico, (_, caller) => ({
  Historico: choicesOf(caller)
    .reverse()
    .map(({ id, option, date }) => ({ Id: id, Descricao: options[option]!, Data: date })),
}))
