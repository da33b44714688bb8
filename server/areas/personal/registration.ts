import {
  DadosBasicoPensionistaRec,
  GetPensionistaRestResponseRec,
} from '../../../src/records/people/pensioner.ts'
import { DadosBasicoServidorRec, GetServidorRestResponseRec } from '../../../src/records/people/servant.ts'
import { EnderecoRec } from '../../../src/records/requests/places.ts'
import type { Link, Person } from '../../people/people.ts'
import { addressOf, stateOf, streetTypes } from '../../places/data.ts'

const state = (acronym: string) => {
  const { name = '', code = '' } = stateOf(acronym) ?? {}
  return { Sigla: acronym, Nome: name, Codigo: String(code) }
}

/** Where the sample people live; all have a street of their own. */
const postalCodes = ['70297400', '70763000', '71900100']
function addressOfPerson({ cpf }: Person) {
  const number = Number(cpf.slice(0, 3))
  const Cep = postalCodes[number % postalCodes.length]!
  const { streetType, street, district, city, state: at } = addressOf(Cep)!
  return EnderecoRec({
    Cep,
    TipoLogradouro: {
      Codigo: streetTypes.find(([, name]) => name === streetType)?.[0] ?? '',
      Descricao: streetType,
    },
    Logradouro: street,
    Numero: String(number),
    Complemento: `Apartamento ${number % 12}0${1 + (number % 4)}`,
    Bairro: district,
    Municipio: { Codigo: city.code, Descricao: city.name },
    Estado: state(at.acronym),
  })
}

const basics = ({ name, birth, city, state }: Person) => {
  const surname = name.split(' ').at(-1)
  return {
    NomeMae: `Teresa ${surname}`,
    NomePai: `José ${surname}`,
    Nacionalidade: { Codigo: '1', Descricao: 'Brasileira' },
    Naturalidade: { Estado: state, Municipio: city, Formatado: `${city}/${state}` },
    Sexo: /a$/.test(name.split(' ')[0]!) ? 'Feminino' : 'Masculino',
    DataNascimento: birth,
  }
}

const documents = ({ cpf, state: acronym }: Person) => ({
  documentoIdentificacao: {
    numero: cpf.slice(1, 8),
    orgao: 'SSP',
    uf: state(acronym),
    dataExpedicao: '2011-04-19',
  },
  TituloEleitor: {
    Numero: `${cpf}0`,
    Uf: state(acronym),
    Zona: '014',
    Secao: cpf.slice(-4),
    DataEmissao: '2004-05-03',
  },
})

/** What the personnel system holds of a person: as a servant, or as a pensioner. */
export const registrationOf = (person: Person, link: Link | undefined) =>
  link?.status === 'Pensionista'
    ? {
        PensionistaFetch: GetPensionistaRestResponseRec({
          DadosBasicos: DadosBasicoPensionistaRec(basics(person)),
          Documentacao: documents(person),
          Endereco: addressOfPerson(person),
        }),
      }
    : {
        ServidorFetch: GetServidorRestResponseRec({
          DadosBasicos: DadosBasicoServidorRec(basics(person)),
          Documentacao: { ...documents(person), PisPasep: `1${person.cpf.slice(1)}` },
          Endereco: addressOfPerson(person),
        }),
      }
