import {
  CarregarAutorizacaoIRPF,
  GravarAutorizacaoIRPF,
} from '../../../src/areas/functional/income-tax/contract.ts'
import { GetConsultaAutorizacaoAcessoIRPFResponseRec } from '../../../src/records/people/id-cards.ts'
import { type Person, people } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { inDays, today } from '../../runtime/clock.ts'
import { collection, seed } from '../../runtime/store.ts'

/** By CPF, the newest last. */
const answers = collection<GetConsultaAutorizacaoAcessoIRPFResponseRec>('autorizacao-irpf')
const answerOf = ({ cpf }: Person) => answers.of(cpf).at(-1)

/** The question is new to one of them. */
const NOT_ASKED = 'Beatriz'
seed('autorização do IRPF', () => {
  for (const { cpf, name } of people)
    if (!name.startsWith(NOT_ASKED)) answers.add(cpf, { Autorizacao: 'N', DataResposta: inDays(-200) })
})

answer(CarregarAutorizacaoIRPF, (_, { person }) => ({
  Response: GetConsultaAutorizacaoAcessoIRPFResponseRec(answerOf(person)),
}))
answer(GravarAutorizacaoIRPF, ({ Autorizacao }, { person }) => {
  if (!['S', 'N'].includes(Autorizacao)) refuse('Escolha se você autoriza ou não.')
  answers.add(person.cpf, { Autorizacao, DataResposta: today() })
  return {}
})
