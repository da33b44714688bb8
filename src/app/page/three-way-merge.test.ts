import { expect, test } from 'vitest'
import { conflictsOf, mergeChanges, mergeInto } from './three-way-merge.ts'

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
    'what was changed on one side is not taken out unseen',
    [
      { Id: 1, Nome: 'a' },
      { Id: 2, Nome: 'b' },
    ],
    [{ Id: 2, Nome: 'c' }],
    [{ Id: 1, Nome: 'd' }],
    [
      { Id: 2, Nome: 'c' },
      { Id: 1, Nome: 'd' },
    ],
  ],
  [
    'what the form left out and another tab has filled in stays',
    { a: '1' },
    { a: '2' },
    { a: '1', b: '3' },
    { a: '2', b: '3' },
  ],
])('%s', (_, read, typed, stored, sent) => {
  expect(mergeChanges(read, typed, stored)).toEqual(sent)
})

test.each<[string, unknown, unknown, unknown, string[]]>([
  ['nothing, where each has changed something else', phones('1'), phones('1', '9'), phones('2'), []],
  ['nothing, where both have changed it to the same', phones('1'), phones('2'), phones('2', '9'), []],
  ['nothing, where both have added to a list', ['a'], ['a', 'b'], ['a', 'c'], []],
  ['a text', phones('1'), phones('3'), phones('2'), ['2']],
  [
    'a day and a number',
    { Dia: '', Dias: 0 },
    { Dia: '2027-01-02', Dias: 1 },
    { Dia: '2027-03-04', Dias: 2.5 },
    ['04/03/2027', '2,5'],
  ],
  [
    'a choice by its name',
    { Tipo: { Codigo: '1', Descricao: 'Um' } },
    { Tipo: { Codigo: '2', Descricao: 'Dois' } },
    { Tipo: { Codigo: '3', Descricao: 'Três' } },
    ['', 'Três'],
  ],
])('what both have changed: %s', (_, read, typed, stored, words) => {
  expect(conflictsOf(read, typed, stored)).toEqual(words)
})

test('a form that is saved again with nothing new elsewhere is as the person sees it', () => {
  const form = { list: ['b', 'a', 'a'] }
  expect(mergeInto(form, { list: ['a'] }, { list: ['a', 'c'] })).toBe(false)
  expect(mergeInto(form, { list: ['a', 'c'] }, { list: ['a', 'c'] })).toBe(true)
})

test('what is typed into a form leaves what was read as it was', () => {
  const read = { entry: { name: '' } }
  const form = { entry: { name: '' } }
  expect(mergeInto(form, read, read)).toBe(true)
  form.entry.name = 'Redação'
  expect(read.entry.name).toBe('')
})
