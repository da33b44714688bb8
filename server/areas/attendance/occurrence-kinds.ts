/** What may be informed for a day, and what it does to the day's hours and to the hour bank. */
export interface OccurrenceKind {
  Id: number
  Codigo: number
  Nome: string
  /** "excuse": the hours count as worked. "use": they come out of the bank. "save": surplus hours go into it. */
  effect: 'excuse' | 'use' | 'save'
  /** It may be informed for whole days. */
  days?: boolean
}
export const occurrenceKinds: OccurrenceKind[] = [
  { Id: 1, Codigo: 101, Nome: 'Trabalho externo', effect: 'excuse', days: true },
  { Id: 2, Codigo: 102, Nome: 'Viagem a serviço', effect: 'excuse', days: true },
  { Id: 3, Codigo: 103, Nome: 'Curso ou evento', effect: 'excuse', days: true },
  { Id: 4, Codigo: 104, Nome: 'Consulta médica ou exame', effect: 'excuse' },
  { Id: 5, Codigo: 105, Nome: 'Atraso ou saída antecipada com justificativa', effect: 'excuse' },
  { Id: 6, Codigo: 201, Nome: 'Uso do banco de horas', effect: 'use' },
  { Id: 7, Codigo: 202, Nome: 'Crédito no banco de horas', effect: 'save' },
]
export const kindOf = (id: number) => occurrenceKinds.find(({ Id }) => Id === id)
