import * as contract from '../../../src/areas/validation/contract.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import { registrationOf } from '../../people/registration.ts'
import { cyclesOf, situationOf, validationOf } from '../../people/validation.ts'
import { answer, refuse } from '../../runtime/answer.ts'

for (const operation of [contract.CarregarAutodeclaracaoServidor, contract.CarregarAutodeclaracaoPensionista])
  answer(operation, (_, { person, link }) => registrationOf(person, link))

answer(contract.CarregarAcumuloBeneficio, (_, { person }) => ({
  AcumulaBeneficio: cadastroOf(person).AcumulaBeneficio,
}))
answer(contract.ManterAcumuloBeneficio, ({ AcumulaBeneficio }, { person }) => {
  if (!['Sim', 'Não'].includes(AcumulaBeneficio)) refuse('Responda se você recebe outro benefício.')
  changeCadastro(person, { AcumulaBeneficio })
  return {
    Response: {
      codigo: '0',
      mensagem: 'Declaração registrada.',
      paItInAcumuloBenefServRet: AcumulaBeneficio === 'Sim' ? 'S' : 'N',
    },
  }
})

answer(contract.CarregarCiclos, (_, { link }) => ({
  ResponseCiclos: cyclesOf(link!).map(({ id, name, start, end }) => ({
    Id: id,
    Nome: name,
    DataInicio: start,
    DataFim: end,
  })),
}))
answer(contract.CarregarSituacao, ({ CicloSelecionado: { Id } }, { link }) => {
  const cycle = cyclesOf(link!).find(({ id }) => id === Id) ?? refuse('Escolha um ciclo da lista.')
  const { concluded, step } = validationOf(link!.registration, cycle)
  return {
    Situacao: situationOf(link!, cycle),
    DataConclusao: concluded.slice(0, 10),
    PassoAtual: step,
  }
})
