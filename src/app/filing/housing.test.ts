import { expect, test } from 'vitest'
import { GetTipoDocumentoMoradia, MoradiaGetAnexos, MoradiaTemAnexoVazio } from './housing.ts'

test('a housing request knows its places for documents by type, and which are empty', () => {
  const receipt = '{"MnemonicoTipoDocumento":"RECAL","CodigoDocumento":"7","Mes":"05/2026"}'
  const invoice = GetTipoDocumentoMoradia('NTFIS')
  expect(JSON.parse(invoice)).toMatchObject({ NomeDocumento: 'Nota fiscal', CodigoDocumento: '' })
  expect(JSON.parse(GetTipoDocumentoMoradia('ntfis')).NomeDocumento).toBe('')

  const places = `[${receipt},${invoice}]`
  expect(MoradiaGetAnexos(places, 'RECAL')).toBe(`[${receipt}]`)
  expect(MoradiaGetAnexos(places, 'BOBAN')).toBe('[]')
  expect(MoradiaTemAnexoVazio(places)).toBe(true)
  expect(MoradiaTemAnexoVazio(`[${receipt},{"MnemonicoTipoDocumento":"NTFIS"}]`)).toBe(false)
})
