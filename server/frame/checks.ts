import { GetDadosEdicaoFormacao, GetInconsistenciasUniverso } from '../../src/app/checks/contract.ts'
import { statesAndCountries } from '../places/answers.ts'
import { answer } from '../runtime/answer.ts'

const UNIVERSE = {
  'Dados pessoais': {
    nome: 'Nome diferente do cadastro de contribuintes',
    dataNascimento: 'Data de nascimento diferente do cadastro de contribuintes',
    nomeMae: 'Nome da mãe não informado',
    sexo: 'Sexo não informado',
  },
  Documentos: {
    tituloEleitor: 'Título de eleitor não informado ou inválido',
    documentoIdentificacao: 'Documento de identificação sem data de expedição',
    pisPasep: 'PIS/PASEP não informado',
  },
  Contato: {
    email: 'E-mail pessoal não informado',
    telefoneCelular: 'Celular não informado',
    cep: 'CEP não encontrado',
  },
}
answer(GetInconsistenciasUniverso, () => ({
  InconsistenciasUniverso: Object.entries(UNIVERSE).flatMap(([grupo, fields]) =>
    Object.entries(fields).map(([campo, descricao]) => ({ campo, descricao, grupo })),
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
