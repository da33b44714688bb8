import { ConsultaCPFVantor } from '../../src/app/people/contract.ts'
import { answerAction, refuse } from '../runtime/answer.ts'
import { whoIs } from './taxpayers.ts'

answerAction(ConsultaCPFVantor, ({ CPF }) => {
  const found = whoIs(CPF) ?? refuse('Não encontramos ninguém com este CPF. Confira o número.')
  if (found.status !== 'Regular')
    refuse(`Este CPF está com a situação “${found.status}” na Receita Federal. Regularize-o antes.`)
  return {
    Response: {
      Cpf: found.cpf,
      DataNascimento: found.birth,
      Nome: found.name,
      NomeMae: found.mother,
      Sexo: found.sex,
      SituacaoCadastral: found.status,
    },
  }
})
