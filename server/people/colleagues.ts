import { agencies, link, type Person, people, person, unit } from './people.ts'

/** Who works where, each unit with its head first where a role is named. */
const staff: [unit: string, post: string, role: string, names: string[]][] = [
  [
    'CGLOG',
    'Analista Administrativo',
    '',
    [
      'Adriana Farias Leal',
      'Caio Mendes Guerra',
      'Denise Ramos Portela',
      'Fábio Cardoso Neves',
      'Ivone Santana Reis',
      'Júlio César Brandão',
      'Priscila Matos Viana',
      'Wagner Torres Pacheco',
    ],
  ],
  [
    'COCON',
    'Analista Administrativo',
    'Coordenadora de Contratos',
    [
      'Simone Aguiar Barreto',
      'Alexandre Pires Coutinho',
      'Débora Lacerda Fonseca',
      'Gustavo Rezende Maia',
      'Mônica Queiroz Dantas',
      'Ricardo Amorim Chaves',
      'Tatiana Furtado Braga',
    ],
  ],
  [
    'DITRA',
    'Assistente em Administração',
    'Chefe da Divisão de Transportes',
    [
      'Nelson Bittencourt Luz',
      'Aparecida Souto Maior',
      'Edson Magalhães Rios',
      'Rosana Peixoto Salles',
      'Vicente Arruda Lobo',
    ],
  ],
  [
    'NUSUS',
    'Analista Ambiental',
    '',
    ['Bianca Tavares Moura', 'Heitor Sampaio Cruz', 'Lorena Villar Castro', 'Tomás Guimarães Paz'],
  ],
  [
    'CODOC',
    'Arquivista',
    '',
    [
      'Carla Menezes Duarte',
      'Emílio Vasques Prado',
      'Fernanda Bastos Alencar',
      'Gilberto Freitas Assis',
      'Olga Nascimento Pena',
      'Renato Xavier Toledo',
      'Valéria Corrêa Simões',
    ],
  ],
  [
    'CGTEC',
    'Analista em Tecnologia da Informação',
    'Coordenador-Geral de Tecnologia',
    [
      'Leandro Macedo Fontes',
      'Aline Pimentel Serra',
      'Bruno Esteves Carneiro',
      'Daniela Rocha Meireles',
      'Hugo Barcelos Dias',
      'Joana Trindade Vaz',
      'Márcio Andrade Sales',
      'Patrícia Goulart Nunes',
    ],
  ],
  [
    'COSIS',
    'Analista em Tecnologia da Informação',
    'Coordenadora de Sistemas',
    [
      'Vanessa Linhares Porto',
      'André Malheiros Couto',
      'Elisa Monteiro Franco',
      'Igor Valadares Pinho',
      'Natália Siqueira Ramos',
      'Rodrigo Camargo Luna',
    ],
  ],
]

/** Somewhere in a range that begins with `first`, always the same for one of them. */
const within = (first: number, range: number, at: number) => first + ((at * 17) % range)
const twoDigits = (number: number) => String(number).padStart(2, '0')

/** People who work in the ministry and never sign in here; all else about them is as for those who do. */
export const colleagues: Person[] = staff
  .flatMap(([acronym, post, role, names]) =>
    names.map((name, place) => ({ acronym, post, name, role: place ? '' : role })),
  )
  .map(({ acronym, post, name, role }, at) => {
    const born = within(1962, 36, at)
    const since = `${born + within(23, 6, at)}-${twoDigits(within(2, 10, at))}-15`
    const own = link(agencies.map, String(1600011 + at * 1237), acronym, post, since, {
      role,
      heads: role ? [unit(acronym)] : [],
    })
    const birth = `${born}-${twoDigits(within(1, 12, at))}-${twoDigits(within(1, 28, at))}`
    return person(String(600000007 + at * 7654321), name, '', birth, [own])
  })

/** Those who sign in, and their colleagues. */
export const everybody = [...people, ...colleagues]
export const ownerOf = (registration: string) =>
  everybody.find(({ links }) => links.some(link => link.registration === registration))
/** Whose registration it is, and the link to which it belongs. */
export function holderOf(registration: string) {
  const person = ownerOf(registration)
  const link = person?.links.find(link => link.registration === registration)
  return person && link && { person, link }
}
