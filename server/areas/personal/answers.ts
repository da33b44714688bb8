import * as contract from '../../../src/areas/personal/contract.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../../src/records/people/talent.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { emailChangeOf } from '../../people/emails.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer } from '../../runtime/answer.ts'

answer(contract.CarregarDocumentacao, (_, { person, link }) => registrationOf(person, link))
answer(contract.CarregarEndereco, (_, { person, link }) => registrationOf(person, link))

for (const operation of [contract.CarregarOutrosDados, contract.CarregarOutrosDadosExServidor])
  answer(operation, (_, { person, link }) => ({
    ...registrationOf(person, link),
    InfoProfissional: BancoTalentosInfoProfissionalRestRec(cadastroOf(person)),
  }))

for (const operation of [
  contract.CarregarDadosPessoais,
  contract.CarregarDadosPessoaisExServidor,
  contract.CarregarContatos,
  contract.CarregarContatosExServidor,
])
  answer(operation, (_, { person, link }) => ({
    ...registrationOf(person, link),
    DadosAlteracaoEmail: emailChangeOf(person),
  }))
