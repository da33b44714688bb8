/*
 * Draws the three onboarding papers as one-page documents. Each registration passes its title and
 * a function that turns the post into paragraphs, and draw adds the facts of the candidacy around
 * them.
 */
import { formatDate } from '../../../src/app/text/formats.ts'
import { FormatarCPF } from '../../../src/app/text/masks.ts'
import { drawAs } from '../../filing/documents.ts'
import { requestsOf } from '../../filing/store.ts'
import { startPaper } from '../../papers/paper.ts'
import { candidacyOf, requestingBodyOf } from '../../people/candidacies.ts'
import { byCpf } from '../../people/people.ts'

interface Paper {
  id: number
  cpf: string
  created: string
}

/** One page about a candidacy: its facts, then what the paper says. */
async function draw({ id, cpf, created }: Paper, title: string, say: (post: string) => string[]) {
  const person = byCpf(cpf)!
  // A paper knows its owner and its own id but not its request, so the request is found by the
  // attachment that points to it. This tells apart the candidacies of somebody who has several.
  const request = requestsOf(person).find(({ attachments }) =>
    attachments.some(({ document }) => document === id),
  )
  const { exam, place, post } = candidacyOf(person, request?.id ?? 0)
  const { Nome } = requestingBodyOf(person, request?.id ?? 0)
  // The first four characters of the creation date are its year.
  const paper = await startPaper({ agency: Nome, title, about: created.slice(0, 4) })
  let y = paper.facts([
    ['Nome', person.name, 'CPF', FormatarCPF(cpf)],
    ['Cargo', post, 'Classificação', `${place}º lugar`],
    ['Concurso', exam, 'Emissão', formatDate(created)],
  ])
  // Each paragraph returns where it ended, and the next starts 16 below, so long texts push the
  // later ones down.
  for (const text of say(post))
    y = paper.paragraph(text, paper.left, y - 16, paper.right - paper.left, { size: 11 })
  return paper.save()
}

const oath = (post: string) => [
  `Aos que este termo virem, declara-se que a pessoa acima identificada toma posse no cargo de ${post}, para o qual foi nomeada em virtude de aprovação em concurso público.`,
  'No ato da posse, ela se compromete a cumprir fielmente os deveres e as responsabilidades do cargo e a observar as leis e os regulamentos.',
]
drawAs('TEPOS', paper => draw(paper, 'Termo de posse', oath))
// Repeats the oath word for word and dates the signature by the creation of this signed copy, not
// of the unsigned term.
drawAs('QXTEPOSASS', paper =>
  draw(paper, 'Termo de posse assinado', post => [
    ...oath(post),
    `Assinado eletronicamente em ${formatDate(paper.created)}.`,
  ]),
)
drawAs('QXDECABECTA', paper =>
  draw(paper, 'Declaração para abertura de conta', post => [
    `Declaramos, para fins de abertura de conta-salário, que a pessoa acima identificada foi nomeada para o cargo de ${post} e receberá a sua remuneração por este órgão.`,
    'Apresente esta declaração no banco de sua escolha.',
  ]),
)
