import {
  nacionalidades,
  nasceuFora,
  type Origem,
  problemasDaOrigem,
  problemasDosDocumentos,
  veioDeFora,
} from '../../src/app/people/checks.ts'
import { problemasDoEndereco } from '../../src/app/places/address.ts'
import { typedDate } from '../../src/app/text/validation.ts'
import type { DocumentacaoServidorRec } from '../../src/records/people/papers.ts'
import { type EnderecoRec, PaisRec } from '../../src/records/requests/places.ts'
import { countries, stateOf } from '../places/data.ts'
import { refuse } from '../runtime/answer.ts'
import { today } from '../runtime/clock.ts'
import { cadastroOf, changeCadastro, state } from './cadastro.ts'
import { choiceOf } from './domains.ts'
import type { Person } from './people.ts'

// What people change themselves, wherever they do.

/** The app says the same at the fields; whoever comes by another way is refused. */
export function check(problems: Partial<Record<string, string>>) {
  const problem = Object.values(problems).find(Boolean)
  if (problem) refuse(problem)
}

export function saveAddress(person: Person, Endereco: EnderecoRec) {
  check(problemasDoEndereco(Endereco))
  if (!stateOf(Endereco.Estado.Sigla)) refuse('Escolha o estado.')
  const Cep = Endereco.Cep.replace(/\D/g, '')
  changeCadastro(person, { Endereco: { ...Endereco, Cep, Estado: state(Endereco.Estado.Sigla) } })
}

type Papers = 'documentoIdentificacao' | 'TituloEleitor' | 'PisPasep'
/** Saves the papers that are named, as they were typed. */
export function savePapers(person: Person, papers: DocumentacaoServidorRec, names: Papers[]) {
  const { documentoIdentificacao, TituloEleitor, PisPasep } = papers
  const asKept = {
    documentoIdentificacao: {
      ...documentoIdentificacao,
      dataExpedicao: typedDate(documentoIdentificacao.dataExpedicao),
    },
    TituloEleitor: { ...TituloEleitor, DataEmissao: typedDate(TituloEleitor.DataEmissao) },
    PisPasep,
  }
  changeCadastro(person, Object.fromEntries(names.map(name => [name, asKept[name]])))
}
export const checkPapers = (person: Person, papers: DocumentacaoServidorRec) =>
  check(problemasDosDocumentos(papers, cadastroOf(person).DataNascimento, today()))

export function saveOrigin(person: Person, origin: Origem) {
  check(problemasDaOrigem(origin, cadastroOf(person).DataNascimento, today()))
  const abroad = nasceuFora(origin)
  const { Sigla } = origin.EstadoNaturalidade
  const Municipio = origin.MunicipioNaturalidade.Descricao
  if (!abroad && !stateOf(Sigla)?.cities.some(({ name }) => name === Municipio))
    refuse('Escolha uma cidade deste estado.')
  changeCadastro(person, {
    Nacionalidade: choiceOf(nacionalidades, origin.Nacionalidade.Codigo),
    nascidoExterior: abroad,
    PaisOrigem: abroad ? choiceOf(Object.fromEntries(countries), origin.PaisOrigem.Codigo) : PaisRec(),
    AnoChegadaBrasil: veioDeFora(origin) ? origin.AnoChegadaBrasil : '',
    Naturalidade: abroad
      ? { Estado: '', Municipio: '', Formatado: '' }
      : { Estado: Sigla, Municipio, Formatado: `${Municipio}/${Sigla}` },
  })
}
