import * as contract from '../../../src/areas/housing/contract.ts'
import { answer, type Caller, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'
import { benefitOf, grantedOn } from './rights.ts'

const options: Record<string, string> = {
  FOLHA: 'Desconto no contracheque',
  GUIA: 'Guia de recolhimento, paga no banco',
}
/** How people pay back what they got too much: each choice, by registration. */
const choices = collection<{ option: string; date: string }>('moradia.desconto')

function choicesOf({ person, link }: Caller) {
  const benefit =
    [link, ...person.links].map(link => benefitOf({ person, link })).find(Boolean) ??
    refuse('Esta escolha é só para quem recebe o auxílio-moradia.')
  const first = { id: 0, option: 'FOLHA', date: grantedOn(benefit) }
  return { registration: benefit.link, made: [first, ...choices.of(benefit.link)] }
}

answer(contract.GetDesconto, (_, caller) => {
  const { option, date } = choicesOf(caller).made.at(-1)!
  const Opcoes = Object.entries(options).map(([Codigo, Descricao]) => ({ Codigo, Descricao }))
  return { Request: { Opcao: option, DataOpcao: date, Opcoes } }
})
answer(contract.AlterarOpcaoCobranca, ({ Request: { Opcao } }, caller) => {
  if (!Object.hasOwn(options, Opcao)) refuse('Escolha uma das opções.')
  const { registration, made } = choicesOf(caller)
  if (made.at(-1)!.option !== Opcao) choices.add(registration, { option: Opcao, date: today() })
  return {}
})
answer(contract.GetDescontoHistorico, (_, caller) => ({
  Historico: choicesOf(caller)
    .made.reverse()
    .map(({ id, option, date }) => ({ Id: id, Descricao: options[option]!, Data: date })),
}))
