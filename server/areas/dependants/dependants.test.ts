import { beforeEach, expect, test, vi } from 'vitest'
import { setValorItem } from '../../../src/records/requests/metadata.ts'
import type { ListaMetadadoRestDTOItemRec } from '../../../src/records/requests/request.ts'
import { addDocument } from '../../filing/documents.ts'
import { addRequest, fileRequest, requestsOf } from '../../filing/store.ts'
import { singlePayments } from '../../people/allowances.ts'
import { dependants, dependantsFor } from '../../people/family.ts'
import { byName } from '../../people/people.ts'
import { taxpayerNamed } from '../../people/taxpayers.ts'
import { inDays, setToday } from '../../runtime/clock.ts'
import { reset } from '../../runtime/store.ts'
import './registration.ts'
import './enrolment.ts'
import './birth.ts'

vi.setSystemTime('2027-01-01T12:00')
beforeEach(reset)
const marina = byName('Marina')!
const paulo = byName('Paulo')!

/** Files a request; of several values under one code, each belongs to one thing. */
function file(
  person: typeof marina,
  kind: string,
  values: Record<string, string | string[]>,
  types: string[],
) {
  const attachments = types.map((type, at) => ({
    type,
    document: addDocument(person.cpf, type, `${at}.pdf`).id,
  }))
  let metadata: ListaMetadadoRestDTOItemRec[] = []
  for (const [code, value] of Object.entries(values))
    for (const each of [value].flat()) {
      // "#2" is the code of the second document.
      const said = each.replace(/^#(\d)$/, (_, at) => String(attachments[at - 1]!.document))
      metadata = setValorItem(metadata, code, said, { IsMultivalorado: true })
    }
  return fileRequest(person, addRequest(person, { kind, metadata, attachments }))
}

const alice = {
  QXCPFDEP: taxpayerNamed('Alice').cpf,
  QXNOMDEP: 'Alice Campos Ribeiro',
  QXDTNASDEP: '20/11/2026',
  QXSEXDEP: 'Feminino',
  QXNOMMAEDEP: 'Marina Duarte Campos',
  QXCODNACDEP: '1',
  QXCODPARDEP: '1',
  QXPARDEP: 'Filho(a)',
  QXCODCONDEP: '0',
}
test.each([
  ['Informe o CPF do dependente', { QXCPFDEP: marina.cpf }],
  ['já é sua dependente', { QXCPFDEP: taxpayerNamed('Clara').cpf }],
  ['Não encontramos ninguém', { QXCPFDEP: '111.111.111-11' }],
  ['Complete os dados', { QXDTNASDEP: '20/11/2099' }],
  ['Complete os dados', { QXEXICONDEP: 'Sim' }],
])('nobody is registered who can’t be: %s', (text, wrong) => {
  expect(() => file(marina, 'CDEPE', { ...alice, ...wrong }, ['CENAS'])).toThrow(text)
})

test('nobody is registered whom a leave registers already', () => {
  addRequest(marina, {
    kind: 'QXLICGES',
    state: 'EM_ANALISE',
    metadata: setValorItem([], 'QXCPFDEP', alice.QXCPFDEP),
  })
  expect(() => file(marina, 'CDEPE', alice, ['CENAS'])).toThrow('já foi pedido')
})

test('who was registered is a dependant once that is granted, with what was asked under the own links', () => {
  const [map] = marina.links
  const benefits = {
    QXCODBENDEP: ['1', '5', '3'],
    QXVINBENDEP: [map!.registration, map!.registration, paulo.links[0]!.registration],
  }
  file(marina, 'CDEPE', { ...alice, ...benefits }, ['CENAS'])
  expect(() => file(marina, 'CDEPE', alice, ['CENAS'])).toThrow('já foi pedido')
  setToday(inDays(1))
  requestsOf(marina)
  expect(dependants.of(marina.cpf).at(-1)).toMatchObject({
    name: 'Alice Campos Ribeiro',
    kinship: 'Filha',
    benefits: [{ code: '1', registration: map!.registration }],
  })
  expect(dependants.of(marina.cpf).at(-1)!.benefits).toHaveLength(1)
})

const [clara, davi] = ['Clara', 'Davi'].map(name => taxpayerNamed(name).cpf) as [string, string]
const enrolment = {
  DSFIN: 'Bolsa',
  QXDECVER: 'Sim',
  QXCPFDEP: [clara, davi],
  QXNOMDEP: ['Clara', 'Davi'],
  QXANECOMADEE: ['#1', '#3'],
  QXANECODEEC: ['#2', '#4'],
}
const papers = ['COMADEE', 'CODEEC', 'COMADEE', 'CODEEC']
const birth = {
  QXCPFMAE: '161.803.398-05',
  QXTPOCO: ['Nascimento', 'Natimorto'],
  QXDTOCO: ['03/12/2026', '03/12/2026'],
  QXDOCOCO: ['#1', '#2'],
}
test.each([
  ['QXCOMMAT', 'Anexe os dois documentos de Davi.', { QXANECODEEC: ['#2', ''] }],
  ['QXCOMMAT', 'Anexe os dois documentos de Davi.', { QXANECODEEC: ['#2', '#3'] }],
  ['QXCOMMAT', 'Davi não consta como dependente.', { QXCPFDEP: [clara, paulo.cpf] }],
  ['QXCOMMAT', 'no máximo 80', { DSFIN: 'a'.repeat(81) }],
  ['QXCOMMAT', '', {}],
  ['QXAUXNATPAI', 'Anexe a certidão de cada criança.', { QXDOCOCO: ['#1', ''] }],
  ['QXAUXNATPAI', 'Complete os dados', { QXDTOCO: ['03/12/2026', '03/12/2099'] }],
  ['QXAUXNATPAI', 'Complete os dados', { QXDTOCO: ['03/12/2026', '03/12/1996'] }],
  ['QXAUXNATPAI', 'Confira o CPF da mãe.', { QXCPFMAE: paulo.cpf }],
  ['QXAUXNATPAI', '', {}],
])('%s is accepted only with all that belongs to each person: %s', (kind, text, wrong) => {
  const isBirth = kind === 'QXAUXNATPAI'
  const send = () =>
    isBirth
      ? file(paulo, kind, { ...birth, ...wrong }, ['CENAS', 'CENAS'])
      : file(marina, kind, { ...enrolment, ...wrong }, papers)
  if (text) expect(send).toThrow(text)
  else expect(send().state).toBe('EM_ANALISE')
})

test('the allowance is asked for once for each birth', () => {
  const ask = (more = {}) => file(paulo, 'QXAUXNATPAI', { ...birth, ...more }, ['CENAS', 'CENAS'])
  const { id } = ask()
  expect(ask).toThrow(`Você já pediu o auxílio por este nascimento: solicitação nº ${id}.`)
  expect(ask({ QXDTOCO: ['05/02/2026', '05/02/2026'] }).state).toBe('EM_ANALISE')
  expect(() => file(byName('Sérgio')!, 'QXAUXNATPAI', birth, ['CENAS', 'CENAS'])).toThrow('Outra pessoa já')
})

test('help with pre-school ends with the sixth birthday, whatever else a child is registered for', () => {
  const { registration } = paulo.links[0]!
  const benefits = (['1', '4'] as const).map(code => ({ code, registration, since: '2026-02-01' }))
  dependants.add(paulo.cpf, { cpf: '', name: 'Téo', birth: '2021-03-01', kinship: 'Filho', benefits })
  const count = (month: string) =>
    (['1', '4'] as const).map(benefit => dependantsFor(benefit, registration, month))
  expect(['2026-02', '2027-02', '2027-03'].map(count)).toEqual([
    [1, 1],
    [1, 1],
    [1, 0],
  ])
})

test('what is granted for a birth comes with the next payslip, for each child', () => {
  file(paulo, 'QXAUXNATPAI', birth, ['CENAS', 'CENAS'])
  setToday(inDays(1))
  expect(requestsOf(paulo)[0]!.state).toBe('DEFERIDO')
  expect(singlePayments.of(paulo.links[0]!.registration)).toMatchObject([
    { name: 'Auxílio-natalidade', month: '2027-01', amount: 1318.5 },
  ])
})
