import * as contract from '../../../src/areas/validation/inconsistencies/contract.ts'
import { type Correcao, problemasDaCorrecao } from '../../../src/areas/validation/inconsistencies/fields.ts'
import { offer } from '../../frame/permissions.ts'
import { waits } from '../../frame/waiting.ts'
import { cadastroOf, changeCadastro } from '../../people/cadastro.ts'
import { isUnderCorrection } from '../../people/corrections.ts'
import { check, saveAddress, saveOrigin, savePapers } from '../../people/editing.ts'
import { inconsistenciesOf } from '../../people/inconsistencies.ts'
import { managingUnitOf } from '../../people/managing-unit.ts'
import { byName, type Link, type Person } from '../../people/people.ts'
import { registrationOf } from '../../people/registration.ts'
import { answer } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { seed } from '../../runtime/store.ts'

/** Employers report by this number: without it their system finds nobody. */
const reportedFor = (person: Person) =>
  cadastroOf(person).PisPasep
    ? []
    : [
        {
          Erro: 'Número do PIS/PASEP não encontrado',
          Orientacao:
            'Confira o número na carteira de trabalho e informe-o no seu cadastro. O sistema procura de novo no mês seguinte.',
        },
      ]
const schoolingLacks = (person: Person, { status }: Link) =>
  status !== 'Pensionista' &&
  !cadastroOf(person).Escolaridade.Codigo &&
  !isUnderCorrection(person, 'escolaridade')

function pending(person: Person, link: Link) {
  const found = inconsistenciesOf(person, link)
  const others = found.filter(({ fieldName }) => fieldName !== 'pisPasep')
  return {
    Cadastro: others.length,
    Tarvek: link.status === 'Pensionista' ? 0 : reportedFor(person).length,
    EscolaridadePendente: schoolingLacks(person, link),
    PisPendente: found.some(({ fieldName }) => fieldName === 'pisPasep'),
  }
}
offer('InconsistenciasCadastrais', ({ person, link }) =>
  Boolean(link && Object.values(pending(person, link)).some(Boolean)),
)
waits('InconsistenciasCadastrais', ({ person, link }) =>
  link ? Object.values(pending(person, link)).filter(Boolean).length : 0,
)
answer(contract.CarregarPendencias, (_, { person, link }) => pending(person, link!))

for (const operation of [contract.CarregaInconsistencias, contract.CarregaInconsistenciasCadastro])
  answer(operation, (_, { person, link }) => ({ Inconsistencias: inconsistenciesOf(person, link) }))
answer(contract.GetUnidadeGestoraFetch, (_, { link }) => ({ UnidadeGestoraFetch: managingUnitOf(link!) }))

answer(contract.GetDadosPessoaisFetch, (_, { person, link }) => registrationOf(person, link))

const saving: Record<string, (person: Person, correction: Correcao) => void> = {
  naturalidade: saveOrigin,
  cep: (person, { Endereco }) => saveAddress(person, Endereco),
  tituloEleitor: (person, papers) => savePapers(person, papers, ['TituloEleitor']),
  documentoIdentificacao: (person, papers) => savePapers(person, papers, ['documentoIdentificacao']),
  pisPasep: (person, papers) => savePapers(person, papers, ['PisPasep']),
}
answer(contract.CorrigirInconsistencias, ({ Campos, ...correction }, { person }) => {
  const fields = Campos.filter(field => Object.hasOwn(saving, field))
  check(problemasDaCorrecao(fields, correction, cadastroOf(person).DataNascimento, today()))
  for (const field of fields) saving[field]!(person, correction)
  return {}
})

answer(contract.CarregaInconsistenciasTarvek, (_, { person }) => {
  const Lista = reportedFor(person)
  return {
    Inconsistencias: {
      Lista,
      TextoInconsistenciaIdentificada: Lista.length
        ? 'O Tarvek, o sistema em que os empregadores informam trabalho e previdência, não aceitou os seus dados.'
        : '',
    },
  }
})

seed('pendências do cadastro', () => {
  const lucia = byName('Lúcia')!
  changeCadastro(lucia, { TituloEleitor: { ...cadastroOf(lucia).TituloEleitor, DataEmissao: '' } })
  changeCadastro(byName('Sérgio')!, { PisPasep: '' })
  changeCadastro(byName('Antônio')!, { Escolaridade: { Codigo: '', Descricao: '' } })
})
