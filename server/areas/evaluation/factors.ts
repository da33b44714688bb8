import { formatAmount } from '../../../src/app/text/formats.ts'

interface Factor {
  id: number
  name: string
  about: string
  weight: number
}
export const factors: Factor[] = [
  {
    id: 1,
    name: 'Produtividade no trabalho',
    about: 'Entrega o que foi combinado, no prazo e com qualidade.',
    weight: 2,
  },
  {
    id: 2,
    name: 'Conhecimento de métodos e técnicas',
    about: 'Domina o que seu trabalho exige e busca aprender.',
    weight: 2,
  },
  { id: 3, name: 'Trabalho em equipe', about: 'Colabora, escuta e ajuda a resolver conflitos.', weight: 2 },
  {
    id: 4,
    name: 'Comprometimento com o trabalho',
    about: 'Assume responsabilidades e vai até o fim.',
    weight: 2,
  },
  { id: 5, name: 'Cumprimento das normas', about: 'Respeita regras de conduta e procedimentos.', weight: 1 },
]

/** What one to five stars mean. */
export const LEVELS = [
  'Muito abaixo do esperado',
  'Abaixo do esperado',
  'Conforme o esperado',
  'Acima do esperado',
  'Muito acima do esperado',
]
export const isStars = (note: number) => Number.isInteger(note) && note >= 1 && note <= LEVELS.length

/** Each level of each factor's scale has a number of its own. */
const levelId = (factor: number, stars: number) => factor * 10 + stars
export const starsOf = (factor: number, level: number) =>
  LEVELS.findIndex((_, at) => levelId(factor, at + 1) === level) + 1
export const scaleOf = (factor: number) =>
  LEVELS.map((Nome, at) => ({ Id: levelId(factor, at + 1), Valor: at + 1, Nome }))
export { levelId }
export const readNote = (stars: number) => `${stars} - ${LEVELS[stars - 1]}`

/** Stars as part of a whole, as goals are measured. */
export const asPercent = (stars: number) => (stars * 100) / LEVELS.length

/** An empty text where there is no note. */
export const written = (note: number | undefined) => (note === undefined ? '' : formatAmount(note))
