import { dayOfStory } from '../../people/calendar.ts'
import { type Agency, agencies } from '../../people/people.ts'

export const themes = ['Atividade física', 'Alimentação', 'Saúde mental', 'Parar de fumar', 'Dores e postura']
export const areas = ['Educação física', 'Nutrição', 'Psicologia', 'Medicina', 'Fisioterapia']
export const reasons = [
  'Cuidar da saúde',
  'Recomendação médica',
  'Diminuir o estresse',
  'Conhecer colegas',
  'Aliviar dores',
]
/** Name, description, and places in the lists above. */
const programmes: [name: string, about: string, theme: number, area: number][] = [
  [
    'Ioga no trabalho',
    'Respiração, alongamento e relaxamento, para todos os corpos e idades. Traga roupa confortável.',
    0,
    0,
  ],
  [
    'Caminhada orientada',
    'Caminhadas em grupo, com um professor que acompanha o ritmo de cada pessoa.',
    0,
    0,
  ],
  [
    'Comer bem todo dia',
    'Receitas simples, leitura de rótulos e um plano alimentar que cabe na sua rotina.',
    1,
    1,
  ],
  ['Mente tranquila', 'Rodas de conversa sobre ansiedade, sono e sobrecarga, com uma psicóloga.', 2, 2],
  [
    'Viver sem cigarro',
    'Apoio de médico e psicólogo para quem quer parar de fumar, em encontros semanais.',
    3,
    3,
  ],
  [
    'Coluna em dia',
    'Exercícios e ajustes no posto de trabalho para prevenir e aliviar dores nas costas.',
    4,
    4,
  ],
]

const { map, ufp, ina } = agencies
/** The programme's place above, then who meets where and when, and until how many days into the story one can enrol. */
const groups: [
  programme: number,
  name: string,
  when: string,
  agency: Agency,
  where: string,
  state: string,
  until: number,
  own?: boolean,
][] = [
  [0, 'Grupo da manhã', 'terças e quintas, às 07:30', map, 'Sala 12, Brasília', 'DF', 30, true],
  [0, 'Grupo da tarde', 'segundas e quartas, às 17:30', map, 'Sala 12, Brasília', 'DF', 40, true],
  [2, 'Grupo 1', 'sextas, às 12:30', map, 'Por vídeo', 'DF', 25],
  [4, 'Grupo de verão', 'quartas, às 16:00', map, 'Ambulatório, Brasília', 'DF', -12],
  [1, 'Grupo do lago', 'segundas e sextas, às 07:00', ina, 'Parque da sede, Brasília', 'DF', 35],
  [5, 'Grupo 2', 'terças, às 10:00', ina, 'Regional de São Paulo', 'SP', 20, true],
  [3, 'Grupo do semestre', 'quintas, às 14:00', ufp, 'Prédio da reitoria, Goiânia', 'GO', 45, true],
  [1, 'Grupo do campus', 'quartas, às 17:00', ufp, 'Pista de atletismo, Goiânia', 'GO', -20],
]
const FIRST = 301
export const groupsNow = () =>
  groups.map(([programme, Nome, Encontros, agency, Local, state, until, own], at) => {
    const [name, about, theme, area] = programmes[programme]!
    return {
      agency,
      state,
      theme,
      area,
      /** The agency's managing unit holds it. */
      own,
      Programa: { Codigo: programme + 1, Nome: name, Descricao: about },
      Grupo: {
        Codigo: FIRST + at,
        Nome,
        Encontros,
        Local,
        Orgao: agency.name,
        Inicio: dayOfStory(until + 5),
        DataFinalInscricao: dayOfStory(until),
      },
    }
  })
