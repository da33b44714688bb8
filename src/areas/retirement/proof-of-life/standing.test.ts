import { expect, test } from 'vitest'
import { GetConsultarUltimaProvaVidaResponseRec } from '../../../records/people/shell.ts'
import { isCedo, isEmDia } from './standing.ts'

test.each([
  ['proved this year', { DataUltima: '2027-01-15', DataInicio: '2028-01-01' }, true],
  [
    'proved, in other words',
    { EtiquetaDireita: 'Realizada', DataUltima: '2027-01-15', DataInicio: '2028-01-01' },
    true,
  ],
  ['due by now', { DataUltima: '2026-01-15', DataInicio: '2027-01-01' }, false],
  ['late', { DataUltima: '2026-01-15', DataInicio: '2028-01-01', EstaAtrasada: true }, false],
  [
    'due by its label',
    { EtiquetaDireita: 'PENDENTE', DataUltima: '2026-01-15', DataInicio: '2028-01-01' },
    false,
  ],
  [
    'late, whatever the days say',
    { EtiquetaDireita: 'Em atraso', DataUltima: '2026-01-15', DataInicio: '2028-01-01' },
    false,
  ],
  ['late by its label alone', { EtiquetaDireita: 'Atrasada', DataUltima: '2026-01-15' }, false],
  ['never proved', { DataInicio: '2028-01-01' }, false],
  ['unknown', { EtiquetaDireita: 'Suspensa' }, false],
])('whoever has their proof of life %s: up to date is %s', (_, said, isUpToDate) => {
  expect(isEmDia(GetConsultarUltimaProvaVidaResponseRec(said), '2027-02-01')).toBe(isUpToDate)
})

test.each([
  ['Aguarde Início', true],
  ['AGUARDE INICIO', true],
  ['Pendente', false],
  ['', false],
])('who reads "%s" has to wait: %s', (EtiquetaDireita, waits) => {
  expect(isCedo(GetConsultarUltimaProvaVidaResponseRec({ EtiquetaDireita }))).toBe(waits)
})
