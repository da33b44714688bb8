import { ultimoDiaDoBeneficio } from '../../src/app/dependants/rules.ts'
import { earliestOf, latestOf } from '../../src/app/text/days.ts'
import { DependenteItemRec } from '../../src/records/people/dependants.ts'
import { collection, seed } from '../runtime/store.ts'
import { ownerOf } from './colleagues.ts'
import { byName } from './people.ts'
import { taxpayerNamed } from './taxpayers.ts'

/** What a dependant can be registered for. */
export const benefits = {
  '1': 'Imposto de renda',
  '2': 'Salário-família',
  '3': 'Assistência à saúde',
  '4': 'Assistência pré-escolar',
  '5': 'Pensão',
}
interface Dependant {
  cpf: string
  name: string
  birth: string
  kinship: string
  /** Each counts under one registration, from one day on. */
  benefits: { code: keyof typeof benefits; registration: string; since: string; until?: string }[]
}
/** Each person's dependants, by the person's CPF. */
export const dependants = collection<Dependant>('dependente')

/** Adds somebody to a person's dependants, or what is new to one who is there already. */
export function enrol(person: string, dependant: Dependant) {
  const known = dependants.of(person).find(({ cpf }) => cpf === dependant.cpf)
  if (!known) return dependants.add(person, dependant)
  const others = known.benefits.filter(
    ({ code, registration }) =>
      !dependant.benefits.some(each => each.code === code && each.registration === registration),
  )
  return dependants.change(person, { ...known, benefits: [...others, ...dependant.benefits] })
}

/** The last day of a benefit, where it has one: a birthday may end it. */
const lastDayOf = ({ birth }: Dependant, { code, until = '' }: Dependant['benefits'][number]) =>
  earliestOf(until, ultimoDiaDoBeneficio(code, birth))

/** A dependant as the app's records hold them, with the benefits under one registration. */
export const asDependenteItem = (dependant: Dependant, under: string) =>
  DependenteItemRec({
    Cpf: dependant.cpf,
    Nome: dependant.name,
    DataNascimento: dependant.birth,
    Parentesco: dependant.kinship,
    Beneficios: dependant.benefits
      .filter(({ registration }) => registration === under)
      .map(benefit => ({
        Descricao: benefits[benefit.code],
        DataCadastro: benefit.since,
        DataInicio: benefit.since,
        DataTerminio: lastDayOf(dependant, benefit),
      })),
  })

/** How many count for a benefit under a registration, in a month like "2027-01". */
export const dependantsFor = (benefit: keyof typeof benefits, registration: string, month: string) =>
  dependants
    .of(ownerOf(registration)?.cpf ?? '')
    .filter(dependant =>
      dependant.benefits.some(
        each =>
          each.code === benefit &&
          each.registration === registration &&
          each.since.slice(0, 7) <= month &&
          month <= (lastDayOf(dependant, each) || '9999'),
      ),
    ).length

seed('dependentes', () => {
  const add = (of: string, name: string, kinship: string, ...codes: (keyof typeof benefits)[]) => {
    const { cpf, links } = byName(of)!
    const { cpf: own, name: whole, birth } = taxpayerNamed(name)
    dependants.add(cpf, {
      cpf: own,
      name: whole,
      birth,
      kinship,
      benefits: links.flatMap(({ registration, since }) =>
        codes.map(code => ({ code, registration, since: latestOf(birth, since) })),
      ),
    })
  }
  add('Marina', 'Clara', 'Filha', '1', '3')
  add('Marina', 'Davi', 'Filho', '1', '3')
  add('Antônio', 'Dalva', 'Cônjuge')
})
