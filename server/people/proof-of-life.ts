import { endOfMonth } from '../../src/app/text/days.ts'
import { GetConsultarUltimaProvaVidaResponseRec } from '../../src/records/people/shell.ts'
import { today } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
import { dayOfStory } from './calendar.ts'
import { byName, type Link, type Person } from './people.ts'

/** The days on which people have proved to be alive. */
const proofs = collection<{ day: string }>('prova-de-vida')
seed('prova-de-vida', () => {
  const lastYear = Number(today().slice(0, 4)) - 1
  const helena = byName('Helena')!
  proofs.add(helena.cpf, { day: `${lastYear}-${helena.birth.slice(5, 7)}-15` })
})

/** Who lives on a benefit proves it every year, from the first day of their birthday's month on. */
export const needsProof = (link?: Link) => ['Aposentado', 'Pensionista'].includes(link?.status ?? '')

/** How somebody's proof of life stands today; empty for those who need none. */
export function asProvaVida({ person, link }: { person: Person; link?: Link }) {
  if (!needsProof(link)) return GetConsultarUltimaProvaVidaResponseRec()
  const last = proofs.of(person.cpf).at(-1)?.day ?? ''
  const inYear = (year: number) => `${year}-${person.birth.slice(5, 7)}-01`
  // What nobody has proved yet stays due, also in the years after.
  const year = Number((last || dayOfStory(0)).slice(0, 4))
  const start = inYear(year) > last ? inYear(year) : inYear(year + 1)
  const end = endOfMonth(start)
  const isDone = last.slice(0, 4) === today().slice(0, 4)
  return GetConsultarUltimaProvaVidaResponseRec({
    EtiquetaDireita: today() >= start ? 'Pendente' : isDone ? '' : 'Aguarde Início',
    DataUltima: last,
    DataInicio: start,
    DataLimite: end,
    EstaAtrasada: today() > end,
  })
}

export const prove = ({ cpf }: Person) => proofs.add(cpf, { day: today() })
