import { expect, test } from 'vitest'
import { putOver, putUnder } from './put-over.ts'

const phones = (celular: string, fixo = '') => ({ Celular: celular, Fixo: fixo })
const home = (Cep: string, Logradouro: string, Complemento: string) => ({ Cep, Logradouro, Complemento })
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
    'each entry of a list changes by itself',
    choices(false, false),
    choices(true, false),
    choices(false, true),
    choices(true, true),
  ],
  ['a list that has grown here is as it stands here', [1], [1, 2], [3], [1, 2]],
])('%s', (_, read, typed, stored, sent) => {
  expect(putOver(read, typed, stored)).toEqual(sent)
})

test('what is typed into a form leaves what was read as it was', () => {
  const read = { entry: { name: '' } }
  const form = { entry: { name: '' } }
  expect(putUnder(form, read, read)).toBe(true)
  form.entry.name = 'Redação'
  expect(read.entry.name).toBe('')
})
