import { nameOf } from './cadastro.ts'
import { writeTo } from './inbox.ts'
import { changeLink } from './link-facts.ts'
import type { Link, Person } from './people.ts'
import { leadersOf } from './team.ts'

/** Moves somebody to another unit, and tells them and their leaders: all but whoever asked for it. */
export function moveTo(unit: string, { person, link }: { person: Person; link: Link }, asking: string) {
  const [before, former] = [link.unit, leadersOf(link)]
  if (before.code === unit) return
  changeLink(link, { unit })
  const { acronym, name } = link.unit
  const coming = leadersOf(link)
  const tell = (people: Person[], subject: string, text: string, more = {}) => {
    for (const each of people) if (each.cpf !== asking) writeTo(each, { subject, text, ...more })
  }
  const moved = `A unidade de ${nameOf(person)} agora é ${acronym}, ${name}.`
  tell(
    [person],
    `Sua unidade agora é ${acronym}`,
    `Você passou de ${before.acronym} para ${acronym}, ${name}. Se isto não estiver certo, peça a correção da sua unidade.`,
    { leadsTo: ['MeusDadosFuncionais', 'Ver meus dados funcionais'], link },
  )
  tell(
    former.filter(leader => !coming.includes(leader)),
    `${nameOf(person)} saiu da sua equipe`,
    moved,
  )
  tell(
    coming.filter(leader => !former.includes(leader)),
    `${nameOf(person)} entrou na sua equipe`,
    moved,
  )
}
