import { expect, test } from 'vitest'
import { ExibeDataPoint, GenerateRandomColors } from './charts.ts'

test('colours are distinct, and the first ones always the same', () => {
  expect(JSON.parse(GenerateRandomColors(3))).toEqual(['#FF0000', '#4E96F2', '#008000'])
  expect([0, -1].map(GenerateRandomColors)).toEqual(['[]', '[]'])
  const many: string[] = JSON.parse(GenerateRandomColors(40))
  expect(new Set(many).size).toBe(40)
  expect(many.slice(0, 13)).toEqual(JSON.parse(GenerateRandomColors(13)))
  for (const colour of many) expect(colour).toMatch(/^#[0-9A-F]{6}$/)
})

test('a data point has both its label and its series', () => {
  const points = JSON.stringify([
    { Label: 'Jan', DataSeriesName: 'Bruto' },
    { Label: 'Fev', DataSeriesName: 'Líquido' },
  ])
  expect(ExibeDataPoint(points, 'Jan', 'Bruto')).toBe(true)
  expect(ExibeDataPoint(points, 'Jan', 'Líquido')).toBe(false)
  expect(ExibeDataPoint('[]', 'Jan', 'Bruto')).toBe(false)
  expect(() => ExibeDataPoint('{}', 'Jan', 'Bruto')).toThrow()
})
