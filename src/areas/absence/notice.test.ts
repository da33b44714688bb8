import { expect, test } from 'vitest'
import { erroDasDatas, escreverAviso, lerAviso } from './notice.ts'

const FUTURE = 'Data fim deverá ser anterior à data atual.'
const ORDER = 'Data fim deverá ser igual ou posterior à data início.'
test.each([
  ['2027-03-09', '2027-03-09', ''],
  ['2027-03-09', '2027-03-08', ORDER],
  ['', '2027-03-09', ''],
  ['2027-03-01', '2027-03-10', FUTURE],
  ['2027-03-12', '2027-03-10', FUTURE],
  ['2027-03-01', '', ''],
])('on 10/03/2027, an absence from "%s" to "%s": "%s"', (start, end, error) => {
  expect(erroDasDatas(start, end, '2027-03-10')).toBe(error)
})

const aviso = { DataInicio: '2027-03-01', DataFim: '2027-03-02', VinculoFamiliar: 'Mãe' }
test.each([
  ['LICAS', 'LICASDT=01/03/2027'],
  ['QXLIJURIEOUT', 'QXDTINIJUREOUT=01/03/2027 QXDTFIMJUREOUT=02/03/2027'],
  ['LIFAL', 'LIFALDT=01/03/2027 LIFALVIN=Mãe'],
  ['QXLIDOASAN', 'QXDTDOASAN=01/03/2027'],
  ['QXLIALIRECELE', 'QXDTALIRECELE=01/03/2027'],
])('%s is written as %s, and read back', (tipo, text) => {
  const metadados = escreverAviso(tipo, aviso)
  expect(metadados.map(item => `${item.Codigo}=${item.MetadadoValorRestDTO[0]!.Valor}`).join(' ')).toBe(text)
  expect(escreverAviso(tipo, lerAviso(tipo, metadados))).toEqual(metadados)
})
