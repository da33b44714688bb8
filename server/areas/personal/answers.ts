import * as contract from '../../../src/areas/personal/contract.ts'
import {
  CarregarCorrecao,
  CarregarFuncionais,
  CarregarPessoais,
} from '../../../src/areas/personal/corrections/contract.ts'
import { BancoTalentosInfoProfissionalRestRec } from '../../../src/records/people/talent.ts'
import { situations } from '../../filing/store.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import { openCorrection } from '../../people/corrections.ts'
import { emailChangeOf } from '../../people/emails.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, type Caller } from '../../runtime/answer.ts'

answer(contract.CarregarDocumentacao, (_, { person, link }) => registrationOf(person, link))
answer(contract.CarregarEndereco, (_, { person, link }) => registrationOf(person, link))

for (const operation of [contract.CarregarOutrosDados, contract.CarregarOutrosDadosExServidor])
  answer(operation, (_, { person, link }) => ({
    ...registrationOf(person, link),
    InfoProfissional: BancoTalentosInfoProfissionalRestRec(cadastroOf(person)),
  }))

const contacts = ({ person, link }: Caller) => ({
  ...registrationOf(person, link),
  DadosAlteracaoEmail: emailChangeOf(person),
})
for (const operation of [contract.CarregarContatos, contract.CarregarContatosExServidor])
  answer(operation, (_, caller) => contacts(caller))

for (const operation of [contract.CarregarDadosPessoais, contract.CarregarDadosPessoaisExServidor])
  answer(operation, (_, caller) => {
    const correction = caller.link && openCorrection(caller.person, caller.link)
    return { ...contacts(caller), SituacaoCorrecao: correction ? situations[correction.state] : '' }
  })

for (const operation of [CarregarCorrecao, CarregarFuncionais, CarregarPessoais])
  answer(operation, () => ({}))
