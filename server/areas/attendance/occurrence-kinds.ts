/** The accounts into which hours go, and out of which they come. */
export const BANK = 1
export const RECESS = 2

interface Kind {
  Id: number
  Codigo: number
  Nome: string
}
/** The hours count as worked. */
interface Excuse extends Kind {
  effect: 'excuse'
  /** It may be informed for whole days. */
  days?: boolean
}
/** Hours that a day lacks come out of an account ("use"), or surplus hours go into it ("save"). */
export interface Transfer extends Kind {
  effect: 'use' | 'save'
  account: number
}
/** What may be informed for a day. */
export type OccurrenceKind = Excuse | Transfer
export const occurrenceKinds: OccurrenceKind[] = [
  { Id: 1, Codigo: 101, Nome: 'Trabalho externo', effect: 'excuse', days: true },
  { Id: 2, Codigo: 102, Nome: 'Viagem a serviço', effect: 'excuse', days: true },
  { Id: 3, Codigo: 103, Nome: 'Curso ou evento', effect: 'excuse', days: true },
  { Id: 4, Codigo: 104, Nome: 'Consulta médica ou exame', effect: 'excuse' },
  { Id: 5, Codigo: 105, Nome: 'Atraso ou saída antecipada com justificativa', effect: 'excuse' },
  { Id: 10, Codigo: 106, Nome: 'Esquecimento de registro do ponto', effect: 'excuse' },
  { Id: 6, Codigo: 201, Nome: 'Uso do banco de horas', effect: 'use', account: BANK },
  { Id: 7, Codigo: 202, Nome: 'Crédito no banco de horas', effect: 'save', account: BANK },
  { Id: 8, Codigo: 203, Nome: 'Folga do recesso de fim de ano', effect: 'use', account: RECESS },
  { Id: 9, Codigo: 204, Nome: 'Compensação do recesso de fim de ano', effect: 'save', account: RECESS },
]
export const kindOf = (id: number) => occurrenceKinds.find(({ Id }) => Id === id)
