import { expect, test } from 'vitest'
import { requerimentoGravarRestDTORec } from '../../../records/requests/request.ts'
import { one, type Rows, readRows, rows, writeRows } from '../rows.ts'
import { changesOf } from './changes.ts'

const viagens = rows('Viagem', { Para: ['PARA'], Dia: ['DIA'] })
const filhos = rows('Filho', { Cpf: ['CPF'], Nome: ['NOME'], Codigos: ['COD'] }, { key: ['Cpf'] })
const conta = one('Conta', { Banco: ['BANCO'], Numero: ['NUMERO'] })
const kinds = {
  EXVIAGEM: {
    name: '',
    icon: () => {},
    start: '',
    resume: '',
    documents: [],
    data: { viagens, filhos, conta },
  },
}

const holding = (things: Rows, list: Record<string, string>[]) =>
  requerimentoGravarRestDTORec({
    CodigoTemplateGed: 'EXVIAGEM',
    MetadadoRestDTO: writeRows([], things, list),
  })
const [recife, belem, natal] = ['Recife', 'Belém', 'Natal'].map(Para => ({ Para, Dia: '01/02/2027' }))
const [ana, rui, bia, ruy] = ['1 Ana', '2 Rui', '1 Bia', '2 Ruy'].map(said => {
  const [Cpf, Nome] = said.split(' ')
  return { Cpf, Nome, Codigos: 'CRECHE' }
})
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
    'two things that are known by what tells them apart are corrected each by itself',
    filhos,
    [ana, rui],
    [bia, rui],
    [ana, ruy],
    [bia, ruy],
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
  const { isListChanged, mergeChanges } = changesOf(request, kinds as never)
  expect(isListChanged()).toBe(false)
  Object.assign(request, holding(things, typed as never))
  expect(isListChanged()).toBe(things !== conta)
  mergeChanges(holding(things, stored as never))
  expect(readRows(request.MetadadoRestDTO, things as Rows)).toEqual(result)
})
