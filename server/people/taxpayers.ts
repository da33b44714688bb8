import { dayOfStory, when } from './calendar.ts'
import { everybody } from './colleagues.ts'
import { cpf } from './people.ts'

/** Somebody as the taxpayers' registry knows them: everybody here, and others around them. */
interface Taxpayer {
  cpf: string
  name: string
  birth: string
  mother: string
  sex: 'Feminino' | 'Masculino'
  status: 'Regular' | 'Suspensa'
}

const taxpayer = (cpf: string, name: string, birth: string, mother: string): Taxpayer => ({
  cpf,
  name,
  birth,
  mother,
  sex: /(a|ce|triz|ine|ise|one)$/.test(name.split(' ')[0]!) ? 'Feminino' : 'Masculino',
  status: 'Regular',
})

/** Born, but not yet anybody's dependant. */
const newborn = (cpf: string, name: string, mother: string, birth: () => string) => ({
  ...taxpayer(cpf, name, '', mother),
  get birth() {
    return birth()
  },
})

const MOTHERS = ['Célia', 'Teresa', 'Rosa', 'Marlene', 'Neide', 'Ivone', 'Lourdes']
const motherOf = (cpf: string, name: string) =>
  `${MOTHERS[Number(cpf.slice(0, 2)) % MOTHERS.length]} ${name.split(' ').at(-1)}`

const MARINA = 'Marina Duarte Campos'
export const taxpayers: Taxpayer[] = [
  ...everybody.map(({ cpf, name, birth }) => taxpayer(cpf, name, birth, motherOf(cpf, name))),
  taxpayer(cpf('447213595'), 'Clara Campos Ribeiro', '2005-09-14', MARINA),
  taxpayer(cpf('458257569'), 'Davi Campos Ribeiro', '2016-10-02', MARINA),
  newborn(cpf('469041575'), 'Alice Campos Ribeiro', MARINA, () => when('Marina', 'birth').start),
  // Their father, and the son that he had before he and Marina came together again.
  taxpayer(cpf('538516480'), 'Eduardo Martins Ribeiro', '1982-08-23', 'Lia Martins'),
  taxpayer(cpf('519615242'), 'Bento Alves Ribeiro', '2014-05-21', 'Sílvia Alves Nunes'),
  taxpayer(cpf('479583152'), 'Renata Barros Lima', '1985-02-08', 'Vera Barros'),
  newborn(cpf('489897948'), 'Otávio Barros Lima', 'Renata Barros Lima', () => dayOfStory(-3)),
  taxpayer(cpf('547722557'), 'Dalva Moura Siqueira', '1955-03-08', 'Irene Moura'),
  { ...taxpayer(cpf('509901951'), 'Marcos Vieira Pinto', '1970-06-30', 'Ana Vieira'), status: 'Suspensa' },
]

/** Who somebody is, by their CPF as people or records write it. */
export const whoIs = (cpf: string) => taxpayers.find(taxpayer => taxpayer.cpf === cpf.replace(/\D/g, ''))
export const taxpayerNamed = (name: string) => taxpayers.find(taxpayer => taxpayer.name.startsWith(name))!
