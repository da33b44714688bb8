import { expect, test } from 'vitest'
import { fromJson, toJson } from '../../runtime/record.ts'
import { clearValorItem, getLinhas, getValores, getValorItem, setLinhas, setValorItem } from './metadata.ts'
import { ListaMetadadoRestDTOItemRec, PostGravaRequerimentoRequestRec } from './request.ts'

/** Metadata as a short text: `A=1,2 B=` has two values under A and an item without values under B. */
const parse = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map(item => {
      const [Codigo, values] = item.split('=') as [string, string]
      return ListaMetadadoRestDTOItemRec.read({
        codigo: Codigo,
        metadadoValorRestDTO: values ? values.split(',').map(valor => ({ valor })) : [],
      })
    })
const show = (metadados: ListaMetadadoRestDTOItemRec[]) =>
  metadados
    .map(item => `${item.Codigo}=${item.MetadadoValorRestDTO.map(({ Valor }) => Valor).join()}`)
    .join(' ')

test.each([
  ['TELFON=61999 DSFIN=x', 'TELFON', '61999'],
  ['TELFON=1 TELFON=2', 'TELFON', '1'],
  ['TELFON=1', 'telfon', ''],
  ['TELFON=', 'TELFON', ''],
  ['', 'TELFON', ''],
])('in "%s" the value of %s is "%s"', (metadata, code, value) => {
  expect(getValorItem(parse(metadata), code)).toBe(value)
})

const many = { IsMultivalorado: true }
test.each([
  [
    'a single value replaces all',
    'A=1,2 B=3',
    'A=9 B=3',
    (m: ListaMetadadoRestDTOItemRec[]) => setValorItem(m, 'A', '9'),
  ],
  ['a new code comes last', 'B=3', 'B=3 A=9', m => setValorItem(m, 'A', '9')],
  ['only the first of two items is written', 'A=1 A=2', 'A=9 A=2', m => setValorItem(m, 'A', '9')],
  ['a further value is added', 'A=1 B=3', 'A=1,2 B=3', m => setValorItem(m, 'A', '2', many)],
  [
    'an empty further value keeps its place',
    'A=1',
    'A=1,,3',
    m => setValorItem(setValorItem(m, 'A', '', many), 'A', '3', many),
  ],
  ['the empty text takes the value away', 'A=1 B=3', 'A= B=3', m => setValorItem(m, 'A', '')],
  [
    'after that, further values start anew',
    'A=1',
    'A=2',
    m => setValorItem(setValorItem(m, 'A', ''), 'A', '2', many),
  ],
  ['clearing keeps the item', 'A=1,2 A=3', 'A= A=3', m => clearValorItem(m, 'A')],
  ['clearing a code that is not there changes nothing', 'A=1', 'A=1', m => clearValorItem(m, 'B')],
] satisfies [string, string, string, (m: ListaMetadadoRestDTOItemRec[]) => ListaMetadadoRestDTOItemRec[]][])(
  '%s',
  (_, before, after, change) => {
    const metadata = parse(before)
    expect(show(change(metadata))).toBe(after)
    expect(show(metadata)).toBe(before)
  },
)

test('things with a value under each of several codes are read and written as rows', () => {
  const codigos = { Nome: 'A', Parentesco: 'B' }
  const metadata = parse('A=Ana,Rui,Eva B=Filha C=1')
  const [ana, rui, eva] = getLinhas(metadata, codigos)
  expect([ana, rui]).toEqual([
    { Nome: 'Ana', Parentesco: 'Filha' },
    { Nome: 'Rui', Parentesco: '' },
  ])
  const changed = setLinhas(metadata, codigos, [rui!, { ...eva!, Parentesco: 'Mãe' }])
  expect(show(changed)).toBe('A=Rui,Eva B=,Mãe C=1')
  expect(show(setLinhas(changed, codigos, []))).toBe('A= B= C=1')
})

test('codes that are filled together stay aligned by position, also as JSON', () => {
  const dependants = [
    ['Ana', 'Filha'],
    ['Rui', ''],
    ['Eva', 'Mãe'],
  ] as const
  let request = PostGravaRequerimentoRequestRec()
  for (const [name, kinship] of dependants) {
    const dto = request.requerimentoGravarRestDTO
    dto.MetadadoRestDTO = setValorItem(dto.MetadadoRestDTO, 'NODEPSAU', name, many)
    dto.MetadadoRestDTO = setValorItem(dto.MetadadoRestDTO, 'PAREPLASAU', kinship, many)
  }
  request = fromJson(PostGravaRequerimentoRequestRec, toJson(PostGravaRequerimentoRequestRec, request))
  const { MetadadoRestDTO } = request.requerimentoGravarRestDTO
  expect(getValores(MetadadoRestDTO, 'NODEPSAU').indexOf('Eva')).toBe(
    getValores(MetadadoRestDTO, 'PAREPLASAU').indexOf('Mãe'),
  )
})
