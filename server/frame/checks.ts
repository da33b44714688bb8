import { GetDadosEdicaoFormacao, GetInconsistenciasUniverso } from '../../src/app/checks/contract.ts'
import { universe } from '../people/inconsistencies.ts'
import { statesAndCountries } from '../places/answers.ts'
import { answer } from '../runtime/answer.ts'

answer(GetInconsistenciasUniverso, () => ({
  InconsistenciasUniverso: Object.entries(universe).flatMap(([grupo, kinds]) =>
    Object.entries(kinds).map(([campo, { text: descricao }]) => ({ campo, descricao, grupo })),
  ),
}))

const numbered = (names: string[]) =>
  names.map((Descricao, at) => ({ Codigo: String(at + 1).padStart(2, '0'), Descricao }))
answer(GetDadosEdicaoFormacao, () => ({
  ...statesAndCountries,
  DominioEscolaridade: numbered([
    'Ensino fundamental incompleto',
    'Ensino fundamental',
    'Ensino médio incompleto',
    'Ensino médio',
    'Ensino superior incompleto',
    'Ensino superior',
    'Especialização',
    'Mestrado',
    'Doutorado',
  ]),
  FormacaoComplementar: numbered(['Curso de extensão', 'Curso de idioma', 'Curso técnico', 'Certificação']),
}))
