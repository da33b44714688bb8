import type { degrees, maritalStatuses, schooling } from './domains.ts'

/** The people of the sample data. Everything else that the server knows hangs on their CPF or on a registration. */
export interface Link {
  /** Agency code (5 digits) and registration number (7 digits). */
  registration: string
  agency: Agency
  unit: Unit
  post: string
  /** The function held, or empty. */
  role: string
  status: 'Ativo' | 'Aposentado' | 'Pensionista' | 'Estagiário' | 'Desligado'
  active: boolean
  since: string
  /** Units that the person heads. */
  heads: Unit[]
  /** Hours a week; 40 unless it says otherwise. */
  hours?: number
  /** The registration from which the person is on loan to this agency. */
  onLoanFrom?: string
}
export interface Agency {
  code: string
  acronym: string
  name: string
}
export interface Unit {
  code: string
  acronym: string
  name: string
  parent?: string
  /** Works as a unit, and stands in no regulation. */
  informal?: boolean
}
export interface Person {
  cpf: string
  name: string
  /** Why one would sign in as this person. */
  about: string
  birth: string
  links: Link[]
  /** Single, unless it says otherwise. */
  maritalStatus?: keyof typeof maritalStatuses
  /** A finished degree course, unless it says otherwise. */
  schooling?: keyof typeof schooling
  degree?: keyof typeof degrees
  formerServant?: boolean
  external?: boolean
  /** Approved in the entrance examination and being brought into service. */
  candidate?: boolean
  courtOrder?: boolean
  lacksTrustLevel?: boolean
}

export const agencies = {
  map: { code: '17000', acronym: 'MAP', name: 'Ministério da Administração Pública' },
  ufp: { code: '26271', acronym: 'UFP', name: 'Universidade Federal do Planalto' },
  ina: { code: '39202', acronym: 'INA', name: 'Instituto Nacional de Águas' },
  ipc: { code: '40116', acronym: 'IPC', name: 'Instituto do Patrimônio Cultural' },
  fen: { code: '41231', acronym: 'FEN', name: 'Fundação Escola Nacional' },
} satisfies Record<string, Agency>

export const units: Unit[] = [
  { code: '000120', acronym: 'CGGP', name: 'Coordenação-Geral de Gestão de Pessoas' },
  { code: '000121', acronym: 'COPAG', name: 'Coordenação de Pagamento', parent: '000120' },
  { code: '000122', acronym: 'COCAD', name: 'Coordenação de Cadastro', parent: '000120' },
  { code: '000123', acronym: 'DIBEN', name: 'Divisão de Benefícios', parent: '000122' },
  { code: '000130', acronym: 'CGLOG', name: 'Coordenação-Geral de Logística' },
  { code: '000131', acronym: 'COCON', name: 'Coordenação de Contratos', parent: '000130' },
  { code: '000132', acronym: 'DITRA', name: 'Divisão de Transportes', parent: '000131' },
  { code: '000133', acronym: 'NUSUS', name: 'Núcleo de Sustentabilidade', parent: '000130', informal: true },
  { code: '000140', acronym: 'CODOC', name: 'Coordenação de Documentação' },
  { code: '000110', acronym: 'SE', name: 'Secretaria-Executiva' },
  { code: '000150', acronym: 'CGTEC', name: 'Coordenação-Geral de Tecnologia' },
  { code: '000151', acronym: 'COSIS', name: 'Coordenação de Sistemas', parent: '000150' },
  { code: '000310', acronym: 'DEST', name: 'Departamento de Estatística' },
  {
    code: '000311',
    acronym: 'CPG-EST',
    name: 'Coordenação de Pós-Graduação em Estatística',
    parent: '000310',
  },
  { code: '000450', acronym: 'SUREG-DF', name: 'Superintendência Regional do Distrito Federal' },
  { code: '000510', acronym: 'COACE', name: 'Coordenação de Acervos' },
  { code: '000620', acronym: 'COENS', name: 'Coordenação de Ensino' },
]
export const unit = (acronym: string) => units.find(unit => unit.acronym === acronym)!

/** A CPF for nine given digits, with the two that check them. */
export function cpf(digits: string) {
  const check = (text: string) => {
    const sum = [...text].reduce((sum, digit, at) => sum + Number(digit) * (text.length + 1 - at), 0)
    return text + (((sum * 10) % 11) % 10)
  }
  return check(check(digits))
}

export const link = (
  agency: Agency,
  number: string,
  unitAcronym: string,
  post: string,
  since: string,
  more: Partial<Link> = {},
) =>
  ({
    registration: agency.code + number,
    agency,
    unit: unit(unitAcronym),
    post,
    role: '',
    status: 'Ativo',
    active: true,
    since,
    heads: [],
    ...more,
  }) satisfies Link as Link

export const person = (
  digits: string,
  name: string,
  about: string,
  birth: string,
  links: Link[],
  more: Partial<Person> = {},
): Person => ({
  cpf: cpf(digits),
  name,
  about,
  birth,
  links,
  ...more,
})

const { map, ufp, ina, ipc, fen } = agencies
export const people: Person[] = [
  person(
    '314159265',
    'Marina Duarte Campos',
    'Servidora com dois vínculos, chefe de uma unidade',
    '1984-03-17',
    [
      link(map, '1234567', 'CGGP', 'Analista de Políticas Públicas', '2009-02-02', {
        role: 'Coordenadora-Geral de Gestão de Pessoas',
        heads: [unit('CGGP')],
      }),
      link(ufp, '2098341', 'CPG-EST', 'Professora do Magistério Superior', '2016-08-01', { hours: 20 }),
    ],
    { degree: '27' },
  ),
  person(
    '271828182',
    'João Batista Moreira',
    'Ex-servidor',
    '1979-11-05',
    [
      link(ina, '1502277', 'SUREG-DF', 'Técnico em Regulação', '2006-04-10', {
        status: 'Desligado',
        active: false,
      }),
    ],
    { formerServant: true, external: true, maritalStatus: '2', degree: '23' },
  ),
  person('161803398', 'Letícia Prado Gonçalves', 'Usuária externa, sem vínculo', '1996-07-23', [], {
    external: true,
    maritalStatus: '4',
    degree: '23',
  }),
  person(
    '141421356',
    'Antônio Carlos Siqueira',
    'Servidor aposentado',
    '1952-01-30',
    [link(map, '0456123', 'COPAG', 'Agente Administrativo', '1976-05-03', { status: 'Aposentado' })],
    { maritalStatus: '2', schooling: '06' },
  ),
  person(
    '173205080',
    'Helena Vasconcelos Rocha',
    'Pensionista',
    '1958-09-12',
    [link(ina, '6012345', 'SUREG-DF', 'Pensão civil', '2019-06-01', { status: 'Pensionista' })],
    { maritalStatus: '5', schooling: '06' },
  ),
  person(
    '223606797',
    'Rafael Nogueira Lopes',
    'Estagiário',
    '2004-12-02',
    [link(map, '9100482', 'COCAD', 'Estágio de nível superior', '', { status: 'Estagiário' })],
    { schooling: '08' },
  ),
  person('264575131', 'Camila Teixeira Borges', 'Candidata aprovada, em ingresso', '1993-05-19', [], {
    external: true,
    candidate: true,
    degree: '24',
  }),
  person('374165738', 'Tiago Fonseca Martins', 'Candidato aprovado em dois concursos', '1995-02-11', [], {
    external: true,
    candidate: true,
  }),
  person(
    '331662479',
    'Sérgio Albuquerque Melo',
    'Servidor com impedimento judicial',
    '1975-08-08',
    [link(map, '1345790', 'COPAG', 'Analista Administrativo', '2004-03-15')],
    { courtOrder: true, maritalStatus: '4', degree: '23' },
  ),
  person(
    '360555127',
    'Beatriz Fontes Carvalho',
    'Servidora sem o nível de confiabilidade',
    '1988-10-27',
    [link(ufp, '1876540', 'DEST', 'Assistente em Administração', '2012-01-09')],
    { lacksTrustLevel: true, degree: '24' },
  ),
  person(
    '412310562',
    'Paulo Henrique Lima',
    'Servidor da equipe de suporte',
    '1981-06-14',
    [link(map, '1567832', 'DIBEN', 'Analista em Tecnologia da Informação', '2010-07-19')],
    { maritalStatus: '2', degree: '24' },
  ),
  person(
    '435889894',
    'Lúcia Andrade Teles',
    'Servidora perto da aposentadoria',
    '1966-04-11',
    [
      link(ipc, '0718204', 'COACE', 'Técnica em Acervos', '1988-03-07'),
      link(fen, '0822619', 'COENS', 'Técnica em Acervos', '2019-03-11', {
        role: 'Assessora de Memória Escolar',
        onLoanFrom: '401160718204',
      }),
    ],
    { maritalStatus: '2', degree: '26' },
  ),
  person(
    '424264068',
    'Cecília Barros Azevedo',
    'Chefe de duas unidades, ajuda o suporte',
    '1976-05-22',
    [
      link(map, '1402986', 'CGLOG', 'Analista de Políticas Públicas', '2003-06-16', {
        role: 'Coordenadora-Geral de Logística',
        heads: [unit('CGLOG'), unit('CODOC')],
      }),
    ],
    { maritalStatus: '2', degree: '26' },
  ),
]
/** The sample person whose name begins so. */
export const byName = (name: string) => people.find(person => person.name.startsWith(name))
export const byCpf = (cpf: string) => people.find(person => person.cpf === cpf)
