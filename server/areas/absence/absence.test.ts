import { expect, test } from 'vitest'
import { escreverAviso } from '../../../src/areas/absence/notice.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import { people } from '../../people/people.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { gruposDe } from './absences.ts'
import './answers.ts'

const person = people.find(({ name }) => name.startsWith('Paulo'))!
const aviso = (kind: string, DataInicio: string, DataFim: string, types: string[]) =>
  addRequest(person, {
    kind,
    metadata: escreverAviso(kind, { DataInicio, DataFim, VinculoFamiliar: 'Mãe ou pai' }),
    attachments: types.map((type, document) => ({ type, document })),
  })

test.each([
  ['without the proof of kinship', aviso('LIFAL', inDays(-1), '', ['CEOBI']), 'Certidão de nascimento'],
  [
    'with a day to come',
    aviso('QXLIJURIEOUT', inDays(-1), inDays(0), ['QXDECCOMP']),
    'anterior à data atual',
  ],
])('a notice %s is refused', (_, request, reason) => {
  expect(() => fileRequest(person, request)).toThrow(reason)
})

test('a notice that is granted becomes an absence of as many days as its type gives', () => {
  fileRequest(person, aviso('LICAS', '2026-12-28', '', ['CECAS']))
  setToday(inDays(1))
  expect(requestsOf(person)[0]).toMatchObject({ state: 'DEFERIDO' })
  expect(gruposDe(person.links[0]!.registration)).toMatchObject([
    { Ocorrencias: [{ DataInicio: '28/12/2026', DataFim: '04/01/2027', NumeroDias: '8' }] },
  ])
})
