import {
  CarregarComprovantes,
  CarregarFicha,
  JoinPDF,
} from '../../../src/areas/pay-papers/yearly/contract.ts'
import { type ContrachequeResponseRec, FOLHA_13 } from '../../../src/records/people/payslip.ts'
import { joinPdfs } from '../../papers/join.ts'
import type { Link, Person } from '../../people/people.ts'
import { answer } from '../../runtime/answer.ts'
import { today } from '../../runtime/clock.ts'
import { freeByAge, payslipsOf } from '../pay/payroll.ts'
import { incomeOf } from './income.ts'
import { annualRecordPdf, incomePdf } from './yearly-pdf.ts'

/** What may still change stands on no yearly paper. */
const closedOf = (link: Link) => payslipsOf(link).filter(({ Previa }) => !Previa)
/** The years of these payslips, the newest first. */
const yearsOf = (payslips: ContrachequeResponseRec[]) =>
  [...new Set(payslips.map(({ Ano }) => Ano))].sort((a, b) => b - a)
const chosen = (years: number[], asked: number) => (years.includes(asked) ? asked : (years[0] ?? 0))

answer(CarregarFicha, async ({ Ano: asked, ComPDF }, { person, link, origin }) => {
  const payslips = link ? closedOf(link) : []
  const Anos = yearsOf(payslips)
  const Ano = chosen(Anos, asked)
  const Contracheques = payslips.filter(payslip => payslip.Ano === Ano)
  const PDF = ComPDF && link && Ano ? await annualRecordPdf(Ano, Contracheques, person, link, origin) : ''
  return { Ano, Anos, Contracheques, Ficha: { Ano: String(Ano), PDF } }
})

/** Who works twice for one agency gets one statement from it. */
function statementsOf(person: Person, year: number) {
  const agencies = [...new Set(person.links.map(({ agency }) => agency))]
  return agencies.flatMap(agency => {
    const links = person.links.filter(link => link.agency === agency)
    const ofYear = (link: Link) => closedOf(link).filter(({ Ano }) => Ano === year)
    const free = links.flatMap(link =>
      ofYear(link)
        .filter(({ IdTipoFolha }) => IdTipoFolha !== FOLHA_13)
        .map(({ Ano, Mes }) => freeByAge(link, Ano * 12 + Mes - 1)),
    )
    const payslips = links.flatMap(ofYear)
    return payslips.length
      ? [
          {
            agency,
            values: incomeOf(
              payslips,
              free.reduce((all, one) => all + one, 0),
            ),
          },
        ]
      : []
  })
}

answer(CarregarComprovantes, async ({ Ano: asked, ComPDF }, { person }) => {
  // A year is told once it is over.
  const Anos = yearsOf(person.links.flatMap(closedOf)).filter(year => year < Number(today().slice(0, 4)))
  const Ano = chosen(Anos, asked)
  const Comprovantes = statementsOf(person, Ano).map(async ({ agency, values }) => ({
    Orgao: agency.name,
    Valores: values,
    PDF: ComPDF ? await incomePdf(Ano, agency.name, values, person) : '',
  }))
  return { Ano, Anos, Comprovantes: await Promise.all(Comprovantes) }
})

// Where the server keeps its files while it joins them is no matter of the app's.
answer(JoinPDF, async ({ PDFFileList }) => {
  const files = PDFFileList.map(({ FileContent }) => FileContent)
  const JoinedFile = files.length > 0 && (await joinPdfs(files).catch(() => ''))
  if (JoinedFile) return { JoinedFile }
  return { ErrorMessage: 'Não foi possível juntar os documentos em um só arquivo.' }
})
