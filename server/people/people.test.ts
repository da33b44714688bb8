import { expect, test } from 'vitest'
import { plantSeeds } from '../runtime/store.ts'
import { cadastroOf, changeCadastro, phone } from './cadastro.ts'
import { colleagues, everybody, ownerOf } from './colleagues.ts'
import { dependantsFor } from './family.ts'
import { byName } from './people.ts'
import { whoIs } from './taxpayers.ts'
import { isLed, teamOf } from './team.ts'

const marina = byName('Marina')!
plantSeeds()

test('each change of a person touches its own facts, and nobody else', () => {
  const { PisPasep, Endereco } = cadastroOf(marina)
  const moved = { ...Endereco, Numero: '12' }
  changeCadastro(marina, { TelefoneCelular: phone('11', '987654321') })
  changeCadastro(marina, { Endereco: moved })
  expect(cadastroOf(marina)).toMatchObject({
    TelefoneCelular: { Formatado: '(11) 98765-4321' },
    Endereco: moved,
    PisPasep,
  })
  expect(cadastroOf(byName('Paulo')!).TelefoneCelular.Ddd).toBe('61')
})

test('one leads who works in or below the units of the link in use, and never oneself', () => {
  const led = (link = marina.links[0]) => teamOf({ person: marina, link }).map(({ person }) => person.name)
  expect(led()).toEqual(['Rafael Nogueira Lopes', 'Sérgio Albuquerque Melo', 'Paulo Henrique Lima'])
  expect(led(marina.links[1])).toEqual([])
})

test('colleagues have facts as everybody has, work for heads of their own, and sign in nowhere', () => {
  const cecilia = byName('Cecília')!
  const team = teamOf({ person: cecilia, link: cecilia.links[0] })
  expect(colleagues).toHaveLength(45)
  expect(team).toHaveLength(31)
  for (const { person, link } of team) {
    expect([byName(person.name), ownerOf(link.registration), isLed(link)]).toEqual([undefined, person, true])
    expect(cadastroOf(person).NomeMae).toBe(whoIs(person.cpf)!.mother)
  }
  const numbers = everybody.flatMap(({ cpf, links }) => [
    cpf,
    ...links.map(({ registration }) => registration),
  ])
  expect(new Set(numbers).size).toBe(numbers.length)
  expect(colleagues.filter(({ links }) => !isLed(links[0]!))).toHaveLength(14)
})

test('a dependant counts under each registration from the day on which the benefit begins', () => {
  const [first] = marina.links
  expect(dependantsFor('1', first!.registration, '2027-01')).toBe(2)
  expect(dependantsFor('1', first!.registration, '2016-09')).toBe(1)
  expect(dependantsFor('4', first!.registration, '2027-01')).toBe(0)
})
