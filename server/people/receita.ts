import { ControleDivergenciaRec } from '../../src/records/people/other-data.ts'
import { ConsultaCpfVantorRec } from '../../src/records/people/taxpayer.ts'
import { cadastroOf } from './cadastro.ts'
import type { Person } from './people.ts'
import { whoIs } from './taxpayers.ts'

/** What the administration and the tax authority each hold of a person, and where they differ. */
export function comparedWithReceita(person: Person) {
  const { NomeMae, Sexo, DataNascimento } = cadastroOf(person)
  const { cpf: Cpf, name: Nome, mother, sex, birth, status: SituacaoCadastral } = whoIs(person.cpf)!
  const Cadastro = ConsultaCpfVantorRec({ Cpf, Nome: person.name, NomeMae, Sexo, DataNascimento })
  const Receita = ConsultaCpfVantorRec({
    Cpf,
    Nome,
    NomeMae: mother,
    Sexo: sex,
    DataNascimento: birth,
    SituacaoCadastral,
  })
  const differs = (field: keyof ConsultaCpfVantorRec) => Cadastro[field] !== Receita[field]
  const ControleDivergencia = ControleDivergenciaRec({
    Nome: differs('Nome'),
    NomeMae: differs('NomeMae'),
    DataNascimento: differs('DataNascimento'),
    Sexo: differs('Sexo'),
  })
  return { Cadastro, Receita, ControleDivergencia }
}
