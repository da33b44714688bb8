import { expect, test } from 'vitest'
import { ParcelaItemRec } from '../records.ts'
import { porAno } from './years.ts'

test.each([
  ['the year first', ['2026/11', '2026/12', '2027/01'], ['2026', '2027']],
  ['the month first, in the order of the text', ['01/2027', '11/2026', '12/2026'], ['2027', '2026']],
  ['in words, one year after another', ['abr 2026', 'jan 2027', 'mai 2026'], ['2026', '2027']],
])('instalments stand under their year, whose month has %s', (_, months, years) => {
  const grouped = porAno(months.map(Mes => ParcelaItemRec({ Mes })))
  expect(grouped.map(({ ano }) => ano)).toEqual(years)
  for (const { ano, parcelas } of grouped) for (const { Mes } of parcelas) expect(Mes).toContain(ano)
  expect(grouped.flatMap(({ parcelas }) => parcelas)).toHaveLength(months.length)
})
