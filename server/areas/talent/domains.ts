/*
 * Holds the fixed choices of the talent area and the search over them. Most lists are plain names
 * that get their Ids from their position, counted from a first number, so the order of the names
 * is part of the data. Separate first numbers keep lists apart that are shown together. Other code
 * looks items up by Id or by exact name, and what it finds may be copied into a curriculum.
 */
import { matches, plain } from '../../../src/kit/search.ts'
import { BancoTalentosConhecimentoTecnicoRec, NivelCursoRec } from '../../../src/records/people/curriculum.ts'

// What can be chosen in a curriculum and asked for in an opportunity.

const named = (names: string[], first = 1) => names.map((Nome, at) => ({ Id: first + at, Nome }))
/** Those that the text finds, first those that begin with it. */
export function search<T extends { Nome: string }>(items: T[], text: string) {
  // Both sides go through plain, so that the name and the text are compared in the same form.
  const begins = ({ Nome }: T) => plain(Nome).startsWith(plain(text))
  // A blank text finds nothing, rather than the whole list.
  const found = text.trim() ? items.filter(({ Nome }) => matches(Nome, text)) : []
  // Two passes over the same result: each item lands in exactly one of them, and within each group
  // the order of the domain stays.
  return [...found.filter(begins), ...found.filter(item => !begins(item))]
}

/**
 * 'Administração pública' gets Id 1 and 'Análise de dados' Id 2. A name put in between would move
 * the Ids of those after it, while interests already kept hold the old ones.
 */
export const areas = named([
  'Administração pública',
  'Análise de dados',
  'Atendimento ao cidadão',
  'Auditoria e controle interno',
  'Comunicação institucional',
  'Contratos administrativos',
  'Desenvolvimento de sistemas',
  'Direito administrativo',
  'Educação corporativa',
  'Estatística',
  'Gestão ambiental',
  'Gestão da informação e arquivos',
  'Gestão de pessoas',
  'Gestão de processos',
  'Gestão de projetos',
  'Gestão de riscos',
  'Gestão orçamentária e financeira',
  'Gestão patrimonial',
  'Infraestrutura de tecnologia',
  'Licitações e compras públicas',
  'Logística',
  'Ouvidoria',
  'Planejamento estratégico',
  'Políticas públicas',
  'Qualidade de vida no trabalho',
  'Recursos hídricos',
  'Regulação',
  'Segurança da informação',
  'Transformação digital',
])
/**
 * The type promises an area, yet an unknown name gives undefined. Callers with a name from outside
 * have to check, as the interests of the curriculum do.
 */
export const areaNamed = (name: string) => areas.find(({ Nome }) => Nome === name)!

/**
 * Curriculum entries point here by IdIdioma, so a new language belongs at the end: 'Inglês' has to
 * stay 1.
 */
export const languages = named([
  'Inglês',
  'Espanhol',
  'Francês',
  'Alemão',
  'Italiano',
  'Japonês',
  'Libras',
  'Mandarim',
])

/**
 * Curricula keep a competence by name with Id 0, so renaming one matters more to them than moving
 * it.
 */
export const competences = named([
  'Análise de indicadores',
  'Análise de processos',
  'Avaliação de políticas públicas',
  'Condução de reuniões',
  'Elaboração de notas técnicas',
  'Elaboração de pareceres',
  'Elaboração de relatórios',
  'Elaboração de termos de referência',
  'Facilitação de grupos',
  'Fiscalização de contratos',
  'Gestão de conflitos',
  'Gestão de equipes',
  'Gestão de projetos ágeis',
  'Instrução de processos',
  'Mapeamento de processos',
  'Mediação',
  'Modelagem de dados',
  'Negociação',
  'Pesquisa de preços',
  'Planejamento de aquisições',
  'Redação oficial',
  'Visualização de dados',
])

/**
 * The first number keeps the two groups apart: the seven subjects get 1 to 7, the seven tools 101
 * to 107. A group of more than 100 subjects would run into the tools.
 */
const knowledgeOf = (Ferramenta: boolean, first: number, names: string[]) =>
  named(names, first).map(item => BancoTalentosConhecimentoTecnicoRec({ ...item, Ferramenta, Ativo: true }))
export const knowledge = [
  ...knowledgeOf(false, 1, [
    'Direito administrativo',
    'Estatística aplicada',
    'Lei de acesso à informação',
    'Lei de licitações',
    'Legislação de pessoal',
    'Orçamento público',
    'Proteção de dados pessoais',
  ]),
  ...knowledgeOf(true, 101, [
    'Banco de dados',
    'Editor de textos',
    'Linguagem de análise estatística',
    'Painéis de dados',
    'Planilhas eletrônicas',
    'Sistema de informações geográficas',
    'Sistema de processo eletrônico',
  ]),
]

/**
 * The const assertion keeps each classification as its literal, not as any string. Ids run from 1
 * to 6 in this order, and opportunities name their schooling by them.
 */
export const levels = (
  [
    ['Ensino médio', 'BASICA'],
    ['Técnico', 'BASICA'],
    ['Graduação', 'SUPERIOR'],
    ['Especialização', 'POS'],
    ['Mestrado', 'POS'],
    ['Doutorado', 'POS'],
  ] as const
).map(([Nome, Classificacao], at) =>
  NivelCursoRec({ Ativo: true, Id: at + 1, Nome, Classificacao, Obrigatorio: Nome === 'Graduação' }),
)
/**
 * These two are Ids of the levels above, 'Ensino médio' and 'Técnico', and must move with them if
 * that order changes.
 */
const SECONDARY = 1
const TECHNICAL = 2

/**
 * Shared by the levels from 'Graduação' up, with Ids from 201: 'Administração' is 201,
 * 'Estatística' 213. Level 0, where none is chosen, has no courses.
 */
const fields = [
  'Administração',
  'Administração Pública',
  'Arquivologia',
  'Biblioteconomia',
  'Ciência da Computação',
  'Ciência Política',
  'Ciências Contábeis',
  'Ciências Econômicas',
  'Comunicação Social',
  'Direito',
  'Engenharia Ambiental',
  'Engenharia Civil',
  'Estatística',
  'Gestão de Políticas Públicas',
  'Gestão de Recursos Humanos',
  'História',
  'Letras',
  'Matemática',
  'Pedagogia',
  'Psicologia',
  'Relações Internacionais',
  'Serviço Social',
  'Sistemas de Informação',
]
const trades = ['Administração', 'Contabilidade', 'Edificações', 'Informática', 'Secretariado']
/** Each level has courses of its own. */
export const coursesOf = (level: number) =>
  level === SECONDARY
    ? named(['Ensino médio'], 1)
    : level === TECHNICAL
      ? named(
          trades.map(trade => `Técnico em ${trade}`),
          101,
        )
      : level
        ? named(fields, 201)
        : []

const institution = (item: { Id: number; Nome: string }) => ({ ...item, Ativo: true })
export const institutions = named([
  'Universidade Federal do Planalto',
  'Universidade Federal do Litoral',
  'Universidade Estadual da Serra',
  'Universidade Católica do Cerrado',
  'Instituto Federal do Planalto',
  'Instituto Federal do Vale',
  'Faculdade de Administração de Brasília',
  'Centro Universitário das Águas',
  'Outra instituição no Brasil',
  'Instituição no exterior',
]).map(institution)
export const schools = named(
  [
    'Fundação Escola Nacional',
    'Escola de Contas',
    'Escola de Administração Fazendária',
    'Instituto de Gestão de Projetos',
    'Outra instituição',
  ],
  101,
).map(institution)

/**
 * The order counts here too: the sample formations take the first one as finished.
 */
export const academicSituations = [
  { Codigo: 'CON', Descricao: 'Concluída' },
  { Codigo: 'AND', Descricao: 'Em andamento' },
  { Codigo: 'INT', Descricao: 'Interrompida' },
]
