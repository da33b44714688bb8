import {
  type ContrachequeResponseRec,
  inCents,
  type RubricasRendimentoItemRec,
  totals,
} from '../../../records/people/payslip.ts'

type Lines = 'Rendimentos' | 'Descontos'
/** One kind of earning or deduction over a year. */
export interface Rubrica {
  nome: string
  total: number
  meses: (Pick<ContrachequeResponseRec, 'Ano' | 'Mes' | 'IdTipoFolha'> & { valor: number })[]
}

/** The instalments of a loan are one line: "Empréstimo consignado 31/72". */
const nameOf = ({ Nome }: RubricasRendimentoItemRec) => Nome.replace(/ \d+\/\d+$/, '')

/** What was earned or deducted in a year, each kind with its months, the oldest first. */
export function linesOfYear(contracheques: ContrachequeResponseRec[], lines: Lines): Rubrica[] {
  const inOrder = [...contracheques].sort((a, b) => a.Mes - b.Mes || a.IdTipoFolha - b.IdTipoFolha)
  const names = new Set(inOrder.flatMap(contracheque => contracheque[lines].map(nameOf)))
  return [...names].map(nome => {
    const meses = inOrder.flatMap(({ Ano, Mes, IdTipoFolha, ...contracheque }) => {
      const same = contracheque[lines].filter(line => nameOf(line) === nome)
      return same.length ? [{ Ano, Mes, IdTipoFolha, valor: inCents(same) / 100, same }] : []
    })
    return { nome, total: inCents(meses.flatMap(({ same }) => same)) / 100, meses }
  })
}

/** What a year paid in all. */
export const totalsOfYear = (contracheques: ContrachequeResponseRec[]) =>
  totals({
    Rendimentos: contracheques.flatMap(({ Rendimentos }) => Rendimentos),
    Descontos: contracheques.flatMap(({ Descontos }) => Descontos),
  })
