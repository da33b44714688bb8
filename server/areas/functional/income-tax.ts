import {
  CarregarAutorizacaoIRPF,
  GravarAutorizacaoIRPF,
} from '../../../src/areas/functional/income-tax/contract.ts'
import { GetConsultaAutorizacaoAcessoIRPFResponseRec } from '../../../src/records/people/id-cards.ts'
import { opens } from '../../frame/openings.ts'
import type { Person } from '../../people/people.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { collection } from '../../runtime/store.ts'

/** By CPF, the newest last. */
const answers = collection<GetConsultaAutorizacaoAcessoIRPFResponseRec>('autorizacao-irpf')
const answerOf = ({ cpf }: Person) => answers.of(cpf).at(-1)

opens('irpf', ({ person, link }) => link?.status === 'Ativo' && !answerOf(person) && '')

answer(CarregarAutorizacaoIRPF, (_, { person }) => ({
  Response: GetConsultaAutorizacaoAcessoIRPFResponseRec(answerOf(person)),
}))
answer(GravarAutorizacaoIRPF, ({ Autorizacao }, { person }) => {
  if (!['S', 'N'].includes(Autorizacao)) refuse('Escolha se você autoriza ou não.')
  answers.add(person.cpf, { Autorizacao, DataResposta: today() })
  return {}
})
