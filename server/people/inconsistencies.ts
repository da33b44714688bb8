import { type Cadastro, cadastroOf } from './cadastro.ts'
import { FOREIGN } from './domains.ts'
import type { Link, Person } from './people.ts'
import { comparedWithReceita } from './receita.ts'

interface Kind {
  /** What somebody reads of it. */
  text: string
  isWrong: (facts: Cadastro, who: { person: Person; link: Link }) => unknown
}
const differs =
  (field: 'Nome' | 'DataNascimento'): Kind['isWrong'] =>
  (_, { person }) =>
    comparedWithReceita(person).ControleDivergencia[field]

/** All that the registry can find wrong with a registration, by group and field. */
const universe: Record<string, Record<string, Kind>> = {
  'Dados pessoais': {
    nome: { text: 'Nome diferente do da Receita Federal', isWrong: differs('Nome') },
    dataNascimento: {
      text: 'Data de nascimento diferente da que está na Receita Federal',
      isWrong: differs('DataNascimento'),
    },
    nomeMae: { text: 'Nome da mãe não informado', isWrong: ({ NomeMae }) => !NomeMae },
    sexo: { text: 'Sexo não informado', isWrong: ({ Sexo }) => !Sexo },
    naturalidade: {
      text: 'Nacionalidade ou local de nascimento não informado',
      isWrong: ({ Nacionalidade, nascidoExterior, PaisOrigem, Naturalidade }) =>
        !Nacionalidade.Codigo || !(nascidoExterior ? PaisOrigem.Codigo : Naturalidade.Municipio),
    },
  },
  Documentos: {
    tituloEleitor: {
      text: 'Título de eleitor não informado ou inválido',
      // Foreigners don't vote, and can't have one.
      isWrong: ({ Nacionalidade, TituloEleitor: { Numero, DataEmissao } }) =>
        Nacionalidade.Codigo !== FOREIGN && (!Numero || !DataEmissao),
    },
    documentoIdentificacao: {
      text: 'Documento de identificação sem data de emissão',
      isWrong: ({ documentoIdentificacao }) => !documentoIdentificacao.dataExpedicao,
    },
    pisPasep: {
      text: 'PIS/PASEP não informado',
      isWrong: ({ PisPasep }, { link }) => !PisPasep && link.status !== 'Pensionista',
    },
  },
  Contato: {
    email: { text: 'E-mail pessoal não informado', isWrong: ({ EmailPessoal }) => !EmailPessoal },
    telefoneCelular: {
      text: 'Celular não informado',
      isWrong: ({ TelefoneCelular }) => !TelefoneCelular.Numero,
    },
    cep: { text: 'CEP não encontrado', isWrong: ({ Endereco }) => !/^\d{8}$/.test(Endereco.Cep) },
  },
}

/** What is wrong with a registration now: whoever corrects it, wherever, is rid of it. */
export function inconsistenciesOf(person: Person, link: Link | undefined) {
  if (!link) return []
  const facts = cadastroOf(person)
  return Object.values(universe)
    .flatMap(group => Object.entries(group))
    .filter(([, { isWrong }]) => isWrong(facts, { person, link }))
    .map(([fieldName, { text: message }]) => ({ fieldName, message }))
}
