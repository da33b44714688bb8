import { expect, test } from 'vitest'
import {
  Bool,
  DateOnly,
  DateTime,
  Decimal,
  exact,
  fromJson,
  LongInteger,
  list,
  Passed,
  record,
  starting,
  Text,
  type Type,
  toJson,
  type Value,
} from './record.ts'

const Parcela = record({ NumeroDias: LongInteger, Adiantamento13: Bool, Inicio: DateOnly })
const Ano = record({ Ano: LongInteger, Situacao: Text, Parcelas: list(Parcela), Extra: Passed })

test('a reply becomes a record, and what it leaves out starts empty', () => {
  const ano = Ano.read({
    ano: '2027',
    situacao: null,
    parcelas: [{ numeroDias: 10 }, null],
    extra: { a: [1] },
  })
  expect(ano).toEqual({
    Ano: 2027,
    Situacao: '',
    Parcelas: [
      { NumeroDias: 10, Adiantamento13: false, Inicio: '' },
      { NumeroDias: 0, Adiantamento13: false, Inicio: '' },
    ],
    Extra: { a: [1] },
  })
  expect(fromJson(Ano, toJson(Ano, ano))).toEqual(ano)
})

test('a record made from some of its fields owns the rest', () => {
  Ano().Parcelas.push(Parcela({ NumeroDias: 5 }))
  expect(Ano({ Ano: 2026 })).toEqual({ Ano: 2026, Situacao: '', Parcelas: [], Extra: null })
})

test('what a record does not declare goes back as it came, also from a copy', () => {
  const json = { ano: 2027, protocolo: 'A1', parcelas: [{ numeroDias: 10, abono: null }] }
  const copy = JSON.parse(JSON.stringify(Ano.read(json)))
  expect(Ano.write(Ano({ ...copy, Ano: 2028 }))).toMatchObject({ ...json, ano: 2028 })
})

test('a number that would lose digits is refused', () => {
  expect(() => Ano.read({ ano: '9007199254740993' })).toThrow('Not a whole number')
  expect(() => Decimal.read('12,5')).toThrow('Not a number')
})

test.each<[string, Type<never>, unknown, unknown, unknown]>([
  ['the null date is empty', DateOnly, '1900-01-01T00:00:00', '', '1900-01-01'],
  ['a day that no calendar has is none', DateOnly, '2027-02-31', '', '1900-01-01'],
  ['a date drops its time', DateOnly, '2027-01-31T00:00:00Z', '2027-01-31', '2027-01-31'],
  ['a date may be written as people do', DateOnly, '31/01/2027', '2027-01-31', '2027-01-31'],
  ['so may a moment', DateTime, '31/01/2027 08:30:00', '2027-01-31T08:30:00', '2027-01-31T08:30:00'],
  [
    'a date and time keeps its seconds',
    DateTime,
    '2027-01-31T08:30:15.123Z',
    '2027-01-31T08:30:15',
    '2027-01-31T08:30:15',
  ],
  ['a decimal travels as text', Decimal, 1234.56, 1234.56, '1234.56'],
  ['a tiny decimal has no exponent', Decimal, '0.0000001', 1e-7, '0.0000001'],
  ['another start holds where nothing is said', starting(Bool, true), undefined, true, true],
  ['and not where something is', starting(Bool, true), false, false, false],
] as never)('%s', (_, type, json, value, written) => {
  expect(type.read(json)).toEqual(value)
  expect(type.write(value as never)).toEqual(written)
})

test('JSON names are chosen for a whole record or for one field', () => {
  expect(
    record({ Codigo: Text, Valor: Text }, { Valor: 'sValor' }).write({ Codigo: '1', Valor: '2' }),
  ).toEqual({ codigo: '1', sValor: '2' })
  expect(exact({ Codigo: Text }).write({ Codigo: '1' })).toEqual({ Codigo: '1' })
})

test('records may refer to each other in both directions', () => {
  const Unidade = record({
    Sigla: Text,
    get Filhas() {
      return list(Unidade)
    },
    get Chefe() {
      return list(Chefe)
    },
  })
  const Chefe = record({ Nome: Text, Unidades: list(Unidade) })
  const unidade: Value<typeof Unidade> = Unidade.read({
    sigla: 'A',
    filhas: [{ sigla: 'B' }],
    chefe: [{ nome: 'C' }],
  })
  expect(unidade.Filhas[0]?.Sigla + unidade.Chefe[0]!.Nome).toBe('BC')
  expect(Unidade.form()).toBe('{sigla:text,filhas:[{…}],chefe:[{nome:text,unidades:[{…}]}]}')
})
