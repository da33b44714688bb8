import { expect, test } from 'vitest'
import { setValorItem } from '../../records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../records/requests/request.ts'
import { CarregarDadosDependentes } from './dependants.ts'

test('the dependants of a request are those of its five places that have a name', () => {
  const given = {
    NOMDEP1: 'Ana',
    PARDEP1: 'Filha',
    VINDADEP1: 'Imediatamente',
    NOMDEP3: 'Rui',
    VINDADEP3: 'imediatamente',
  }
  const metadata = Object.entries(given).reduce<ListaMetadadoRestDTOItemRec[]>(
    (metadata, [code, value]) => setValorItem(metadata, code, value),
    [],
  )
  const { ListaDependentes, TotalSelecionados } = CarregarDadosDependentes(metadata)
  expect(TotalSelecionados).toBe(2)
  expect(ListaDependentes.map(({ Nome, IsInclusaoDependente }) => [Nome, IsInclusaoDependente])).toEqual([
    ['Ana', true],
    ['', false],
    ['Rui', false],
    ['', false],
    ['', false],
  ])
})
