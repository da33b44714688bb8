import {
  nasceuFora,
  problemaDoNomeSocial,
  problemasDaOrigem,
  problemasDosDocumentos,
  veioDeFora,
} from '../../../src/app/people/checks.ts'
import { problemasDosTelefones } from '../../../src/app/people/phone.ts'
import { problemasDoEndereco } from '../../../src/app/places/address.ts'
import { typedDate } from '../../../src/app/text/validation.ts'
import { CarregarTelefones, GravarTelefones } from '../../../src/areas/personal/contract.ts'
import * as contract from '../../../src/areas/personal/editors/contract.ts'
import { PaisRec } from '../../../src/records/requests/places.ts'
import { permit } from '../../frame/permissions.ts'
import { cadastroOf, changeCadastro, phone, state } from '../../people/cadastro.ts'
import { choiceOf, disabilities, listOf, nationalities } from '../../people/domains.ts'
import { comparedWithReceita } from '../../people/receita.ts'
import { registrationOf } from '../../people/registration.ts'
import { countries, stateOf } from '../../places/data.ts'
import { answer, refuse } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'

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

/** The app says the same at the fields; whoever comes by another way is refused. */
function check(problems: Partial<Record<string, string>>) {
  const problem = Object.values(problems).find(Boolean)
  if (problem) refuse(problem)
}

for (const operation of [
  CarregarTelefones,
  contract.CarregarEnderecoCadastro,
  contract.CarregarDocumentacaoCadastro,
  contract.CarregarNomeSocial,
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
  check(problemasDoEndereco(Endereco))
  if (!stateOf(Endereco.Estado.Sigla)) refuse('Escolha o estado.')
  const Cep = Endereco.Cep.replace(/\D/g, '')
  changeCadastro(person, { Endereco: { ...Endereco, Cep, Estado: state(Endereco.Estado.Sigla) } })
  return {}
})

answer(contract.GravarDocumentacao, ({ TokenJWT: _, ...papers }, { person, link }) => {
  check(problemasDosDocumentos(papers, cadastroOf(person).DataNascimento, today()))
  const { documentoIdentificacao, TituloEleitor, PisPasep } = papers
  changeCadastro(person, {
    documentoIdentificacao: {
      ...documentoIdentificacao,
      dataExpedicao: typedDate(documentoIdentificacao.dataExpedicao),
    },
    TituloEleitor: { ...TituloEleitor, DataEmissao: typedDate(TituloEleitor.DataEmissao) },
    ...(link?.status !== 'Pensionista' && { PisPasep }),
  })
  return {}
})

answer(contract.CarregarOrigem, (_, { person, link }) => ({
  ...registrationOf(person, link),
  NacionalidadeList: listOf(nationalities).map(([Codigo, Descricao]) => ({ Codigo, Descricao })),
}))
answer(contract.GravarOrigem, (origin, { person }) => {
  check(problemasDaOrigem(origin, cadastroOf(person).DataNascimento, today()))
  const abroad = nasceuFora(origin)
  const { Sigla } = origin.EstadoNaturalidade
  const Municipio = origin.MunicipioNaturalidade.Descricao
  if (!abroad && !stateOf(Sigla)?.cities.some(({ name }) => name === Municipio))
    refuse('Escolha um município deste estado.')
  changeCadastro(person, {
    Nacionalidade: choiceOf(nationalities, origin.Nacionalidade.Codigo),
    nascidoExterior: abroad,
    PaisOrigem: abroad ? choiceOf(Object.fromEntries(countries), origin.PaisOrigem.Codigo) : PaisRec(),
    AnoChegadaBrasil: veioDeFora(origin) ? origin.AnoChegadaBrasil : '',
    Naturalidade: abroad
      ? { Estado: '', Municipio: '', Formatado: '' }
      : { Estado: Sigla, Municipio, Formatado: `${Municipio}/${Sigla}` },
  })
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
