/** A lawsuit that somebody has won, and what the payroll pays them for it. */
interface Lawsuit {
  registration: string
  number: string
  subject: string
  court: string
  /** When it was filed. */
  filed: string
  /** Its line in the payslips. */
  rubrica: string
  valor: number
  /** The months in which it is paid; without a last one it goes on. */
  from: string
  to?: string
}
const lawsuits: Lawsuit[] = [
  {
    registration: '170001234567',
    number: '0014821-36.2018.4.01.3400',
    subject: 'Diferenças de progressão funcional',
    court: '7ª Vara Federal do Distrito Federal',
    filed: '2018-08-01T02:00:00Z',
    rubrica: 'Decisão judicial: progressão',
    valor: 612.4,
    from: '2025-03',
    to: '2025-08',
  },
  {
    registration: '170000456123',
    number: '0003390-71.2011.4.01.3400',
    subject: 'Incorporação de gratificação',
    court: '3ª Vara Federal do Distrito Federal',
    filed: '2011-02-14T17:30:00Z',
    rubrica: 'Decisão judicial: gratificação',
    valor: 387.15,
    from: '2019-05',
  },
  {
    registration: '170000456123',
    number: '0027716-02.2016.4.01.3400',
    subject: 'Diferenças de reajuste',
    court: '16ª Vara Federal do Distrito Federal',
    filed: '2016-10-03T13:05:00Z',
    rubrica: 'Decisão judicial: reajuste',
    valor: 1043.9,
    from: '2026-02',
    to: '2026-04',
  },
]

export const lawsuitsOf = (registration: string) =>
  lawsuits.filter(lawsuit => lawsuit.registration === registration)
export const lawsuitsPaying = (registration: string, month: string) =>
  lawsuitsOf(registration).filter(({ from, to = '9999' }) => from <= month && month <= to)
