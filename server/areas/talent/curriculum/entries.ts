import * as rules from '../../../../src/areas/talent/curriculum/rules.ts'
import type { Operation } from '../../../../src/runtime/contract.ts'
import * as curricula from '../../../people/curricula.ts'
import type { Person } from '../../../people/people.ts'
import { answer, refuse } from '../../../runtime/answer.ts'
import { together } from '../../../runtime/store.ts'

export const mustBeRight = (problems: rules.Problemas) => {
  const [problem] = Object.values(problems).filter(Boolean)
  if (problem) refuse(problem)
}
/** No form takes more; whoever writes past it doesn't use one. */
export const mustFit = (value: unknown): void => {
  if (typeof value === 'string' && value.length > rules.MINI_CURRICULO.max) refuse('O texto é longo demais.')
  if (value && typeof value === 'object') Object.values(value).forEach(mustFit)
}

/** Links in which somebody has held a post. */
export const posts = ({ links }: Person) =>
  links.filter(({ status }) => ['Ativo', 'Desligado'].includes(status))

interface Writes {
  Post: Operation
  Put?: Operation
  Delete: Operation
}
/** Answers what changes one list. `read` refuses an entry that isn't right, and gives it as it is kept. */
export function keepList<L extends keyof curricula.Entries>(
  { Post, Put, Delete }: Writes,
  list: L,
  read: (entry: curricula.Entries[L], person: Person) => curricula.Entries[L],
) {
  const checked = (entry: curricula.Entries[L], person: Person) => {
    mustFit(entry)
    return read(entry, person)
  }
  type Sent = { id: number; request: curricula.Entries[L] & { Competencias?: curricula.Entries[L][] } }
  answer(Post, (inputs, { person }) => {
    const { request } = inputs as Sent
    together(() => {
      for (const entry of request.Competencias ?? [request])
        curricula.addEntry(person, list, checked(entry, person))
    })
    return {}
  })
  if (Put)
    answer(Put, (inputs, { person }) => {
      const { request } = inputs as Sent
      curricula.changeEntry(person, list, { ...checked(request, person), Id: request.Id })
      return {}
    })
  answer(Delete, (inputs, { person }) => {
    curricula.removeEntry(person, list, (inputs as Sent).id)
    return {}
  })
}
/** What was chosen, by the name that it has here. */
export const oneOf = <T extends { Id: number }>(items: T[], id: number): T =>
  items.find(({ Id }) => Id === id) ?? refuse('Esta opção não existe mais. Escolha outra.')
