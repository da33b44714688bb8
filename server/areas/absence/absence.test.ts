import { expect, test, vi } from 'vitest'
import { CarregarAfastamentos } from '../../../src/areas/absence/contract.ts'
import { escreverAviso } from '../../../src/areas/absence/notice.ts'
import { addRequest, fileRequest, requestsOf, updateRequest } from '../../filing/store.ts'
import { people } from '../../people/people.ts'
import { app } from '../../runtime/answer.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { startSession } from '../../runtime/sessions.ts'
import { gruposDe } from './absences.ts'
import './answers.ts'

vi.setSystemTime('2027-01-05T12:00')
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

test('one wedding is reported once, while it waits and once it is granted', () => {
  const lucia = people.find(({ name }) => name.startsWith('Lúcia'))!
  const wedding = (DataInicio: string) =>
    fileRequest(
      lucia,
      addRequest(lucia, {
        kind: 'LICAS',
        metadata: escreverAviso('LICAS', { DataInicio, DataFim: '', VinculoFamiliar: '' }),
        attachments: [{ type: 'CECAS', document: 1 }],
      }),
    )
  wedding('2026-11-30')
  expect(() => wedding('2026-12-02')).toThrow('está em análise')
  setToday(inDays(1))
  requestsOf(lucia)
  expect(() => wedding('2026-12-02')).toThrow(
    'De 30/11/2026 a 07/12/2026 você já tem “Ausências justificadas”',
  )
  expect(wedding('2026-12-08').state).toBe('EM_ANALISE')
})

test('of two absences that wait for a decision, only one is granted the same days', () => {
  const paulo = people.find(({ name }) => name.startsWith('Paulo'))!
  setToday('2027-04-01')
  const [first, second] = [
    aviso('LICAS', '2027-03-15', '', ['CECAS']),
    aviso('LIFAL', '2027-03-16', '', ['CEOBI', 'CENAS']),
  ].map(request => updateRequest(fileRequest(paulo, request), { outcome: 'DEFERIDO' }))
  setToday('2027-07-01')
  const decided = requestsOf(paulo)
  const of = (id: number) => decided.find(request => request.id === id)!
  expect([of(first!.id).state, of(second!.id).state]).toEqual(['DEFERIDO', 'INDEFERIDO'])
  expect(of(second!.id).dispatches.at(-1)!.TextoDespacho).toContain('De 15/03/2027 a 22/03/2027 você já tem')
})

test('the first load after a decision shows what it granted', async () => {
  const beatriz = people.find(({ name }) => name.startsWith('Beatriz'))!
  const metadata = escreverAviso('LICAS', { DataInicio: '2026-12-28', DataFim: '', VinculoFamiliar: '' })
  const attachments = [{ type: 'CECAS', document: 1 }]
  fileRequest(beatriz, addRequest(beatriz, { kind: 'LICAS', metadata, attachments }))
  setToday(inDays(1))
  const reply = await app.request(`/${CarregarAfastamentos.address}`, {
    method: 'POST',
    headers: { authorization: `Bearer ${startSession(beatriz).token}` },
    body: JSON.stringify({ inputs: {} }),
  })
  expect(CarregarAfastamentos.outputs.read((await reply.json()).outputs)).toMatchObject({
    Response: { Grupos: [{ Ocorrencias: [{ DataInicio: '28/12/2026' }] }] },
    EmAndamento: [],
  })
})
