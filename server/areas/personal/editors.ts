import { problemaDoNomeSocial } from '../../../src/app/people/checks.ts'
import { problemasDosTelefones } from '../../../src/app/people/phone.ts'
import { CarregarTelefones, GravarTelefones } from '../../../src/areas/personal/contract.ts'
import * as contract from '../../../src/areas/personal/editors/contract.ts'
import { permit } from '../../frame/permissions.ts'
import { changeCadastro, phone } from '../../people/cadastro.ts'
import { choiceOf, disabilities, listOf } from '../../people/domains.ts'
import { check, checkPapers, saveAddress, saveOrigin, savePapers } from '../../people/editing.ts'
import { comparedWithReceita } from '../../people/receita.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer, refuse } from '../../runtime/answer.ts'

permit(
  [
    'EnderecoResidencialCadastro',
    'DocumentacaoCadastro',
    'OutrosDadosPessoaisCadastro',
    'DadosPessoaisReceitaCadastro',
    'NomeSocialCadastro',
    'DeficienciaCadastro',
  ],
  ({ link }) => Boolean(link),
  'Este serviço é para quem tem vínculo com o serviço público.',
)

for (const operation of [
  CarregarTelefones,
  contract.CarregarEnderecoCadastro,
  contract.CarregarDocumentacaoCadastro,
  contract.CarregarNomeSocial,
  contract.CarregarOrigem,
])
  answer(operation, (_, { person, link }) => registrationOf(person, link))

answer(GravarTelefones, ({ TelefoneCelular, TelefoneFixo }, { person }) => {
  check(problemasDosTelefones({ TelefoneCelular, TelefoneFixo }))
  changeCadastro(person, {
    TelefoneCelular: phone(TelefoneCelular.Ddd, TelefoneCelular.Numero),
    TelefoneFixo: phone(TelefoneFixo.Ddd, TelefoneFixo.Numero),
  })
  return {}
})

answer(contract.GravarEndereco, ({ Endereco }, { person }) => {
  saveAddress(person, Endereco)
  return {}
})

answer(contract.GravarDocumentacao, (papers, { person, link }) => {
  checkPapers(person, papers)
  const names = ['documentoIdentificacao', 'TituloEleitor'] as const
  savePapers(person, papers, link?.status === 'Pensionista' ? [...names] : [...names, 'PisPasep'])
  return {}
})

answer(contract.GravarOrigem, (origin, { person }) => {
  saveOrigin(person, origin)
  return {}
})

answer(contract.CarregarReceita, (_, { person }) => comparedWithReceita(person))
answer(contract.AdotarReceita, (_, { person }) => {
  const { NomeMae, Sexo, DataNascimento } = comparedWithReceita(person).Receita
  changeCadastro(person, { NomeMae, Sexo, DataNascimento })
  return {}
})

answer(contract.GravarNomeSocial, ({ NomeSocial }, { person }) => {
  check({ NomeSocial: problemaDoNomeSocial(NomeSocial) })
  changeCadastro(person, { NomeSocial: NomeSocial.replace(/\s+/g, ' ').trim().slice(0, 100) })
  return {}
})

answer(contract.CarregarDeficiencia, (_, { person, link }) => ({
  ResponseServidor: registrationOf(person, link).ServidorFetch,
  TipoDeficienciaItemList: listOf(disabilities).map(([ChaveBelmar, Nome]) => ({ ChaveBelmar, Nome })),
}))
answer(contract.GravarDeficiencia, ({ DeficienciaFisica: { Codigo } }, { person }) => {
  const DeficienciaFisica = choiceOf(disabilities, Codigo)
  if (Codigo && !DeficienciaFisica.Codigo) refuse('Escolha o tipo de deficiência.')
  changeCadastro(person, { DeficienciaFisica })
  return {}
})
