import * as contract from '../../../src/areas/personal/contract.ts'
import type { Person } from '../../people/people.ts'
import { answer } from '../../runtime/answer.ts'
import { registrationOf } from './registration.ts'

answer(contract.CarregarDocumentacao, (_, { person, link }) => registrationOf(person, link))
answer(contract.CarregarEndereco, (_, { person, link }) => registrationOf(person, link))

const professional = ({ name, links }: Person) => ({
  TituloProfissional: links[0]?.post ?? '',
  Linkedin: `exemplo.com/${name.split(' ')[0]!.toLowerCase()}`,
  BlogPessoal: '',
})
answer(contract.CarregarOutrosDados, (_, { person, link }) => ({
  ...registrationOf(person, link),
  InfoProfissional: professional(person),
}))
