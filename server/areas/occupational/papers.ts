import { formatDate, formatPeriod } from '../../../src/app/text/formats.ts'
import type { ExameItemRec } from '../../../src/areas/occupational/exam/records.ts'
import { issue } from '../../papers/issued.ts'
import { startPaper } from '../../papers/paper.ts'
import { cadastroOf } from '../../people/cadastro.ts'
import type { Link, Person } from '../../people/people.ts'
import { today } from '../../runtime/clock.ts'
import type { Exam } from './exams.ts'

const FASTING = 'Jejum de 8 horas.'
const item = (Nome: string, Preparo = ''): ExameItemRec => ({ Nome, Preparo })
const basic = [
  item('Avaliação clínica'),
  item('Hemograma completo'),
  item('Glicemia', FASTING),
  item('Colesterol e triglicerídeos', FASTING),
  item('Urina', 'Colha a primeira urina da manhã.'),
]
const FROM_45 = [
  item('Avaliação oftalmológica', 'Leve seus óculos.'),
  item('Pesquisa de sangue oculto nas fezes'),
]

/** What is examined depends on sex, age and work. */
export function examinations(person: Person) {
  const age = Number(today().slice(0, 4)) - Number(person.birth.slice(0, 4))
  const isWoman = cadastroOf(person).Sexo === 'Feminino'
  return {
    Basicos: basic,
    Complementares: age >= 45 ? FROM_45 : [],
    Especificos: [isWoman ? item('Citologia do colo do útero') : age >= 50 ? item('PSA') : []].flat(),
    Adicionais: [],
  }
}

const head = ({ agency }: Link, title: string, { start }: Exam) =>
  startPaper({ agency: agency.name, title, about: start.slice(0, 4) })
const proofOf = (person: Person, { agency }: Link, Documento: string, Texto: string) =>
  issue('pessoal', {}, { Nome: person.name, Documento, Orgao: agency.name, Texto })

/** The page that opens the doors of a laboratory: what it is to examine, when and where. */
export async function guidesOf(person: Person, link: Link, exam: Exam, place: string) {
  const title = 'Guias do exame periódico'
  const period = formatPeriod(exam.start, exam.end)
  const paper = await head(link, title, exam)
  let y = paper.facts([
    ['Nome', person.name, 'CPF', person.cpf],
    ['Local de atendimento', place, 'Período', period],
  ])
  const all = Object.values(examinations(person)).flat()
  for (const { Nome, Preparo } of all) {
    y -= 14
    paper.text(Nome, paper.left, y, { size: 11, bold: true })
    if (!Preparo) continue
    y -= 14
    paper.text(Preparo, paper.left, y, { size: 9.5 })
  }
  paper.proof(proofOf(person, link, title, `${all.length} exames em ${place}, ${period}.`))
  return paper.save()
}

/** Says only whether somebody is fit for their work: what the doctor knows stays with the doctor. */
export async function asoOf(person: Person, link: Link, exam: Exam) {
  const title = 'Atestado de saúde ocupacional'
  const paper = await head(link, title, exam)
  const y = paper.facts([
    ['Nome', person.name, 'CPF', person.cpf],
    ['Cargo', link.post, 'Data do exame', formatDate(exam.end)],
  ])
  const text = 'Está em condições de saúde para exercer as atividades do cargo.'
  paper.paragraph(text, paper.left, y - 24, paper.right - paper.left, { size: 12 })
  paper.proof(proofOf(person, link, title, text))
  return paper.save()
}
