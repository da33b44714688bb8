import { telefoneDe } from '../../src/app/people/phone.ts'
import { settings } from '../../src/app/settings.ts'
import { ContaBancariaRec } from '../../src/records/people/bank.ts'
import { TelefoneRec } from '../../src/records/people/contact.ts'
import { EnderecoRec } from '../../src/records/requests/places.ts'
import { addressOf, stateOf, streetTypes } from '../places/data.ts'
import { today } from '../runtime/clock.ts'
import { collection } from '../runtime/store.ts'
import { bankOf, branchOf } from './banks.ts'
import { choiceOf, degrees, maritalStatuses, schooling } from './domains.ts'
import type { Person } from './people.ts'
import { whoIs } from './taxpayers.ts'

export const state = (acronym: string) => {
  const { name = '', code = '' } = stateOf(acronym) ?? {}
  return { Sigla: acronym, Nome: name, Codigo: String(code) }
}
export const phone = (Ddd: string, Numero: string) => telefoneDe(Ddd + Numero)

/** Where the sample people live; all have a street of their own. */
const postalCodes = ['70297400', '70763000', '71900100']
function home(cpf: string) {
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

const option = (Codigo = '', Descricao = '') => ({ Codigo, Descricao })

const FATHERS = ['José', 'Francisco', 'Luiz', 'Raimundo', 'Geraldo']

/** A sample person's facts as the story begins. A new fact is a new line here. */
function beginning(person: Person) {
  const { cpf, name, birth, links } = person
  const { mother, sex } = whoIs(cpf)!
  const [first, ...others] = name.split(' ')
  const address = `${first}.${others.at(-1)}`
    .normalize('NFD')
    .replace(/[^A-Za-z.]/g, '')
    .toLowerCase()
  return {
    NomeSocial: '',
    NomeMae: mother,
    NomePai: `${FATHERS[Number(cpf.slice(0, 3)) % FATHERS.length]} ${others.at(-1)}`,
    Sexo: sex as string,
    /** An ISO date. */
    DataNascimento: birth,
    Nacionalidade: option('1', 'Brasileira'),
    Naturalidade: { Estado: 'DF', Municipio: 'Brasília', Formatado: 'Brasília/DF' },
    nascidoExterior: false,
    AnoChegadaBrasil: '',
    PaisOrigem: option(),
    EstadoCivil: choiceOf(maritalStatuses, person.maritalStatus ?? '1'),
    /** "Sim", "Não", or nothing while nobody has told. */
    UniaoEstavel: '',
    DeficienciaFisica: option(),
    /** As people declare it themselves; an intern hasn't yet. */
    CorRaca: links[0]?.status === 'Estagiário' ? option() : option('04', 'Parda'),
    /** Whether a retired person has another benefit as well: "Sim", "Não", or nothing while they haven't declared it. */
    AcumulaBeneficio: '',
    Escolaridade: choiceOf(schooling, person.schooling ?? '10'),
    Titulacao: choiceOf(degrees, person.degree ?? ''),

    documentoIdentificacao: {
      numero: cpf.slice(1, 8),
      orgao: 'SSP',
      uf: state('DF'),
      dataExpedicao: `${Number(birth.slice(0, 4)) + 18}-0${1 + (Number(cpf[3]) % 9)}-1${cpf[4]}`,
    },
    TituloEleitor: {
      Numero: `${cpf}0`,
      Uf: state('DF'),
      Zona: '014',
      Secao: cpf.slice(-4),
      DataEmissao: `${Math.max(2004, Number(birth.slice(0, 4)) + 18)}-05-03`,
    },
    PisPasep: `1${cpf.slice(1)}`,

    Endereco: home(cpf),
    TelefoneCelular: phone('61', `9${cpf.slice(0, 8)}`),
    TelefoneFixo: TelefoneRec(),
    EmailPessoal: `${address}@exemplo.com`,
    /** Who works has one. */
    EmailInstitucional: links.some(({ status }) => ['Ativo', 'Estagiário'].includes(status))
      ? `${address}@exemplo.gov.br`
      : '',
    /** May go without an institutional address. */
    InstitucionalOpcional: false,
    /** The day on which a new address was confirmed last. */
    EmailTrocadoEm: '',

    TituloProfissional: links[0]?.post ?? '',
    Linkedin: `${settings.professionalNetwork}/in/${address.replace('.', '-')}`,
    BlogPessoal: '',

    /** Where pay is credited. */
    ContaSalario: links.length
      ? ContaBancariaRec({
          Banco: bankOf('901')!,
          Agencia: branchOf('901', Number(cpf.slice(0, 4))),
          Conta: `${cpf.slice(4, 9)}-${cpf.at(-1)}`,
          TipoConta: 'Conta-salário',
          DataOpcao: links[0]!.since,
        })
      : ContaBancariaRec(),
    /** Where all else is credited; empty where that is the same account. */
    ContaOutros: ContaBancariaRec(),
    /** What takes their places from its day on. */
    ProximaContaSalario: ContaBancariaRec(),
    ProximaContaOutros: ContaBancariaRec(),
  }
}
export type Cadastro = ReturnType<typeof beginning>

const changes = collection<Partial<Cadastro>>('cadastro')

/** What the administration holds of a person, as it stands now. */
export function cadastroOf(person: Person): Cadastro {
  const { id: _, ...changed } = changes.of(person.cpf)[0] ?? { id: 0 }
  const facts = { ...beginning(person), ...changed }
  for (const name of ['ContaSalario', 'ContaOutros'] as const) {
    const next = facts[`Proxima${name}`]
    if (next.DataOpcao && next.DataOpcao <= today())
      Object.assign(facts, { [name]: next, [`Proxima${name}`]: ContaBancariaRec() })
  }
  return facts
}

/** People are called by their social name, where they have one; papers of the administration have the civil one. */
export const nameOf = ({ cpf, name }: Pick<Person, 'cpf' | 'name'>) => changes.of(cpf)[0]?.NomeSocial || name

/** Changes the facts that are named, and no other: somebody may have changed those in another tab. */
export function changeCadastro(person: Person, facts: Partial<Cadastro>) {
  const before = changes.of(person.cpf)[0]
  if (before) changes.change(person.cpf, { ...before, ...facts })
  else changes.add(person.cpf, facts)
}

/** An account begins on its day. What was to begin later in its place doesn't any more. */
export function changeAccount(
  person: Person,
  name: 'ContaSalario' | 'ContaOutros',
  account: ContaBancariaRec,
) {
  const present = cadastroOf(person)[name]
  const isInUse = account.DataOpcao <= today()
  changeCadastro(person, {
    [name]: isInUse ? account : present,
    [`Proxima${name}`]: isInUse ? ContaBancariaRec() : account,
  })
}
