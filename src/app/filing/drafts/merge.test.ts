import { expect, test } from 'vitest'
import {
  ListaMetadadoRestDTOItemRec,
  MetadadoValorRestDTOItemRec,
} from '../../../records/requests/request.ts'
import { rows } from '../rows.ts'
import { merge } from './merge.ts'

const metadados = (values: Record<string, string[]>) =>
  Object.entries(values).map(([Codigo, valores]) =>
    ListaMetadadoRestDTOItemRec({
      Codigo,
      MetadadoValorRestDTO: valores.map(Valor => MetadadoValorRestDTOItemRec({ Valor })),
    }),
  )
const data = {
  PARA: 'Destino',
  viagens: rows('Viagem', { Ida: ['IDA'], Volta: ['VOLTA'] }),
  filhos: rows('Filho', { Nome: ['NOME'], Idade: ['IDADE'] }, { numbered: 'from 1' }),
}

test.each([
  [
    'what others changed and added stays',
    { PARA: ['Belém'], TEL: ['1'] },
    { PARA: ['Recife'] },
    ['PARA'],
    {},
  ],
  [
    'what was changed or emptied here counts',
    { PARA: ['A'], TEL: ['1'] },
    { PARA: ['B'], TEL: [] },
    [],
    'sent',
  ],
  [
    'a list changes as one, also in its columns that stayed',
    { IDA: ['1', '2'], VOLTA: ['3', '4'] },
    { IDA: ['9'], VOLTA: ['3'] },
    ['VOLTA'],
    'sent',
  ],
  [
    'so do numbered things, with those that others have added',
    { NOME1: ['Ana'], IDADE1: ['3'], NOME2: ['Rui'], IDADE2: ['5'] },
    { NOME1: ['Eva'], IDADE1: ['3'] },
    ['IDADE1'],
    'sent',
  ],
])('%s', (_, stored, sent, left, result) => {
  const merged = merge(metadados(stored), metadados(sent), left, data)
  expect(merged).toEqual(metadados(result === 'sent' ? sent : stored))
  // Sent again after a lost answer, it changes nothing.
  expect(merge(merged, metadados(sent), left, data)).toEqual(merged)
})
