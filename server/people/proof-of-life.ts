import { endOfMonth } from '../../src/app/text/days.ts'
import { GetConsultarUltimaProvaVidaResponseRec } from '../../src/records/people/shell.ts'
import { today } from '../runtime/clock.ts'
import { collection, seed } from '../runtime/store.ts'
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
  const [year, month] = [Number(today().slice(0, 4)), person.birth.slice(5, 7)]
  const last = proofs.of(person.cpf).at(-1)?.day ?? ''
  const isDone = last.startsWith(String(year))
  const start = `${isDone ? year + 1 : year}-${month}-01`
  const end = endOfMonth(start)
  return GetConsultarUltimaProvaVidaResponseRec({
    EtiquetaDireita: isDone ? '' : today() < start ? 'Aguarde Início' : 'Pendente',
    DataUltima: last,
    DataInicio: start,
    DataLimite: end,
    EstaAtrasada: today() > end,
  })
}

export const prove = ({ cpf }: Person) => proofs.add(cpf, { day: today() })
