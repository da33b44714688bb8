import { expect, test } from 'vitest'
import { PesquisaItemRec } from '../../../records/surveys.ts'
import { aplicarRascunho, falta, rascunhoDe, responder, respostaDe } from './answers.ts'

const json = {
  obrigatoria: true,
  estruturaCXS: { values: [{ value: 'Chat' }, { value: 'Telefone' }] },
  estruturaMUL: {
    values: [
      { value: 'Equipe', childOrder: 1 },
      { value: 'Horário', childOrder: 2 },
    ],
  },
  estruturaLSU: { values: [{ value: 'Até 5 anos' }, { value: 'Mais de 5 anos' }] },
  estruturaESL: {
    escala: [
      { val: '1', desc: 'Ruim' },
      { val: '2', desc: 'Bom' },
    ],
  },
  estruturaELK: {
    rows: [
      { id: 1, value: 'Sala' },
      { id: 2, value: 'Rede' },
    ],
    columns: [
      { id: 1, value: 'Ruim' },
      { id: 2, value: 'Boa' },
    ],
  },
}
const question = (tipo: string) => PesquisaItemRec.read({ ...json, tipo })

test.each([
  ['TXT', ['Mais luz'], 'Mais luz'],
  ['DAT', ['2027-01-31'], '2027-01-31'],
  ['CXS', ['Chat', 'Telefone'], '["Chat","Telefone"]'],
  ['MUL', ['Horário'], '["Horário"]'],
  ['LSU', ['Mais de 5 anos'], '["Mais de 5 anos"]'],
  ['ESL', ['2'], '["2"]'],
  [
    'ELK',
    ['{"quesito":"Sala","opcao":"Boa"}', '{"quesito":"Rede","opcao":"Ruim"}'],
    String.raw`["{\"quesito\":\"Sala\",\"opcao\":\"Boa\"}","{\"quesito\":\"Rede\",\"opcao\":\"Ruim\"}"]`,
  ],
])('%s: an answer is kept as a draft, and comes back', (kind, answer, draft) => {
  const first = question(kind)
  expect([falta(first), rascunhoDe(first)]).toEqual([true, ''])
  responder(first, answer)
  expect([falta(first), rascunhoDe(first)]).toEqual([false, draft])

  const again = question(kind)
  aplicarRascunho(again, draft)
  expect(respostaDe(again)).toEqual(answer)
  aplicarRascunho(again, '')
  expect(respostaDe(again)).toEqual(answer)
})

test('a grid is answered when each of its rows is', () => {
  const grid = question('ELK')
  responder(grid, ['{"quesito":"Sala","opcao":"Boa"}'])
  expect(falta(grid)).toBe(true)
  expect(PesquisaItemRec.write(grid)).toMatchObject({
    estruturaELK: {
      rows: [
        { value: 'Sala', PairValue: 'Boa' },
        { value: 'Rede', PairValue: '' },
      ],
    },
  })
})
