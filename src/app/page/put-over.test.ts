import { expect, test } from 'vitest'
import { putOver, putUnder } from './put-over.ts'

const phones = (celular: string, fixo = '') => ({ Celular: celular, Fixo: fixo })
const home = (Cep: string, Logradouro: string, Complemento: string) => ({ Cep, Logradouro, Complemento })
const born = (Sigla: string, Descricao: string) => ({
  EstadoNaturalidade: { Sigla },
  MunicipioNaturalidade: { Descricao },
})
const choices = (...chosen: boolean[]) => chosen.map((Incide, CodigoRubrica) => ({ CodigoRubrica, Incide }))

test.each<[string, unknown, unknown, unknown, unknown]>([
  ['what only the other tab changed stays', phones('1'), phones('1', '9'), phones('2'), phones('2', '9')],
  ['what both changed is as it was typed last', phones('1'), phones('3'), phones('2'), phones('3')],
  [
    'a complement goes to the street where the person lives by now',
    home('1', 'Rua A', ''),
    home('1', 'Rua A', 'Casa 2'),
    home('2', 'Rua B', 'Fundos'),
    home('2', 'Rua B', 'Casa 2'),
  ],
  [
    'another place is another address, whole',
    home('1', 'Rua A', ''),
    home('3', 'Rua C', ''),
    home('2', 'Rua B', 'Fundos'),
    home('3', 'Rua C', ''),
  ],
  [
    'a municipality stays in the state in which it was chosen',
    born('SP', 'Santos'),
    born('SP', 'Campinas'),
    born('RJ', 'Niterói'),
    born('SP', 'Campinas'),
  ],
  [
    'another state has none of the old ones',
    born('SP', ''),
    born('MG', ''),
    born('SP', 'Santos'),
    born('MG', ''),
  ],
  [
    'each entry of a list changes by itself',
    choices(false, false),
    choices(true, false),
    choices(false, true),
    choices(true, true),
  ],
  [
    'a choice stays with what it was made for, wherever that stands by now',
    choices(false, false),
    choices(true, false),
    choices(false, false, true).reverse(),
    choices(true, false, true),
  ],
  ['a list has what was added here and elsewhere', ['a'], ['a', 'b'], ['a', 'c'], ['a', 'b', 'c']],
  ['a list lacks what was taken out here or elsewhere', ['a', 'b', 'c'], ['b', 'c'], ['a', 'b'], ['b']],
  [
    'what the form left out and another tab has filled in stays',
    { a: '1' },
    { a: '2' },
    { a: '1', b: '3' },
    { a: '2', b: '3' },
  ],
])('%s', (_, read, typed, stored, sent) => {
  expect(putOver(read, typed, stored)).toEqual(sent)
})

test('a form that is saved again with nothing new elsewhere is as the person sees it', () => {
  const form = { list: ['b', 'a', 'a'] }
  expect(putUnder(form, { list: ['a'] }, { list: ['a', 'c'] })).toBe(false)
  expect(putUnder(form, { list: ['a', 'c'] }, { list: ['a', 'c'] })).toBe(true)
})

test('what is typed into a form leaves what was read as it was', () => {
  const read = { entry: { name: '' } }
  const form = { entry: { name: '' } }
  expect(putUnder(form, read, read)).toBe(true)
  form.entry.name = 'Redação'
  expect(read.entry.name).toBe('')
})
