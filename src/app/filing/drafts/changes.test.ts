import { expect, test } from 'vitest'
import { requerimentoGravarRestDTORec } from '../../../records/requests/request.ts'
import { one, type Rows, readRows, rows, writeRows } from '../rows.ts'
import { changesOf } from './changes.ts'

const viagens = rows('Viagem', { Para: ['PARA'], Dia: ['DIA'] })
const conta = one('Conta', { Banco: ['BANCO'], Numero: ['NUMERO'] })
const kinds = {
  EXVIAGEM: { name: '', icon: () => {}, start: '', resume: '', documents: [], data: { viagens, conta } },
}

const holding = (things: Rows, list: Record<string, string>[]) =>
  requerimentoGravarRestDTORec({
    CodigoTemplateGed: 'EXVIAGEM',
    MetadadoRestDTO: writeRows([], things, list),
  })
const [recife, belem, natal] = ['Recife', 'Belém', 'Natal'].map(Para => ({ Para, Dia: '01/02/2027' }))
const [first, second, third] = ['1', '2', '3'].map(Numero => ({ Banco: '901', Numero }))

test.each([
  [
    'what others have added to a list stays beside what was added here',
    viagens,
    [recife],
    [recife, belem],
    [recife, natal],
    [recife, belem, natal],
  ],
  [
    'what was taken out here stays out',
    viagens,
    [recife, belem],
    [belem],
    [recife, belem, natal],
    [belem, natal],
  ],
  [
    'what a reply says nothing of stays as it was read and typed',
    viagens,
    [recife],
    [recife, belem],
    [],
    [recife, belem],
  ],
  ['of two accounts there is one, as it was typed', conta, [first], [second], [third], [second]],
])('%s', (_, things, read, typed, stored, result) => {
  const request = holding(things, read as never)
  const { isListChanged, putOver } = changesOf(request, kinds as never)
  expect(isListChanged()).toBe(false)
  Object.assign(request, holding(things, typed as never))
  expect(isListChanged()).toBe(things === viagens)
  putOver(holding(things, stored as never))
  expect(readRows(request.MetadadoRestDTO, things as Rows)).toEqual(result)
})
